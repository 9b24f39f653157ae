import { clamp, focusedInput, initiative, pointer } from "../../../engine";
import type { DataManager } from "../../../game/DataManager";
import { g_game } from "../../../game/globals";
import { EGameEvent } from "../../QGameEvent";
import type { CMail } from "../mail/CMail";
import { DEEDS, JOBS, type Job, MAILS, MOMENTS, type Old } from "./moments";

const LOOK_SECONDS = 1;
const RETRY_SECONDS = 5;
const MOST_TRIES = 3;
/** The longest pause between two checks of an overdue job, in seconds. */
const LONGEST_PAUSE = 600;
/** How far the client's clock may be off, as it is set by replies that take time to arrive. */
const LAG_SECONDS = 10;

/**
 * Keeps the data of a running client up to date. Reloads what a moment, a mail or a game event has
 * made stale, in the background: one request at a time, without a waiting mask, and without telling
 * the player of refusals. Then redraws the open screen. Catches up at once after the device slept.
 */
export class MomentWatch {
  /** For each job, the due times of the changes that don't show yet, and when each was first missed. */
  private readonly _late = new Map(JOBS.map((job) => [job, new Map<number, number>()]));
  /** Times at which the open screen has to be redrawn, as its content depends on the clock. */
  private readonly _redraw_times = new Set<number>();
  /**
   * The managers to reload, in order, each with its number of tries. `MarkOld` resets that number
   * to 0, even during a reload.
   */
  private readonly _queue = new Map<DataManager, number>();
  private _needs_redraw = false;
  /** How many screens, counted from the bottom of the stack, have missed a redraw. */
  private _stale_screen_count = 0;
  private _is_reading = false;
  private _refused_at = 0;
  /** When the watch started. */
  private _begun = 0;

  /** Starts the watch. After the season's end, moments cause at most one more reload. */
  Start(): void {
    for (const [event, old] of DEEDS) g_game.message.On(event, this, () => this.MarkOld(...old()));
    let last = g_game.GetServerTime();
    let seen = last;
    this._begun = last + 1;
    g_game.schedule.AddScheduleAtTime(LOOK_SECONDS, this._begun, () => {
      const now = g_game.GetServerTime();
      // The clock was ahead and has been corrected, so the watch starts over at the corrected time.
      // The schedule and the missions may depend on the wrong time, so they are reloaded.
      if (now < last - LAG_SECONDS) {
        seen = Math.min(seen, now);
        this._begun = now + 1;
        for (const late of this._late.values()) late.clear();
        this.MarkOld(g_game.mgr_schedule, g_game.mgr_task);
      }
      last = now;
      if (seen <= g_game.mgr_role_info.curSessionFinishTime) {
        for (const { next, old, looks = [] } of MOMENTS) {
          const hasCome = (look: number) => (next(seen - look) ?? Infinity) + look <= now;
          if ([0, ...looks].some(hasCome)) this.MarkOld(...old());
        }
        this._CheckJobs(seen);
        // A late reply can set the clock back a little. Moments that have come must not come again.
        seen = Math.max(seen, now);
      }
      for (const time of this._redraw_times) {
        if (time > now) continue;
        this._redraw_times.delete(time);
        this._needs_redraw = true;
      }
      this._Read();
      return false;
    });
  }

  /** Redraws the open screen at `time`. */
  Expect(time: number): void {
    this._redraw_times.add(time);
  }

  /** Reloads the data of these managers, then redraws the open screen and sends `DataRefreshed`. */
  MarkOld(...managers: Old): void {
    this._needs_redraw = true;
    for (const manager of managers) if (manager) this._queue.set(manager, 0);
    // Waits for the next frame, as more managers may be marked in this one.
    initiative.game(() => g_game.timer.FrameOnce(1, this, this._Read));
  }

  OnMail({ mail_type, mail_sub_type }: CMail): void {
    this.MarkOld(...[mail_type, mail_sub_type].flatMap((kind) => MAILS[kind]?.() ?? []));
  }

  /**
   * Notices which overdue changes show by now, and reloads what depends on them. For the others,
   * reloads the data that will show them, if a check was due after `since`.
   */
  private _CheckJobs(since = g_game.GetServerTime()): void {
    const now = g_game.GetServerTime();
    for (const [job, late] of this._late) {
      const due = job.due(now, this._begun);
      const done = [...late.keys()].filter((time) => !due.includes(time));
      for (const time of done) late.delete(time);
      if (done.length > 0) this.MarkOld(...(job.old?.() ?? []));
      for (const time of due) if (time <= now && !late.has(time)) late.set(time, now);
      if (late.size === 0 || nextCheck(job, Math.max(...late.values()), since) > now) continue;
      for (const manager of job.from())
        if (manager && !this._queue.has(manager)) this._queue.set(manager, 0);
    }
  }

  private _Read(): void {
    const [next] = this._queue;
    if (!next) this._Announce();
    if (!next || this._is_reading || !hasPassed(RETRY_SECONDS, this._refused_at)) return;
    const [manager, tries] = next;
    const request = manager.ReqData();
    if (!request) {
      this._OnRead(manager);
      return;
    }
    this._is_reading = true;
    this._queue.set(manager, tries + 1);
    g_game.net.SendHttpExNoMask(
      request.sendCmd,
      request.sendMsg,
      (reply) => {
        this._is_reading = false;
        // A manager that was marked again during its request is reloaded, as the reply may be older
        // than the change. Marks that `UpdateFromMessage` causes don't count.
        const isOldAgain = this._queue.get(manager) === 0;
        try {
          manager.UpdateFromMessage(reply);
        } finally {
          this._OnRead(manager, isOldAgain);
        }
      },
      () => {
        this._is_reading = false;
        this._OnRefused(manager);
      },
    );
  }

  /** Moves the manager to the end of the queue, or drops it after the last try. */
  private _OnRefused(manager: DataManager): void {
    this._refused_at = g_game.GetServerTime();
    const tries = this._queue.get(manager) ?? 0;
    this._queue.delete(manager);
    if (tries < MOST_TRIES) this._queue.set(manager, tries);
  }

  private _OnRead(manager: DataManager, isOldAgain = false): void {
    if (!isOldAgain) this._queue.delete(manager);
    this._CheckJobs();
    this._Read();
  }

  /**
   * Redraws the open screen if a redraw is due, or if the screen was covered during the last one.
   * Waits while the player touches the screen or types. If another redraw is due within a second,
   * as after a tip-off, waits for that too, and redraws only once.
   */
  private _Announce(): void {
    const { ui_stack, message } = g_game;
    const { depth } = ui_stack;
    const isBack = depth > 0 && depth <= this._stale_screen_count;
    this._stale_screen_count = Math.min(this._stale_screen_count, depth);
    if ((!this._needs_redraw && !isBack) || pointer.isDown || focusedInput()) return;
    const soon = g_game.GetServerTime() + LOOK_SECONDS;
    if ([...this._redraw_times].some((time) => time <= soon)) return;
    this._stale_screen_count = depth - 1;
    this._needs_redraw = false;
    ui_stack.Renew();
    message.Send(EGameEvent.DataRefreshed);
  }
}

/** When to check an overdue job next after `since`: the longer it takes, the longer the pauses. */
function nextCheck(job: Job, missed: number, since: number): number {
  const { every = RETRY_SECONDS, patience = 0 } = job;
  let time = missed;
  while (time <= since) time += clamp((time - missed - patience) / 5, every, LONGEST_PAUSE);
  return time;
}

/** Uses the absolute difference: after a clock correction, `since` can lie in the future. */
function hasPassed(seconds: number, since: number): boolean {
  return Math.abs(g_game.GetServerTime() - since) >= seconds;
}
