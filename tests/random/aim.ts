import { hitTest, ItemPanel, type Point, type Sprite, stage } from "../../src/engine";
import { pathOf, textOf } from "../harness/shown";

/** What a tap at some place is meant for. */
export interface Aim {
  point: Point;
  control?: Sprite;
  path: string;
  /** What the row says, apart from numbers, if the control is in a list. */
  row: string;
  /** How far the player has scrolled to it. */
  scrolled: number;
}

export function aimAt(point: Point): Aim {
  const nodes = nodesFrom(hitTest(point));
  const control = nodes.find((node) => node.hasListener("click"));
  const row = nodes.find((node) => node.parent instanceof ItemPanel);
  const words = row ? textOf(row).replace(/\P{L}+/gu, " ") : "";
  const scrolled = nodes.reduce((sum, { scrollX, scrollY }) => sum + scrollX + scrollY, 0);
  return { point, control, path: control ? pathOf(control) : "", row: words, scrolled };
}

/**
 * Runs a tap that comes within a moment of the aim, and fails if it takes effect on something else
 * that has come to the place meanwhile.
 */
export async function expectNoAccident(aim: Aim, tap: () => Promise<void>): Promise<void> {
  const { control, path, row, scrolled } = aimAt(aim.point);
  const isOther = control !== aim.control && path !== aim.path;
  const isMoved = row !== aim.row && scrolled === aim.scrolled;
  if (!control || !(isOther || isMoved)) return tap();
  let clicks = 0;
  const witness = () => clicks++;
  control.on("click", aim, witness);
  await tap();
  control.off("click", aim, witness);
  if (clicks > 0) throw new Error(`A tap meant for "${aim.path} ${aim.row}" hit "${path} ${row}"`);
}

function nodesFrom(node: Sprite | undefined): Sprite[] {
  return node && node !== stage ? [node, ...nodesFrom(node.parent)] : [];
}
