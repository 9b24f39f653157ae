import { clock } from "../../engine";
import { GameManager } from "./GameManager";

export enum EGameTimerFunType {
  once,
  loop,
  frameOnce,
  frameLoop,
}

type Method = (...args: never[]) => unknown;

/** The owner, its method and the method's arguments, which may be left out when it needs none. */
type TimerCall<Owner, Args extends unknown[]> = [
  owner: Owner,
  method: (this: Owner, ...args: Args) => unknown,
  ...rest: [] extends Args ? [args?: NoInfer<Args>] : [args: NoInfer<Args>],
];

/**
 * Timers that a restart of the game stops. There is one per owner and method: setting it again replaces it.
 * A delay of 0 calls the method at once and never again, even in a loop.
 */
export class GameTimer extends GameManager {
  /** The callbacks handed to the engine's clock, by owner and method. */
  private readonly _timers = new Map<unknown, Map<Method, () => void>>();

  Initialize(): void {}

  Destroy(): void {
    clock.clearAll(this);
    this._timers.clear();
  }

  Once<Owner, Args extends unknown[]>(ms: number, ...call: TimerCall<Owner, Args>): void {
    this._Add(EGameTimerFunType.once, ms, call[0], call[1], call[2]);
  }

  Loop<Owner, Args extends unknown[]>(ms: number, ...call: TimerCall<Owner, Args>): void {
    this._Add(EGameTimerFunType.loop, ms, call[0], call[1], call[2]);
  }

  FrameOnce<Owner, Args extends unknown[]>(frames: number, ...call: TimerCall<Owner, Args>): void {
    this._Add(EGameTimerFunType.frameOnce, frames, call[0], call[1], call[2]);
  }

  FrameLoop<Owner, Args extends unknown[]>(frames: number, ...call: TimerCall<Owner, Args>): void {
    this._Add(EGameTimerFunType.frameLoop, frames, call[0], call[1], call[2]);
  }

  Clear(owner: unknown, method: Method): void {
    const timers = this._timers.get(owner);
    const callback = timers?.get(method);
    if (!timers || !callback) return;
    clock.clear(this, callback);
    timers.delete(method);
    if (timers.size === 0) this._timers.delete(owner);
  }

  /**
   * Stops all of the owner's timers. Timers without an owner don't belong together, so `undefined`
   * stops none of them.
   */
  ClearAll(owner: unknown): void {
    if (!owner) return;
    for (const callback of this._timers.get(owner)?.values() ?? []) clock.clear(this, callback);
    this._timers.delete(owner);
  }

  private _Add(
    kind: EGameTimerFunType,
    delay: number,
    owner: unknown,
    method: unknown,
    args: readonly unknown[] = [],
  ): void {
    const key = method as Method;
    const repeats = kind === EGameTimerFunType.loop || kind === EGameTimerFunType.frameLoop;
    const callback = () => {
      if (!repeats) this.Clear(owner, key);
      Reflect.apply(key, owner, args);
    };
    this.Clear(owner, key);
    if (!delay) {
      callback();
      return;
    }
    this._timers.set(owner, (this._timers.get(owner) ?? new Map()).set(key, callback));
    clock[CLOCK_METHODS[kind]](delay, this, callback);
  }
}

const CLOCK_METHODS = {
  [EGameTimerFunType.once]: "once",
  [EGameTimerFunType.loop]: "loop",
  [EGameTimerFunType.frameOnce]: "frameOnce",
  [EGameTimerFunType.frameLoop]: "frameLoop",
} as const;
