import { g_game } from "../../../game/globals";
import type { TeamHistory } from "../../../proto/msgprotoclass_qz";
import { ETeamHistoryCupType } from "../../QGameEnum";

/** The server may list the play-offs of this one season more than once for a club. */
const DOUBLED_SEASON = 18;
const {
  LeagueRankHistory1,
  LeagueRankHistory2,
  PlayoffRankHistory1,
  PlayoffRankHistory2,
  NationCupRankHistory1,
  NationCupRankHistory2,
} = ETeamHistoryCupType;

/** One trophy of a club. */
export class Cup {
  readonly type: ETeamHistoryCupType;
  readonly seasonId: string;
  readonly seasonIndex: number;
  readonly leagueLevel: number;
  readonly is_gold_league: boolean;
  readonly country: number;

  constructor(record: TeamHistory) {
    this.type = record.Type;
    this.seasonId = record.SeasonId;
    this.seasonIndex = record.SeasonIndex;
    this.leagueLevel = record.LeagueLevel;
    this.is_gold_league = record.IsGoldLeague === 1;
    this.country = record.Country;
  }

  /** Empty for a kind of trophy that the tables lack. */
  get skin(): string {
    const row = g_game.zdb.achievement.GetData(this.type);
    return row ? `ui/schedules/${row.Icon}` : "";
  }

  get is_nation_cup(): boolean {
    return this.type === NationCupRankHistory1 || this.type === NationCupRankHistory2;
  }

  /** Whether the trophy is for a place in the regular season's table. */
  get is_placing(): boolean {
    return this.type === LeagueRankHistory1 || this.type === LeagueRankHistory2;
  }

  get is_league_cup(): boolean {
    return (
      this.is_placing || this.type === PlayoffRankHistory1 || this.type === PlayoffRankHistory2
    );
  }
}

/**
 * Cleans up the play-off records of `DOUBLED_SEASON`, which the server may list more than once: if
 * there are several, keeps only the titles. The records kept come last in the list.
 */
export function FilterRedundantCup(records: readonly TeamHistory[]): TeamHistory[] {
  const isSuspect = ({ SeasonIndex, Type }: TeamHistory) =>
    SeasonIndex === DOUBLED_SEASON &&
    (Type === PlayoffRankHistory1 || Type === PlayoffRankHistory2);
  const suspects = records.filter(isSuspect);
  return [
    ...records.filter((record) => !isSuspect(record)),
    ...suspects.filter(({ Type }) => suspects.length === 1 || Type === PlayoffRankHistory1),
  ];
}
