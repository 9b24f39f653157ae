// `npm run build`: the client for a file host, with the settings that are meant for it alone.

import { cpSync, existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { bundleClient } from "./client";
import { publishContent } from "./content/build";
import { versioned } from "./content/publish";
import { licenceNotices } from "./licences";

const SETTINGS_FILE = ".env.build";
const DIST_FOLDER = "dist";
/** Separate from the folders that the other commands serve. */
const CONTENT_FOLDER = ".cache/dist/content";
const CLIENT_FOLDER = ".cache/dist/client";
const NOT_PUBLISHED = /\.map$|licences\.json$/;

if (existsSync(SETTINGS_FILE)) process.loadEnvFile(SETTINGS_FILE);
await publishContent(CONTENT_FOLDER);
await bundleClient(CLIENT_FOLDER);
const notices = licenceNotices(CLIENT_FOLDER);
rmSync(DIST_FOLDER, { recursive: true, force: true });
for (const folder of [CLIENT_FOLDER, CONTENT_FOLDER]) {
  cpSync(folder, DIST_FOLDER, { recursive: true, filter: (file) => !NOT_PUBLISHED.test(file) });
}
listClient();
console.log(`The client is in ${DIST_FOLDER}/`);

/**
 * Adds the scripts and the licences to the version list, as the web shell's updater fetches only
 * what is listed. Also saves the list beside the script, under the script's hashed name. The next
 * release doesn't overwrite it there, so players who still have this release's page can use it.
 */
function listClient(): void {
  const file = join(DIST_FOLDER, "version.json");
  const versions = JSON.parse(readFileSync(file, "utf8"));
  for (const name of readdirSync(join(DIST_FOLDER, "assets"))) {
    const unhashed = `assets/${name.replace(/-[\w-]{8}(?=\.\w+$)/, "")}`;
    versions[unhashed in versions ? `assets/${name}` : unhashed] = `assets/${name}`;
  }
  versions["licences.txt"] = versioned("licences.txt", notices);
  writeFileSync(join(DIST_FOLDER, versions["licences.txt"]), notices);
  const list = JSON.stringify(versions);
  writeFileSync(file, list);
  writeFileSync(join(DIST_FOLDER, versions["assets/index.js"].replace(/js$/, "json")), list);
}
