import { hitTest, Panel, type Point, type Sprite, stage } from "../../src/engine";
import { isShown, pathOf, textOf } from "../harness/shown";

/** What a tap at some place is meant for. */
export interface Aim {
  point: Point;
  control?: Sprite;
  path: string;
  /** Where the control lies. */
  origin?: Point;
  /** The list that it is in, and how far that was scrolled. */
  list?: Panel;
  scrolled?: number;
  /** The item that its row shows, if it is in a list. */
  item?: unknown;
  /** What the row says, apart from numbers. */
  words: string;
}

export function aimAt(point: Point): Aim {
  const nodes = nodesFrom(hitTest(point));
  const control = nodes.find((node) => node.hasListener("click"));
  const list = nodes.find((node) => node instanceof Panel);
  const row = nodes.find((node) => node.dataSource !== undefined);
  return {
    point,
    control,
    path: control ? pathOf(control) : "",
    origin: control?.localToGlobal({ x: 0, y: 0 }),
    list,
    scrolled: list?.scrollBar.value,
    item: row?.dataSource,
    words: row ? textOf(row).replace(/\P{L}+/gu, " ") : "",
  };
}

/**
 * Runs a tap that comes within a moment of the aim, and fails if it takes effect on something else
 * that has come to the place meanwhile.
 */
export async function expectNoAccident(aim: Aim, tap: () => Promise<void>): Promise<void> {
  const { control, path, item, words } = aimAt(aim.point);
  const isOtherControl = control !== aim.control && path !== aim.path;
  // The row that a tap has unfolded says more than before.
  const isSame = words.startsWith(aim.words) || aim.words.startsWith(words);
  const isOtherRow = item !== aim.item && !isSame;
  if (!aim.control || !control || hasMoved(aim) || !(isOtherControl || isOtherRow)) return tap();
  let clicks = 0;
  const witness = () => clicks++;
  control.on("click", aim, witness);
  await tap();
  control.off("click", aim, witness);
  if (clicks > 0)
    throw new Error(`A tap meant for "${aim.path} ${aim.words}" hit "${path} ${words}"`);
}

/** The user can see a control scroll or glide away. */
function hasMoved({ control, origin, list, scrolled }: Aim): boolean {
  if (list && isShown(list) && list.scrollBar.value !== scrolled) return true;
  if (!control || !origin || !isShown(control)) return false;
  const { x, y } = control.localToGlobal({ x: 0, y: 0 });
  return x !== origin.x || y !== origin.y;
}

function nodesFrom(node: Sprite | undefined): Sprite[] {
  return node && node !== stage ? [node, ...nodesFrom(node.parent)] : [];
}
