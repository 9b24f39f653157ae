import { clock } from "../clock";
import { distance, type Point } from "../display/geometry";
import { recent } from "../display/recent";
import type { Sprite } from "../display/Sprite";
import { isOnStage, stage } from "../display/stage";
import { focusedInput, type TextInput } from "../text/TextInput";
import { isHasty, type Tap } from "./haste";
import { hitTest, isLarge, liesIn, pathOf } from "./hitTest";
import { type Axis, type Carry, type Drag, PointerEvent } from "./PointerEvent";
import { AT_REST, Trail } from "./Trail";

/**
 * How far a finger may wander before its press counts as a drag, in stage pixels. In a tap, a thumb
 * may roll by 8 page pixels, which are 18 stage pixels on the narrowest phone.
 */
const DRAG_THRESHOLD = 20;
/** A finger that goes this far is swiping, even if nothing beneath it scrolls. */
const SWIPE_DISTANCE = 64;
/**
 * If a press has picked something up, or another finger has joined in, it is a tap only when the
 * finger lifts within this time and where it came down.
 */
const SLOW_TAP_MS = 500;
/**
 * The last part of a hold. It is a wait of its own: after a long frame, the finger's moves are heard
 * only now, and may still end the hold.
 */
const HOLD_END_MS = 50;

interface Press {
  finger: number;
  start: Point;
  startedAt: number;
  /** The pressed node and its ancestors. */
  path: Sprite[];
  /** The start, in the pressed node's coordinates. */
  spot: Point;
  trail: Trail;
  mayClick: boolean;
  /** Whether only a short press is still a tap: see `SLOW_TAP_MS`. */
  mustBeShort: boolean;
  /** The open text field, if the press is beside it. */
  field?: TextInput;
  button?: Sprite;
  /** The direction of the drag, once it has passed the threshold. */
  axis?: Axis;
  drag?: Drag;
  /** Set until the press has lasted long enough, or the hold is abandoned. */
  hold?: PointerEvent["hold"];
  carry?: Carry;
}

/**
 * Turns stage positions of the mouse and of fingers into events on the nodes under them. `time` is
 * when the input happened, in terms of `clock.uptime`. Only the finger that came down last can move
 * something; those before it can still tap.
 */
class Pointer {
  /** The press of the finger that came down last, until it lifts. */
  private press: Press | undefined;
  /** The presses of all fingers on the screen. */
  private readonly presses = new Map<number, Press>();
  private lastTap: Tap | undefined;
  private hovered: Sprite[] = [];

  /** Ignored while another finger carries something. */
  down(point: Point, time = clock.uptime, finger = 0, isMouse = false): void {
    const former = this.press;
    if (former?.carry) return;
    if (former) former.mustBeShort = true;
    this.endPress();
    const path = this.track(point);
    const isTooSoon = isHasty(path, { point, time }, this.lastTap);
    if (!isTooSoon) this.lastTap = { point, time };
    const field = focusedInput() === path[0] ? undefined : focusedInput();
    const trail = new Trail();
    trail.add(point, time);
    const press: Press = {
      finger,
      start: point,
      startedAt: time,
      path,
      spot: path[0].globalToLocal(point),
      trail,
      mayClick: !isTooSoon,
      mustBeShort: former !== undefined && time - former.startedAt < SLOW_TAP_MS,
      field,
      button: buttonOf(path),
    };
    this.press = press;
    this.presses.set(finger, press);
    const { clickPrevented, hold } = bubble("press", path, point, { time, isMouse });
    if (clickPrevented) press.mayClick = false;
    press.hold = hold;
    // On a slow phone, the press may come long after the last frame.
    const late = Math.max(0, time - clock.uptime);
    clock.clear(this, this.onHeld);
    if (hold) clock.once(hold.ms + late - HOLD_END_MS, this, this.onNearlyHeld);
    this.showPress(path);
  }

  move(point: Point, time = clock.uptime, finger = 0): void {
    const moved = this.presses.get(finger);
    if (moved?.mustBeShort && distance(moved.start, point) >= DRAG_THRESHOLD) this.endTaps();
    if (!this.isFollowing(finger)) return;
    // While a drag scrolls or slides something, other nodes beneath the finger don't matter.
    const path = this.track(point, this.press?.drag && this.hovered);
    const { press } = this;
    const isDrag = press && distance(press.start, point) >= DRAG_THRESHOLD;
    if (isDrag && press.hold?.liftsOnDrag) this.onHeld();
    if (this.press) follow(this.press, point, time);
    this.showPress(path);
    bubble("move", path, point);
  }

  up(point: Point, time = clock.uptime, finger = 0): void {
    const isFollowed = this.isFollowing(finger);
    const press = this.take(finger);
    // A phone's page slides when its keyboard closes, so the field stays open until the finger lifts.
    press?.field?.unfocus();
    const isClick =
      press && isTap(press, point, time) && !onlyClosesField(press) && endsOnItsNode(press, point);
    if (isFollowed) {
      const path = this.track(point);
      this.endPress(press?.trail.velocityAt(time));
      bubble("release", path, point);
      press?.carry?.end(placeOf(press, point));
    }
    if (isClick) bubble("click", press.path, point);
  }

  /** Scrolls what runs along the axis. If nothing does, a vertical wheel scrolls sideways. */
  wheel(point: Point, delta: number, axis: Axis): void {
    if (this.press?.carry) return;
    const path = pathOf(hitTest(point));
    const { stopped } = bubble("wheel", path, point, { delta, axis });
    if (!stopped && axis === "y") bubble("wheel", path, point, { delta, axis: "x" });
  }

  /** Ends the press without a click. */
  cancel(finger = this.press?.finger ?? 0): void {
    const isFollowed = this.isFollowing(finger);
    const press = this.take(finger);
    if (!isFollowed) return;
    this.endPress();
    press?.carry?.end(undefined);
  }

  /** Call this when the mouse leaves the stage or the finger leaves the screen. */
  leave(finger = 0): void {
    if (this.isFollowing(finger)) this.hover([], { x: stage.mouseX, y: stage.mouseY });
  }

  /** Whether a tap at the point would be ignored, as what lies there has only just changed. */
  isHastyAt(point: Point): boolean {
    return isHasty(pathOf(hitTest(point)), { point, time: clock.uptime }, this.lastTap);
  }

  /** Whether a click would land on a control, for the mouse cursor's shape. */
  get overControl(): boolean {
    return this.hovered.some(
      (node) => node.hasListener("click") && !node.disabled && !isLarge(node),
    );
  }

  get isDown(): boolean {
    return this.press !== undefined;
  }

  reset(): void {
    this.press = undefined;
    this.presses.clear();
    this.lastTap = undefined;
    this.hovered = [];
  }

  /** Whether the finger came down last, or is a mouse that hovers while no finger is followed. */
  private isFollowing(finger: number): boolean {
    return this.presses.get(finger) === this.press;
  }

  private take(finger: number): Press | undefined {
    const press = this.presses.get(finger);
    this.presses.delete(finger);
    return press;
  }

  /** Fingers that overlap tap only if all keep still: in a pinch, often just one of them moves. */
  private endTaps(): void {
    for (const press of this.presses.values()) if (press.mustBeShort) press.mayClick = false;
  }

  private onNearlyHeld(): void {
    clock.once(HOLD_END_MS, this, this.onHeld);
  }

  private onHeld(): void {
    const { press } = this;
    if (!press?.hold) return;
    const { hold } = press;
    if (!isOnStage(hold.node)) {
      abandonHold(press);
      return;
    }
    press.hold = undefined;
    press.mustBeShort = true;
    const point = placeOf(press, { x: stage.mouseX, y: stage.mouseY });
    const carry = hold.lift(point);
    if (this.press === press) press.carry = carry;
    else carry.end(undefined);
    this.showPress(press.path);
  }

  private track(point: Point, path = pathOf(hitTest(point))): Sprite[] {
    stage.mouseX = point.x;
    stage.mouseY = point.y;
    this.hover(path, point);
    return path;
  }

  private hover(path: Sprite[], point: Point): void {
    const left = this.hovered.filter((node) => !path.includes(node));
    const entered = path.filter((node) => !this.hovered.includes(node));
    this.hovered = path;
    if (left.length > 0) bubble("out", left, point);
    if (entered.length > 0) bubble("over", entered, point);
  }

  private showPress(path: Sprite[]): void {
    if (!this.press?.button) return;
    const { button, mayClick, axis, carry } = this.press;
    button.pressed = mayClick && !carry && (!axis || path.includes(button));
  }

  private endPress(velocity = AT_REST): void {
    const { press } = this;
    this.press = undefined;
    if (press?.button) press.button.pressed = false;
    if (press) abandonHold(press);
    press?.drag?.end(velocity);
  }
}

/** The node that darkens under a press, if any. */
function buttonOf(path: Sprite[]): Sprite | undefined {
  if (path[0].disabled || path[0].pressFeedback === false) return undefined;
  const button = path.find((node) => node.pressFeedback ?? node.hasListener("click"));
  return button && !isLarge(button) ? button : undefined;
}

function follow(press: Press, point: Point, time: number): void {
  press.trail.add(point, time);
  if (distance(press.start, point) >= SWIPE_DISTANCE) press.mayClick = false;
  if (!press.drag) offerDrag(press, point);
  const hasLeft = press.hold && press.axis && !liesIn(press.hold.node, point);
  if (press.drag || hasLeft) abandonHold(press);
  if (press.axis) (press.carry ?? press.drag)?.move(point);
}

function abandonHold(press: Press): void {
  const { hold } = press;
  press.hold = undefined;
  hold?.abandon?.();
}

/** The finger's place, or the start of the press while the finger only rolls. */
function placeOf({ axis, start }: Press, point: Point): Point {
  return axis ? point : start;
}

/**
 * A tap beside the window puts the keyboard away, and must not close the window too, unless the field
 * has only reopened for the next message. Call this after closing the field, which takes over a word
 * that was still being composed.
 */
function onlyClosesField({ field, path }: Press): boolean {
  return field !== undefined && !field.awaitsMessage && isLarge(path[0]);
}

function isTap(
  { mayClick, mustBeShort, start, startedAt }: Press,
  end: Point,
  time: number,
): boolean {
  const isShort = time - startedAt < SLOW_TAP_MS && distance(start, end) < DRAG_THRESHOLD;
  return mayClick && (isShort || !mustBeShort);
}

/**
 * Offers a drag to the pressed nodes. If none claims it, offers it again when the direction
 * changes, since a thumb often sets off at a slant.
 */
function offerDrag(press: Press, point: Point): void {
  const dx = Math.abs(point.x - press.start.x);
  const dy = Math.abs(point.y - press.start.y);
  const axis = dx > dy ? "x" : "y";
  if (Math.max(dx, dy) < DRAG_THRESHOLD || axis === press.axis) return;
  press.axis = axis;
  if (press.carry) return;
  press.drag = bubble("dragstart", press.path, press.start, { axis }).drag;
  if (press.drag) press.mayClick = false;
}

/**
 * Whether the press ends on the node that it began on. The node must not have been hidden, covered,
 * disabled or filled with something else meanwhile. It may have moved, if the finger kept still.
 */
function endsOnItsNode({ path, spot, axis, startedAt }: Press, point: Point): boolean {
  const [node] = path;
  const hit = hitTest(axis ? point : node.localToGlobal(spot));
  const isSame = !path.some((each) => recent.isRenewed(each, startedAt));
  return isSame && node.contains(hit) && !hit.disabled;
}

function bubble(
  type: string,
  path: Sprite[],
  { x, y }: Point,
  details?: Partial<Pick<PointerEvent, "axis" | "delta" | "time" | "isMouse">>,
): PointerEvent {
  const event = Object.assign(new PointerEvent(type, path[0], x, y), details);
  for (const node of path) {
    if (event.stopped) break;
    if (node.disabled) continue;
    event.currentTarget = node;
    node.emit(type, event);
  }
  return event;
}

export const pointer = new Pointer();
