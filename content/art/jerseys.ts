/*
 * Draws jerseys in two forms, a shirt and a small round token, each as a plain base numbered 0 and
 * one overlay for each pattern. Bases and overlays are drawn in the same square from the same
 * outline, so an overlay fits its base exactly. Patterns are drawn roughly and may overshoot, as
 * the clip trims them to the outline. The position in `JERSEY_PATTERNS` decides the file number.
 */
import { art, picture } from "../define";
import { JERSEY_PATTERNS, type JerseyPattern } from "../facts/appearance";
import {
  circlePath,
  clipped,
  dot,
  faded,
  fill,
  line,
  mirrored,
  repeat,
  starPath,
  transformed,
} from "./lib/shapes";
import { SHIRT, TRIM } from "./lib/shirt";

const SHIRT_SIZE = 96;
/**
 * Edges the white bases, so that they stand out from a light ground; the overlays leave it out.
 */
const SEAM = "#a9adb5";

/** A marker of the live view. The disc is smaller, as the stamina ring runs around it. */
const TOKEN_SIZE = 56;
/**
 * Radius 23 in a square of 56 leaves 5 units free on each side.
 */
const DISC = circlePath(28, 28, 23);
/**
 * Draw the body at the top of the disc; the copies turn about its centre. Dividing by `count` puts
 * 8 copies 45 degrees apart and keeps the last from landing on the first.
 */
const around = (count: number, body: string) =>
  repeat(count, (index) => transformed(`rotate(${(360 * index) / count} 28 28)`, body));

/** The number has the pattern's colour, so every pattern leaves the middle free. */
const PATTERNS: Record<JerseyPattern, { shirt: string; token: string }> = {
  classic: { shirt: "", token: "" },
  panels: {
    shirt: mirrored(48, fill("M14 34H20Q24 64 22 96H14Z")),
    token: mirrored(28, fill("M0 0H13V56H0Z")),
  },
  yoke: { shirt: fill("M0 0H96V27L48 33L0 27Z"), token: fill("M0 0H56V15H0Z") },
  pinstripes: {
    shirt: faded(
      0.45,
      repeat(8, (i) => line(`M${20 + 8 * i} 0V96`, 1.2)),
    ),
    token: faded(
      0.4,
      repeat(6, (i) => line(`M${13 + 6 * i} 0V56`, 1.2)),
    ),
  },
  hoops: { shirt: line("M0 78H96M0 85H96", 4), token: line("M0 13H56M0 43H56", 3.5) },
  chevron: {
    shirt: line("M14 71L48 84L82 71", 6),
    token: line("M8 37L28 46L48 37M8 19L28 10L48 19", 3),
  },
  slash: {
    shirt: fill("M20 96L82 70V96Z") + line("M0 97L96 57", 2.5),
    token: fill("M0 0H46L0 24ZM56 56H10L56 32Z"),
  },
  hem: { shirt: fill("M0 77H96V96H0Z"), token: fill("M0 41H56V56H0Z") },
  stars: {
    shirt: repeat(3, (i) => fill(starPath(33 + 15 * i, 82, 6))),
    token: fill(starPath(28, 13, 4.5)) + fill(starPath(28, 43.5, 4.5)),
  },
  zigzag: {
    shirt: fill(`M14 96V85${"l6.8 -9l6.8 9".repeat(5)}V96Z`),
    token: around(12, fill("M23 7L28 12.5L33 7Z")),
  },
  checks: {
    shirt: mirrored(
      48,
      repeat(12, (i) => fill(`M${14 + 5 * (i % 2)} ${37 + 5 * i}h5v5h-5Z`)),
    ),
    token: around(8, fill("M24 5H32L31 12H25Z")),
  },
  claws: {
    shirt: mirrored(
      48,
      repeat(3, (i) => fill(`M14 ${55 + 11 * i}l${11 + 6 * i} 11l-${11 + 6 * i} -4Z`)),
    ),
    token: mirrored(
      28,
      repeat(3, (i) => fill(`M4 ${15 + 9 * i}l12 4l-12 4Z`)),
    ),
  },
};

const shirt = (body: string) => picture(SHIRT_SIZE, SHIRT_SIZE, body, { density: 2 });
const token = (body: string) => picture(TOKEN_SIZE, TOKEN_SIZE, body, { density: 2 });

/**
 * Numbers start at 1, so `classic` gets a file too, with only the trim or ring. Reordering
 * `JERSEY_PATTERNS` would give existing file names other patterns. The ring is stroked 6 wide on
 * the disc's edge and clipped to the disc, so only its inner 3 units show. `as const` keeps each
 * pair a tuple of path and picture.
 */
const patterns = JERSEY_PATTERNS.flatMap((name, index) => [
  [
    `ui/jersey/t_jersey_a${index + 1}.png`,
    shirt(clipped("shirt", SHIRT, PATTERNS[name].shirt + TRIM)),
  ] as const,
  [
    `ui/live/t_jersey_b${index + 1}.png`,
    token(clipped("disc", DISC, PATTERNS[name].token + line(DISC, 6))),
  ] as const,
]);

/**
 * Order matters in the bases: the seam is stroked first and the white fill covers its inner half,
 * which leaves a rim of 1.3. On the token, a grey disc of radius 24 behind one of 23 leaves a rim
 * of 1.
 */
export default art({
  "ui/jersey/t_jersey_a0.png": shirt(
    fill("M36 4Q48 10 60 4V22H36Z", "#b9bcc4") +
      line(SHIRT, 2.6, SEAM) +
      fill(SHIRT) +
      clipped("shirt", SHIRT, fill("M96 0H70Q66 34 75 44Q76 74 68 96H96Z", "#eeeff2")),
  ),
  "ui/live/t_jersey_b0.png": token(dot(28, 28, 24, SEAM) + fill(DISC)),
  ...Object.fromEntries(patterns),
});
