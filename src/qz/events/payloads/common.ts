import type { LackOfResources } from "../../common/LackOfResourcesBox";
import type { EGameEvent } from "../EGameEvent";

/**
 * A floating tip: rich text in a frame at (x, y), or as near to it as the screen's edges allow. The
 * frame is `max_w` wide if that is given, and otherwise as wide as the text needs, but at least
 * `min_w`. It is never wider than the screen.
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
