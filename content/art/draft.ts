/*
 * Draws medals for the first three places, up and down arrows, and two pictures built on one
 * silhouette. Every picture here names the `ui/draft` atlas, even those whose path lies in
 * `ui/basic`.
 */
import { art, icon, type Picture, picture } from "../define";
import { color } from "../kit/theme";
import { verticalGradient } from "./lib/gradient";
import { dot, faded, fill, line, mirrored, starPath } from "./lib/shapes";
import { GOLD, type Metal, SILVER } from "./lib/trophy";

const ATLAS = { atlas: "ui/draft" };
const BRONZE: Metal = ["#E9A46A", "#B06A30"];

/** The digits 1 to 3, as strokes. */
const DIGITS = [
  "M31 40l6-4v21",
  "M29 41c1-7 14-7 14 1 0 5-9 9-14 15h15",
  "M29 39c4-6 14-3 13 2 0 3-3 5-7 5 5 0 8 2 8 6 0 6-11 8-15 1",
];

function medal([light, dark]: Metal, digit: string): Picture {
  // The band slants across the middle at 36, so it crosses its mirror image. Its lower end at 24
  // is hidden by the disc, which starts at 20 and is painted later.
  const ribbon = mirrored(36, fill("M14 0h15l13 24H27z", color.action));
  const disc = dot(36, 46, 26, dark) + dot(36, 46, 21, light);
  return picture(72, 72, ribbon + disc + line(digit, 4.5, color.head), ATLAS);
}

function arrow(direction: "up" | "down"): Picture {
  const symbol = icon(`arrow-fat-${direction}`, { x: 22, y: 22, size: 52 });
  return picture(96, 96, dot(48, 48, 48) + dot(48, 48, 43, color.accent) + symbol, ATLAS);
}

/**
 * Drawn for a square of 88, with the shoulders ending on its lower edge.
 */
const silhouette = (shade: string) =>
  dot(44, 34, 19, shade) + fill("M10 88c0-22 14-30 34-30s34 8 34 30z", shade);

/**
 * Metals and `DIGITS` are matched by position, so gold gets the 1. On the stage the silhouette is
 * scaled to 66 and moved down 24, which puts its lower edge at 90, on top of the block.
 */
export default art({
  ...Object.fromEntries(
    [GOLD, SILVER, BRONZE].map((metal, index) => [
      `ui/basic/icon_paihang0${index + 1}.png`,
      medal(metal, DIGITS[index]),
    ]),
  ),
  "ui/basic/rank_up.png": arrow("up"),
  "ui/basic/rank_down.png": arrow("down"),
  "ui/draft/unknown.png": picture(
    88,
    88,
    `${silhouette(color.mutedOnNavy)}${line("M38 29c1-8 13-7 13 0 0 5-7 5-7 9", 4)}${dot(44, 45, 2.5)}`,
    ATLAS,
  ),
  // The first pick, in the spotlight.
  "ui/draft/stage.png": picture(
    140,
    116,
    `${verticalGradient("night", color.backdropTop, color.backdropBottom)}
     <rect width="140" height="116" rx="12" fill="url(#night)"/>
     ${faded(0.2, fill("M60 0h20l36 100H24z"))}
     <g transform="translate(37 24) scale(.75)">${silhouette(color.white)}</g>
     <rect x="22" y="90" width="96" height="16" rx="4" fill="${color.accent}"/>
     ${mirrored(70, fill(starPath(22, 30, 10) + starPath(14, 58, 6), color.gold))}`,
    ATLAS,
  ),
});
