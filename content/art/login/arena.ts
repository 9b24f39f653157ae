/*
 * Composes an arena scene as one SVG fragment: stands with a crowd, a floor in perspective,
 * spotlights and a basket. The floorboards and the painted lane pass through one projection, so
 * they narrow towards the same vanishing point. The crowd's variety comes from a fixed function of
 * row and seat instead of a random source, which keeps the picture repeatable. `arena` stacks the
 * parts from back to front.
 */
import { color, stageSize } from "../../kit/theme";
import { verticalGradient } from "../lib/gradient";
import { repeat } from "../lib/shapes";

const { width, height } = stageSize;
const CENTRE = width / 2;
/** Where the floor meets the stands. */
const BASELINE = 830;
/**
 * Floor lines would meet at this height if they were extended. It must differ from `BASELINE`, as
 * `onFloor` divides by the difference.
 */
const VANISHING_Y = 520;

/** Scatters evenly between 0 and 1, and the same way in every build. */
function scatter(seed: number): number {
  // The remainder is always below 1, which `crowd` relies on when it turns the value into an
  // index.
  return Math.abs(Math.sin(seed * 12.9898) * 43758.5453) % 1;
}

/** The point at height `y` on the floorboard that meets the baseline `offset` from the middle. */
function onFloor(offset: number, y: number): string {
  // The offset grows in proportion to the distance below the vanishing point: an offset of 100
  // stays 100 at y = 830 and becomes 150 at y = 985, as 465 / 310 = 1.5.
  return `${CENTRE + (offset * (y - VANISHING_Y)) / (BASELINE - VANISHING_Y)},${y}`;
}

function floorStrip(left: number, right: number, bottom: number): string {
  // The corners go round the strip in order; swapping the last two would make the polygon cross
  // itself.
  const corners = [
    onFloor(left, BASELINE),
    onFloor(right, BASELINE),
    onFloor(right, bottom),
    onFloor(left, bottom),
  ];
  return corners.join(" ");
}

function spotlights(): string {
  // `x` is the lamp and `reach` the middle of the pool of light at y = 960, which is 380 wide. The
  // two beams cross, covering 110 to 490 and 230 to 610.
  const beam = (x: number, reach: number) =>
    `<path d="M${x - 22} 0h44L${reach + 190} 960H${reach - 190}z" fill="url(#beam)"/>`;
  return `<linearGradient id="beam" x2="0" y2="1">
      <stop stop-color="#fff" stop-opacity=".2"/><stop offset="1" stop-color="#fff" stop-opacity="0"/>
    </linearGradient>${beam(40, 300)}${beam(680, 420)}`;
}

/** Rows of spectators, fading into the dark towards the roof. */
function crowd(shirts: readonly string[]): string {
  const rows = 9;
  // Row 0 is the farthest: smallest, highest and at opacity 0.1. Row 8 reaches size 9.4 and
  // opacity 0.54, and is painted last so that it overlaps the rows behind.
  return repeat(rows, (row) => {
    const size = 5 + row * 0.55;
    // The additional seat covers the right edge. At a width of 720, row 0 has seats 16.5 apart, so
    // 44 + 1 fans, the last at x = 726.
    const fans = repeat(Math.ceil(width / (size * 3.3)) + 1, (seat) => {
      // The factor 97 keeps the seeds of different rows apart as long as a row has at most 97
      // seats.
      const chance = scatter(row * 97 + seat + 1);
      const x = (seat + (row % 2) / 2) * size * 3.3;
      // The squared term lifts the outer seats, by up to 56 in the back row and not at all in the
      // front one, so the stands curve. The last term staggers the heads by up to 4.
      const y = 590 + row * 22 - ((x - CENTRE) / CENTRE) ** 2 * (rows - 1 - row) * 7 + chance * 4;
      // `shirts` must not be empty, or the fill would be written as `undefined`.
      const shirt = shirts[Math.floor(chance * shirts.length)];
      return `<circle cx="${x}" cy="${y}" r="${size * 0.8}" fill="#7F93BA"/>
        <rect x="${x - size * 1.3}" y="${y + size}" width="${size * 2.6}" height="${size * 2}" rx="${size}" fill="${shirt}"/>`;
    });
    return `<g opacity="${0.1 + row * 0.055}">${fans}</g>`;
  });
}

function floor(paint: string): string {
  const boards = repeat(24, (index) => {
    const shade = ["#E2AE6C", "#D9A25E", "#E8B877"][index % 3];
    // Each board is 31 wide at the baseline but starts 30 after the last, and the overlap hides
    // hairline seams. The 24 boards span 720.
    return `<polygon points="${floorStrip(index * 30 - CENTRE, index * 30 - CENTRE + 31, height)}" fill="${shade}"/>`;
  });
  return `${boards}
    <g fill="none" stroke="#fff" stroke-width="5">
      <polygon points="${floorStrip(-92, 92, 922)}" fill="${paint}"/>
      <path d="M272 922a88 30 0 0 0 176 0M0 ${BASELINE + 2}H${width}M52 ${BASELINE}L22 862C-30 1050 750 1050 698 862L668 ${BASELINE}"/>
    </g>`;
}

function basket(paint: string): string {
  // Each string runs from the rim to the feet of its neighbours: string 1 starts at 337.2 and ends
  // at 356 and 340, where strings 2 and 0 have their feet. The crossings form the mesh, and the
  // outermost strings skip the strand that would leave it.
  const net = repeat(6, (index) => {
    const [top, bottom] = [322 + index * 15.2, 340 + index * 8];
    const right = index < 5 ? `M${top} 690L${bottom + 8} 746` : "";
    return right + (index > 0 ? `M${top} 690L${bottom - 8} 746` : "");
  });
  return `<rect x="350" y="690" width="20" height="100" fill="${color.bar}"/>
    <rect x="332" y="768" width="56" height="62" rx="8" fill="${paint}"/>
    <rect x="244" y="566" width="232" height="140" rx="10" fill="#20396A" fill-opacity=".85" stroke="#fff" stroke-width="7"/>
    <rect x="318" y="624" width="84" height="62" fill="none" stroke="#fff" stroke-width="6"/>
    <path d="${net}" stroke="#fff" stroke-width="2.5" stroke-linecap="round"/>
    <rect x="314" y="682" width="92" height="10" rx="5" fill="${color.accent}"/>`;
}

/** The arena before tip-off. It darkens towards the foot, where the loading texts lie. */
export function arena(paint: string, shirts: readonly string[]): string {
  // The dark band at 790 covers the front row's lower edge, and the dusk comes last to dim floor
  // and beams alike. The ids `night`, `beam` and `dusk` share one picture, so they must stay
  // distinct.
  return `${verticalGradient("night", color.bar, color.backdropBottom)}
    <rect width="${width}" height="${BASELINE}" fill="url(#night)"/>
    ${crowd(shirts)}
    <rect y="790" width="${width}" height="40" fill="${color.bar}"/>
    <rect y="790" width="${width}" height="4" fill="${paint}"/>
    ${floor(paint)}${spotlights()}${basket(paint)}
    <linearGradient id="dusk" x2="0" y2="1">
      <stop stop-color="${color.bar}" stop-opacity="0"/>
      <stop offset=".4" stop-color="${color.bar}" stop-opacity=".86"/>
      <stop offset=".7" stop-color="${color.bar}"/>
    </linearGradient>
    <rect y="900" width="${width}" height="${height - 900}" fill="url(#dusk)"/>`;
}
