import type { Point } from "../display/geometry";
import type { Sprite } from "../display/Sprite";

export type Axis = "x" | "y";

/** Follows a drag that a control has claimed; the press then ends without a click. */
export interface Drag {
  move(point: Point): void;
  /** Called when the finger lifts, with its speed in stage pixels per millisecond. */
  end(velocity: Point): void;
}

/** What a held finger has picked up. The nodes under it still get "over", "move" and "out". */
export interface Carry {
  move(point: Point): void;
  /** Called after "release" on the node beneath. `droppedAt` is undefined for a canceled press. */
  end(droppedAt: Point | undefined): void;
}

/** Waits for a press to last. Either `lift` or `abandon` follows, never both. */
export interface Hold {
  ms: number;
  /**
   * The rest of the press belongs to the carry: nothing scrolls, and nothing is clicked unless the
   * finger lifts at once.
   */
  lift(point: Point): Carry;
  /** The finger was raised early, left the node, began to scroll, or was canceled. */
  abandon?(): void;
}

export class PointerEvent {
  currentTarget: Sprite;
  stopped = false;
  /** For "press": when it began, in terms of `clock.uptime`. */
  time = 0;
  /** For "wheel": how far to scroll, in stage pixels. */
  delta = 0;
  /** For "dragstart": the direction in which the pointer set off. */
  axis: Axis = "y";
  drag: Drag | undefined;
  hold: (Hold & { node: Sprite }) | undefined;
  clickPrevented = false;

  constructor(
    readonly type: string,
    readonly target: Sprite,
    readonly stageX: number,
    readonly stageY: number,
  ) {
    this.currentTarget = target;
  }

  get point(): Point {
    return { x: this.stageX, y: this.stageY };
  }

  stopPropagation(): void {
    this.stopped = true;
  }

  /** For "press" listeners: the press may still become a drag, but not a click. */
  preventClick(): void {
    this.clickPrevented = true;
  }

  /** For "press" listeners: a short press stays a tap or a scroll, a long one lifts something. */
  awaitHold(hold: Hold): void {
    this.hold ??= { ...hold, node: this.currentTarget };
  }

  /** For "dragstart" listeners: the caller takes over the rest of this press. */
  claimDrag(drag: Drag): void {
    this.drag = drag;
    this.stopPropagation();
  }
}
