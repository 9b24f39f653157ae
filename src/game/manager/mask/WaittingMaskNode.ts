import { Sprite } from "../../../engine";

/** What a mask shows during a long wait. To save battery, it moves only while it can be seen. */
export abstract class WaittingMaskNode extends Sprite {
  abstract Play(): void;

  abstract Stop(): void;
}
