/*
 * Writes an `index.html` into the tour's folder, with one figure per picture and links relative to
 * that folder, so that both can be moved together.
 */
import { existsSync, readdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";

const STYLE = `
  body { margin: 24px; background: #0e1b33; color: #a9b8d4; font: 15px sans-serif }
  main { display: flex; flex-wrap: wrap; gap: 32px }
  figure { margin: 0 }
  img { height: 480px; margin: 8px 8px 0 0; border: 1px solid #1d3560 }`;

/** Writes a page that shows every picture of the tour, its languages side by side. */
export function writeOverview(folder: string, languages: readonly string[]): string {
  const first = join(folder, languages[0]);
  // File names come from the first language's folder alone, and the other languages are expected
  // to use the same ones. If that folder doesn't exist, the page has no figures.
  const figures = (existsSync(first) ? readdirSync(first).sort() : []).map((file) => {
    const images = languages.map((it) => `<a href="${it}/${file}"><img src="${it}/${file}"></a>`);
    return `<figure><figcaption>${file.replace(".png", "")}</figcaption>${images.join("")}</figure>`;
  });
  const file = join(folder, "index.html");
  const head = `<!doctype html><title>Hardwood Club tour</title><style>${STYLE}</style>`;
  writeFileSync(file, `${head}<main>\n${figures.join("\n")}\n</main>\n`);
  return file;
}
