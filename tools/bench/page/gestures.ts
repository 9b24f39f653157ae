/*
 * Lets a benchmark tap, hold and drag controls by their path. A drag starts with `holdDown`, which
 * places the finger that `dragBy` then moves.
 */
import { List, type Point, pointer } from "../../../src/engine";
import { find, isShownAt } from "../../../tests/harness/controls";
import { follow } from "../../../tests/support/screenEntry";
import { stepFrame, visitor } from "./game";

let finger: Point = { x: 0, y: 0 };

export function tap(path: string): Promise<void> {
  return follow(visitor(), [path]);
}

export async function holdDown(path: string, ms: number): Promise<void> {
  finger = await visitor().reach(path);
  pointer.down(finger);
  await visitor().wait(ms);
}

/** One frame in which the finger moves on. */
export function dragBy(x: number, y: number): void {
  // Offsets add up: from x 100, two drags by -10 end at 80.
  finger = { x: finger.x + x, y: finger.y + y };
  pointer.move(finger);
  stepFrame();
}

export const isShown = isShownAt;

export function listState(path: string): { length: number; pixelsLeft: number } {
  const list = find(path);
  if (!(list instanceof List)) throw new Error(`${path} is no list`);
  // Reaches 0 when the list is scrolled to its end.
  return { length: list.length, pixelsLeft: list.scrollBar.max - list.scrollBar.value };
}
