import { g_game } from "../../game/globals";

const MARKS = {
  home: { text: "VS", text_cn: "主场" },
  away: { text: "@", text_cn: "客场" },
  neutral: { text: "@", text_cn: "中立" },
};

/** Where a club plays a match. */
export type Court = keyof typeof MARKS;

/** What stands before the opponent's name. */
export function courtMark(court: Court): string {
  return g_game.is_cn_strict ? MARKS[court].text_cn : MARKS[court].text;
}
