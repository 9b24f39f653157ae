/*
 * Draws a single picture, a tilted betting slip with a coin at its lower right corner. Ground,
 * slip and coin are joined in that order, so the coin lies in front.
 */
import { art, icon, picture } from "../define";
import { color } from "../kit/theme";
import { coin } from "./currencies";
import { repeat, transformed } from "./lib/shapes";
import { GROUND, placed } from "./lib/treasure";

/**
 * Rows are 28 apart and the bars shrink from 54 to 44 to 34. A bar's middle, 71 + 4, matches its
 * icon's, 64 + 11.
 */
const picks = repeat(
  3,
  (row) =>
    icon("check-circle", { x: 54, y: 64 + 28 * row, size: 22, color: color.gain }) +
    `<rect x="82" y="${71 + 28 * row}" width="${54 - 10 * row}" height="8" rx="4" fill="${color.track}"/>`,
);

const slip = transformed(
  "rotate(-6 96 96)",
  `<rect x="42" y="18" width="108" height="146" rx="10" fill="${color.card}" stroke="${color.track}" stroke-width="3"/>
   <path d="M42 56V28q0-10 10-10h88q10 0 10 10v28z" fill="${color.head}"/>
   ${icon("basketball", { x: 82, y: 23, size: 28, color: color.accent })}${picks}`,
);

export default art({
  "ui/betting/slip.png": picture(192, 192, GROUND + slip + placed(coin, 150, 148, 56, 12)),
});
