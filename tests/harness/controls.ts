// Finds controls by path, and where to touch them. Nothing here needs Node.
//
// A path begins with the name of a scene on the stage. Each further step is one of:
//   btn_ok     the nearest control of that name, at any depth; one that is shown comes first
//   #3         the item of that index in a list, which is scrolled to; elsewhere, a shown child
//   ~Okafor    the first child, such as a list's cell, that shows this text
//   ..         the parent

import { hitTest, List, Panel, type Point, type Sprite, stage } from "../../src/engine";
import { g_game } from "../../src/game/globals";
import { MASK_LAYER } from "../../src/game/manager/mask/WaittingMaskObj";
import { isShown, pathOf, shownNodes, shownScenes, textOf } from "./shown";

/** What a user taps on the way in, on the channels that ask. */
export const SIGN_IN_BUTTONS = ["privacy_policy_box/btn_ok", "login_yyb/img_qq", "login_zv/btn_ok"];

/** The places tried for a touch, in shares of the control's size: the middle first. */
const TOUCH_SHARES = [0.5, 0.25, 0.75, 0.05, 0.95];

/** The path of a control, or a distance in stage pixels. */
export type DragEnd = string | Partial<Point>;

export interface DragOptions {
  /** How long the finger keeps still first, so as to pick something up. */
  holdMs?: number;
  /** Runs when the finger has arrived, before it lifts. */
  during?: () => unknown;
}

/** The control, shown or not; undefined when there is none. */
export function lookUp(path: string): Sprite | undefined {
  const [scene, ...steps] = path.split("/");
  const found = stage.children
    .filter(({ name }) => name === scene)
    .reverse()
    .flatMap((root) => steps.reduce<Sprite | undefined>(follow, root) ?? []);
  return found.find(isShown) ?? found[0];
}

export function isShownAt(path: string): boolean {
  const node = lookUp(path);
  return node !== undefined && isShown(node);
}

/** Like `lookUp`, but throws, and tells what is there instead. */
export function find(path: string): Sprite {
  const found = lookUp(path);
  if (found) return found;
  const steps = path.split("/");
  if (steps.length === 1) {
    throw new Error(`There is no scene "${path}". Shown: ${shownScenes().join(", ") || "none"}`);
  }
  const parentPath = steps.slice(0, -1).join("/");
  const parent = find(parentPath);
  const names = new Set(shownNodes(parent).flatMap(({ name }) => name || []));
  const there = path.includes("/~") ? textOf(parent) : [...names].join(", ");
  throw new Error(`There is no "${steps.at(-1)}" in ${parentPath}, which shows: ${there}`);
}

export function findShown(path: string): Sprite {
  const node = find(path);
  for (let it: Sprite | undefined = node; it; it = it.parent) {
    if (!it.visible || it.alpha === 0) throw new Error(`${path} is hidden, by ${pathOf(it)}`);
  }
  return node;
}

/** A stage point at which a finger lands on the control, after scrolling to it if need be. */
export function touchPoint(path: string): Point {
  const node = findShown(path);
  for (let it: Sprite | undefined = node; it; it = it.parent) {
    if (it.disabled) throw new Error(`${path} is disabled`);
  }
  scrollIntoView(node);
  const inView = pointsInView(node);
  const point =
    inView.find((it) => hitTest(it) === node) ?? inView.find((it) => reaches(hitTest(it), node));
  if (point) return point;
  throw new Error(`${path} ${inView.length > 0 ? obstacleAt(inView[0]) : "is out of view"}`);
}

/** The places on the control to try for a touch, less those that are clipped away. */
export function pointsInView(node: Sprite, shares = TOUCH_SHARES): Point[] {
  const points = shares.flatMap((y) => shares.map((x) => pointIn(node, x, y)));
  return points.filter((point) => isInView(node, point));
}

export function pointIn(node: Sprite, shareX: number, shareY: number): Point {
  return node.localToGlobal({ x: node.width * shareX, y: node.height * shareY });
}

export function dragEnd(start: Point, to: DragEnd): Point {
  if (typeof to === "string") return pointIn(findShown(to), 0.5, 0.5);
  return { x: start.x + (to.x ?? 0), y: start.y + (to.y ?? 0) };
}

/** A touch on a child bubbles up; one on a cell's label is for the cell around it. */
function reaches(hit: Sprite, node: Sprite): boolean {
  return node.contains(hit) || (hit.contains(node) && hit.hasListener("click") && hit !== stage);
}

function obstacleAt(point: Point): string {
  const hit = hitTest(point);
  if (hit === stage) return "takes no taps";
  if (hit.name !== MASK_LAYER) return `takes no taps, or is covered: they go to ${pathOf(hit)}`;
  return `is under the waiting mask of ${g_game.waitting_mask.openTags.join(", ")}`;
}

function isInView(node: Sprite, point: Point): boolean {
  const { parent } = node;
  if (!parent) return true;
  const { x, y } = parent.globalToLocal(point);
  const isInside = x >= 0 && y >= 0 && x <= parent.width && y <= parent.height;
  return (isInside || !(parent.clip || parent === stage)) && isInView(parent, point);
}

/** A list refills its cells as it scrolls, so there the path has to name the item: "#3". */
function scrollIntoView(node: Sprite): void {
  for (let panel = node.parent; panel; panel = panel.parent) {
    if (!(panel instanceof Panel) || panel instanceof List || !panel.scrollBar.axis) continue;
    const middle = panel.globalToLocal(pointIn(node, 0.5, 0.5))[panel.scrollBar.axis];
    if (middle < 0 || middle > panel.viewLength) {
      panel.scrollBar.value += middle - panel.viewLength / 2;
    }
  }
}

function follow(node: Sprite | undefined, step: string): Sprite | undefined {
  if (!node) return undefined;
  if (step === "..") return node.parent ?? undefined;
  if (step.startsWith("#")) return itemOf(node, Number(step.slice(1)));
  if (step.startsWith("~")) return childShowing(node, step.slice(1));
  const named = descendantsByDepth(node).filter(({ name }) => name === step);
  return named.find(isShown) ?? named[0];
}

function itemOf(node: Sprite, index: number): Sprite | undefined {
  if (!(node instanceof List)) {
    return node.getChildByName(`item${index}`) ?? node.children.filter((it) => it.visible)[index];
  }
  const cell = node.getCell(index);
  if (!cell || !isInView(cell, pointIn(cell, 0.5, 0.5))) node.scrollTo(index);
  return node.getCell(index);
}

/** Looks through a list from its start when the text is not among the cells in view. */
function childShowing(node: Sprite, text: string): Sprite | undefined {
  const shows = (child: Sprite | undefined) => child !== undefined && textOf(child).includes(text);
  if (!(node instanceof List)) return node.children.find(shows);
  const slot = node.cells.findIndex(shows);
  if (slot >= 0) return itemOf(node, node.startIndex + slot);
  const index = node.array.findIndex((_item, each) => shows(itemOf(node, each)));
  return index < 0 ? undefined : node.getCell(index);
}

function descendantsByDepth(root: Sprite): Sprite[] {
  const nodes = [...root.children];
  for (const node of nodes) nodes.push(...node.children);
  return nodes;
}
