import type { Point } from "../display/geometry";
import type { Sprite } from "../display/Sprite";
import { stage } from "../display/stage";
import { focusedInput } from "../text/TextInput";
import { hitTest, isLarge } from "./hitTest";
import { type Drag, PointerEvent } from "./PointerEvent";

/** How far a finger may wander before its press counts as a drag. */
const DRAG_THRESHOLD = 14;

interface Press {
  start: Point;
  /** The pressed node and its ancestors. */
  path: Sprite[];
  highlighted?: Sprite;
  moved: boolean;
  drag?: Drag;
}

/** Turns the one pointer's stage positions into events on the nodes under it. */
class Pointer {
  private press: Press | undefined;
  private hovered: Sprite[] = [];

  down(point: Point): void {
    this.cancel();
    const path = this.track(point);
    if (focusedInput() !== path[0]) focusedInput()?.unfocus();
    const button = path.find((node) => node.pressFeedback ?? node.hasListener("click"));
    const answers = button && !path[0].disabled && !isLarge(button);
    const highlighted = answers && path[0].pressFeedback !== false ? button : undefined;
    if (highlighted) highlighted.pressed = true;
    this.press = { start: point, path, highlighted, moved: false };
    bubble("press", path, point);
  }

  move(point: Point): void {
    const path = this.track(point);
    if (this.press && !this.press.moved) this.offerDrag(this.press, point);
    this.press?.drag?.move(point);
    bubble("move", path, point);
  }

  up(point: Point): void {
    const { press } = this;
    const path = this.track(point);
    this.cancel();
    bubble("release", path, point);
    if (!press || press.drag || path[0].disabled) return;
    // A press that slid off its node is a click only on what holds both ends of it.
    const shared = path.filter((node) => press.path.includes(node));
    if (shared.length > 0) bubble("click", shared, point);
  }

  wheel(point: Point, delta: number): void {
    bubble("wheel", pathOf(hitTest(point)), point, { delta });
  }

  /** Ends the press without a click. */
  cancel(): void {
    const { press } = this;
    this.press = undefined;
    if (press?.highlighted) press.highlighted.pressed = false;
    press?.drag?.end();
  }

  /** The pointer has left the stage, or the finger the glass. */
  leave(): void {
    this.hover([], { x: stage.mouseX, y: stage.mouseY });
  }

  /** Whether a click would land on a control, for the mouse cursor's shape. */
  get overControl(): boolean {
    return this.hovered.some(
      (node) => node.hasListener("click") && !node.disabled && !isLarge(node),
    );
  }

  reset(): void {
    this.press = undefined;
    this.hovered = [];
  }

  private track(point: Point): Sprite[] {
    stage.mouseX = point.x;
    stage.mouseY = point.y;
    const path = pathOf(hitTest(point));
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

  private offerDrag(press: Press, point: Point): void {
    const dx = Math.abs(point.x - press.start.x);
    const dy = Math.abs(point.y - press.start.y);
    if (Math.max(dx, dy) < DRAG_THRESHOLD) return;
    press.moved = true;
    press.drag = bubble("dragstart", press.path, press.start, { axis: dx > dy ? "x" : "y" }).drag;
    if (press.drag && press.highlighted) press.highlighted.pressed = false;
  }
}

function pathOf(target: Sprite): Sprite[] {
  const path = [];
  for (let node: Sprite | undefined = target; node; node = node.parent) path.push(node);
  return path;
}

function bubble(
  type: string,
  path: Sprite[],
  { x, y }: Point,
  details?: Partial<Pick<PointerEvent, "axis" | "delta">>,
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
