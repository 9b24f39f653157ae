import type { Label } from "../../../engine";
import { TR } from "../../../game/globals";
import type { Layout } from "../../../ui";
import { numbered } from "../../../utils/numbered";
import { ratio, sumOf } from "../../../utils/numbers";
import { TimeFrameConverter } from "../../common/durations";
import type { StatTotal } from "../../data/players/CPlayerStats";
import { EBoxScoreType as Stat } from "../../QGameEnum";

type FiguresRow = Layout<"scene/basketballer_tap03">["box_title"];

/** The columns of the statistics view, each the sum of its entries. */
export const ARR_PLAYER_HISTORY_DATA = [
  [Stat.PTS],
  [Stat.OREB, Stat.DREB],
  [Stat.AST],
  [Stat.STL],
  [Stat.BLK],
  [Stat.TOV],
  [Stat.PF],
];

/** The kinds of shots, each with the statistics of those made and those attempted. */
export const ARR_PLAYER_HISTORY_RATE = [
  [Stat.FGM, Stat.FGA],
  [Stat.F3PM, Stat.F3PA],
  [Stat.FTM, Stat.FTA],
];

export const INIT_DEFAULT_SCORE_KEY = "common_blank";

const PERCENT = "%";
const FIRST_TITLES = ["common_statistics_season", "common_statistics_minute"];
const DATA_TITLES = [
  "common_statistics_point",
  "common_player_rebounding",
  "common_statistics_assist",
  "common_statistics_steal",
  "common_statistics_block",
  "common_statistics_turnover",
  "common_statistics_personal_foul",
];
const RATE_TITLES = [
  "common_statistics_game_played",
  "common_statistics_field_goal",
  PERCENT,
  "common_statistics_3point_field_goal",
  PERCENT,
  "common_statistics_free_throw",
  PERCENT,
];

/** Fills the rows of a player's statistics, whose nine labels are "lb_0" to "lb_8". */
export class CPlayerHistoryTools {
  static UpdateDataBoxTitle(row: FiguresRow, rate: boolean, showSecond = true): void {
    const keys = [...FIRST_TITLES, ...(rate ? RATE_TITLES : DATA_TITLES)];
    const titles = keys.map((key) => (key === PERCENT ? key : TR(key)));
    fillRow(row, titles, rate, showSecond);
  }

  /** Fills a row with a title and figures. Without `total`, the figures are dashes. */
  static UpdateScoreLabel(
    total: StatTotal | undefined,
    rate: boolean,
    title: string,
    row: FiguresRow,
    showSecond = true,
  ): void {
    const { CalcSeasonTime, CalcShowRateValue, CalcShowDataValue } = CPlayerHistoryTools;
    const values = total
      ? [CalcSeasonTime(total), ...(rate ? CalcShowRateValue(total) : CalcShowDataValue(total))]
      : [blank(), ...DATA_TITLES.map(blank)];
    fillRow(row, [title, ...values], rate, showSecond);
  }

  /** Widens the time column over the second column if that is hidden. */
  static UpdateShowLabel2(time: Label, second: Label, shown: boolean): void {
    second.visible = shown;
    time.width = second.x - time.x + (shown ? 0 : second.width);
  }

  static CalcSeasonTime({ PlayerTimes, Scores }: StatTotal): string {
    if (PlayerTimes === 0) return blank();
    const frames = (Scores[Stat.FramePlayed] ?? 0) / PlayerTimes;
    return TimeFrameConverter.GetTimeDesc(TimeFrameConverter.ConvertFrameToSecond(frames));
  }

  static CalcShowDataValue(total: StatTotal): string[] {
    return ARR_PLAYER_HISTORY_DATA.map((column) =>
      total.PlayerTimes === 0 ? blank() : String(tenthsPerGame(total, column) / 10),
    );
  }

  /** Calculates the percentages from the shown averages, which are rounded down to a tenth. */
  static CalcShowRateValue(total: StatTotal): string[] {
    const shooting = ARR_PLAYER_HISTORY_RATE.flatMap((pair) => {
      if (total.PlayerTimes === 0) return [blank(), blank()];
      const [made, attempted] = pair.map((stat) => tenthsPerGame(total, [stat]));
      const perMille = Math.floor(ratio(made * 1000, attempted));
      return [`${made / 10}/${attempted / 10}`, String(perMille / 10)];
    });
    return [String(total.PlayerTimes), ...shooting];
  }
}

function blank(): string {
  return TR(INIT_DEFAULT_SCORE_KEY);
}

/** The average per game, in tenths and rounded down. */
function tenthsPerGame({ PlayerTimes, Scores }: StatTotal, stats: readonly Stat[]): number {
  const sum = sumOf(stats, (stat) => Scores[stat] ?? 0);
  return Math.floor((sum * 10) / PlayerTimes);
}

function fillRow(
  row: FiguresRow,
  texts: readonly string[],
  rate: boolean,
  showSecond: boolean,
): void {
  const labels = numbered(row, "lb_");
  for (const [column, label] of labels.entries()) label.text = texts[column];
  CPlayerHistoryTools.UpdateShowLabel2(labels[1], labels[2], showSecond);
  row.box_shadow.visible = rate;
}
