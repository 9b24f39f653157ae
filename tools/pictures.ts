// `npm run pictures`: takes the README's pictures anew from the last tour's of the same names.

import sharp from "sharp";
import { filesUnder } from "./content/files";

/** Twice what the README shows. */
const WIDTH = 400;

for (const file of filesUnder("docs").filter((name) => name.endsWith(".webp"))) {
  const source = sharp(`artifacts/tour/${file.replace(".webp", ".png")}`);
  await source.resize(WIDTH).webp().toFile(`docs/${file}`);
}
