import { g_game } from "../globals";
import { GameManager } from "./GameManager";

const DEFAULT_RETRY_SECONDS = 5;

interface ScheduledCheck {
  /** The server time at which the check is next due. */
  check_time: number;
  was_tried: boolean;
  retry_internal: number;
  /** Answers true when the work is done. */
  func_syn: () => boolean;
}

/** Asks the server for news, and calls `completion` once the answer has been applied. */
export type ScheduleRequest<Context, Args extends unknown[]> = (
  context: Context,
  completion: () => void,
  ...args: Args
) => void;

/** Runs checks at a server time, and again every few seconds until they succeed. */
export class ScheduleManager extends GameManager {
  private _checks: Set<ScheduledCheck> | undefined = new Set();

  Initialize(): void {}

  Destroy(): void {
    this._checks = undefined;
  }

  AddScheduleAtTime(retrySeconds: number, checkTime: number, check: () => boolean): void {
    this._checks?.add({
      check_time: checkTime,
      was_tried: false,
      retry_internal: retrySeconds || DEFAULT_RETRY_SECONDS,
      func_syn: check,
    });
  }

  /**
   * Takes a snapshot now. From `checkTime` on, repeats the request, one at a time, until `isDone`
   * finds that the data has changed since the snapshot.
   */
  ScheduleAtTimeByFuncTemplate<Snapshot, Context, Args extends unknown[]>(
    retrySeconds: number,
    checkTime: number,
    prepare: () => Snapshot,
    isDone: (snapshot: Snapshot) => boolean,
    request: ScheduleRequest<Context, Args>,
    context: Context,
    ...args: Args
  ): void {
    const snapshot = prepare();
    let isWaiting = false;
    const completion = () => {
      isWaiting = false;
    };
    this.AddScheduleAtTime(retrySeconds, checkTime, () => {
      if (isWaiting) return false;
      if (isDone(snapshot)) return true;
      isWaiting = true;
      request(context, completion, ...args);
      return false;
    });
  }

  /**
   * As `ScheduleAtTimeByFuncTemplate`, scheduled again for `nextTime()` after each success unless
   * `stopAfterFirst` is set.
   */
  ScheduleAtLoopFuncTime<Snapshot, Context, Args extends unknown[]>(
    retrySeconds: number,
    nextTime: () => number,
    prepare: () => Snapshot,
    isDone: (snapshot: Snapshot) => boolean,
    request: ScheduleRequest<Context, Args>,
    context: Context,
    stopAfterFirst = false,
    ...args: Args
  ): void {
    const schedule = () =>
      this.ScheduleAtTimeByFuncTemplate(
        retrySeconds,
        nextTime(),
        prepare,
        finishRound,
        request,
        context,
        ...args,
      );
    const finishRound = (snapshot: Snapshot) => {
      if (!isDone(snapshot)) return false;
      if (!stopAfterFirst) schedule();
      return true;
    };
    schedule();
  }

  /**
   * Runs the checks that are due. A check added by another waits for the next frame, so that the
   * loop always ends.
   */
  Tick(): void {
    const now = g_game.GetServerTime();
    for (const check of [...(this._checks ?? [])]) {
      if (!this._checks) return;
      const wait = check.check_time - now;
      // A wait longer than the retry interval means that the clock was set back after the last try.
      if (wait > 0 && !(check.was_tried && wait > check.retry_internal)) continue;
      const onGrid = check.check_time + check.retry_internal;
      check.check_time = wait <= 0 && now < onGrid ? onGrid : now + check.retry_internal;
      check.was_tried = true;
      if (check.func_syn()) this._checks?.delete(check);
    }
  }
}
