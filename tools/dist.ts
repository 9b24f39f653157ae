import { cpSync, readdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { buildClient, CLIENT_FOLDER } from "./client";
import { buildContent, CONTENT_DIR } from "./content/build";

const DIST_FOLDER = "dist";

await buildContent();
await buildClient();
rmSync(DIST_FOLDER, { recursive: true, force: true });
for (const folder of [CLIENT_FOLDER, CONTENT_DIR]) {
  cpSync(folder, DIST_FOLDER, { recursive: true, filter: (file) => !file.endsWith(".map") });
}
listScripts();
console.log(`The client is in ${DIST_FOLDER}/`);

/** The web shell's updater fetches only what the version list names, so the scripts belong there. */
function listScripts(): void {
  const file = join(DIST_FOLDER, "version.json");
  const versions = JSON.parse(readFileSync(file, "utf8"));
  for (const name of readdirSync(join(DIST_FOLDER, "assets"))) {
    const unhashed = `assets/${name.replace(/-[\w-]{8}(?=\.\w+$)/, "")}`;
    versions[unhashed in versions ? `assets/${name}` : unhashed] = `assets/${name}`;
  }
  writeFileSync(file, JSON.stringify(versions));
}
