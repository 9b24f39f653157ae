/*
 * Defines the table's columns as pairs of a heading key and a function that turns a player's or
 * team's scores into text. Small factories cover plain values and made/tried pairs, and plus/minus
 * has its own object. The order of the exported array decides which numbered label each text lands
 * in, so it has to agree with the layout.
 */
import { g_game } from "../../../game/globals";
import type { BoxScoreValues } from "../../common/boxScore";
import { EBoxScoreType } from "../../QGameEnum";

export interface CBoxScoreColumn {
  /** The language key of the column's heading, or the heading itself. */
  key: string;
  GetValue(scores: BoxScoreValues): string;
}

function CBoxScoreValueColumn(key: string, type: EBoxScoreType): CBoxScoreColumn {
  // g_game is read only when GetValue runs, not while the columns are being built as the module
  // loads.
  return { key, GetValue: (scores) => String(g_game.tools.GetBoxScoreByType(type, scores)) };
}

function CBoxScoreRatioColumn(
  key: string,
  made: EBoxScoreType,
  tried: EBoxScoreType,
): CBoxScoreColumn {
  return {
    key,
    // 7 made of 15 tried gives 7/15.
    GetValue: (scores) =>
      `${g_game.tools.GetBoxScoreByType(made, scores)}/${g_game.tools.GetBoxScoreByType(tried, scores)}`,
  };
}

const CBoxScorePlusMinusColumn: CBoxScoreColumn = {
  key: "+/-",
  GetValue(scores) {
    const margin = g_game.tools.GetBoxScoreByType(EBoxScoreType.PosAndNegValue, scores);
    // String already writes the minus sign, so only a positive margin needs a sign added: 5 gives
    // +5, 0 gives 0 and -3 gives -3.
    return margin > 0 ? `+${margin}` : String(margin);
  },
};

/** The columns of a team's table, from left to right. */
export const BOX_SCORE_COLUMNS: readonly CBoxScoreColumn[] = [
  CBoxScoreValueColumn("common_statistics_minute", EBoxScoreType.Min),
  CBoxScoreValueColumn("common_statistics_point", EBoxScoreType.PTS),
  CBoxScoreValueColumn("common_statistics_total_rebound", EBoxScoreType.REB),
  CBoxScoreValueColumn("common_statistics_assist", EBoxScoreType.AST),
  CBoxScoreValueColumn("common_statistics_steal", EBoxScoreType.STL),
  CBoxScoreValueColumn("common_statistics_block", EBoxScoreType.BLK),
  CBoxScoreRatioColumn("common_statistics_field_goal", EBoxScoreType.FGM, EBoxScoreType.FGA),
  CBoxScoreRatioColumn(
    "common_statistics_3point_field_goal",
    EBoxScoreType.F3PM,
    EBoxScoreType.F3PA,
  ),
  CBoxScoreRatioColumn("common_statistics_free_throw", EBoxScoreType.FTM, EBoxScoreType.FTA),
  CBoxScoreValueColumn("common_statistics_offensive_rebound", EBoxScoreType.OREB),
  CBoxScoreValueColumn("common_statistics_turnover", EBoxScoreType.TOV),
  CBoxScoreValueColumn("common_statistics_personal_foul", EBoxScoreType.PF),
  CBoxScorePlusMinusColumn,
];
