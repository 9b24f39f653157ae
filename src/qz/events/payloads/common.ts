import type { LackOfResources } from "../../common/LackOfResourcesBox";
import type { EGameEvent } from "../EGameEvent";

/**
 * A floating tip: rich text in a frame at (x, y). It wraps at `max_w`, if given, and at the width
 * of the screen.
 */
export interface CommonTip {
  text: string;
  x: number;
  y: number;
  min_w?: number;
  max_w?: number;
  leading?: number;
  align?: "left" | "center" | "right";
  valign?: "top" | "middle" | "bottom";
}

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.CommonTipsOpen]: [tip: CommonTip];
    [EGameEvent.MessageboxBulletinOpen]: [title: string, text: string];
    [EGameEvent.LackOfResourcesOpen]: [lack: LackOfResources];
  }
}
