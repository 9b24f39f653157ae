import { Image } from "../../../engine";
import { ani_rotateUI } from "../../../ui/ani_rotateUI";
import { WaittingMaskNode } from "./WaittingMaskNode";

/** One square picture that turns around its middle. */
export class WaittingMaskImageNode extends WaittingMaskNode {
  private readonly _spin = new ani_rotateUI();

  constructor(skin: string, size: number) {
    super();
    const image = Object.assign(new Image(), { skin, pivotX: size / 2, pivotY: size / 2 });
    this._spin.target = this.addChild(image.size(size, size));
  }

  Play(): void {
    this._spin.play(0, true);
  }

  Stop(): void {
    this._spin.stopAt(0);
  }
}
