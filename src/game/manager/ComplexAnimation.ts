import type { Sprite } from "../../engine";
import type { EffectAnimation } from "../../ui/EffectAnimation";
import { g_game } from "../globals";
import type { AnimationManager } from "./AnimationManager";

interface Step {
  /** Seconds from the start of the step before. */
  delay: number;
  play(finished: () => void): void;
  /** Jumps to the step's end. An effect that has not started yet is skipped. */
  force(): void;
}

/**
 * A sequence of animation steps. Each one starts `delay` seconds after the start of the step before
 * it, so they can overlap.
 */
export class ComplexAnimation {
  private readonly _steps: Step[] = [];
  private _finished = 0;
  private _is_playing = false;
  private _done: (() => void) | undefined;

  constructor(private readonly _manager: AnimationManager) {}

  PlayVisible(delay: number, node: Sprite, visible: boolean): this {
    const force = () => {
      node.visible = visible;
    };
    const play = (finished: () => void) => {
      force();
      finished();
    };
    this._steps.push({ delay, play, force });
    return this;
  }

  PlayAnimationEffect(delay: number, node: Sprite, name: string, loop = false): this {
    let effect: EffectAnimation | undefined;
    const play = (finished: () => void) => {
      effect = this._manager.PlayAnimationEfc(node, name, loop, () => {
        effect = undefined;
        finished();
      });
    };
    const force = () => {
      if (effect) this._manager.FinishEffect(effect);
      effect = undefined;
    };
    this._steps.push({ delay, play, force });
    return this;
  }

  /** `done` runs once every step has finished by itself. */
  Play(done?: () => void): void {
    if (this._is_playing) this.Finish();
    this._finished = 0;
    this._done = done;
    this._is_playing = true;
    this._Schedule(0);
  }

  /** Ends all steps at once, without calling `done`. Effects that have not started are skipped. */
  Finish(): void {
    g_game.timer.ClearAll(this);
    this._is_playing = false;
    for (const step of this._steps) step.force();
  }

  private _Schedule(index: number): void {
    const step = this._steps[index];
    if (step) g_game.timer.Once(Math.max(0, step.delay) * 1000, this, this._Start, [index]);
  }

  private _Start(index: number): void {
    this._steps[index].play(() => this._OnStepFinished());
    this._Schedule(index + 1);
  }

  private _OnStepFinished(): void {
    if (++this._finished < this._steps.length) return;
    this._is_playing = false;
    this._done?.();
  }
}
