import { cpSync, rmSync } from "node:fs";
import { buildClient, CLIENT_FOLDER } from "./client";
import { buildContent, CONTENT_DIR } from "./content/build";

const DIST_FOLDER = "dist";

await buildContent();
await buildClient();
rmSync(DIST_FOLDER, { recursive: true, force: true });
for (const folder of [CLIENT_FOLDER, CONTENT_DIR]) {
  cpSync(folder, DIST_FOLDER, { recursive: true, filter: (file) => !file.endsWith(".map") });
}
console.log(`The client is in ${DIST_FOLDER}/`);
