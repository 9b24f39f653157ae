import { art, picture } from "../define";
import { color, stageSize } from "../kit/theme";

const { width, height } = stageSize;

/** The navy of the arena, with a court's lines showing faintly through. */
const NIGHT_COURT = `
  <linearGradient id="night" x2="0" y2="1">
    <stop stop-color="${color.backdropTop}"/><stop offset="1" stop-color="${color.backdropBottom}"/>
  </linearGradient>
  <rect width="${width}" height="${height}" fill="url(#night)"/>
  <g fill="none" stroke="${color.white}" stroke-opacity="0.06" stroke-width="6">
    <path d="M60 0v70a300 300 0 0 0 600 0V0M260 0v230h200V0"/>
    <path d="M60 1280v-70a300 300 0 0 1 600 0v70M260 1280v-230h200v230"/>
  </g>`;

const margins = { density: 0.5, atlas: "ui/page" };

export default art({
  // Behind letterboxed scenes: a wide window shows the sides, a narrow one the top and the bottom.
  "ui/bg_h5.png": picture(width, height, NIGHT_COURT, margins),
  "ui/main/bg_h5_2.png": picture(
    width,
    height,
    `<rect width="${width}" height="${height}" fill="${color.bar}"/>`,
    margins,
  ),
});
