import { g_game, TR } from "../../game/globals";
import { ZParameterIndex } from "../../parameter_def";
import type { CMatch } from "../data/season/CMatch";
import { EMatchType } from "../QGameEnum";
import { openFriendlySlot, seasonEndText } from "../tools/season";

const UNRANKED_TYPES: readonly number[] = [
  EMatchType.CUP,
  EMatchType.FRIEND,
  EMatchType.SYSTEM_FRIEND,
  EMatchType.CUP_FRIENDLY,
  EMatchType.COUNTRY_CUP_GROUP,
  EMatchType.COUNTRY_CUP_KNOCKOUT,
];

/** The cup's last rounds, by the number of rounds that follow. */
const LAST_CUP_ROUNDS = ["main_round_final", "main_round_semi-final", "main_round_quarterfinals"];

/** Whether the sides' places in their league say anything about the match. */
export function hasRanks({ type }: Pick<CMatch, "type">): boolean {
  return !UNRANKED_TYPES.includes(type);
}

export function roundText({ type, round }: Pick<CMatch, "type" | "round">): string {
  switch (type) {
    case EMatchType.CUP: {
      const rounds = Math.log2(g_game.GetParamVal(ZParameterIndex.TLP_CUP_TEAM_VALUE));
      return TR(LAST_CUP_ROUNDS[rounds - round] ?? "main_round", round);
    }
    case EMatchType.LEAGUE:
      return TR("main_round", round);
    case EMatchType.PLAY_OFFS:
      return TR(round === 1 ? "main_round_semi-final" : "main_round_final");
    case EMatchType.KNOCKOUT:
      return TR("main_round_relegation");
    default:
      return "";
  }
}

/** What the club is waiting for while it has no match ahead. */
export function noMatchText(): string {
  const friendly = openFriendlySlot();
  if (!friendly) return seasonEndText();
  return friendly.type === EMatchType.FRIENDLY_MATCH_NO_SET
    ? `[b]${TR("main_nomatch_tips")}`
    : `[b]${TR("main_nomatch_tips1", g_game.tools.ConvertTimeDesc(friendly.start_time))}`;
}
