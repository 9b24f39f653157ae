import { g_game } from "../../game/globals";
import { ZParameterIndex } from "../../parameter_def";
import type { CMatch } from "../data/season/CMatch";
import { EMatchType } from "../QGameEnum";

const MARKS = {
  home: { text: "VS", text_cn: "主场" },
  away: { text: "@", text_cn: "客场" },
  neutral: { text: "@", text_cn: "中立" },
};

/** Where a club plays a match. */
export type Court = keyof typeof MARKS;

/** Where one side of a match plays. The home side of the cup's last rounds is on neutral ground. */
export function courtOf({ type, round }: CMatch, isHomeSide: boolean): Court {
  if (!isHomeSide) return "away";
  const neutralFrom = g_game.zdb.parameter.GetData(ZParameterIndex.TLP_CANCEL_CUP_HOME_ADVANTAGE);
  return type === EMatchType.CUP && neutralFrom && round >= neutralFrom.Value ? "neutral" : "home";
}

/** The sign before the opponent's name that tells where the club plays. */
export function courtMark(court: Court): string {
  return g_game.is_cn_strict ? MARKS[court].text_cn : MARKS[court].text;
}
