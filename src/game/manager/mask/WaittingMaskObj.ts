import { recent, Sprite, stage } from "../../../engine";
import { EStageOrder } from "../../EStageOrder";
import { g_game } from "../../globals";
import { WaittingMask } from "./WaittingMask";
import type { WaittingMaskNode } from "./WaittingMaskNode";

export const MASK_LAYER = "WaittingMask";

/** Blocks input at once, but shows its content only when the wait turns out to be long. */
export class WaittingMaskObj extends WaittingMask {
  /** In seconds. */
  open_delay = 1;
  private readonly _layer = Object.assign(new Sprite(), {
    name: MASK_LAYER,
    zOrder: EStageOrder.WaittingMask,
    visible: false,
    mouseEnabled: true,
    left: 0,
    right: 0,
    top: 0,
    bottom: 0,
  });

  constructor(private readonly _content: WaittingMaskNode) {
    super();
    _content.centerX = 0;
    _content.centerY = 0;
    this._layer.addChild(_content);
    stage.addChild(this._layer);
  }

  Destroy(): void {
    g_game.timer.ClearAll(this);
    this._layer.destroy();
  }

  protected OnShow(): void {
    this._content.alpha = 0;
    this._SetVisible(true);
    g_game.timer.Once(this.open_delay * 1000, this, this._Reveal);
  }

  protected OnHide(): void {
    this._SetVisible(false);
    this._content.Stop();
    g_game.timer.Clear(this, this._Reveal);
  }

  /**
   * Shows or hides the mask. The user sees the screen through the mask, so the screen isn't new
   * to him afterwards: `unnoticed` lets his taps count at once.
   */
  private _SetVisible(visible: boolean): void {
    recent.unnoticed(() => Object.assign(this._layer, { visible }));
  }

  private _Reveal(): void {
    this._content.alpha = 1;
    this._content.Play();
  }
}
