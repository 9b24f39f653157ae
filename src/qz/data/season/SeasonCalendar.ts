import { g_game } from "../../../game/globals";
import { ZParameterIndex } from "../../../parameter_def";
import {
  type MatchInfo,
  S2CGetBoxScoreResp,
  type S2CUserLoginResp,
} from "../../../proto/msgprotoclass_qz";
import { DNumberOfSecondsPerDay, SECONDS_PER_MINUTE } from "../../common/durations";
import { EMatchType } from "../../QGameEnum";
import { NO_MATCH } from "../roster/lineup";
import { CMatch } from "./CMatch";
import { CNationalCupInfo } from "./CNationalCupInfo";
import { COtherMatch } from "./COtherMatch";
import { CScheduleCenter } from "./CScheduleCenter";
import {
  type DayMark,
  friendlyWindow,
  nextFriendlyTurn,
  nextMarkedDay,
  nextTrainingTime,
  type Timetable,
} from "./seasonClock";

const DEFAULT_CUP_SHOW_ROUND = 5;
/** The calendar entries that aren't matches. */
const OTHER_TYPES = [
  EMatchType.TRAINING_DAY,
  EMatchType.FRIENDLY_MATCH_CHECK,
  EMatchType.FRIENDLY_MATCH_NO_SET,
  EMatchType.CUP_PRODUCE_PREVIEW,
];
const CUP_DRAW_DELAY = 2 * DNumberOfSecondsPerDay;

export type MatchesById = Map<string, CMatch>;

/** Holds the season's matches and answers questions about them. `MgrSchedule` updates them. */
export class SeasonCalendar {
  NationalCupInfo = new CNationalCupInfo();
  LastMatchBoxScore = new S2CGetBoxScoreResp();
  /** The club's matches, all others of its competitions, and the entries that aren't matches. */
  protected readonly _matches_by_type = new Map<CMatch["type"], MatchesById>();
  /** Other clubs' schedules, as far as they have been asked for. */
  protected readonly _matches_by_club = new Map<string, MatchesById>();
  /** The club's matches. Those added by a refresh are missing until the next `GetSelfMatch`. */
  private _self_matches: CMatch[] = [];
  private _centre?: CScheduleCenter[];
  private _friend_match_time = 0;

  InitFromMsg(reply: S2CUserLoginResp): void {
    this._matches_by_type.clear();
    this._matches_by_club.clear();
    this._centre ??= g_game.zdb.competition.rows
      .map((row) => new CScheduleCenter(row))
      .sort((a, b) => a.zData.Order - b.zData.Order);
    const matches = reply.MatchInfoArray.map((msg) => this._HoldNew(msg));
    this._self_matches = matches.filter((match) => match.is_self_match);
    this.LastMatchBoxScore = reply.S2CGetBoxScoreResp;
    this.NationalCupInfo = new CNationalCupInfo();
    this.NationalCupInfo.UpdateFromMsg(reply.CupInfo);
    this._BuildBracket();
    this.AddMineSundry();
  }

  /** Adds a friendly that has just been arranged to the calendar. */
  ChangeFriendMatch(msg: MatchInfo): void {
    this._self_matches.push(this._HoldNew(msg));
  }

  // The club's matches

  /** The club's matches whose opponent is known, in schedule order. */
  GetSelfMatch(): CMatch[] {
    this._self_matches = this._OwnMatches();
    return [...this._self_matches];
  }

  /** `GetSelfMatch`, plus the entries for training, the friendly window and the cup's draw. */
  GetSelfScheduleMatch(): CMatch[] {
    return SortMatchArray([...this._OwnMatches(), ...this.AddMineSundry()]);
  }

  /** The first unfinished match, which may already be running. */
  GetNextMatch(): CMatch | undefined {
    return this._OwnMatches().find(isOpen);
  }

  GetSelfNextMatch(): CMatch | undefined {
    return this.GetNextMatch();
  }

  GetNotStartNextMatch(): CMatch | undefined {
    return this._ComingMatch(0);
  }

  /** The next match whose lineup can still be edited. */
  GetTimeLimitNextMatch(): CMatch | undefined {
    return this._ComingMatch(g_game.zdb.league.GetRowData(0)?.EditEndTime ?? 0);
  }

  /** Whether results still to come may bring the club another play-off or relegation match. */
  IsDrawPending(): boolean {
    const own = this._OwnMatches();
    const last = own.findLast((match) => match.is_post_season);
    // A match that was called off has no start time.
    const isUndecided = this.GetMatchListByType(last?.type || EMatchType.LEAGUE).some(
      (match) => !match.is_finish && match.start_time > 0,
    );
    if (!last || !isUndecided) return isUndecided;
    const series = own.filter(({ type, round }) => type === last.type && round === last.round);
    const wins = series.filter((match) => match.is_finish && match.is_self_win).length;
    const losses = series.filter((match) => match.is_finish && !match.is_self_win).length;
    return wins === losses || (wins > losses && last.type === EMatchType.PLAY_OFFS);
  }

  GetLastMatch(): CMatch | undefined {
    return this.GetSelfMatch()
      .filter((match) => match.is_finish)
      .sort((a, b) => b.finish_time - a.finish_time)[0];
  }

  GetLastLeagueMatch(): CMatch | undefined {
    return this.GetSelfMatch().findLast(
      (match) => match.type === EMatchType.LEAGUE && match.match_id !== NO_MATCH && match.is_finish,
    );
  }

  /** The matches before the first unfinished one. */
  GetMyFinishMatch(): CMatch[] {
    const matches = this.GetSelfMatch();
    const firstOpen = matches.findIndex((match) => !match.is_finish);
    return firstOpen < 0 ? matches : matches.slice(0, firstOpen);
  }

  /** The matches for which the club has sold tickets. */
  GetMyHomeLeagueFinishedMatchArray(): CMatch[] {
    return this._self_matches.filter(
      (it) =>
        it.is_finish && it.home_is_self && (it.type === EMatchType.LEAGUE || it.is_post_season),
    );
  }

  // Anybody's matches

  GetMatchListByType(type: EMatchType): CMatch[] {
    return SortMatchArray([...(this._matches_by_type.get(type)?.values() ?? [])]);
  }

  CheckHaveTypeMatch(type: EMatchType): boolean {
    return this._matches_by_type.has(type);
  }

  FindMatchById(id: string): CMatch | undefined {
    const byType = [...this._matches_by_type].sort(([a], [b]) => a - b).map(([, held]) => held);
    return [...byType, ...this._matches_by_club.values()].find((held) => held.has(id))?.get(id);
  }

  FindTeamScheduleMatchByTeamId(teamId: string): CMatch[] {
    if (teamId === g_game.mgr_role_info.role_id) return this.GetSelfScheduleMatch();
    const fetched = [...(this._matches_by_club.get(teamId)?.values() ?? [])];
    return SortMatchArray(fetched.filter((match) => match.start_time > 0));
  }

  // The competitions

  GetScheduleCenterData(): CScheduleCenter[] {
    return this._centre ?? [];
  }

  /** The round of the league or cup; 0 for others. Stays at the last round once all is played. */
  GetCurrentRoundByMatchType(type: EMatchType): number {
    if (type !== EMatchType.CUP && type !== EMatchType.LEAGUE) return 0;
    const matches = this.GetMatchListByType(type);
    return (matches.find((match) => !match.is_finish) ?? matches.at(-1))?.round ?? 0;
  }

  /** Whether the cup's matches are shown. Its early rounds are too large to list. */
  CheckCupMatchShow(): boolean {
    const row = g_game.zdb.parameter.GetData(ZParameterIndex.TLP_CUP_MATCH_SHOW_ROUND);
    return (
      this.CheckHaveTypeMatch(EMatchType.CUP) &&
      this.GetCurrentRoundByMatchType(EMatchType.CUP) >= (row?.Value ?? DEFAULT_CUP_SHOW_ROUND)
    );
  }

  CheckNationalCupMatch(): boolean {
    return this.NationalCupInfo.InCup;
  }

  GetLastCupMatch(): CMatch | undefined {
    return this.GetMatchListByType(EMatchType.CUP).at(-1);
  }

  /** Whether the club's friendlies are all finished. False if there is no friendly at all. */
  CheckFriendMatchIsAllFinish(): boolean {
    const friendlies = this.GetMatchListByType(EMatchType.FRIEND);
    return friendlies.length > 0 && friendlies.every((it) => it.is_finish || !it.is_self_match);
  }

  // The days between the matches

  GetTrainingTime(since = g_game.GetServerTime()): number | undefined {
    return nextTrainingTime(timetable(), since);
  }

  /** The end of the last friendly window that was found open. */
  GetFriendMatchTime(): number {
    return this._friend_match_time;
  }

  GetNextFriendlyTurn(since: number): number | undefined {
    return nextFriendlyTurn(timetable(), since);
  }

  GetLeagueG1DayByLimitTimeAndCol(column: DayMark, limit: number): number | undefined {
    return nextMarkedDay(timetable(), column, limit);
  }

  /** Recreates the entries that aren't matches. */
  protected AddMineSundry(): COtherMatch[] {
    for (const type of OTHER_TYPES) this._matches_by_type.delete(type);
    const entries = [this._TrainingEntry(), this._FriendlyEntry(), this._CupDrawEntry()];
    return entries.filter((entry) => entry !== undefined).map((entry) => this._Hold(entry));
  }

  private _TrainingEntry(): COtherMatch | undefined {
    // For a minute, the entry says that the training is underway.
    const start_time = this.GetTrainingTime(g_game.GetServerTime() - SECONDS_PER_MINUTE);
    if (start_time === undefined) return undefined;
    return new COtherMatch({ type: EMatchType.TRAINING_DAY, start_time });
  }

  private _FriendlyEntry(): COtherMatch | undefined {
    const isArranged =
      this.CheckHaveTypeMatch(EMatchType.FRIEND) && !this.CheckFriendMatchIsAllFinish();
    const now = g_game.GetServerTime();
    const window = friendlyWindow(timetable(), now);
    if (!window || isArranged || this.CheckNationalCupMatch()) return undefined;
    const { opens, closes } = window;
    // Before the window for friendlies opens, the entry shows when it does. After that, it shows
    // the friendly's tip-off, which is at the window's end.
    if (now < opens) {
      return new COtherMatch({ type: EMatchType.FRIENDLY_MATCH_CHECK, start_time: opens });
    }
    this._friend_match_time = closes;
    return new COtherMatch({ type: EMatchType.FRIENDLY_MATCH_NO_SET, start_time: closes });
  }

  /** The entry for the cup's next draw, if the club is through to a round that isn't drawn yet. */
  private _CupDrawEntry(): COtherMatch | undefined {
    const { parameter, league } = g_game.zdb;
    const rounds = Math.log2(parameter.GetData(ZParameterIndex.TLP_CUP_TEAM_VALUE)?.Value ?? 1);
    const isThrough = this.GetMatchListByType(EMatchType.CUP).every(
      (it) => it.is_finish && it.round < rounds && (!it.is_self_match || it.is_self_win),
    );
    const last = this.GetLastCupMatch();
    const since = g_game.GetServerTime() - (league.GetRowData(0)?.LeagueMaintainceTime ?? 0);
    const trainingDay = this.GetLeagueG1DayByLimitTimeAndCol("CloseDay", since);
    if (!last || !isThrough || trainingDay === undefined) return undefined;
    const start_time = last.finish_time + CUP_DRAW_DELAY;
    const type = EMatchType.CUP_PRODUCE_PREVIEW;
    return new COtherMatch({ type, start_time }, trainingDay + CUP_DRAW_DELAY);
  }

  // The held matches

  protected _HeldMatches(): CMatch[] {
    return [...this._matches_by_type.values()].flatMap((held) => [...held.values()]);
  }

  protected _HoldNew(msg: MatchInfo): CMatch {
    // The server may change the type of a match and keep its id.
    for (const held of this._matches_by_type.values()) held.delete(msg.MatchId);
    const match = new CMatch();
    match.UpdateFromMessage(msg);
    return this._Hold(match);
  }

  protected _BuildBracket(): void {
    this.NationalCupInfo.UpdateKnockMatch(this.GetMatchListByType(EMatchType.COUNTRY_CUP_KNOCKOUT));
  }

  private _Hold<Match extends CMatch>(match: Match): Match {
    const held: MatchesById = this._matches_by_type.get(match.type) ?? new Map();
    this._matches_by_type.set(match.type, held.set(match.match_id, match));
    return match;
  }

  private _OwnMatches(): CMatch[] {
    const own = this._HeldMatches().filter((it) => it.is_self_match && it.is_known_both_team);
    return SortMatchArray(own);
  }

  /** The next match to start. If that is within `leadTime`, the match after it. */
  private _ComingMatch(leadTime: number): CMatch | undefined {
    const now = g_game.GetServerTime();
    const matches = this._OwnMatches();
    const index = matches.findIndex((match) => isOpen(match) && match.start_time > now);
    if (index < 0) return undefined;
    return matches[index].start_time - now > leadTime ? matches[index] : matches[index + 1];
  }
}

/** Sorts in place by start. At the same start, by the home side's rank, with non-matches last. */
export function SortMatchArray<Match extends CMatch>(matches: Match[]): Match[] {
  const rank = (match: Match) => match.home_team?.rank ?? Number.MAX_SAFE_INTEGER;
  return matches.sort((a, b) => a.start_time - b.start_time || rank(a) - rank(b));
}

function isOpen(match: CMatch): boolean {
  return match.match_id !== NO_MATCH && !match.is_finish;
}

function timetable(): Timetable {
  const { league, league_schedule_g1, league_schedule_g2, parameter } = g_game.zdb;
  return {
    start: g_game.mgr_role_info.curSessionStartTime,
    days: league_schedule_g1.rows,
    windows: league_schedule_g2.rows,
    offsets: league.GetRowData(0),
    friendlyNotice:
      parameter.GetData(ZParameterIndex.TLP_FRIEND_MATCH_ALLOW_INVITE_TIME)?.Value ?? 0,
  };
}
