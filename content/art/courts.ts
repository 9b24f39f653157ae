/*
 * Draws the court from above in separate pictures: floors, lines, a plain square of paint, two
 * baskets and two centre pieces. Floors and lines have the same size, so the lines can lie over
 * any floor. One basket drawing serves both ends.
 */
import { art, icon, picture } from "../define";
import { FLOORS } from "../facts/appearance";
import { color } from "../kit/theme";
import { BACKBOARD, BASKET_X, COURT, FLOOR_ART, MARKINGS } from "./identity/floors";
import {
  circlePath,
  dot,
  faded,
  fill,
  line,
  repeat,
  starPath,
  transformed,
  WHITE,
} from "./lib/shapes";

const RIM = circlePath(BASKET_X, 44, 13);
/**
 * Each line runs through the middle of the ring, so four of them at 45 degrees give eight spokes.
 * They reach 12 out, short of the ring's 13.
 */
const NET = repeat(4, (i) =>
  transformed(`rotate(${45 * i} ${BASKET_X} 44)`, line(`M${BASKET_X - 12} 44h24`, 1)),
);

/** The left basket from above: stanchion, backboard, net and rim. */
const BASKET = [
  faded(0.22, line("M39 15V79", 6, "#000") + dot(BASKET_X + 2, 47, 14, "#000")),
  fill("M0 33H9L13 40H36V48H13L9 55H0Z", color.head),
  faded(0.85, NET + line(circlePath(BASKET_X, 44, 6.5), 1)),
  line(RIM, 5, WHITE),
  line(RIM, 3, "#d2301f"),
  line("M37 13V75", 7, color.head),
  line("M37 13V75", 4, WHITE),
].join("");

const basket = (body: string) => picture(BACKBOARD.width, BACKBOARD.height, body, { density: 2 });

function centrePiece(glyph: string, tint: string) {
  // The stars circle 52 from the middle, between the icon, which extends 40, and the edge of the
  // disc at 63.
  const stars = repeat(12, (i) =>
    transformed(`rotate(${30 * i} 64 64)`, fill(starPath(64, 12, 4.5))),
  );
  const emblem = icon(glyph, { x: 24, y: 24, size: 80, color: tint });
  return picture(128, 128, dot(64, 64, 63, color.head) + stars + emblem, { density: 2 });
}

/**
 * The place in `FLOORS` decides the file number, so reordering the list would put another floor
 * under an existing path.
 */
const floors = FLOORS.map(
  (name, index) =>
    [
      `ui/live/court_01_${index + 1}.png`,
      picture(COURT.width, COURT.height, FLOOR_ART[name], { density: 1 }),
    ] as const,
);

/**
 * The matrix maps x to the width minus x, which flips the left basket, its shadow included.
 */
export default art({
  ...Object.fromEntries(floors),
  "ui/live/court_lines.png": picture(COURT.width, COURT.height, MARKINGS, { density: 1.5 }),
  "ui/live/court_paint.png": picture(8, 8, fill("M0 0H8V8H0Z"), { density: 2 }),
  "ui/live/court_basket_left.png": basket(BASKET),
  "ui/live/court_basket_right.png": basket(
    transformed(`matrix(-1 0 0 1 ${BACKBOARD.width} 0)`, BASKET),
  ),
  "ui/live/court_logo.png": centrePiece("basketball", color.accent),
  "ui/live/court_orvlogo.png": centrePiece("trophy", color.gold),
});
