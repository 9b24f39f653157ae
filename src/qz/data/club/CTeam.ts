/*
 * Wraps one club's overview message. The constructor copies the basic values into fields, some of
 * which can change later, and turns the player and summary records into objects; the remaining
 * getters read the message when they are called. The rank texts are built during construction from
 * the country data, so that data must be initialized before a club is created. Sorting by an
 * attribute is the base for both the strongest player and the chart, which averages the top
 * players and then gives the axes a common scale.
 */
import { g_game } from "../../../game/globals";
import type { TeamOverview } from "../../../proto/msgprotoclass_qz";
import { ratio, sumOf } from "../../../utils/numbers";
import { GetBoxScoreIntValue } from "../../common/boxScore";
import { type EBoxScoreType, EPlayerAttr, EPlayerRosterType } from "../../QGameEnum";
import { leagueName } from "../../tools/texts";
import { Cup, FilterRedundantCup } from "../history/Cup";
import { HUNDREDTHS, MAX_ATTR_CALC_PLAYER_NUM } from "../players/attributes";
import { type CPlayerData, readPlayer } from "../players/CPlayerData";
import { CPlayerSummary } from "../players/CPlayerSummary";
import type { ShownPlayer } from "../roster/ClubRoster";

/** The axes of the strength chart in the order of `ERadarPointType`, with their names' keys. */
export const TEAM_CHART_AXES = [
  { key: "radar_overall_rebounding1", attribute: EPlayerAttr.Rebounding2 },
  { key: "radar_overall_Inside_Defense1", attribute: EPlayerAttr.InsideDefense },
  { key: "radar_overall_Outside_Defense1", attribute: EPlayerAttr.OutsideDefense },
  { key: "radar_overall_playmaking1", attribute: EPlayerAttr.Playmaking },
  { key: "radar_overall_Outside_Scoring1", attribute: EPlayerAttr.OutsideScoring },
  { key: "radar_overall_Inside_Scoring1", attribute: EPlayerAttr.InsideScoring },
] as const;

/**
 * One axis of the chart. The entries of one chart share the same nMax, so their values can be
 * compared by eye.
 */
export interface ChartEntry {
  nValue: number;
  nMax: number;
}

/**
 * The overview of a club. Each reload replaces the object, but changes to the user's own club,
 * such as a new name, are made in place.
 */
export class CTeam {
  name: string;
  logoId: number;
  jersey: number;
  country: number;
  nextCountry: number;
  readonly is_gold_league: boolean;
  stadium: string;
  readonly seats: number;
  readonly totalSalary: number;
  readonly worldRank: string;
  readonly countryRank: string;
  /** "0" without a union. */
  readonly unionId: string;
  readonly unionName: string;

  private readonly _players: CPlayerData[];
  private readonly _summaries = new Map<string, CPlayerSummary>();

  /**
   * The message is kept but not updated when a field such as the name is changed, so read
   * changeable values from the fields.
   */
  constructor(private readonly _overview: TeamOverview) {
    this.name = _overview.TeamName;
    this.logoId = _overview.Icon;
    this.jersey = _overview.Jersey;
    this.country = _overview.Country;
    this.nextCountry = _overview.NextCountry;
    this.is_gold_league = _overview.IsGoldLeague === 1;
    this.stadium = _overview.Stadium;
    this.seats = _overview.Seats;
    this.totalSalary = _overview.TotalSalary;
    // Both rank texts are fixed here for the country in the message; a later change of country
    // doesn't rebuild them. If the country data weren't ready, the limit would be 0 and a rank of
    // 40 would appear as not listed.
    this.worldRank = g_game.mgr_country.FormatWorldRank(_overview);
    this.countryRank = g_game.mgr_country.FormatNationRank(_overview);
    this.unionId = _overview.UnionId;
    this.unionName = _overview.UnionName;
    this._players = _overview.ProtoPlayerArray.map((record) => readPlayer(record));
    for (const record of _overview.PlayerSummaryArray) {
      const summary = new CPlayerSummary();
      summary.InitFromMessage(record);
      // If two records have the same id, the later one replaces the earlier.
      this._summaries.set(record.Id, summary);
    }
  }

  GetTeamId(): string {
    return this._overview.Id;
  }

  IsAI(): boolean {
    return this._overview.IsAI === 1;
  }

  GetLeagueLevel(): number {
    return this._overview.LeagueLevel;
  }

  GetLeagueName(): string {
    return leagueName(this.GetLeagueLevel()) ?? "";
  }

  /** The founding date, as text. */
  GetCreateTime(): string {
    return g_game.tools.GetStrTimeAndData(this._overview.CreateTime).str_date;
  }

  GetTeamPower(): number {
    return this._overview.TeamPower / HUNDREDTHS;
  }

  GetTeamHistoryTbl(): Cup[] {
    return FilterRedundantCup(this._overview.TeamHistoryArray).map((record) => new Cup(record));
  }

  GetIsWinForResultOfTheLastFiveMatchesList(): boolean[] {
    return this._overview.RecentMatchArray.map((match) => match.Win === 1);
  }

  GetTeamMatchTimes(): number {
    return this._overview.TeamBoxScore.MatchTimes;
  }

  /** A raw column of this season's box score, in total or per match. */
  GetBoxScoreByType(column: EBoxScoreType, total = true): number {
    // Without matches and with an empty box score, the average comes out as 0, which
    // GetBoxScoreAverageByType shows as "0.0".
    const sum = GetBoxScoreIntValue(column, this._overview.TeamBoxScore.ObjN32Array);
    return total ? sum : ratio(sum, this.GetTeamMatchTimes());
  }

  GetBoxScoreAverageByType(column: EBoxScoreType): string {
    return this.GetBoxScoreByType(column, false).toFixed(1);
  }

  FindPlayerSummaryData(playerId: string): CPlayerSummary | undefined {
    return this._summaries.get(playerId);
  }

  GetTeamProtoPlayers(): CPlayerData[] {
    // The array is a copy, which lets GetTeamProtoPlayersBySortType sort it in place without
    // disturbing the server's order. The players in it are shared.
    return [...this._players];
  }

  /** The players, best in the attribute first. Equally good ones keep their order. */
  GetTeamProtoPlayersBySortType(attribute: EPlayerAttr, floored = false): CPlayerData[] {
    const value = (player: CPlayerData) => player.GetSingleAttribute(attribute, floored);
    return this.GetTeamProtoPlayers().sort((a, b) => value(b) - value(a));
  }

  GetTeamProtoPlayersByOverallSort(floored = false): CPlayerData[] {
    return this.GetTeamProtoPlayersBySortType(EPlayerAttr.Overall, floored);
  }

  GetStrongestPlayer(): CPlayerData | undefined {
    // Players whose floored ratings are equal count as equally strong, so the first of them in the
    // message wins. The result is undefined for a club without players.
    return this.GetTeamProtoPlayersByOverallSort(true)[0];
  }

  /**
   * The average attributes of the best eight players. If there are fewer, the missing ones count as
   * 0.
   */
  GetTeamPlayerAvgAttributeTbl(): number[] {
    // Ranks by the unfloored rating, so a player with 59.9 comes after those with 60 and can drop
    // out of the best eight.
    const best = this.GetTeamProtoPlayersByOverallSort().slice(0, MAX_ATTR_CALC_PLAYER_NUM);
    return TEAM_CHART_AXES.map(({ attribute }) => {
      const sum = sumOf(best, (player) => player.GetSingleAttribute(attribute));
      // Divides by the fixed number rather than by the players found: three players with 80 give
      // 240 / 8 = 30, not 80.
      return sum / MAX_ATTR_CALC_PLAYER_NUM;
    });
  }

  GetTeamChartDataTbl(): ChartEntry[] {
    const values = this.GetTeamPlayerAvgAttributeTbl();
    // The highest axis of this club sets the scale. MgrTeamInfo replaces it when two clubs are
    // compared.
    const nMax = Math.max(0, ...values);
    return values.map((nValue) => ({ nValue, nMax }));
  }

  /** The rows of a roster table: each player once, and none who is for sale. */
  GetShowPlayerList(): ShownPlayer[] {
    const ids = this._players.map((player) => player.playerId);
    return this._players
      .filter((player, index) => ids.indexOf(player.playerId) === index && !player.IsInSell())
      .map((player_data) => ({ player_data, roster_type: EPlayerRosterType.Starting }));
  }
}
