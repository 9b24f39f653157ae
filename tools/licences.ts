import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { LICENCES } from "../content/licences";
import { PACKAGES_FILE } from "./content/paths";

/** A library's licence, in the form in which Vite lists it for a bundle. */
interface Notice {
  name: string;
  text?: string;
}

const RULE = `\n\n${"=".repeat(80)}\n`;

function findNotice(name: string): Notice {
  const folder = join("node_modules", name);
  const file = readdirSync(folder).find((it) => /^licen[cs]e/i.test(it));
  return { name, text: file && readFileSync(join(folder, file), "utf8").trim() };
}

/** The licence notices that every copy of the built client has to include. */
export function licenceNotices(clientFolder: string): string {
  const libraries: Notice[] = JSON.parse(readFileSync(join(clientFolder, "licences.json"), "utf8"));
  const packages: string[] = JSON.parse(readFileSync(PACKAGES_FILE, "utf8"));
  const texts = new Map(Object.entries(LICENCES));
  for (const { name, text } of [...libraries, ...packages.map(findNotice)]) {
    if (text) texts.set(name, text);
    else if (!texts.has(name)) throw new Error(`${name} has no licence: see content/licences.ts`);
  }
  const notices = [...texts].sort().map(([name, text]) => `${name}\n\n${text}`);
  return `This game contains work of others, under these licences.${RULE}${notices.join(RULE)}\n`;
}
