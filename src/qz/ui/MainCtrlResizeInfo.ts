import type { Sprite } from "../../engine";

/**
 * A control of the lower bar that takes up the room which a long screen leaves above the bar. It
 * remembers the designed place, so resizing again and again adds nothing up.
 */
export class MainCtrlResizeInfo {
  readonly ori_y: number;
  readonly ori_h: number;
  private _is_stretched = true;

  constructor(
    readonly ctrl: Sprite,
    /** Takes the place of the usual rule. */
    private readonly _adjust?: (info: MainCtrlResizeInfo) => void,
  ) {
    this.ori_y = ctrl.y;
    this.ori_h = ctrl.height;
  }

  SetScaleY(isStretched: boolean): this {
    this._is_stretched = isStretched;
    return this;
  }

  /** The control's top returns to where it was designed on the stage. */
  Apply(scene: Sprite): void {
    if (this.ori_h <= 0) return;
    if (this._adjust) this._adjust(this);
    else this.MoveTop(scene.globalToLocal({ x: 0, y: this.ori_y }).y);
  }

  /** A stretched control keeps its bottom where it is. */
  MoveTop(y: number): void {
    this.ctrl.y = y;
    if (this._is_stretched) this.ctrl.scaleY = (this.ori_y + this.ori_h - y) / this.ori_h;
  }
}
