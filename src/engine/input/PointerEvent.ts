import type { Point } from "../display/geometry";
import type { Sprite } from "../display/Sprite";

export type Axis = "x" | "y";

/** Follows a drag that a control has claimed; the press then ends without a click. */
export interface Drag {
  move(point: Point): void;
  /**
   * Called when the press ends, with the finger's velocity in stage pixels per millisecond. It is 0
   * if the press was canceled.
   */
  end(velocity: Point): void;
}

/**
 * Something that a long press has picked up. The nodes under the finger still get "over", "move"
 * and "out".
 */
export interface Carry {
  move(point: Point): void;
  /**
   * Called after "release" on the node beneath. `droppedAt` is undefined for a canceled press,
   * which sends no "release".
   */
  end(droppedAt: Point | undefined): void;
}

/** Waits for a press to last. Either `lift` or `abandon` follows, never both. */
export interface Hold {
  ms: number;
  /** Whether a drag picks it up too, even before `ms`. The drag then scrolls nothing. */
  liftsOnDrag?: boolean;
  /**
   * Picks something up once the press has lasted `ms`. From then on the press scrolls nothing, and
   * clicks only if the finger lifts at once.
   */
  lift(point: Point): Carry;
  /**
   * Called instead of `lift` if the press ends early, leaves the node or becomes a drag, or if the
   * node is no longer shown after `ms`.
   */
  abandon?(): void;
}

export class PointerEvent {
  currentTarget: Sprite;
  stopped = false;
  /** For "press": when it began, in terms of `clock.uptime`. */
  time = 0;
  /** For "press": whether a mouse has pressed, and not a finger or a pen. */
  isMouse = false;
  /** For "wheel": how far to scroll, in stage pixels. */
  delta = 0;
  /** For "dragstart" and "wheel": the direction of the greatest movement. */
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
