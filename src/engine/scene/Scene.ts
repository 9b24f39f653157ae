import { recent } from "../display/recent";
import { Sprite } from "../display/Sprite";
import { stage } from "../display/stage";
import { type TweenHandle, tween } from "../services";
import { focusedInput } from "../text/TextInput";
import { buildRoot } from "./createNode";
import type { SceneData } from "./sceneData";
import { retranslate } from "./translate";

/**
 * The root of a scene file, with its members as properties. It sends "activated" during its first
 * open, "opened" with the open parameter, "closed" and "destroyed".
 */
export class Scene extends Sprite {
  readonly members = new Map<string, Sprite>();
  /** What the last `open` was given. */
  param: unknown;
  private activated = false;

  build(data: SceneData): this {
    return buildRoot(this, data, this.members);
  }

  /**
   * Puts the scene on the stage, in front of all others of its z-order. Set `returns` if the user
   * comes back to the scene: his taps may then count sooner than in a newly opened scene.
   */
  open(param?: unknown, returns = false): void {
    if (!returns) recent.note(this);
    this.param = param;
    this.retranslate();
    stage.addChild(this);
    // Closes the platform's input field, which would show through a window that opens over it.
    if (this.mouseEnabled && !this.contains(focusedInput())) focusedInput()?.unfocus();
    if (!this.activated) {
      this.activated = true;
      this.emit("activated");
    }
    this.playEffect(true, () => this.emit("opened", param));
  }

  close(): void {
    if (this.contains(focusedInput())) focusedInput()?.unfocus();
    this.playEffect(false, () => {
      this.removeSelf();
      this.emit("closed");
    });
  }

  retranslate(): void {
    retranslate(this);
  }

  protected playEffect(_opening: boolean, done: () => void): void {
    done();
  }
}

/** A part of a screen, such as a bar. */
export class View extends Scene {}

/** A window, which can fade in and out. */
export class Dialog extends Scene {
  /** The length of every dialog's fade; 0 turns the effect off. */
  static effectMs = 0;

  isShowEffect = true;
  private effect: TweenHandle | undefined;

  /** Ends a running fade at once, and sends "opened" or "closed". */
  finishEffect(): void {
    this.effect?.complete();
  }

  /** Fades the dialog in or out. `done` never runs if another call interrupts the fade. */
  protected override playEffect(opening: boolean, done: () => void): void {
    const finish = () => {
      this.effect = undefined;
      this.alpha = 1;
      done();
    };
    const fades = this.isShowEffect && Dialog.effectMs > 0;
    if (!fades && !this.effect) {
      done();
      return;
    }
    this.effect?.stop();
    if (!fades) {
      finish();
      return;
    }
    if (opening) this.alpha = 0;
    this.effect = tween<Sprite>(this, { alpha: opening ? 1 : 0 }, Dialog.effectMs, {
      onComplete: finish,
    });
  }
}
