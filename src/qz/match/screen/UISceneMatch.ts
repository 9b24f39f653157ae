import { sound, stage } from "../../../engine";
import { g_game, TR } from "../../../game/globals";
import { UIScene } from "../../../game/manager/UIManager";
import { EStateCode } from "../../../net/gameReply";
import { RESULT_NOT_READY } from "../../data/match/MgrGetBoxScore";
import { EGameEvent } from "../../QGameEvent";
import { TalkBox } from "../comments/TalkBox";
import { FramePacer } from "../FramePacer";
import type { FrameState, MatchReplay } from "../MatchReplay";
import { ETeam, FRAMES_PER_SECOND } from "../record/format";
import type { CommentLine } from "../replay/commentary";
import { AuraLists } from "./AuraLists";
import { BallView } from "./BallView";
import { Commentary } from "./Commentary";
import { CourtView } from "./CourtView";
import type { MatchLayout, MatchView } from "./MatchView";
import { PlayerMarkers } from "./PlayerMarkers";
import { Scoreboard } from "./Scoreboard";
import { Timeline } from "./Timeline";
import { MATCH_ON_STACK } from "./UIMatchBG";

const COURT = { height: 580, offsetY: 5 };
const SPEEDS = [1, 2, 4] as const;
/** How long the final score stays up after the end of the match. */
const LINGER_SECONDS = 1;
/** The lag beyond which a live view skips ahead, as after a stay in the background. */
const LIVE_LAG_SECONDS = 10;
/** The server may have a live match's report only after its end. */
const REPORT = { retryMs: 3000, patienceSeconds: 30 };
const LIVE_REFRESH = { delaySeconds: 10, retrySeconds: 5 };

/** Ticks the replay engine and has each part of the screen draw the frame. */
export class UISceneMatch extends UIScene<MatchLayout> {
  private _is_live = false;
  /** The last frame has been drawn. */
  private _is_closing = false;
  private _replay?: MatchReplay;
  private _frame?: FrameState;
  /** A refresh of the running matches is scheduled. */
  private _refresh_flag = false;
  private _views: MatchView[] = [];
  private _timeline?: Timeline;
  private _commentary?: Commentary;
  private _talk?: TalkBox;

  override OnInitialize(): void {
    const { ui } = this;
    const markers = new PlayerMarkers(ui);
    const auras = new AuraLists(ui);
    const commentary = new Commentary(ui);
    const talk = new TalkBox(ui);
    const timeline = new Timeline(ui);
    this._views = [
      new CourtView(ui),
      markers,
      new BallView(ui),
      new Scoreboard(ui),
      timeline,
      auras,
    ];
    this._timeline = timeline;
    this._commentary = commentary;
    this._talk = talk;

    this.SetCloseFun(ui.btn_close, this, this._Leave);
    UIScene.EasySetNormalClick(ui.btn_speed, this, this._NextSpeed);
    UIScene.EasySetNormalClick(ui.btn_data, this, this._OpenBoxScore);
    ui.btn_bar.on("press", this, this._StayOpen);
    ui.hslider_time.on("change", this, this._StayOpen);
    // Stops the current match, as the replay engine has loaded another. This screen then opens
    // again for that one.
    this.On(EGameEvent.MatchPlay, this._Clear);
    this.On(EGameEvent.MatchAddEvent, this._OnCommentLine);
    this.On(EGameEvent.MatchClearEvent, () => commentary.Clear());
    this.On(EGameEvent.MatchRefreshMadel, () => auras.Invalidate());
    this.On(EGameEvent.MatchClearShowMadel, () => markers.ClearMedals());
    this.On(EGameEvent.MatchLiveBulletCOPY, (text) => talk.Write(text));
  }

  override OnOpen(isLive: boolean): void {
    const { ui } = this;
    const replay = g_game.mgr_match_replay;
    this._Clear();
    this._is_live = isLive;
    this._replay = replay;
    stage.on("zvresume", this, this._StartSounds);
    stage.on("zvpause", this, this._SuspendSounds);

    ui.btn_speed.visible = !isLive;
    ui.box_speed.visible = !isLive;
    ui.btn_data.label = TR("live_box_score");
    this._talk?.Start(isLive);
    this._commentary?.Start();
    g_game.mgr_bullet_screen.SetCurrentMatch(replay.GetMatchHead().MatchId);
    this._StartSounds();
    // The report then opens at the end without blocking the screen.
    if (isLive) g_game.ui.FindUI("UIChallengeResult")?.Preload();

    g_game.match_camera.setCanvas(stage.width, COURT.height, 0, COURT.offsetY);
    for (const view of this._views) view.Start(replay);
    this._SetSpeed(1);
    g_game.timer.Loop(replay.GetFrameSpeed(), this, this._Play, [new FramePacer()]);
    g_game.message.Send(EGameEvent.EnterMatchLiveFinish);
  }

  /** Draws the first frame only now: the scene cannot receive the frame's events any earlier. */
  override OnOpened(): void {
    this._Tick();
  }

  override OnReOpen(isLive: boolean): void {
    this.OnOpen(isLive);
  }

  override OnClose(): void {
    this._Clear();
    g_game.match_audios.Release();
  }

  override OnDestroy(): void {
    this._Clear();
  }

  private _Clear(): void {
    stage.off("zvresume", this);
    stage.off("zvpause", this);
    g_game.timer.ClearAll(this);
    this._timeline?.Stop();
    this._replay = undefined;
    this._frame = undefined;
    this._is_closing = false;
  }

  private _Play(pacer: FramePacer): void {
    if (this._is_live && this._replay) keepUpWithLive(this._replay);
    for (let due = pacer.TakeDue(); due > 0; due--) this._Tick();
  }

  private _Tick(): void {
    const replay = this._replay;
    if (!replay || this._is_closing || replay.IsLoading() || replay.isSliding) return;
    const frame = replay.GetFrame();
    // `GetFrame` closes the screen if the record is damaged.
    if (!this._replay) return;
    this._frame = frame;
    for (const view of this._views) view.Draw(frame, replay);
    const result = replay.CreatMatchResult(frame);
    if (result) g_game.message.Send(EGameEvent.RefreshMatchData, result, replay);
    if (replay.IsGameOver()) this._AwaitEnd(replay);
  }

  /** Waits for the real end of a live match, as there is no report before that. */
  private _AwaitEnd(replay: MatchReplay): void {
    const early = this._is_live ? Math.max(0, endOf(replay) - g_game.GetServerTime()) : 0;
    this._is_closing = true;
    g_game.timer.Once((early + LINGER_SECONDS) * 1000, this, this._OnWatched);
  }

  /** Lets the user go back from the end of the match. */
  private _StayOpen(): void {
    this._is_closing = false;
    g_game.timer.Clear(this, this._OnWatched);
  }

  /**
   * Closes the screen. After a live match, waits for the report and opens it in its place, unless
   * another window covers the match by then.
   */
  private _OnWatched(): void {
    const replay = this._replay;
    const { message, timer, mgr_get_box_score, mgr_match_replay, mgr_schedule } = g_game;
    if (!replay || !this._is_live) {
      message.Send(EGameEvent.MatchClose);
      return;
    }
    mgr_get_box_score.SendGetMatchBoxScore(mgr_match_replay.matchId, (reply) => {
      // The user has left.
      if (replay !== this._replay) return;
      const mayWait = g_game.GetServerTime() < endOf(replay) + REPORT.patienceSeconds;
      if (reply.State.Code === RESULT_NOT_READY && mayWait) {
        timer.Once(REPORT.retryMs, this, this._OnWatched);
        return;
      }
      const isInFront = g_game.ui_stack.TopUI()?.name === MATCH_ON_STACK;
      mgr_schedule.moments.MarkOld(mgr_schedule);
      message.Send(EGameEvent.MatchClose);
      if (!isInFront) return;
      if (reply.State.Code === EStateCode.Success) mgr_get_box_score.OpenReport(reply);
      else g_game.net.DefaultErrorFun(reply);
    });
  }

  private _Leave(): void {
    if (this._is_live) this._RefreshRunningMatchesSoon();
    g_game.message.Send(EGameEvent.MatchClose);
  }

  private _RefreshRunningMatchesSoon(): void {
    if (this._refresh_flag) return;
    this._refresh_flag = true;
    const due = g_game.GetServerTime() + LIVE_REFRESH.delaySeconds;
    g_game.schedule.AddScheduleAtTime(LIVE_REFRESH.retrySeconds, due, () => {
      this._refresh_flag = false;
      g_game.mgr_schedule.RefreshRunningMatch();
      return true;
    });
  }

  private _OnCommentLine(line: CommentLine): void {
    const isCatchingUp = this._replay?.IsLoading();
    if (!isCatchingUp) g_game.match_audios.PlayByEvent(line.id, line.team === ETeam.Home);
    this._commentary?.Add(line);
  }

  private _NextSpeed(): void {
    const current = this._replay?.GetPlaySpeed() ?? 0;
    this._SetSpeed(SPEEDS.find((speed) => speed > current) ?? 1);
  }

  private _SetSpeed(speed: number): void {
    for (const each of SPEEDS) this.ui[`btn_speedx${each}`].visible = each === speed;
    sound.playbackRate = speed;
    this._replay?.SetPlaySpeed(speed);
  }

  private _OpenBoxScore(): void {
    const replay = this._replay;
    const result = this._frame && replay?.CreatMatchResult(this._frame);
    if (replay && result) g_game.message.Send(EGameEvent.MatchDataOpen, result, replay);
  }

  private _StartSounds(): void {
    g_game.match_audios.Start();
  }

  private _SuspendSounds(): void {
    g_game.match_audios.Release(false);
  }
}

/** When a live match ends. */
function endOf(replay: MatchReplay): number {
  return Number(replay.GetMatchHead().MatchStartTime) + replay.GetTotalTime();
}

function keepUpWithLive(replay: MatchReplay): void {
  const secondsIn = g_game.GetServerTime() - Number(replay.GetMatchHead().MatchStartTime);
  if (secondsIn - replay.GetPlayTime() <= LIVE_LAG_SECONDS) return;
  replay.SetFrameIndex(secondsIn * FRAMES_PER_SECOND);
}
