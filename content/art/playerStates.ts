/*
 * Draws the small badges that show a player's condition and position. State icons are a ringed
 * disc with a mark on it, and position badges are lettered plates, made in a Latin and a Chinese
 * version from one table.
 */
import { type Art, art, icon, type Picture, picture } from "../define";
import { color } from "../kit";
import { lettering } from "./lib/lettering";

/**
 * `disc`, `mark` and CROSS have coordinates for 40 pixels, with the centre at 20.
 */
const SIZE = 40;

function disc(fill: string, mark: string): Picture {
  // With half the stroke the circle reaches 19.5, so the ring isn't cut off.
  const plate = `<circle cx="20" cy="20" r="18.5" fill="${fill}" stroke="${color.white}" stroke-width="2"/>`;
  return picture(SIZE, SIZE, plate + mark);
}

/**
 * Centred on the disc, as 8 + 24 / 2 = 20.
 */
function mark(name: string): string {
  return icon(name, { x: 8, y: 8, size: 24, weight: "bold" });
}

/**
 * Spans 9.5 to 30.5 both ways, so it's centred too. Both injury icons use it and differ in the
 * disc's colour alone.
 */
const CROSS = `<path d="M16.5 9.5h7v7h7v7h-7v7h-7v-7h-7v-7h7z" fill="${color.white}"/>`;

function positionBadge(text: string, fill: string, size: number): Picture {
  return picture(
    56,
    32,
    `<rect width="56" height="32" rx="8" fill="${fill}"/>
     ${lettering(text, { x: 28, y: 24, size, fill: color.white })}`,
  );
}

/**
 * File name part, Chinese label and fill. The two guards share a colour, as do the two forwards.
 */
const POSITIONS = [
  ["pg", "控卫", color.gain],
  ["sg", "分卫", color.gain],
  ["sf", "小前", color.action],
  ["pf", "大前", color.action],
  ["c", "中锋", color.loss],
];

/**
 * Each row gives two files: "pg" becomes pos_pg.png, lettered PG at size 24, and pos_pg_cn.png
 * with the Chinese label at 22.
 */
const positionBadges: Art = Object.fromEntries(
  POSITIONS.flatMap(([name, chinese, fill]) => [
    [`ui/basic/pos_${name}.png`, positionBadge(name.toUpperCase(), fill, 24)],
    [`ui/basic/pos_${name}_cn.png`, positionBadge(chinese, fill, 22)],
  ]),
);

export default art({
  "ui/basic/icon_sta01.png": disc("#5B5FA8", mark("arrow-down")),
  "ui/basic/icon_sta02.png": disc("#7F92B3", mark("arrow-down-right")),
  "ui/basic/icon_sta04.png": disc(color.gain, mark("arrow-up-right")),
  "ui/basic/icon_sta05.png": disc(color.accent, icon("fire", { x: 8, y: 7, size: 24 })),
  "ui/basic/icon_injury1.png": disc(color.loss, CROSS),
  "ui/basic/icon_injury2.png": disc("#E9A400", CROSS),
  "ui/basic/icon_transfer.png": disc(color.action, mark("arrows-left-right")),
  ...positionBadges,
});
