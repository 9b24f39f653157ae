/*
 * Draws the mission icons: a white glyph on a coloured, rounded square, with the number of the
 * TaskIcon in the file name.
 */
import { art, icon, picture } from "../define";
import { TaskIcon } from "../facts/missions";
import { color } from "../kit";

/**
 * The order of rows has no effect, because the file name comes from the enum's value.
 */
const EMBLEMS: [TaskIcon, glyph: string, fill: string][] = [
  [TaskIcon.Club, "shield-star", color.action],
  [TaskIcon.Match, "basketball", color.accent],
  [TaskIcon.Tactics, "strategy", color.head],
  [TaskIcon.Market, "gavel", color.gain],
  [TaskIcon.Training, "barbell", color.loss],
  [TaskIcon.Medal, "medal", color.accent],
  [TaskIcon.Friends, "users-three", color.action],
  [TaskIcon.Trophy, "trophy", color.head],
  [TaskIcon.Stadium, "court-basketball", color.gain],
];

/**
 * The 0 before the number is fixed text, not padding. The glyph is centred: 16 + 56 / 2 = 44.
 */
export default art(
  Object.fromEntries(
    EMBLEMS.map(([number, glyph, fill]) => [
      `ui/achievement/icon_achv0${number}.png`,
      picture(
        88,
        88,
        `<rect width="88" height="88" rx="22" fill="${fill}"/>${icon(glyph, { x: 16, y: 16, size: 56, color: color.white })}`,
      ),
    ]),
  ),
);
