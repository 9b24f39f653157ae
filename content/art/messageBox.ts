/*
 * Draws the ornaments of a message box: a faint ball, an info sign, a megaphone and an award
 * scene. The award scene puts treasures in front of beams that fan out from the middle of its
 * bottom edge, so both parts share the same 432 by 200 coordinates.
 */
import { art, icon, picture } from "../define";
import { color } from "../kit/theme";
import { coin, diamond, skillToken } from "./currencies";
import { fill, line, repeat, transformed } from "./lib/shapes";
import { placed, sparkle } from "./lib/treasure";

/** Beams that rise from behind the window's edge and fade out. */
const beams = `
  <radialGradient id="beams" gradientUnits="userSpaceOnUse" cx="216" cy="200" r="212">
    <stop offset=".3" stop-color="${color.gold}" stop-opacity=".75"/>
    <stop offset="1" stop-color="${color.gold}" stop-opacity="0"/>
  </radialGradient>
  ${repeat(7, (index) =>
    transformed(`rotate(${26 * (index - 3)} 216 200)`, fill("M216 200L192-12H240Z", "url(#beams)")),
  )}`;

/**
 * The coin and the token stand 92 pixels to either side of x = 216 and lean apart. The diamond
 * follows them in the string, so it overlaps both.
 */
const treasures = [
  placed(coin, 124, 148, 112, -14),
  placed(skillToken, 308, 148, 112, 14),
  placed(diamond, 216, 118, 168),
  sparkle(70, 74, 40),
  sparkle(352, 60, 48),
  sparkle(302, 28, 26),
  sparkle(392, 116, 24),
].join("");

/**
 * The megaphone's matrix maps x to 116 - x, which flips it and leaves it between 4 and 116; the
 * sound lines start to its right, at 130.
 */
export default art({
  // A ball that the window's head cuts off.
  "ui/basic/box_ball.png": picture(
    128,
    80,
    `<g opacity="0.3">${icon("basketball", { y: -8, size: 128, color: color.action })}</g>`,
  ),
  "ui/basic/box_sign.png": picture(44, 44, icon("info", { size: 44, color: color.gold })),
  "ui/basic/box_award.png": picture(432, 200, beams + treasures, { atlas: "ui/basic/award" }),
  "ui/basic/box_megaphone.png": picture(
    172,
    112,
    transformed("matrix(-1 0 0 1 116 0)", icon("megaphone", { size: 112, color: color.accent })) +
      line("M130 30L154 18M136 54H164M130 78L154 90", 7, color.action),
  ),
});
