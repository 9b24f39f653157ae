import { Easing, Tween } from "@tweenjs/tween.js";
import { clock } from "../clock";

/** Maps the share of a tween's time that has passed to the share of the change that is done. */
export type EaseFunction = (elapsed: number) => number;

export const Ease = {
  quadIn: Easing.Quadratic.In,
  quadOut: Easing.Quadratic.Out,
} satisfies Record<string, EaseFunction>;

export interface TweenOptions {
  ease?: EaseFunction;
  /** Milliseconds to wait first. The start values are read only after that. */
  delay?: number;
  onUpdate?: () => void;
  onComplete?: () => void;
}

export interface TweenHandle {
  /** Leaves the target where it is, without calling `onComplete`. */
  stop(): void;
  /** Jumps to the end values and calls `onComplete`. */
  complete(): void;
}

/** End values for the numeric properties of a target. */
export type TweenValues<T> = { [K in keyof T as T[K] extends number ? K : never]?: number };

const running = new Set<RunningTween>();

class RunningTween implements TweenHandle {
  private elapsed: number;
  private lastTime = clock.now();
  private motion?: Tween;

  constructor(
    readonly target: object,
    private readonly to: object,
    private readonly duration: number,
    private readonly options: TweenOptions,
  ) {
    this.elapsed = -(options.delay ?? 0);
    if (this.elapsed >= 0) this.motion = this.createMotion();
    running.add(this);
    clock.frameLoop(1, this, this.step);
  }

  stop(): void {
    running.delete(this);
    clock.clearAll(this);
  }

  complete(): void {
    if (!running.has(this)) return;
    this.stop();
    if (this.isTargetDestroyed()) return;
    Object.assign(this.target, this.to);
    this.options.onUpdate?.();
    this.options.onComplete?.();
  }

  private step(): void {
    this.elapsed += Math.max(0, clock.now() - this.lastTime);
    this.lastTime = clock.now();
    if (this.isTargetDestroyed()) this.stop();
    else if (this.elapsed >= this.duration) this.complete();
    else if (this.elapsed >= 0) this.move();
  }

  private move(): void {
    this.motion ??= this.createMotion();
    this.motion.update(this.elapsed);
    this.options.onUpdate?.();
  }

  private createMotion(): Tween {
    return new Tween(this.target).to(this.to, this.duration).easing(this.options.ease).start(0);
  }

  private isTargetDestroyed(): boolean {
    return "destroyed" in this.target && this.target.destroyed === true;
  }
}

/**
 * Moves numeric properties to their end values. If the target is destroyed, the tween ends without
 * calling `onComplete`.
 */
export function tween<T extends object>(
  target: T,
  to: TweenValues<NoInfer<T>>,
  ms: number,
  options: TweenOptions = {},
): TweenHandle {
  return new RunningTween(target, to, ms, options);
}

export function stopTweens(target: object): void {
  for (const each of running) if (each.target === target) each.stop();
}

export function stopAllTweens(): void {
  for (const each of running) each.stop();
}
