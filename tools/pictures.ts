// `npm run pictures`: takes the README's pictures anew from the last tour's of the same names.

import { existsSync } from "node:fs";
import sharp from "sharp";
import { filesUnder } from "./content/files";

/** Twice what the README shows. */
const WIDTH = 400;

for (const file of filesUnder("docs").filter((name) => name.endsWith(".webp"))) {
  const source = `artifacts/tour/${file.replace(".webp", ".png")}`;
  if (existsSync(source)) await sharp(source).resize(WIDTH).webp().toFile(`docs/${file}`);
  else console.log(`docs/${file} stays as it is: the tour has not taken ${source}`);
}
