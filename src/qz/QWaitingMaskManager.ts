/*
 * Gives the waiting mask manager its mask 0, built from the frames of the loading atlas.
 */
import { WaittingMaskFramesNode } from "../game/manager/mask/WaittingMaskFramesNode";
import { WaittingMaskObj } from "../game/manager/mask/WaittingMaskObj";
import { WaittingMaskManager } from "../game/manager/WaittingMaskManager";

const LOADING_ATLAS = "res/atlas/ui/load.atlas";
const FRAME_SIZE = 160;

export class QWaitingMaskManager extends WaittingMaskManager {
  constructor() {
    super();
    // Both offsets are -80, half of a 160 frame.
    const content = new WaittingMaskFramesNode(LOADING_ATLAS, -FRAME_SIZE / 2, -FRAME_SIZE / 2);
    this.SetMask(0, new WaittingMaskObj(content));
  }
}
