// Fails when the client or a table names a text, an image or a row that doesn't exist. Run after the
// content build.
import { readFileSync } from "node:fs";
import { join } from "node:path";
import { findBrokenReferences } from "../../content/tables/lib/references";
import { filesUnder } from "./files";
import { NAMES_FILE, ROOT } from "./paths";
import { type ContentNames, findFalseStrings } from "./strings";

const names: ContentNames = JSON.parse(readFileSync(NAMES_FILE, "utf8"));
const sources = filesUnder(join(ROOT, "src")).filter((file) => /(?<!\.test)\.ts$/.test(file));

for (const file of sources) {
  const source = readFileSync(join(ROOT, "src", file), "utf8");
  // Most files hold neither, and need no parsing.
  if (!/\bTR|\.png|\.jpg|(Key|_key):/.test(source)) continue;
  for (const { line, problem } of findFalseStrings(source, names)) {
    console.error(`src/${file}:${line}: ${problem}`);
    process.exitCode = 1;
  }
}

for (const problem of findBrokenReferences(names)) {
  console.error(`content/tables: ${problem}`);
  process.exitCode = 1;
}
