import type { DataManager, DataRequest } from "../../../game/DataManager";
import { g_game } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type { MatchInfo, S2CRefreshMatchInfoResp } from "../../../proto/msgprotoclass_qz";
import { DOneMatchMinTime, hasCome } from "../../common/durations";
import { refetch } from "../../common/requestGameData";
import { EMatchState, EMatchType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { CMatch } from "./CMatch";
import { MomentWatch } from "./MomentWatch";
import { earliest } from "./moments";
import { type MatchesById, SeasonCalendar } from "./SeasonCalendar";

export { SortMatchArray } from "./SeasonCalendar";

const WINS_FOR_THE_TITLE = 3;
/** A match of these types is dropped if a new match of another type starts at the same time. */
const REPLACEABLE_TYPES = [EMatchType.KNOCKOUT, EMatchType.PLAY_OFFS];

export interface NamedClub {
  team_id: string;
  team_name: string;
}

/** The season's calendar, and the watch that reloads it and other managers when they are stale. */
export class MgrSchedule
  extends SeasonCalendar
  implements DataManager<EnumCommandId.RefreshMatchInfo>
{
  readonly moments = new MomentWatch();
  /** Reloads the matches that are being played. Ignores the reply while all of them go on. */
  readonly running: DataManager<EnumCommandId.RefreshMatchInfo> = {
    ReqData: () => {
      const running = this.GetRunningMatchList();
      if (running.length === 0) return undefined;
      return requestFor(g_game.mgr_role_info.role_id, running);
    },
    UpdateFromMessage: ({ MatchInfoArray: records }) => {
      if (records.some((match) => match.IsFinish === 1)) this._UpdateSelfMatch(records, false);
    },
  };
  private _last_result_at = 0;

  /** Enters a new friendly and announces it: the home screen may have to show it as next match. */
  override ChangeFriendMatch(msg: MatchInfo): void {
    super.ChangeFriendMatch(msg);
    g_game.message.Send(EGameEvent.ScheduleDataUpdate);
  }

  ReqData(): DataRequest<EnumCommandId.RefreshMatchInfo> {
    return requestFor(g_game.mgr_role_info.role_id);
  }

  UpdateFromMessage(reply: S2CRefreshMatchInfoResp): void {
    this._UpdateSelfMatch(reply.MatchInfoArray, true);
  }

  /** Loads matches of a club, by default the user's; without match ids, the whole schedule. */
  QueryTeamScheduleByTeamId(
    event?: EGameEvent.MyScheduleOpen,
    teamId?: string,
    matchIds: readonly string[] = [],
    done?: () => void,
  ): void {
    const ownId = g_game.mgr_role_info.role_id;
    const TeamId = teamId || ownId;
    const { sendCmd, sendMsg } = requestFor(TeamId, matchIds);
    g_game.net.SendHttpEx(sendCmd, sendMsg, ({ MatchInfoArray }) => {
      if (TeamId === ownId) {
        this._UpdateSelfMatch(MatchInfoArray, matchIds.length === 0);
      } else {
        this._UpdateTeamSchedule(TeamId, MatchInfoArray);
      }
      if (event !== undefined) g_game.message.Send(event, TeamId);
      done?.();
    });
  }

  SendGetListMatchInfo(matchIds?: readonly string[], teamId?: string, done?: () => void): void {
    this.QueryTeamScheduleByTeamId(undefined, teamId, matchIds, done);
  }

  /** Fetches a club's schedule and opens it. */
  QueryFriendSchedule(club: NamedClub): void {
    this.SendGetListMatchInfo([], club.team_id, () =>
      g_game.message.Send(EGameEvent.FriendScheduleOpen, club),
    );
  }

  /**
   * Reloads another club's schedule in the background if a match in it may be over. Only the
   * matches of the user's own competitions are kept up to date otherwise.
   */
  RefreshTeamSchedule(teamId: string, done: () => void): void {
    const isOverdue = [...(this._matches_by_club.get(teamId)?.values() ?? [])].some(
      (match) =>
        match.match_stage === EMatchState.Matching && hasCome(match.start_time + DOneMatchMinTime),
    );
    if (!isOverdue) return;
    const { sendCmd, sendMsg } = requestFor(teamId);
    g_game.net.SendHttpExNoMask(sendCmd, sendMsg, ({ MatchInfoArray }) => {
      this._UpdateTeamSchedule(teamId, MatchInfoArray);
      done();
    });
  }

  GetRunningMatchList(): string[] {
    return this._Running().map((match) => match.match_id);
  }

  IsMatchRunning(onlyOwn = false): boolean {
    return this._Running(onlyOwn).length > 0;
  }

  /** When the club's first match after `since` begins. */
  GetNextTipOff(since: number): number | undefined {
    const own = this._HeldMatches().filter((match) => match.is_self_match);
    const starts = own.map((match) => match.start_time);
    return earliest(starts, since);
  }

  /** The earliest times at which the running matches may end. */
  GetExpectedEnds(onlyOwn = false): number[] {
    return this._Running(onlyOwn).map((match) => match.start_time + DOneMatchMinTime);
  }

  /** When the last match ended, or when its result came, if that is after `since`. */
  GetLastEnd(since: number): number | undefined {
    const ended = this._HeldMatches().filter((match) => match.is_finish);
    const last = Math.max(this._last_result_at, ...ended.map((match) => match.finish_time));
    return last > since ? last : undefined;
  }

  RefreshRunningMatch(done?: () => void): void {
    refetch(this.running, done);
  }

  /** `isWhole` means that the records are the club's whole schedule. */
  private _UpdateSelfMatch(records: readonly MatchInfo[], isWhole: boolean): void {
    const added: CMatch[] = [];
    let playOffWins = 0;
    const running = this._Running();
    const finished = this._HeldMatches().filter((match) => match.is_finish);
    const finishedIds = new Set(finished.map((match) => match.match_id));
    for (const msg of records) {
      // The whole schedule may show a result later than a request for the single match.
      if (msg.IsFinish !== 1 && finishedIds.has(msg.MatchId)) continue;
      const held = this._matches_by_type.get(msg.Type)?.get(msg.MatchId);
      held?.UpdateFromMessage(msg);
      const match = held ?? this._HoldNew(msg);
      if (!held) added.push(match);
      const isWon = match.is_finish && match.is_self_win;
      if (isWon && match.type === EMatchType.PLAY_OFFS) playOffWins++;
    }

    const ended = running.filter((match) => match.is_finish);
    // The watch looks for what has happened after the present second.
    if (ended.length > 0) this._last_result_at = g_game.GetServerTime() + 1;
    this.AddMineSundry();
    this._BuildBracket();
    const { message } = g_game;
    for (const match of added) {
      if (match.type === EMatchType.FRIEND) {
        message.Send(EGameEvent.ScheduleCheckDailyArrangeFriendlyMatch);
      }
      if (isWhole) this._RemoveReplacedBy(match, records);
    }
    message.Send(EGameEvent.ScheduleDataUpdate);
    const isSeasonOver = g_game.GetServerTime() > g_game.mgr_role_info.curSessionFinishTime;
    if (ended.some((match) => match.is_self_match) && !isSeasonOver)
      message.Send(EGameEvent.CurMatchEndInToday);
    if (playOffWins >= WINS_FOR_THE_TITLE) message.Send(EGameEvent.MatchPlayOffWin);
  }

  /** Keeps a match that the new schedule still lists. */
  private _RemoveReplacedBy({ type, start_time }: CMatch, records: readonly MatchInfo[]): void {
    const replaced = REPLACEABLE_TYPES.filter((other) => other !== type)
      .flatMap((other) => [...(this._matches_by_type.get(other)?.values() ?? [])])
      .filter((match) => records.every((it) => it.MatchId !== match.match_id))
      .find((match) => match.start_time === start_time);
    if (replaced) this._matches_by_type.get(replaced.type)?.delete(replaced.match_id);
  }

  private _UpdateTeamSchedule(teamId: string, records: readonly MatchInfo[]): void {
    const schedule: MatchesById = this._matches_by_club.get(teamId) ?? new Map();
    this._matches_by_club.set(teamId, schedule);
    for (const msg of records) {
      const match = schedule.get(msg.MatchId) ?? new CMatch();
      match.UpdateFromMessage(msg);
      schedule.set(msg.MatchId, match);
    }
  }

  private _Running(onlyOwn = false): CMatch[] {
    return this._HeldMatches().filter(
      (match) => match.match_stage === EMatchState.Matching && (!onlyOwn || match.is_self_match),
    );
  }
}

/** A request for a club's matches by id or, without ids, for its whole schedule. */
function requestFor(
  TeamId: string,
  ObjN64Array: readonly string[] = [],
): DataRequest<EnumCommandId.RefreshMatchInfo> {
  return {
    sendCmd: EnumCommandId.RefreshMatchInfo,
    sendMsg: { TeamId, MatchIds: { ObjN64Array } },
  };
}
