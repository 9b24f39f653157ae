import { isLarge, isNews, type PointerEvent, recent, type Sprite, stage } from "../../engine";
import { g_game } from "../../game/globals";

/** Closes a floating tip on any tap. The tap usually has its own effect too. */
export class TipDismissal {
  private _shown: unknown;
  private _is_hasty = false;

  /** `close` must either close the scene, or hide the tip within the scene and call `End`. */
  constructor(
    private readonly _scene: Sprite,
    private readonly _close: () => void,
  ) {
    for (const end of ["closed", "destroyed"]) _scene.on(end, this, this.End);
  }

  /**
   * Call whenever a tip is asked for. Tapping again for the tip that is already shown closes it,
   * unless the user tapped before he could see it.
   */
  Begin(shown: unknown): void {
    if (shown === this._shown) {
      if (this._is_hasty) g_game.timer.Clear(this, this._close);
      return;
    }
    this.End();
    this._shown = shown;
    recent.note(this);
    stage.on("press", this, this._OnPress);
    stage.on("release", this, this._OnRelease);
  }

  End(): void {
    this._shown = undefined;
    stage.off("press", this);
    stage.off("release", this);
    g_game.timer.Clear(this, this._close);
  }

  /** If the tip lies over a window, a tap beside the window closes the tip, but not the window. */
  private _OnPress(press: PointerEvent): void {
    this._is_hasty = isNews(this, press.time);
    const scenes = this._scene.parent?.children ?? [];
    const above = scenes.slice(scenes.indexOf(this._scene) + 1);
    const isAbove = above.some((scene) => scene.contains(press.target));
    if (!isAbove && isLarge(press.target)) press.preventClick();
  }

  /** Closes the tip after the tap's own effect, which may open another tip a frame later. */
  private _OnRelease(): void {
    g_game.timer.FrameOnce(2, this, this._close);
  }
}
