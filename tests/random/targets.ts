import { hitTest, type Point, type Sprite, stage } from "../../src/engine";
import { lookUp, pointsInView } from "../harness/controls";
import { isShown, pathOf, shownNodes } from "../harness/shown";

const GESTURES = ["click", "press", "release", "dragstart"];
const TOUCH_SHARES = [0.5, 0.08, 0.92];

/** A control, and a point at which a finger lands on it now. */
export interface Target {
  node: Sprite;
  path: string;
  point: Point;
}

/** Every shown control that listens to the finger. A part of the stage may still cover it. */
export function listeningControls(): Sprite[] {
  return uncoveredLayers()
    .flatMap((layer) => shownNodes(layer))
    .filter(listens);
}

/** Behind a backdrop that takes the taps of the whole stage, no hit test is worth its time. */
function uncoveredLayers(): readonly Sprite[] {
  const backdrop = hitTest({ x: 1, y: 1 });
  const isWhole = backdrop === hitTest({ x: stage.width - 1, y: stage.height - 1 });
  const first = isWhole ? stage.children.findIndex((layer) => layer.contains(backdrop)) : 0;
  return stage.children.slice(Math.max(0, first));
}

/** Undefined for a control that is covered, disabled or scrolled out of view. */
export function targetOn(node: Sprite): Target | undefined {
  if (node.disabled) return undefined;
  const point = pointsInView(node, TOUCH_SHARES).find((it) => node.contains(hitTest(it)));
  return point && { node, path: pathOf(node), point };
}

/** Undefined when the path names nothing that a finger can reach now. */
export function targetAt(path: string): Target | undefined {
  const node = lookUp(path);
  return node && isShown(node) ? targetOn(node) : undefined;
}

function listens(node: Sprite): boolean {
  return GESTURES.some((type) => node.hasListener(type));
}
