import { getClass, type Sprite } from "../../engine";
import { EffectAnimation } from "../../ui/EffectAnimation";
import { ComplexAnimation } from "./ComplexAnimation";
import { GameManager } from "./GameManager";

const FIRST_PLAYED_FRAME = 1;

/** Plays the effects of `ui.animation` by name, and keeps finished ones for reuse. */
export class AnimationManager extends GameManager {
  private readonly _pool = new Map<string, EffectAnimation[]>();
  private readonly _playing = new Map<EffectAnimation, string>();

  Initialize(): void {}

  Destroy(): void {
    for (const effect of this._playing.keys()) effect.clear();
    this._playing.clear();
    this._pool.clear();
  }

  /** Plays the effect on the node. A looping one never ends by itself, nor calls `onFinish`. */
  PlayAnimationEfc(node: Sprite, name: string, loop: boolean, onFinish?: () => void) {
    const effect = this._pool.get(name)?.pop() ?? createEffect(name);
    this._playing.set(effect, name);
    effect.target = node;
    effect.onComplete = () => {
      if (loop) return;
      this.FinishEffect(effect);
      onFinish?.();
    };
    effect.play(FIRST_PLAYED_FRAME, loop);
    return effect;
  }

  /** Ends the effect at its last frame, without calling the finish handler. */
  FinishEffect(effect: EffectAnimation): void {
    const name = this._playing.get(effect);
    if (name === undefined) return;
    effect.stopAt(effect.lastFrame);
    effect.clear();
    this._playing.delete(effect);
    this._pool.set(name, [...(this._pool.get(name) ?? []), effect]);
  }

  PlayComplex(): ComplexAnimation {
    return new ComplexAnimation(this);
  }
}

function createEffect(name: string): EffectAnimation {
  const Effect = getClass(`ui.animation.${name}`);
  const effect = Effect && new Effect();
  if (effect instanceof EffectAnimation) return effect;
  throw new Error(`There is no effect named ${name}`);
}
