/*
 * Boxes each shown label that has text, in global coordinates, then compares each pair once and
 * describes the pairs that share some height and lie too close sideways.
 */
import { Label, type Sprite } from "../../src/engine";
import { shownNodes } from "../harness/shown";

/** In stage pixels. */
const LEAST_GAP = 4;

/** The texts that run into each other, or nearly so. */
export function crampedTexts(root: Sprite): string[] {
  const inks = shownNodes(root).flatMap((node) => {
    if (!(node instanceof Label && node.text)) return [];
    const { runs, width, height } = node.layout;
    const { x, y } = node.localToGlobal({ x: Math.min(...runs.map((run) => run.x)), y: runs[0].y });
    return [{ text: node.plainText, x, y, right: x + width, bottom: y + height }];
  });
  // With a gap of 4, a text ending at x 100 clashes with one starting at 103, but not with one
  // starting at 104.
  return inks.flatMap((one, index) =>
    inks
      .slice(index + 1)
      .filter((other) => one.y < other.bottom && other.y < one.bottom)
      .filter((it) => one.x < it.right + LEAST_GAP && it.x < one.right + LEAST_GAP)
      .map((other) => `${one.text} | ${other.text}`),
  );
}
