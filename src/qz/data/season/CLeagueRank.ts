import { g_game } from "../../../game/globals";
import { valuesOf } from "../../../proto/message";
import type { TeamRank } from "../../../proto/msgprotoclass_qz";
import { ratio } from "../../../utils/numbers";
import { EBoxScoreType, EColor } from "../../QGameEnum";

/** A column of the standings. */
export type TeamStatistic = Exclude<EBoxScoreType, EBoxScoreType.Min>;

/** Sorts the standings by the server's ranking instead of a statistic. */
export const BY_RANK = -1;

export type StandingsOrder = TeamStatistic | typeof BY_RANK;

const PERCENTAGES = [EBoxScoreType.FG, EBoxScoreType.F3PG, EBoxScoreType.FT];

/** One club's row of the standings. */
export class CLeagueTeamData {
  id = "";
  team_name = "";
  icon = "";
  rank = 0;
  /** The zone of the table that the club is in, from 1 to 4; 0 for none. */
  state = 0;
  /** How the rank has moved: 1 up, 2 not at all, 3 down. */
  up_down = 0;
  win = 0;
  lost = 0;
  match_times = 0;
  /** The season's totals, indexed by `EBoxScoreType`. */
  box_score: number[] = [];
  private _odds = 0;

  /** The difference in points, with its sign. */
  get odds(): string {
    return this._odds > 0 ? `+${this._odds}` : String(this._odds);
  }

  get odds_color(): EColor {
    if (this._odds === 0) return EColor.Dark;
    return this._odds > 0 ? EColor.LeagueRankPositive : EColor.LeagueRankNegative;
  }

  get is_self(): boolean {
    return this.id === g_game.mgr_role_info.role_id;
  }

  UpdateFromMessage(row: TeamRank): void {
    this.id = row.TeamId;
    this.team_name = row.Name;
    this.icon = String(row.Icon);
    this.rank = row.Rank;
    this.state = row.Status;
    this.up_down = row.UpDown;
    this.win = row.Win;
    this.lost = row.Lost;
    this._odds = row.Odds;
    this.match_times = row.TeamBoxScore.MatchTimes;
    this.box_score = valuesOf(row.TeamBoxScore.ObjN32Array);
  }

  /** A statistic, in total or per game. Percentages are always those of the whole season. */
  GetScoreByType(type: TeamStatistic, total: boolean): number {
    const value = g_game.tools.GetBoxScoreByType(type, this.box_score);
    return total || PERCENTAGES.includes(type) ? value : ratio(value, this.match_times);
  }

  GetScoreAverage(type: TeamStatistic): string {
    return this.GetScoreByType(type, false).toFixed(1);
  }
}

/** The standings of the league or of the national cup. */
export class CLeagueRank {
  /** Every club that has been in the table, even if it has left it since. */
  private readonly _by_id = new Map<string, CLeagueTeamData>();
  private _rows: CLeagueTeamData[] = [];

  UpdateFromMessage(rows: readonly TeamRank[]): void {
    this._rows = rows.map((msg) => {
      const row = this._by_id.get(msg.TeamId) ?? new CLeagueTeamData();
      row.UpdateFromMessage(msg);
      this._by_id.set(row.id, row);
      return row;
    });
  }

  GetTeamDataById(teamId: string): CLeagueTeamData | undefined {
    return this._by_id.get(teamId);
  }

  GetTeamRankById(teamId: string): number {
    return this._by_id.get(teamId)?.rank ?? 0;
  }

  /** Sorts the rows in place. Descending puts the best first: rank 1, or the largest value. */
  GetTeamRankArrayByType(type: StandingsOrder, descending: boolean): CLeagueTeamData[] {
    const merit = (row: CLeagueTeamData) =>
      type === BY_RANK ? -row.rank : row.GetScoreByType(type, false);
    return this._rows.sort((a, b) => (descending ? merit(b) - merit(a) : merit(a) - merit(b)));
  }

  /** The row at a position of the present order, counted from 1. */
  GetTeamDataBuyRank(position: number): CLeagueTeamData | undefined {
    return this._rows[position - 1];
  }
}
