import { clamp } from "../../engine";
import { g_game } from "../../game/globals";
import type { VideoMatchResult } from "../../proto/msgprotoclass_qz";
import { SecToTime } from "../../utils/numbers";
import { EMatchVideoPlayType } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { loadFloor } from "../tools/stadium";
import type { FrameEvent, MedalChange } from "./record/Frame";
import { ETeam, FRAMES_PER_SECOND } from "./record/format";
import { MatchDataInfo } from "./record/MatchDataInfo";
import type { MatchHeadInfo } from "./record/MatchHeadInfo";
import { rejectRecord } from "./record/recordStore";
import type { ReplayListener } from "./replay/applyFrame";
import type { CurBall } from "./replay/CurBall";
import { commentOn, injuredIn } from "./replay/commentary";
import type { CurPlayer } from "./replay/Lineups";
import { LiveBoxScore } from "./replay/LiveBoxScore";
import { type BothClubs, type CurScore, type CurTime, MatchState } from "./replay/MatchState";
import { Playback } from "./replay/Playback";
import type { TeamFouls } from "./replay/teamFouls";

/**
 * The state to draw in one tick. Its objects belong to the replay engine, which changes them in the
 * next tick: copy what you need to keep.
 */
export interface FrameState {
  ball: CurBall;
  /** Player indexes by slot: home 0 to 4, away 5 to 9. */
  feildPlayer: readonly number[];
  time: Readonly<CurTime>;
  score: Readonly<CurScore>;
  /** For each slot of the defending club, the slot of the attacker that it guards. */
  defChange: readonly number[];
  staminaChange: readonly number[];
  /** The medals that took effect in this tick. */
  medalChange: readonly MedalChange[];
}

export type PlayParam = ReturnType<MatchReplay["GetInitPlayParam"]>;

const ORDINAL_ENDINGS = ["st", "nd", "rd"];

/** `g_game.mgr_match_replay`: plays one match record at a time for the match screen. */
export class MatchReplay {
  readonly frameSpeed = 1000 / FRAMES_PER_SECOND;
  readonly teamX = { Home: ETeam.Home, Away: ETeam.Away };
  matchId = "";
  play_type = EMatchVideoPlayType.NormalMatch;
  /** Set by the screen while the user holds the timeline. */
  isSliding = false;

  /** The play position. After a seek, the state follows in the next tick. */
  private frameIndex = 0;
  /** Frames per tick. */
  private playSpeed = 1;
  private loadingFrame = false;
  private _playback?: Playback;
  private _box_score?: LiveBoxScore;
  private _medal_change: MedalChange[] = [];
  /** The frame of each injured player's first injury. */
  private readonly _map_injury = new Map<string, number>();
  private readonly _before_any_match = new MatchState();

  private readonly _announcer: ReplayListener = {
    OnEvent: (...happening) =>
      g_game.message.Send(EGameEvent.MatchAddEvent, commentOn(...happening)),
    OnSubstitution: () => g_game.message.Send(EGameEvent.MatchRefreshMadel),
    OnPeriodBoundary: () => g_game.message.Send(EGameEvent.MatchClearShowMadel),
    OnMedals: (medals) => {
      if (!this.loadingFrame) this._medal_change.push(...medals);
    },
  };

  /** By player index; entry 0 is empty. A seek may replace the list. */
  get playerList(): readonly CurPlayer[] {
    return this._state.lineups.playerList;
  }

  private get _state(): MatchState {
    return this._playback?.state ?? this._before_any_match;
  }

  Clear(): void {
    this._playback = undefined;
    this._box_score = undefined;
    this._medal_change = [];
    this.frameIndex = 0;
    this.playSpeed = 1;
    this.loadingFrame = false;
    this.isSliding = false;
  }

  Init(playType = EMatchVideoPlayType.NormalMatch): void {
    this.play_type = playType;
    this._map_injury.clear();
  }

  /**
   * Fetches the record and sends `MatchPlay`. A live match starts at its present moment. The match
   * that is being watched goes on until the record has come.
   */
  Load(path: number, matchId: string, isLive: boolean, playType: EMatchVideoPlayType): void {
    MatchDataInfo.Load(
      path,
      matchId,
      (record) =>
        loadFloor(record.head, () => {
          // After a restart, another replay engine may have replaced this one.
          if (g_game.mgr_match_replay === this) this._Start(record, matchId, isLive, playType);
        }),
      () => g_game.mgr_start_battle.TryAgain(matchId, isLive, playType),
    );
  }

  /** One display tick: plays on, or carries out a seek. */
  GetFrame(): FrameState {
    this._medal_change = [];
    const playback = this._playback;
    if (playback && !this.loadingFrame) this._Guarded(() => this._Tick(playback));
    const { ball, feildPlayer, time, score, matchups, stamina } = this._state;
    return {
      ball,
      feildPlayer,
      time,
      score,
      defChange: ball.player && ball.team === ETeam.Home ? matchups.home : matchups.away,
      staminaChange: stamina,
      medalChange: this._medal_change,
    };
  }

  /** Lets the ball rise, fall or bounce for one display tick. */
  CallBall(ball: CurBall): void {
    ball.Animate({
      playSpeed: this.playSpeed,
      frameIndex: this.frameIndex,
      curves: g_game.zdb.ball_move.rows,
      baskets: g_game.match_camera.realBasket,
      audios: g_game.match_audios,
    });
  }

  SetPlaySpeed(speed: number): void {
    this.playSpeed = speed;
  }

  GetPlaySpeed(): number {
    return this.playSpeed;
  }

  SetFrameIndex(frame: number): void {
    const target = clamp(Math.floor(frame), 0, this.GetFrameCount());
    if (target === this.frameIndex) return;
    g_game.message.Send(EGameEvent.MatchClearShowMadel);
    g_game.message.Send(EGameEvent.MatchRefreshMadel);
    g_game.match_audios.ClearMapSoundChannel();
    this.frameIndex = target;
  }

  /** Throws if no match is loaded. */
  GetMatchHead(): MatchHeadInfo {
    if (!this._playback) throw new Error("No match is loaded");
    return this._playback.record.head;
  }

  GetTeamInfo(): MatchReplay["teamX"] {
    return this.teamX;
  }

  GetTime(): Readonly<CurTime> {
    return this._state.time;
  }

  /** Counted from 0. */
  GetCurQuarter(): number {
    return this._state.curQuarter;
  }

  GetCurQuarterStr(): string {
    const period = this.GetCurQuarter();
    return `${period + 1}${g_game.is_cn_strict ? "" : (ORDINAL_ENDINGS[period] ?? "th")}`;
  }

  GetQuarterList(): readonly BothClubs<number>[] {
    return this._state.quarterList;
  }

  GetFoul(): Readonly<TeamFouls> {
    return this._state.foul;
  }

  /** The length of each list is the number of time-outs left. */
  GetTimeOut(): BothClubs<readonly number[]> {
    return this._state.timeOut;
  }

  GetFrameCount(): number {
    return this._state.head?.FrameCount ?? 0;
  }

  GetFrameIndex(): number {
    return this.frameIndex;
  }

  /** Milliseconds per frame. */
  GetFrameSpeed(): number {
    return this.frameSpeed;
  }

  /** True while a seek replays the events on the way to its target, and after a failure. */
  IsLoading(): boolean {
    return this.loadingFrame;
  }

  IsGameOver(): boolean {
    return this._playback?.gameOver ?? false;
  }

  /** In seconds. */
  GetPlayTime(): number {
    return Math.floor(this.frameIndex / FRAMES_PER_SECOND);
  }

  GetTotalTime(): number {
    return Math.ceil(this.GetFrameCount() / FRAMES_PER_SECOND);
  }

  GetCurSliderTime(frame: number): string {
    return `${SecToTime(frame / FRAMES_PER_SECOND)}/${SecToTime(this.GetTotalTime())}`;
  }

  CheckPlayerIsInjury(playerId: string): boolean {
    const frame = this._map_injury.get(playerId);
    return frame !== undefined && frame <= this.frameIndex;
  }

  /** The box score so far: the same object at every call, until another match is loaded. */
  CreatMatchResult({ feildPlayer }: FrameState): VideoMatchResult | undefined {
    return this._box_score?.Fill(this.playerList, feildPlayer);
  }

  /** The camera's measurements. `shotInX` and `shotInY` are unused. */
  GetInitPlayParam() {
    const camera = g_game.match_camera;
    return {
      ballRadius: camera.ballRadius,
      backgroundWidth: camera.backgroundWidth,
      backgroundHeight: camera.backgroundHeight,
      backboardWidth: camera.backboardWidth,
      backboardHeight: camera.backboardHeight,
      realBackgroundWidth: camera.realBackgroundWidth,
      realBackgroundHeight: camera.realBackgroundHeight,
      scaleHeight: camera.scaleHeight,
      baseX: camera.baseX,
      baseY: camera.baseY,
      shotInX: 0,
      shotInY: 0,
    };
  }

  private _Start(
    record: MatchDataInfo,
    matchId: string,
    isLive: boolean,
    playType: EMatchVideoPlayType,
  ): void {
    this.Clear();
    this.Init(playType);
    this.matchId = matchId;
    const challenge = g_game.mgr_local_challenge.GetMatchFromLocal(matchId);
    const { HomeInfo, AwayInfo } = record.head;
    const opponent = AwayInfo.Id === g_game.mgr_role_info.role_id ? HomeInfo : AwayInfo;
    if (challenge) opponent.Name = challenge.AwayName;
    const started = this._Guarded(() => {
      const playback = new Playback(record, { OnEvent: this._Survey.bind(this) });
      this.frameIndex = isLive ? frameDueNow(record.head) : 0;
      if (this.frameIndex > 0) playback.Seek(this.frameIndex);
      this._box_score = new LiveBoxScore(matchId, record.head, playback.state.lineups.playerList);
      this._playback = playback;
    });
    if (started) g_game.message.Send(EGameEvent.MatchPlay, isLive);
    // The screen has opened its own mask by now, so input stays blocked without a gap.
    g_game.mgr_start_battle.CloseWaittingMask();
  }

  /**
   * Listens while a new `Playback` runs through the whole match once. Notes the injuries, and
   * throws if an event has no commentary.
   */
  private _Survey(event: FrameEvent, state: MatchState, frameNumber: number): void {
    commentOn(event, state, frameNumber);
    const injured = injuredIn(event);
    if (injured && !this._map_injury.has(injured)) this._map_injury.set(injured, frameNumber);
  }

  private _Tick(playback: Playback): void {
    if (Math.abs(this.frameIndex - playback.position) > 1) {
      this.loadingFrame = true;
      g_game.message.Send(EGameEvent.MatchClearEvent);
      playback.Seek(this.frameIndex, this._announcer);
      this.loadingFrame = false;
      return;
    }
    this.frameIndex = Math.min(this.frameIndex + this.playSpeed, this.GetFrameCount());
    playback.PlayTo(this.frameIndex, this._announcer);
  }

  /**
   * Runs `read`, and returns whether it succeeded. If it throws, rejects the record and leaves
   * `loadingFrame` true, so that nothing plays until another match is loaded.
   */
  private _Guarded(read: () => void): boolean {
    try {
      read();
      return true;
    } catch (error) {
      this.loadingFrame = true;
      rejectRecord(this.matchId, "err match file data", error);
      return false;
    }
  }
}

/** The frame that is due now. Before the match, this is the first frame. */
function frameDueNow({ MatchStartTime, FrameCount }: MatchHeadInfo): number {
  const seconds = g_game.GetServerTime() - Number(MatchStartTime);
  return clamp(seconds * FRAMES_PER_SECOND, 0, FrameCount);
}
