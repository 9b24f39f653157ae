import { clock } from "../clock";
import type { Point } from "../display/geometry";
import { recent } from "../display/recent";
import type { Sprite } from "../display/Sprite";
import { isOnStage, stage } from "../display/stage";
import { initiative } from "../initiative";
import { focusedInput } from "../text/TextInput";
import { isHasty, type Tap } from "./haste";
import { hitTest, isLarge, liesIn, pathOf } from "./hitTest";
import { type Axis, type Carry, type Drag, PointerEvent } from "./PointerEvent";
import { AT_REST, Trail } from "./Trail";

/**
 * How far a finger may wander before its press counts as a drag, in stage pixels. In a tap, a thumb
 * may roll by 8 page pixels, which are 18 stage pixels on the narrowest phone.
 */
const DRAG_THRESHOLD = 20;
/** A finger that picks something up and lets it go again within this time has only tapped. */
const SLOW_TAP_MS = 500;

interface Press {
  start: Point;
  startedAt: number;
  /** The pressed node and its ancestors. */
  path: Sprite[];
  /** The start, in the pressed node's coordinates. */
  spot: Point;
  trail: Trail;
  /** The press began on something that had only just appeared, so it may scroll but not click. */
  isHasty: boolean;
  mayClick: boolean;
  button?: Sprite;
  /** The direction of the drag, once it has passed the threshold. */
  axis?: Axis;
  drag?: Drag;
  /** Set until the press has lasted long enough, or the hold is abandoned. */
  hold?: PointerEvent["hold"];
  carry?: Carry;
}

/**
 * Turns the one pointer's stage positions into events on the nodes under it. `time` is when the
 * input happened, in terms of `clock.uptime`.
 */
class Pointer {
  private press: Press | undefined;
  private lastTap: Tap | undefined;
  private hovered: Sprite[] = [];

  /** A second `down` without an `up` means that another finger takes over. */
  down(point: Point, time = clock.uptime): void {
    this.endFormerPress(time);
    const path = this.track(point);
    if (focusedInput() !== path[0]) focusedInput()?.unfocus();
    const spot = path[0].globalToLocal(point);
    const trail = new Trail();
    trail.add(point, time);
    const press: Press = {
      start: point,
      startedAt: time,
      path,
      spot,
      trail,
      isHasty: isHasty(path, { point, time }, this.lastTap),
      mayClick: false,
      button: buttonOf(path),
    };
    this.press = press;
    if (!press.isHasty) this.lastTap = { point, time };
    const { clickPrevented, hold } = bubble("press", path, point, { time });
    Object.assign(press, { mayClick: !clickPrevented && !press.isHasty, hold });
    if (hold) clock.once(hold.ms, this, this.onHeld);
    this.showPress(path);
  }

  move(point: Point, time = clock.uptime): void {
    // While a drag scrolls or slides something, other nodes beneath the finger don't matter.
    const path = this.track(point, this.press?.drag && this.hovered);
    if (this.press) follow(this.press, point, time);
    this.showPress(path);
    bubble("move", path, point);
  }

  up(point: Point, time = clock.uptime): void {
    const { press } = this;
    const path = this.track(point);
    const isTap = press && (press.mayClick || isSlowTap(press, point, time));
    const isClick = isTap && endsOnItsNode(press, point);
    this.endPress(press?.trail.velocityAt(time));
    bubble("release", path, point);
    initiative.player(() => press?.carry?.end(point));
    if (isClick) bubble("click", press.path, point);
  }

  wheel(point: Point, delta: number): void {
    bubble("wheel", pathOf(hitTest(point)), point, { delta });
  }

  /** Ends the press without a click. */
  cancel(): void {
    const carry = this.press?.carry;
    this.endPress();
    carry?.end(undefined);
  }

  /** Call this when the mouse leaves the stage or the finger leaves the screen. */
  leave(): void {
    this.hover([], { x: stage.mouseX, y: stage.mouseY });
  }

  /** Whether a tap at the point would be ignored, as what lies there has only just changed. */
  isHastyAt(point: Point): boolean {
    return isHasty(pathOf(hitTest(point)), { point, time: clock.uptime }, this.lastTap);
  }

  /** Whether the finger has picked something up. Another finger must not take over then. */
  get isCarrying(): boolean {
    return this.press?.carry !== undefined;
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
    this.lastTap = undefined;
    this.hovered = [];
  }

  /** Ends the press when another finger takes over. Only a short press can still be a tap. */
  private endFormerPress(time: number): void {
    const { press } = this;
    if (!press) return;
    const point = { x: stage.mouseX, y: stage.mouseY };
    if (time - press.startedAt < SLOW_TAP_MS && !press.carry) this.up(point, time);
    else this.cancel();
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
    press.mayClick = false;
    this.showPress(press.path);
    const carry = initiative.player(() => hold.lift({ x: stage.mouseX, y: stage.mouseY }));
    if (this.press === press) press.carry = carry;
    else carry.end(undefined);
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
    const { button, mayClick, axis } = this.press;
    button.pressed = mayClick && (!axis || path.includes(button));
  }

  private endPress(velocity = AT_REST): void {
    const { press } = this;
    this.press = undefined;
    if (press?.button) press.button.pressed = false;
    if (press) abandonHold(press);
    initiative.player(() => press?.drag?.end(velocity));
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
  if (!press.drag && !press.carry) offerDrag(press, point);
  const hasLeft = press.hold && press.axis && !liesIn(press.hold.node, point);
  if (press.drag || hasLeft) abandonHold(press);
  (press.carry ?? press.drag)?.move(point);
}

function abandonHold(press: Press): void {
  const { hold } = press;
  press.hold = undefined;
  hold?.abandon?.();
}

function isSlowTap(press: Press, point: Point, time: number): boolean {
  const { isHasty, carry, start, startedAt } = press;
  const distance = Math.hypot(point.x - start.x, point.y - start.y);
  const isShort = time - startedAt < SLOW_TAP_MS && distance < DRAG_THRESHOLD;
  return !isHasty && carry !== undefined && isShort;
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
  details?: Partial<Pick<PointerEvent, "axis" | "delta" | "time">>,
): PointerEvent {
  const event = Object.assign(new PointerEvent(type, path[0], x, y), details);
  for (const node of path) {
    if (event.stopped) break;
    if (node.disabled) continue;
    event.currentTarget = node;
    initiative.player(() => node.emit(type, event));
  }
  return event;
}

export const pointer = new Pointer();
