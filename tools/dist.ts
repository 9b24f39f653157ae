// `npm run build`: the client for a file host, with the settings that are meant for it alone.

import { cpSync, existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { parseEnv } from "node:util";
import { bundleClient } from "./client";
import { publishContent } from "./content/build";
import { versioned } from "./content/publish";
import { licenceNotices } from "./licences";

const SETTINGS_FILE = ".env.build";
/** The tests set another folder, so as not to replace a release that is to be published. */
const DIST_FOLDER = process.env.TEST_RELEASE_FOLDER ?? "dist";
/** Separate from the folders that the other commands serve. */
const CONTENT_FOLDER = join(".cache", DIST_FOLDER, "content");
const CLIENT_FOLDER = join(".cache", DIST_FOLDER, "client");
const NOT_PUBLISHED = /\.map$|licences\.json$/;
/** Their defaults suit only the local stand-in. Shells use the addresses named _URL instead. */
const SERVICE_SETTINGS = [
  "VITE_SIGN_CONSTANT",
  "VITE_ACCOUNT_URLS",
  "VITE_ACCOUNT_KEY",
  "VITE_ACCOUNT_KEY_IOS",
  "VITE_CENTRE_URLS",
  "VITE_CENTRE_KEY",
  "VITE_MATCH_URLS",
  "VITE_FORUM_URL",
];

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
const missing = missingSettings();
if (missing.length > 0) {
  console.log(`For real services, set these in ${SETTINGS_FILE} (see docs/deploying.md):`);
  console.log(missing.join("\n"));
}

function missingSettings(): string[] {
  const read = (file: string) => (existsSync(file) ? parseEnv(readFileSync(file, "utf8")) : {});
  const defaults = read(".env");
  const own = { ...read(".env.local"), ...process.env };
  return SERVICE_SETTINGS.filter((name) => {
    const value = own[name] || own[name.replace("_URLS", "_URL")];
    // Even the default paths may be meant if they are set: the page's own host may serve them.
    return !value || (value === defaults[name] && !value.startsWith("/"));
  });
}

/**
 * Adds the scripts and the licences to the version list, as the web shell's updater fetches only
 * what is listed. Also saves the list beside the script, under the script's hashed name. The next
 * release doesn't overwrite it there, so users who still have this release's page can use it.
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
