import type { Point } from "../display/geometry";
import type { Sprite } from "../display/Sprite";

export type Axis = "x" | "y";

/** Follows a drag that a control has claimed; the press then ends without a click. */
export interface Drag {
  move(point: Point): void;
  /** Told how fast the finger went as it lifted, in stage pixels per millisecond. */
  end(velocity: Point): void;
}

export class PointerEvent {
  currentTarget: Sprite;
  stopped = false;
  /** For "wheel": how far to scroll, in stage pixels. */
  delta = 0;
  /** For "dragstart": the direction in which the pointer set off. */
  axis: Axis = "y";
  drag: Drag | undefined;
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

  /** Answers "press": it may still become a drag, but no click. */
  preventClick(): void {
    this.clickPrevented = true;
  }

  /** Answers "dragstart": the rest of this press belongs to the caller. */
  claimDrag(drag: Drag): void {
    this.drag = drag;
    this.stopPropagation();
  }
}
