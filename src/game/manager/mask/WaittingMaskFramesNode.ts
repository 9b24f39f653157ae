/*
 * Shows an atlas animation at a given position within the mask's content; the frames load on
 * construction, but run only between `Play` and `Stop`.
 */
import { FrameAnimation } from "../../../engine";
import { WaittingMaskNode } from "./WaittingMaskNode";

/** The pictures of an atlas, in a loop. */
export class WaittingMaskFramesNode extends WaittingMaskNode {
  private readonly _frames = new FrameAnimation();

  constructor(atlas: string, x: number, y: number) {
    super();
    this.addChild(this._frames.pos(x, y)).loadAtlas(atlas);
  }

  Play(): void {
    this._frames.play();
  }

  Stop(): void {
    this._frames.stop();
  }
}
