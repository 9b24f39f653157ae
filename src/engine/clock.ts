import type { Method } from "./EventDispatcher";

interface Deferred {
  owner: unknown;
  method: Method;
  args: readonly unknown[];
}

interface Timer extends Deferred {
  unit: "ms" | "frames";
  interval: number;
  due: number;
  repeats: boolean;
  cancelled: boolean;
}

/**
 * If frames are further apart than this, the device is taken to have slept. Those of a hidden page
 * are often a little over a second apart.
 */
export const LONGEST_FRAME_MS = 1500;
/** If the clock has stood still for longer, the answers to open requests are probably lost. */
export const LONGEST_STANDSTILL_MS = 30_000;

type Call<A extends unknown[]> = (...args: A) => unknown;

/**
 * The only source of time for all code outside `engine/browser`, and the game's timers. The page
 * ticks the clock in every animation frame or, while the page is hidden, once a second at most.
 * Tests tick the clock by hand. A timer is identified by owner and method: setting it again replaces
 * it.
 */
class Clock {
  /** Frames ticked so far. */
  frame = 0;
  /** Milliseconds between the last two frames. */
  delta = 0;
  /**
   * The time of the current frame in milliseconds, from no particular origin. Changing the device's
   * clock doesn't affect it.
   */
  uptime = 0;
  /**
   * Milliseconds spent awake. To leave out any sleep, a frame counts for `LONGEST_FRAME_MS` at most.
   */
  awake = 0;
  private time = 0;
  private timers: Timer[] = [];
  private deferred: Deferred[] = [];

  /** The time of the current frame, in milliseconds since the epoch. */
  now(): number {
    return this.time;
  }

  once<A extends unknown[]>(ms: number, owner: unknown, method: Call<A>, args?: A): void {
    this.add("ms", ms, false, owner, method, args);
  }

  /** A loop that has fallen behind runs once and does not make up for the runs it missed. */
  loop<A extends unknown[]>(ms: number, owner: unknown, method: Call<A>, args?: A): void {
    this.add("ms", ms, true, owner, method, args);
  }

  frameOnce<A extends unknown[]>(frames: number, owner: unknown, method: Call<A>, args?: A): void {
    this.add("frames", frames, false, owner, method, args);
  }

  frameLoop<A extends unknown[]>(frames: number, owner: unknown, method: Call<A>, args?: A): void {
    this.add("frames", frames, true, owner, method, args);
  }

  /** Runs the method once at the end of the frame, however often it is asked for. */
  callLater<A extends unknown[]>(owner: unknown, call: Call<A>, args?: A): void {
    const method = call as unknown as Method;
    const index = this.deferred.findIndex((it) => it.owner === owner && it.method === method);
    const deferred = { owner, method, args: args ?? [] };
    if (index < 0) this.deferred.push(deferred);
    else this.deferred[index] = deferred;
  }

  /** Runs a pending `callLater` now. */
  runCallLater(owner: unknown, method: Method): void {
    const index = this.deferred.findIndex((it) => it.owner === owner && it.method === method);
    if (index >= 0) run(this.deferred.splice(index, 1)[0]);
  }

  clear(owner: unknown, method: Method): void {
    for (const timer of this.timers) {
      if (timer.owner === owner && timer.method === method) timer.cancelled = true;
    }
  }

  /** Cancels the owner's timers and its pending end-of-frame calls. */
  clearAll(owner: unknown): void {
    for (const timer of this.timers) if (timer.owner === owner) timer.cancelled = true;
    if (this.deferred.length > 0) this.deferred = this.deferred.filter((it) => it.owner !== owner);
  }

  /**
   * Runs one frame. If a callback throws, the others still run, and the first error is rethrown at
   * the end. Without `uptime`, the clock's uptime grows by the time since the last frame.
   */
  tick(nowMs: number, uptime?: number): void {
    this.delta = Math.max(0, nowMs - this.time);
    this.uptime = uptime ?? this.uptime + this.delta;
    this.awake += Math.min(this.delta, LONGEST_FRAME_MS);
    if (nowMs < this.time) this.followRewind(this.time - nowMs);
    this.time = nowMs;
    this.frame++;

    const errors: unknown[] = [];
    const attempt = (call: Deferred) => {
      try {
        run(call);
      } catch (error) {
        errors.push(error);
      }
    };
    // Timers set during this frame wait for the next one.
    for (let index = 0, count = this.timers.length; index < count; index++) {
      const timer = this.timers[index];
      if (timer && this.takeIfDue(timer)) attempt(timer);
    }
    for (let call = this.deferred.shift(); call; call = this.deferred.shift()) attempt(call);
    this.timers = this.timers.filter((timer) => !timer.cancelled);
    if (errors.length > 0) throw errors[0];
  }

  reset(nowMs: number): void {
    this.time = nowMs;
    this.frame = 0;
    this.delta = 0;
    this.awake = 0;
    this.timers = [];
    this.deferred = [];
  }

  private add<A extends unknown[]>(
    unit: Timer["unit"],
    interval: number,
    repeats: boolean,
    owner: unknown,
    call: Call<A>,
    args: readonly unknown[] = [],
  ): void {
    const method = call as unknown as Method;
    this.clear(owner, method);
    const due = (unit === "ms" ? this.time : this.frame) + interval;
    this.timers.push({ owner, method, args, unit, interval, due, repeats, cancelled: false });
  }

  private takeIfDue(timer: Timer): boolean {
    const at = timer.unit === "ms" ? this.time : this.frame;
    if (timer.cancelled || at < timer.due) return false;
    if (!timer.repeats) timer.cancelled = true;
    else if (timer.interval > 0) {
      timer.due += timer.interval * (Math.floor((at - timer.due) / timer.interval) + 1);
    }
    return true;
  }

  /** When the device's time is set back, keeps the timers' remaining waits as they were. */
  private followRewind(ms: number): void {
    for (const timer of this.timers) if (timer.unit === "ms") timer.due -= ms;
  }
}

function run({ owner, method, args }: Deferred): void {
  Reflect.apply(method, owner, args);
}

export const clock = new Clock();
