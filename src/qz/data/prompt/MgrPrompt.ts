import { g_game } from "../../../game/globals";

export interface PromptTimer {
  readonly id: number;
  readonly caller: unknown;
  readonly func: () => unknown;
  /** The period, in seconds. */
  readonly time: number;
  /** The server time at which it is due next. */
  nextTime: number;
}

const POLL_MS = 60;

/** The timers of all red dots. They run on the server's time, which may jump. */
export class MgrPrompt {
  private readonly handle = new Map<number, PromptTimer>();
  private curId = 1;

  InitTimer(): void {
    g_game.timer.Loop(POLL_MS, this, this._UpdateTimer);
  }

  AddTimerHandler<Caller>(
    caller: Caller,
    func: (this: Caller) => unknown,
    period: number,
    firstDue: number,
  ): PromptTimer {
    const timer = { id: ++this.curId, caller, func, time: period, nextTime: firstDue };
    this.handle.set(timer.id, timer);
    return timer;
  }

  RemoveTimeHandler(timer: PromptTimer): void {
    this.handle.delete(timer.id);
  }

  /**
   * Runs the timers that are due. One that is long overdue runs only once, and is next due a full
   * period from now.
   */
  private _UpdateTimer(): void {
    const now = g_game.GetServerTime();
    for (const timer of this.handle.values()) {
      const wait = timer.nextTime - now;
      // More than two periods can be left if the clock was ahead and has been corrected. The timer
      // then runs at once, as it would otherwise wait too long.
      if (wait > 0 && wait <= 2 * timer.time) continue;
      timer.nextTime = now + timer.time;
      timer.func.call(timer.caller);
    }
  }
}
