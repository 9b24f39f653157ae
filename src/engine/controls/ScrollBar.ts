import { clock } from "../clock";
import { clamp, type Point } from "../display/geometry";
import { recent } from "../display/recent";
import type { Sprite } from "../display/Sprite";
import { EventDispatcher } from "../EventDispatcher";
import type { Axis, PointerEvent } from "../input/PointerEvent";
import { AT_REST } from "../input/Trail";
import { stopTweens } from "../services";

/** A fling loses about two thirds of its speed in this time. */
const GLIDE_MS = 325;
/** Speeds are in pixels per millisecond. */
const RESTING_SPEED = 0.03;
const TOP_SPEED = 12;
/** Below this speed the rows can be read, so a touch is meant for one of them. */
const CRAWLING_SPEED = 0.15;

/**
 * The scroll position of a panel or list, moved by drag, fling and wheel. It sends "change" for
 * every new position, and "start" and "end" around a drag with its fling.
 */
export class ScrollBar extends EventDispatcher {
  /** No axis means that the user cannot scroll. */
  axis: Axis | undefined = "y";
  /** Whether a drag or its fling is under way. */
  moving = false;
  private position = 0;
  private limit = 0;
  private speed = 0;

  /** `measure` has to update `max`. It is called before `max` is read and before `value` is set. */
  constructor(
    private readonly view: Sprite,
    private readonly measure: () => void,
  ) {
    super();
    view.on("dragstart", this, this.onDragStart);
    view.on("wheel", this, this.onWheel);
    view.on("press", this, this.onPress);
    view.on("destroyed", this, () => {
      clock.clearAll(this);
      stopTweens(this);
    });
  }

  get value(): number {
    return this.position;
  }

  set value(value: number) {
    this.measure();
    this.moveTo(value);
  }

  get max(): number {
    this.measure();
    return this.limit;
  }

  set max(max: number) {
    this.limit = Math.max(0, max);
    // Removing the last rows moves all others in view, so a tap right afterwards must not count.
    if (this.position > this.limit) recent.note(this.view);
    this.moveTo(this.position);
  }

  stopScroll(): void {
    clock.clear(this, this.glide);
    this.speed = 0;
    if (!this.moving) return;
    this.moving = false;
    this.view.invalidate();
    this.emit("end");
  }

  /** Handles a press on the view, or on another view that scrolls together with it. */
  onPress(event: PointerEvent): void {
    if (Math.abs(this.speed) > CRAWLING_SPEED) event.preventClick();
    this.stopScroll();
  }

  private moveTo(wanted: number): void {
    const position = clamp(wanted, 0, this.limit);
    if (position === this.position) return;
    this.position = position;
    if (this.axis === "x") this.view.scrollX = position;
    else this.view.scrollY = position;
    this.emit("change");
  }

  private onWheel(event: PointerEvent): void {
    if (event.axis !== this.axis || this.max === 0) return;
    event.stopPropagation();
    this.stopScroll();
    this.value += event.delta;
  }

  private onDragStart(event: PointerEvent): void {
    const { axis } = this;
    if (event.axis !== axis || this.max === 0) return;
    const along = (point: Point) => this.view.globalToLocal(point)[axis];
    let last = event.point;
    this.moving = true;
    this.emit("start");
    event.claimDrag({
      move: (point) => {
        this.value += along(last) - along(point);
        last = point;
      },
      end: (velocity) => {
        if (this.view.destroyed) return;
        this.speed = clamp(along(AT_REST) - along(velocity), -TOP_SPEED, TOP_SPEED);
        clock.frameLoop(1, this, this.glide);
      },
    });
  }

  private glide(): void {
    const before = this.position;
    const decay = Math.exp(-clock.delta / GLIDE_MS);
    this.value += this.speed * GLIDE_MS * (1 - decay);
    this.speed *= decay;
    const stuck = clock.delta > 0 && this.position === before;
    if (stuck || Math.abs(this.speed) < RESTING_SPEED) this.stopScroll();
  }
}
