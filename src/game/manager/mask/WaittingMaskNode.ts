import { Sprite } from "../../../engine";

/** What a mask shows during a long wait. It moves only while it can be seen, to spare the battery. */
export abstract class WaittingMaskNode extends Sprite {
  abstract Play(): void;

  abstract Stop(): void;
}
