import type { DataManager, DataRequest } from "../../../game/DataManager";
import { g_game } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type {
  MatchInfo,
  S2CRefreshMatchInfoResp,
  S2CUserLoginResp,
} from "../../../proto/msgprotoclass_qz";
import { DNumberOfSecondsPerDay, DOneMatchMinTime } from "../../common/durations";
import { refetch } from "../../common/requestGameData";
import { EMatchState, EMatchType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { CMatch } from "./CMatch";
import { type MatchesById, SeasonCalendar } from "./SeasonCalendar";

export { SortMatchArray } from "./SeasonCalendar";

const RETRY_SECONDS = 5;
const WINS_FOR_THE_TITLE = 3;
/** Matches that the server schedules ahead, and may replace once the standings are final. */
const REPLACEMENT_TYPES = [EMatchType.KNOCKOUT, EMatchType.PLAY_OFFS];

export interface NamedClub {
  team_id: string;
  team_name: string;
}

/** Keeps the calendar current: on demand, at each tip-off, and until a running match is over. */
export class MgrSchedule
  extends SeasonCalendar
  implements DataManager<EnumCommandId.RefreshMatchInfo>
{
  private readonly _armed_start_times = new Set<number>();

  override InitFromMsg(reply: S2CUserLoginResp): void {
    this._armed_start_times.clear();
    super.InitFromMsg(reply);
    this._AtTimeUpdateMatchInfo();
    this._InitLoopSendNextFirstMatchInfo();
  }

  /** The friendly may come before the match that is armed, and that the home screen shows. */
  override ChangeFriendMatch(msg: MatchInfo): void {
    super.ChangeFriendMatch(msg);
    this._AtTimeUpdateMatchInfo();
    g_game.message.Send(EGameEvent.ScheduleDataUpdate);
  }

  ReqData(): DataRequest<EnumCommandId.RefreshMatchInfo> {
    return {
      sendCmd: EnumCommandId.RefreshMatchInfo,
      sendMsg: { TeamId: g_game.mgr_role_info.role_id },
    };
  }

  UpdateFromMessage(reply: S2CRefreshMatchInfoResp): void {
    this._UpdateSelfMatch(reply.MatchInfoArray);
  }

  SendRefreshSelfMatch(done?: () => void): void {
    refetch(this, done);
  }

  /** Without a club it asks for the own, and without match ids for the whole schedule. */
  QueryTeamScheduleByTeamId(
    event?: EGameEvent.MyScheduleOpen,
    teamId?: string,
    matchIds: readonly string[] = [],
    done?: () => void,
  ): void {
    const ownId = g_game.mgr_role_info.role_id;
    const TeamId = teamId || ownId;
    const request = { TeamId, MatchIds: { ObjN64Array: matchIds } };
    g_game.net.SendHttpEx(EnumCommandId.RefreshMatchInfo, request, ({ MatchInfoArray }) => {
      if (TeamId === ownId) {
        this._UpdateSelfMatch(MatchInfoArray);
        this._AtTimeUpdateMatchInfo();
        g_game.message.Send(EGameEvent.ScheduleDataUpdate);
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

  GetRunningMatchList(): string[] {
    return this._HeldMatches()
      .filter((match) => match.match_stage === EMatchState.Matching)
      .map((match) => match.match_id);
  }

  RefreshRunningMatch(done?: () => void): void {
    const running = this.GetRunningMatchList();
    if (running.length > 0) this.SendGetListMatchInfo(running, undefined, done);
    else done?.();
  }

  /** From the last league match on, a result decides those that follow, so all are asked for. */
  RefreshNextMatch(): void {
    const next = this.GetNextMatch();
    if (!next) return;
    const isDeciding = next.is_post_season || !this.GetNotStartNextMatch();
    this.SendGetListMatchInfo(isDeciding ? [] : [next.match_id]);
  }

  private _UpdateSelfMatch(records: readonly MatchInfo[]): void {
    const added: CMatch[] = [];
    let playOffWins = 0;
    for (const msg of records) {
      const held = this._matches_by_type.get(msg.Type)?.get(msg.MatchId);
      held?.UpdateFromMessage(msg);
      const match = held ?? this._HoldNew(msg);
      if (!held) added.push(match);
      const isWon = match.is_finish && match.is_self_win;
      if (isWon && match.type === EMatchType.PLAY_OFFS) playOffWins++;
    }

    const { message } = g_game;
    for (const match of added) {
      if (match.type === EMatchType.FRIEND) {
        message.Send(EGameEvent.ScheduleCheckDailyArrangeFriendlyMatch);
      }
      this._RemoveReplacedBy(match);
    }
    message.Send(EGameEvent.ScheduleDataUpdate);
    if (playOffWins >= WINS_FOR_THE_TITLE) message.Send(EGameEvent.MatchPlayOffWin);
    if (this.NationalCupInfo.InCup) this._BuildBracket();
  }

  private _RemoveReplacedBy({ type, start_time }: CMatch): void {
    const replaced = REPLACEMENT_TYPES.filter((other) => other !== type)
      .flatMap((other) => [...(this._matches_by_type.get(other)?.values() ?? [])])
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

  /** Arms the coming match's refreshes. The reply to the one at its tip-off arms the next. */
  private _AtTimeUpdateMatchInfo(): void {
    const start = this.GetNotStartNextMatch()?.start_time;
    if (start === undefined) this._LookAgainTomorrow();
    if (start === undefined || this._armed_start_times.has(start)) return;
    this._LoopSendRefreshNextMatchInfo(start);
    this._armed_start_times.add(start);
    g_game.schedule.AddScheduleAtTime(RETRY_SECONDS, start, () => {
      this.RefreshNextMatch();
      return true;
    });
  }

  /** A series may be drawn after the club's last match, and no tip-off would then bring it in. */
  private _LookAgainTomorrow(): void {
    const now = g_game.GetServerTime();
    const tomorrow = now - g_game.tools.GetPassSecond(now) + DNumberOfSecondsPerDay;
    const isInSeason = tomorrow < g_game.mgr_role_info.curSessionFinishTime;
    if (!isInSeason || this._armed_start_times.has(tomorrow)) return;
    this._armed_start_times.add(tomorrow);
    g_game.schedule.AddScheduleAtTime(RETRY_SECONDS, tomorrow, () => {
      this.SendGetListMatchInfo();
      return true;
    });
  }

  /** A match that is already running at login has missed its arming. */
  private _InitLoopSendNextFirstMatchInfo(): void {
    const start = this.GetSelfNextMatch()?.start_time;
    if (start === undefined || this._armed_start_times.has(start)) return;
    this._LoopSendRefreshNextMatchInfo(start);
  }

  /** From the earliest moment at which a match can end, asks for it until it has. */
  private _LoopSendRefreshNextMatchInfo(start: number): void {
    const firstDue = Math.max(start + DOneMatchMinTime, g_game.GetServerTime());
    g_game.schedule.AddScheduleAtTime(RETRY_SECONDS, firstDue, () => {
      const now = g_game.GetServerTime();
      if (now > g_game.mgr_role_info.curSessionFinishTime) return true;
      const next = this.GetNextMatch();
      const isOver = !next || next.start_time > now;
      if (isOver) g_game.message.Send(EGameEvent.CurMatchEndInToday);
      else this.RefreshNextMatch();
      return isOver;
    });
  }
}
