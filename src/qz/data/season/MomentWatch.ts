import { focusedInput, pointer } from "../../../engine";
import type { DataManager } from "../../../game/DataManager";
import { g_game } from "../../../game/globals";
import { SECONDS_PER_MINUTE } from "../../common/durations";
import { EGameEvent } from "../../QGameEvent";
import type { CMail } from "../mail/CMail";
import { DEEDS, MAILS, MOMENTS, type Stale } from "./moments";

const LOOK_SECONDS = 1;
const RETRY_SECONDS = 5;
const MOST_TRIES = 3;
/** How many seconds after a moment to reload its data, several times as the server may be late. */
const LOOKS = [0, 5, 30, 120, 600];
/** How far the client's clock may be off, as it is set by replies that take time to arrive. */
const LAG_SECONDS = 10;

/**
 * Keeps the data of a running client up to date. Reloads what a moment, a mail or a game event has
 * made stale, in the background: one request at a time, without a waiting mask, and without telling
 * the user of refusals. Then redraws the open screen. Catches up at once after the device slept.
 */
export class MomentWatch {
  /**
   * The managers to reload, in order, each with its number of tries. `MarkOld` resets that number
   * to 0, even during a reload.
   */
  private readonly _queue = new Map<DataManager, number>();
  private _needs_redraw = false;
  private _refused_at = 0;
  private _polled_at = 0;

  /** Starts the watch. After the season's end, it only reloads data while new results come. */
  Start(): void {
    for (const [event, stale] of DEEDS)
      g_game.message.On(event, this, () => this.MarkOld(...stale()));
    let seen = g_game.GetServerTime();
    g_game.schedule.AddScheduleAtTime(LOOK_SECONDS, seen + 1, () => {
      const now = g_game.GetServerTime();
      // The clock was ahead and has been corrected. The schedule and the missions may depend on the
      // wrong time, so they are reloaded.
      if (now < seen - LAG_SECONDS) {
        seen = now;
        this.MarkOld(g_game.mgr_schedule, g_game.mgr_task);
      }
      const isSeasonOver = seen > g_game.mgr_role_info.curSessionFinishTime;
      // If the device slept through the season's end, the last results come after it. The clock may
      // have been set back since `seen`.
      const hasNewResults = g_game.mgr_schedule.GetLastEnd(seen - LAG_SECONDS) !== undefined;
      if (!isSeasonOver || hasNewResults) {
        for (const { next, stale, isPunctual } of MOMENTS) {
          const looks = isPunctual ? [0] : LOOKS;
          const hasCome = (wait: number) => (next(seen - wait) ?? Infinity) + wait <= now;
          if (looks.some(hasCome)) this.MarkOld(...stale());
        }
        this._PollMatches(now);
        // A late reply can set the clock back a little. Moments that have come must not come again.
        seen = Math.max(seen, now);
      }
      this._Read();
      return false;
    });
  }

  /** Reloads the data of these managers, then redraws the open screen and sends `DataRefreshed`. */
  MarkOld(...managers: Stale): void {
    this._needs_redraw = true;
    for (const manager of managers) if (manager) this._queue.set(manager, 0);
    // Waits for the next frame, as more managers may be marked in this one.
    g_game.timer.FrameOnce(1, this, this._Read);
  }

  /** Reloads the manager's data, but doesn't redraw the screen. */
  Poll(manager: DataManager): void {
    if (!this._queue.has(manager)) this._queue.set(manager, 0);
    g_game.timer.FrameOnce(1, this, this._Read);
  }

  OnMail({ mail_type, mail_sub_type }: CMail): void {
    this.MarkOld(...[mail_type, mail_sub_type].flatMap((kind) => MAILS[kind]?.() ?? []));
  }

  /** Asks for the running matches once they may have ended, and most often for the club's own. */
  private _PollMatches(now: number): void {
    const { mgr_schedule } = g_game;
    const isOverdue = (onlyOwn: boolean) =>
      mgr_schedule.GetExpectedEnds(onlyOwn).some((end) => end <= now);
    const pause = isOverdue(true) ? RETRY_SECONDS : SECONDS_PER_MINUTE;
    if (!isOverdue(false) || !hasPassed(pause, this._polled_at)) return;
    this._polled_at = now;
    this.Poll(mgr_schedule.running);
  }

  /** Reloads the next manager once no other request is unanswered, as the user's come first. */
  private _Read(): void {
    if (g_game.net.is_busy) {
      g_game.timer.FrameOnce(1, this, this._Read);
      return;
    }
    const [next] = this._queue;
    if (!next) this._Announce();
    if (!next || !hasPassed(RETRY_SECONDS, this._refused_at)) return;
    const [manager, tries] = next;
    const request = manager.ReqData();
    if (!request) {
      this._queue.delete(manager);
      this._Read();
      return;
    }
    this._queue.set(manager, tries + 1);
    g_game.net.SendHttpExNoMask(
      request.sendCmd,
      request.sendMsg,
      (reply) => {
        // A manager that was marked again during its request is reloaded, as the reply may be older
        // than the change. Marks that `UpdateFromMessage` causes don't count.
        const isOldAgain = this._queue.get(manager) === 0;
        try {
          manager.UpdateFromMessage(reply);
        } finally {
          if (!isOldAgain) this._queue.delete(manager);
          this._Read();
        }
      },
      () => this._OnRefused(manager),
    );
  }

  /** Moves the manager to the end of the queue, or drops it after the last try. */
  private _OnRefused(manager: DataManager): void {
    this._refused_at = g_game.GetServerTime();
    const tries = this._queue.get(manager) ?? 0;
    this._queue.delete(manager);
    if (tries < MOST_TRIES) this._queue.set(manager, tries);
  }

  /** Redraws the open screen, but waits while the user touches the screen or types. */
  private _Announce(): void {
    if (!this._needs_redraw || pointer.isDown || focusedInput()) return;
    this._needs_redraw = false;
    g_game.ui_stack.Renew();
    g_game.message.Send(EGameEvent.DataRefreshed);
  }
}

/** Uses the absolute difference: after a clock correction, `since` can lie in the future. */
function hasPassed(seconds: number, since: number): boolean {
  return Math.abs(g_game.GetServerTime() - since) >= seconds;
}
