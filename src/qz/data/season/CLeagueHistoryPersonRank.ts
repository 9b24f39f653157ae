import { g_game } from "../../../game/globals";
import { valuesOf } from "../../../proto/message";
import type { LeagueHistoryPersonRank, PersonData } from "../../../proto/msgprotoclass_qz";
import { EHistoryLeague, EHistoryLeagueScope } from "../../QGameEnum";
import { HUNDREDTHS } from "../players/attributes";
import { CLeagueHistorySessionReward } from "./CLeagueHistorySessionReward";

/** Which leagues a history covers, in the form that the server's request takes. */
export interface HistoryScope {
  Scope: EHistoryLeagueScope;
  /** The id of the user's league, a league level, or "0", as `Scope` requires. */
  Condtion: string;
}

export function scopeOf(selection: EHistoryLeague): HistoryScope {
  if (selection === EHistoryLeague.AllHistory) {
    return { Scope: EHistoryLeagueScope.AllLeague, Condtion: "0" };
  }
  if (selection === EHistoryLeague.MyLeague) {
    return { Scope: EHistoryLeagueScope.MyLeague, Condtion: g_game.mgr_role_info.leagueId };
  }
  return { Scope: EHistoryLeagueScope.OtherLeague, Condtion: String(levelOf(selection)) };
}

export function levelOf(selection: EHistoryLeague): number {
  return selection - EHistoryLeague.LeagueLv1 + 1;
}

/** A player in one of the history's rankings. */
export class CLeagueHistoryPersonRankData {
  readonly id: string;
  readonly name: string;
  readonly face: number[];
  readonly score: number;
  readonly play_times: number;
  readonly two_double_times: number;
  readonly three_double_times: number;
  /** The club that he played for then, which he may have left since. */
  readonly team_id: string;
  readonly team_name: string;

  constructor(msg: PersonData) {
    this.id = msg.PlayerId;
    this.name = g_game.tools.GetPlayerDisplayName(msg.Name, msg.PlayerId);
    this.face = valuesOf(msg.Face.ObjN32Array);
    this.score = msg.Score / HUNDREDTHS;
    this.play_times = msg.PlayTimes;
    this.two_double_times = msg.TwoDoubleTimes;
    this.three_double_times = msg.ThreeDoubleTimes;
    this.team_id = msg.TeamId;
    this.team_name = msg.TeamName;
  }
}

/** By phase of the season and kind of ranking. */
type Rankings = Map<string, CLeagueHistoryPersonRankData[]>;

const scopeKey = ({ Scope, Condtion }: HistoryScope) => `${Scope}/${Condtion}`;
const rankingKey = (phase: number, type: number) => `${phase}/${type}`;

/** The rankings of every scope that is loaded, and the awards of past seasons. */
export class CLeagueHistoryPersonRank {
  private readonly _by_scope = new Map<string, Rankings>();
  private _rewards: CLeagueHistorySessionReward[] = [];

  /** Data that the reply lacks stay unchanged. */
  UpdateFromMessage(scope: HistoryScope, msg: LeagueHistoryPersonRank): void {
    const rankings: Rankings = this._by_scope.get(scopeKey(scope)) ?? new Map();
    this._by_scope.set(scopeKey(scope), rankings);
    for (const [phase, { PersonRanksArray }] of msg.PersonRankForMatchArray.entries()) {
      for (const { Type, PersonDataArray } of PersonRanksArray) {
        const entries = PersonDataArray.map((it) => new CLeagueHistoryPersonRankData(it));
        rankings.set(rankingKey(phase, Type), entries);
      }
    }
    if (msg.SeasonRewardArray.length === 0) return;
    this._rewards = msg.SeasonRewardArray.map((it) => new CLeagueHistorySessionReward(it));
    this._rewards.sort((a, b) => b.SessionIndex - a.SessionIndex);
  }

  /**
   * Drops the rankings of all other scopes. Call after new results: they change every scope, but
   * only one has been updated.
   */
  ForgetAllBut(scope: HistoryScope): void {
    for (const key of this._by_scope.keys())
      if (key !== scopeKey(scope)) this._by_scope.delete(key);
  }

  Holds(selection: EHistoryLeague): boolean {
    return this._by_scope.has(scopeKey(scopeOf(selection)));
  }

  /** Phase 0 is the regular season, 1 the play-offs. `type` is a `league_history_condition` row. */
  GetHistoryDataBySelected(
    selection: EHistoryLeague,
    phase: number,
    type: number,
  ): CLeagueHistoryPersonRankData[] | undefined {
    return this._by_scope.get(scopeKey(scopeOf(selection)))?.get(rankingKey(phase, type));
  }

  /** The newest first. */
  GetSessionRewardData(): CLeagueHistorySessionReward[] {
    return this._rewards;
  }
}
