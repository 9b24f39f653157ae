import type { PlayerStatInSeason } from "../../../proto/msgprotoclass_qz";
import { EMatchType } from "../../QGameEnum";
import { seasonLabel } from "../../tools/texts";
import { CPlayerStats, type StatTotal } from "./CPlayerStats";

/** Stands for all match types in `GetSeasonDataByMatchType`. */
export const WHOLE_SEASON = -1;

/** The match types under which statistics are shown, each with all the types that it includes. */
const DISPLAY_GROUPS = new Map<EMatchType, EMatchType[]>([
  [EMatchType.LEAGUE, [EMatchType.LEAGUE]],
  [EMatchType.CUP, [EMatchType.CUP]],
  [EMatchType.PLAY_OFFS, [EMatchType.PLAY_OFFS, EMatchType.KNOCKOUT]],
  [EMatchType.FRIEND, [EMatchType.FRIEND, EMatchType.SYSTEM_FRIEND, EMatchType.CUP_FRIENDLY]],
  [EMatchType.COUNTRY_CUP_GROUP, [EMatchType.COUNTRY_CUP_GROUP, EMatchType.COUNTRY_CUP_KNOCKOUT]],
]);

/** A player's statistics of one season or, with the `SeasonId` "0", of his career. */
export class CPlayerStatInSeason {
  SeasonId = "";
  LeagueLv = 0;
  is_gold_league = false;
  TeamId = "";
  private _season_index = 0;
  /** The statistics of each match type, at the index `EMatchType` - 1. */
  private _arr_player_stat: CPlayerStats[][] = [];

  get index(): number {
    return this._season_index;
  }

  get SessionIndexStr(): string {
    if (this._season_index === 0) return "";
    return seasonLabel(this._season_index);
  }

  get SeasonTotalData(): StatTotal {
    return totalOf(this._arr_player_stat.flat());
  }

  /** The statistics by date. Only a player's latest season has an entry for each match. */
  get DaysDataArray(): CPlayerStats[] {
    return this._arr_player_stat
      .flat()
      .sort((a, b) => a.SeasonDay - b.SeasonDay || a.MatchTime - b.MatchTime);
  }

  InitFromMsg(season: PlayerStatInSeason): void {
    this.SeasonId = season.SeasonId;
    this._season_index = season.SeasonIndex;
    this.LeagueLv = season.LeagueLevel;
    this.is_gold_league = season.IsGoldLeague === 1;
    this.TeamId = season.TeamId;
    for (const group of season.PlayerStatsArrayArray) {
      this._arr_player_stat.push(group.PlayerStatsArray.map((stats) => new CPlayerStats(stats)));
    }
  }

  GetSeasonDataByMatchType(type: EMatchType | typeof WHOLE_SEASON): StatTotal {
    if (type === WHOLE_SEASON) return this.SeasonTotalData;
    const members = DISPLAY_GROUPS.get(type) ?? [];
    return totalOf(members.flatMap((member) => this._arr_player_stat[member - 1] ?? []));
  }
}

/**
 * Sums the statistics. An entry with more or fewer columns than those before it adds only to the
 * number of games.
 */
function totalOf(matches: readonly CPlayerStats[]): StatTotal {
  let games = 0;
  let sums: number[] = [];
  for (const { PlayerTimes, BoxScore } of matches) {
    games += PlayerTimes;
    if (sums.length === 0) sums = BoxScore;
    else if (sums.length === BoxScore.length)
      sums = sums.map((sum, index) => sum + BoxScore[index]);
  }
  return { PlayerTimes: games, Scores: sums };
}
