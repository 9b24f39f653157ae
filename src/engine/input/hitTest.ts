import type { Point } from "../display/geometry";
import type { Presence } from "../display/recent";
import type { Sprite } from "../display/Sprite";
import { stage } from "../display/stage";

/** The smallest width and height of a control's touch area, in stage pixels, to suit a thumb. */
const MIN_TOUCH_SIZE = 80;
const POINTER_EVENTS = ["click", "press", "release", "move", "over", "out"];

/** Gives each node's state, either the current one or that of an earlier time. */
type View = (node: Sprite) => Presence;

/**
 * The frontmost node that takes taps at a stage point. Nodes that neither listen nor block let taps
 * through. A small control also takes the taps just around it, unless they hit another control.
 */
export function hitTest(point: Point, view: View = (node) => node): Sprite {
  const exact = find(stage, point, false, view) ?? stage;
  const generous = find(stage, point, true, view) ?? stage;
  const control = controlIn(pathOf(exact));
  const hitAnotherControl = control && !isLarge(control) && !control.contains(generous);
  return hitAnotherControl ? exact : generous;
}

/** The node and its ancestors, up to the stage. */
export function pathOf(target: Sprite): Sprite[] {
  const path = [];
  for (let node: Sprite | undefined = target; node; node = node.parent) path.push(node);
  return path;
}

/** The control that a tap on the path's first node is for: that node, or what it is a part of. */
export function controlIn(path: readonly Sprite[]): Sprite | undefined {
  return path.find((node) => node !== stage && node.hasListener("click"));
}

/** Whether the node is as large as a backdrop or a window, and so is no button. */
export function isLarge(node: Sprite): boolean {
  return node.width * node.height > (stage.width * stage.height) / 4;
}

/** Whether a stage point is within the node's bounds, whatever lies over it. */
export function liesIn(node: Sprite, point: Point): boolean {
  return covers(node, node.globalToLocal(point), 0);
}

function find(node: Sprite, inParent: Point, padded: boolean, view: View): Sprite | undefined {
  const { visible, children } = view(node);
  if (!visible || node.mouseEnabled === false) return undefined;
  const point = node.fromParent(inParent);
  if (node.clip && !covers(node, point, 0)) return undefined;
  if (!node.disabled) {
    for (let index = children.length - 1; index >= 0; index--) {
      const hit = find(children[index], point, padded, view);
      if (hit) return hit;
    }
  }
  if (node.mouseThrough || !takesTaps(node)) return undefined;
  const minSize = padded && node.hasListener("click") ? MIN_TOUCH_SIZE : 0;
  return covers(node, point, minSize) ? node : undefined;
}

function takesTaps(node: Sprite): boolean {
  return node.mouseEnabled ?? POINTER_EVENTS.some((type) => node.hasListener(type));
}

function covers({ width, height }: Sprite, { x, y }: Point, minSize: number): boolean {
  return (
    width > 0 &&
    height > 0 &&
    Math.abs(x - width / 2) <= Math.max(width, minSize) / 2 &&
    Math.abs(y - height / 2) <= Math.max(height, minSize) / 2
  );
}
