/*
 * Builds a flag picture for each listed country, and a globe under the number 0. The shapes are
 * read from the flag-icons package while the module loads, so a country code without a file there
 * ends the load with an error.
 */
import { readFileSync } from "node:fs";
import { art, icon, picture } from "../define";
import { COUNTRIES } from "../facts/countries";
import { packageFile } from "../packages";

const WIDTH = 48;
const HEIGHT = 36;
const SOURCE_WIDTH = 640;

const outline = (paint = "") => `<rect width="${WIDTH}" height="${HEIGHT}" rx="4" ${paint}/>`;

/** A faint edge keeps a flag's white parts apart from a white card. */
function flag(body: string) {
  // Half of the stroke lies outside the outline and is clipped away, so 1 of its 2 units shows.
  const edge = outline('fill="none" stroke="#0e1b33" stroke-opacity="0.2" stroke-width="2"');
  const cloth = `<clipPath id="cloth">${outline()}</clipPath><g clip-path="url(#cloth)">${body}${edge}</g>`;
  return picture(WIDTH, HEIGHT, cloth, { density: 2 });
}

function nationalFlag(code: string) {
  const file = readFileSync(packageFile("flag-icons", `flags/4x3/${code}.svg`), "utf8");
  // Without its root element the flag has no viewBox of its own. The scale of 48 / 640 = 0.075
  // brings its 640 by 480 units to 48 by 36 instead.
  const shapes = file.replace(/^\s*<svg[^>]*>|<\/svg>\s*$/g, "");
  return flag(`<g transform="scale(${WIDTH / SOURCE_WIDTH})">${shapes}</g>`);
}

export default art({
  "ui/nation/0.png": flag(
    outline('fill="#8b9bb8"') + icon("globe-hemisphere-west", { x: 10, y: 4, size: 28 }),
  ),
  ...Object.fromEntries(COUNTRIES.map(({ code }) => [`ui/nation/${code}.png`, nationalFlag(code)])),
});
