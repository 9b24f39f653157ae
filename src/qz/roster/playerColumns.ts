/*
 * Defines the columns of two player tables as objects that pair a title key with a function from a
 * player and his season summary to a cell's text. The classes build on each other: a value column
 * takes any such function, a season column adds the rule for blanks, and the average and rate
 * columns extend that one. The columns hold no player data, so both exported lists share the same
 * objects. The order of those lists is the order of the columns.
 */
import { g_game, TR } from "../../game/globals";
import { PERCENT, ratio } from "../../utils/numbers";
import { TimeFrameConverter } from "../common/durations";
import type { CPlayerData } from "../data/players/CPlayerData";
import type { CPlayerSummary } from "../data/players/CPlayerSummary";
import { EPlayerAttr, EBoxScoreType as Stat } from "../QGameEnum";

/**
 * The summary can be undefined. A column that reads it must handle that itself or extend
 * `PlayerListSeasonColumn`, which does.
 */
type CellText = (player: CPlayerData, summary: CPlayerSummary | undefined) => string;

/** A column of the players table. */
export interface IScoreItemInfo {
  /** The language key of its title. */
  readonly key: string;
  GetData: CellText;
}

/** A column that shows more than a text, such as stars or medals. The table draws it itself. */
class PlayerListBlankColumn implements IScoreItemInfo {
  constructor(readonly key: string) {}

  GetData(): string {
    return "";
  }
}

/**
 * Keeps the function it is given as its own `GetData`, so a subclass only has to pass a suitable
 * one to `super`.
 */
class PlayerListValueColumn implements IScoreItemInfo {
  constructor(
    readonly key: string,
    readonly GetData: CellText,
  ) {}
}

class PlayerListAttributeColumn extends PlayerListValueColumn {
  constructor(key: string, attr_type: EPlayerAttr) {
    super(key, (player) => String(player.GetSingleAttribute(attr_type, true)));
  }
}

/** A statistic of the season, blank until the player has had a game. */
class PlayerListSeasonColumn extends PlayerListValueColumn {
  /**
   * A missing summary and one with 0 games are treated alike, so `fun` can rely on a summary that
   * has games.
   */
  constructor(key: string, fun: (summary: CPlayerSummary) => string) {
    super(key, (_, summary) => (summary?.play_times ? fun(summary) : TR("common_blank")));
  }
}

class PlayerListAverageColumn extends PlayerListSeasonColumn {
  /**
   * The summary returns this average as finished text. A column that calculates with averages
   * needs `perGame`, which gives numbers.
   */
  constructor(key: string, score_type: Stat) {
    super(key, (summary) => summary.GetBoxScoreAverageByType(score_type));
  }
}

/** A shooting percentage: the first statistic counts the shots made, the second the attempts. */
class PlayerListRateColumn extends PlayerListSeasonColumn {
  constructor(key: string, score_type1: Stat, score_type2: Stat) {
    super(key, (summary) => {
      const rate =
        PERCENT *
        ratio(summary.GetBoxScoreByType(score_type1), summary.GetBoxScoreByType(score_type2));
      // A full score drops the decimal: 4 of 4 gives "100%", while 2 of 3 gives "66.7%" and no
      // attempts at all give "0.0%".
      return `${rate < PERCENT ? rate.toFixed(1) : rate}%`;
    });
  }
}

/**
 * With `false` the summary gives the figure per game as a number: a total of 5 over 2 games is
 * 2.5.
 */
const perGame = (summary: CPlayerSummary, stat: Stat) => summary.GetBoxScoreByType(stat, false);

const PERSON = [
  new PlayerListValueColumn("common_player_age", (player) => String(player.playerAge)),
  new PlayerListBlankColumn("common_player_position"),
  new PlayerListBlankColumn("common_player_quality"),
  new PlayerListBlankColumn("common_player_game_shape"),
  new PlayerListBlankColumn("player_details_tab_honor"),
  new PlayerListValueColumn("common_player_salary", (player) =>
    g_game.tools.FormatNumber(player.playerSalary),
  ),
];

const RATINGS = [
  new PlayerListAttributeColumn("common_player_inside_scoring", EPlayerAttr.InsideScoring),
  new PlayerListAttributeColumn("common_player_inside_defence", EPlayerAttr.InsideDefense),
  new PlayerListAttributeColumn("common_player_rebounding", EPlayerAttr.Rebounding2),
  new PlayerListAttributeColumn("common_player_outside_scoring", EPlayerAttr.OutsideScoring),
  new PlayerListAttributeColumn("common_player_outside_defence", EPlayerAttr.OutsideDefense),
  new PlayerListAttributeColumn("common_player_play_making", EPlayerAttr.Playmaking),
  new PlayerListAttributeColumn("common_player_overall", EPlayerAttr.Overall),
];

/**
 * The number of games is a plain value column, because a player with 0 games should show "0" here
 * while his other statistics are blank. Only a missing summary leaves it blank too.
 */
const TIME_PLAYED = [
  new PlayerListValueColumn("common_statistics_game_played", (_, summary) =>
    summary ? String(summary.play_times) : TR("common_blank"),
  ),
  new PlayerListSeasonColumn("common_statistics_minute", (summary) => {
    // The frames are already averaged per game here, so the time shown is that of one game.
    const seconds = TimeFrameConverter.ConvertFrameToSecond(perGame(summary, Stat.FramePlayed));
    return TimeFrameConverter.GetTimeDesc(seconds);
  }),
];

/**
 * Total rebounds add the two unrounded averages and round once, as adding rounded figures could be
 * off by a tenth. With 1 offensive and 4 defensive rebounds in 2 games, 0.5 + 2 gives "2.5".
 */
const AVERAGES = [
  new PlayerListAverageColumn("common_statistics_point", Stat.PTS),
  new PlayerListAverageColumn("common_statistics_offensive_rebound", Stat.OREB),
  new PlayerListSeasonColumn("common_statistics_total_rebound", (summary) =>
    (perGame(summary, Stat.OREB) + perGame(summary, Stat.DREB)).toFixed(1),
  ),
  new PlayerListAverageColumn("common_statistics_assist", Stat.AST),
  new PlayerListAverageColumn("common_statistics_steal", Stat.STL),
  new PlayerListAverageColumn("common_statistics_block", Stat.BLK),
  new PlayerListAverageColumn("common_statistics_turnover", Stat.TOV),
  new PlayerListAverageColumn("common_statistics_personal_foul", Stat.PF),
];

const SHOOTING = [
  new PlayerListRateColumn("common_statistics_field_goal", Stat.FGM, Stat.FGA),
  new PlayerListRateColumn("common_statistics_3point_field_goal", Stat.F3PM, Stat.F3PA),
  new PlayerListRateColumn("common_statistics_free_throw", Stat.FTM, Stat.FTA),
];

const PLUS_MINUS = new PlayerListSeasonColumn("+/-", (summary) => {
  const margin = perGame(summary, Stat.PosAndNegValue);
  // Only a positive margin needs its sign added, since `toFixed` writes the minus itself: 2.5
  // becomes "+2.5", -2.5 stays "-2.5" and 0 shows as "0.0".
  return `${margin > 0 ? "+" : ""}${margin.toFixed(1)}`;
});

/** The columns of the roster window. */
export const _arr_own_item: readonly IScoreItemInfo[] = [
  ...PERSON,
  ...RATINGS,
  ...TIME_PLAYED,
  ...AVERAGES,
  ...SHOOTING,
  PLUS_MINUS,
];

/** The columns in a club's details, without ratings. */
export const _arr_role_item: readonly IScoreItemInfo[] = [
  ...PERSON,
  ...AVERAGES,
  ...TIME_PLAYED,
  ...SHOOTING,
];
