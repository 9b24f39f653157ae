import { Image } from "../../../engine";
import { ani_rotateUI } from "../../../ui/ani_rotateUI";
import { WaittingMaskNode } from "./WaittingMaskNode";

/** A small spinner, or the picture given in its place, that turns around its pivot. */
export class WaittingMaskImageNode extends WaittingMaskNode {
  private readonly _spin = new ani_rotateUI();

  constructor(picture = ani_rotateUI.uiView.sprite) {
    super();
    this._spin.target = this.addChild(Object.assign(new Image(), picture));
  }

  Play(): void {
    this._spin.play(0, true);
  }

  Stop(): void {
    this._spin.stopAt(0);
  }
}
