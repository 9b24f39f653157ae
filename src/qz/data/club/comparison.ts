/*
 * Provides the rows of a table that compares two teams' averages, and the advice drawn from their
 * chart values. A row pairs a title key with a function that makes the text for one team, so the
 * same rows serve both sides. Plain averages are shown as the team gives them, while rates and the
 * rebound sum are calculated from those rounded texts.
 */
import { TR } from "../../../game/globals";
import { PERCENT } from "../../../utils/numbers";
import { EBoxScoreType as Stat } from "../../QGameEnum";
import { type CTeam, TEAM_CHART_AXES } from "./CTeam";

/**
 * Needing just this one method lets a caller pass any object that has it, not only a whole CTeam.
 */
type Figures = Pick<CTeam, "GetBoxScoreAverageByType">;
type Statistic = readonly [titleKey: string, textOf: (team: Figures) => string];

const average = (stat: Stat) => (team: Figures) => team.GetBoxScoreAverageByType(stat);

/**
 * The average as shown, but as a number. Sums and rates are worked out from it, so that the table
 * adds up.
 */
const shown = (team: Figures, stat: Stat) => Number(team.GetBoxScoreAverageByType(stat));

function shooting(key: string, rateKey: string, made: Stat, attempted: Stat): Statistic[] {
  const rate = (team: Figures) => {
    const [hits, shots] = [shown(team, made), shown(team, attempted)];
    // Without the first test, 0 of 0 would show as NaN%. With 2.2 of 2.8 the result is 78.6%.
    return shots === 0 || hits > shots ? "0%" : `${((hits / shots) * PERCENT).toFixed(1)}%`;
  };
  return [
    [key, (team) => `${average(made)(team)}/${average(attempted)(team)}`],
    [rateKey, rate],
  ];
}

/** The rows of the comparison's table. */
export const COMPARED_STATISTICS: readonly Statistic[] = [
  ...shooting(
    "common_statistics_field_goal",
    "player_details_statistics_button_field_goal",
    Stat.FGM,
    Stat.FGA,
  ),
  ...shooting(
    "common_statistics_3point_field_goal",
    "player_details_statistics_button_3_pointer",
    Stat.F3PM,
    Stat.F3PA,
  ),
  ...shooting(
    "common_statistics_free_throw",
    "player_details_statistics_button_free_throw",
    Stat.FTM,
    Stat.FTA,
  ),
  [
    "common_player_rebounding",
    (team) => (shown(team, Stat.OREB) + shown(team, Stat.DREB)).toFixed(1),
  ],
  ["common_statistics_offensive_rebound", average(Stat.OREB)],
  ["common_statistics_defensive_rebound", average(Stat.DREB)],
  ["common_statistics_assist", average(Stat.AST)],
  ["common_statistics_steal", average(Stat.STL)],
  ["common_statistics_block", average(Stat.BLK)],
  ["common_statistics_turnover", average(Stat.TOV)],
  ["common_statistics_personal_foul", average(Stat.PF)],
  ["common_statistics_point", average(Stat.PTS)],
];

/** One or two lines that compare the six strengths of the user's club with those of another. */
export function matchUpAdvice(own: readonly number[], other: readonly number[]): string[] {
  // Both lists must follow the order of TEAM_CHART_AXES and be equally long, since the index is
  // later used to find the axis name.
  const leads = own.map((value, axis) => value - other[axis]);
  if (leads.every((lead) => lead > 0)) return [TR("TeamOverview_tip4")];
  if (leads.every((lead) => lead === 0)) return [TR("TeamOverview_tip6")];
  if (leads.every((lead) => lead < 0)) return [TR("TeamOverview_tip5")];
  // Of equal leads the last axis wins. Leads of 0, 1, 1, 1, 1, 1 name the axis at index 5 as the
  // strength and the one at index 0 as the weakness, although the teams are level there.
  const lastAxisWith = (lead: number) => TR(TEAM_CHART_AXES[leads.lastIndexOf(lead)].key);
  return [
    TR("TeamOverview_tip2", lastAxisWith(Math.max(...leads))),
    TR("TeamOverview_tip3", lastAxisWith(Math.min(...leads))),
  ];
}
