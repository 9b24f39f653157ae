/*
 * Takes comments from MatchBulletAdd messages and lets labels carry them from right to left, one
 * per channel. Two timers drive this: one asks the server for new comments, the other moves the
 * labels. A label that has finished sends MatchBulletLess, which brings in the comment that has
 * waited longest. The labels are kept and used again, so their number grows only when all existing
 * ones are busy.
 */
import { g_game } from "../../../game/globals";
import { UIScene } from "../../../game/manager/UIManager";
import { EParameter } from "../../../parameter_def";
import type { Layout } from "../../../ui";
import type { CBullet } from "../../data/match/CBullet";
import { COMMENT_POLL_SECONDS } from "../../data/match/MgrBulletScreen";
import { EGameEvent } from "../../QGameEvent";
import { FramePacer } from "../FramePacer";
import { FRAMES_PER_SECOND } from "../record/format";
import { CBulletLabel } from "./CBulletLabel";

/**
 * At 35 pixels per channel these take up 560 pixels, with the last label at y = 525.
 */
const CHANNELS = 16;
/** If more comments wait, the oldest are skipped, as the match has moved on. */
const MOST_WAITING = 16;
/**
 * With a speed of 40 and 2 from the pacer, a label moves 0.05 * 40 * 2 = 4 pixels in a tick.
 */
const PIXELS_PER_SPEED_UNIT = 0.05;

/** The layer over the court on which the users' comments fly by. */
export class UIMatchBulletScene extends UIScene<Layout<"scene/game_match_bullet">> {
  /** One label for each channel that has been needed so far. */
  private readonly _bullent_pool: CBulletLabel[] = [];
  /** Comments that wait for a free channel. */
  private _wait_pool: CBullet[] = [];
  private _bullet_speed = 0;
  private _is_live = false;

  override OnInitialize(): void {
    this._bullet_speed = g_game.GetParamVal(EParameter.LiveCommentSpeed);
    this.On(EGameEvent.MatchBulletAdd, this.ShotBullet);
    this.On(EGameEvent.MatchBulletLess, this.ShotLess);
    this.On(EGameEvent.MatchLiveBulletClear, this.Clear);
    this.On(EGameEvent.MatchLiveBulletOnOff, this.SetOpen);
  }

  /**
   * The movement timer starts for a replay too; isLive matters only to _Receive.
   */
  override OnOpen(isLive: boolean): void {
    this._is_live = isLive;
    g_game.timer.Loop(COMMENT_POLL_SECONDS * 1000, this, this._Receive);
    g_game.timer.Loop(1000 / FRAMES_PER_SECOND, this, this._Tick, [new FramePacer()]);
  }

  override OnReOpen(isLive: boolean): void {
    this.Clear();
    this.OnOpen(isLive);
  }

  override OnClose(): void {
    this.Clear();
  }

  SetOpen(isOn: boolean): void {
    this.ui.box_bullet.visible = isOn;
  }

  /**
   * The labels stay in the pool, hidden and free. Disappear sends no MatchBulletLess, so clearing
   * does not pull in comments that wait.
   */
  Clear(): void {
    for (const label of this._bullent_pool) label.Disappear();
    this._wait_pool = [];
  }

  /** If all channels are taken, the comment waits. The user's own replaces the top one instead. */
  ShotBullet(bullet: CBullet): void {
    // Prefers the topmost free channel: if channel 1 of 0 to 2 is free, it is taken, and if none
    // is, channel 3 is added.
    const free = this._bullent_pool.find((it) => !it.isUsing) ?? this._AddChannel();
    const isOwn = bullet.GetSenderTeamId() === g_game.mgr_role_info.role_id;
    // The comment that an own one replaces in channel 0 is dropped, not put back to wait.
    const label = free ?? (isOwn ? this._bullent_pool[0] : undefined);
    if (label) label.Show(bullet);
    else this._wait_pool = [...this._wait_pool, bullet].slice(-MOST_WAITING);
  }

  /**
   * Relies on CBulletLabel.Move freeing its label before it sends the message, so that ShotBullet
   * finds a free channel.
   */
  ShotLess(): void {
    const next = this._wait_pool.shift();
    if (next) this.ShotBullet(next);
  }

  private _AddChannel(): CBulletLabel | undefined {
    const channel = this._bullent_pool.length;
    // Undefined tells ShotBullet that it must replace a comment or let the new one wait.
    if (channel === CHANNELS) return undefined;
    this._bullent_pool.push(this.ui.box_bullet.addChild(new CBulletLabel(channel)));
    return this._bullent_pool[channel];
  }

  private _Receive(): void {
    const comments = g_game.mgr_bullet_screen;
    if (!this._is_live || !comments.GetMatchId() || !comments.GetIsNeedReceive()) return;
    comments.SendGetMatchBulletScreen();
  }

  private _Tick(pacer: FramePacer): void {
    // Taken from the pacer once per tick, so that all labels advance by the same distance.
    const distance = PIXELS_PER_SPEED_UNIT * this._bullet_speed * pacer.TakeDue();
    for (const label of this._bullent_pool) label.Move(distance, g_game.GetServerTime());
    g_game.mgr_bullet_screen.Update();
  }
}
