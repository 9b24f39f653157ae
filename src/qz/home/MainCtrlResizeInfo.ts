import type { Sprite } from "../../engine";

/**
 * Stretches or moves a control of the home screen's lower half into the space that a tall window
 * leaves above that half. Remembers the control's designed place, so that repeated resizes don't
 * add up.
 */
export class MainCtrlResizeInfo {
  readonly ori_y: number;
  readonly ori_h: number;
  private _is_stretched = true;

  constructor(
    readonly ctrl: Sprite,
    /** Replaces the default rule of `Apply`. */
    private readonly _adjust?: (info: MainCtrlResizeInfo) => void,
  ) {
    this.ori_y = ctrl.y;
    this.ori_h = ctrl.height;
  }

  SetScaleY(isStretched: boolean): this {
    this._is_stretched = isStretched;
    return this;
  }

  /**
   * Moves the control's top to its designed distance from the top of the stage, unless `_adjust`
   * sets another rule.
   */
  Apply(scene: Sprite): void {
    if (this.ori_h <= 0) return;
    if (this._adjust) this._adjust(this);
    else this.MoveTop(scene.globalToLocal({ x: 0, y: this.ori_y }).y);
  }

  /**
   * Moves the top to `y`. A stretched control keeps its bottom in place; others move as a whole.
   */
  MoveTop(y: number): void {
    this.ctrl.y = y;
    if (this._is_stretched) this.ctrl.scaleY = (this.ori_y + this.ori_h - y) / this.ori_h;
  }
}
