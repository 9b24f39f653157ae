/*
 * Draws star icons in two sizes, 160 and 32 pixels; the small ones come in four colours, each
 * whole and as a left half.
 */
import { art, icon, type Picture, picture } from "../define";

const SIZE = 32;

function star(color: string, half = false): Picture {
  const shape = icon("star", { size: SIZE, color });
  // A nested `svg` clips at its viewport, so a width of 16 cuts the 32-pixel star down the middle,
  // while the picture keeps its full width.
  const leftHalf = `<svg width="${SIZE / 2}" height="${SIZE}">${shape}</svg>`;
  return picture(SIZE, SIZE, half ? leftHalf : shape);
}

const large = (color: string) => picture(160, 160, icon("star", { size: 160, color }));

const BRIGHT = "#FFB400";
const DARK = "#C3CCDB";
const RED = "#F2542D";
const DARK_RED = "#A8174A";

export default art({
  "ui/challenge/icon_star.png": large(BRIGHT),
  "ui/challenge/icon_star_0.png": large(DARK),
  "ui/basic/icon_star.png": star(BRIGHT),
  "ui/basic/icon_star_half.png": star(BRIGHT, true),
  "ui/basic/icon_star_0.png": star(DARK),
  "ui/basic/icon_star_0half.png": star(DARK, true),
  "ui/basic/icon_starr.png": star(RED),
  "ui/basic/icon_starr_half.png": star(RED, true),
  "ui/basic/icon_starrr.png": star(DARK_RED),
  "ui/basic/icon_starrr_half.png": star(DARK_RED, true),
});
