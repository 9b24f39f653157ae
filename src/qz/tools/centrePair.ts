import { Label, type Sprite } from "../../engine";

const GAP = 6;

/**
 * Sets two controls side by side, with the middle of the pair in the middle of their parent. Texts
 * must be centred in their labels. If one of the two is hidden, the other stands in the middle.
 */
export function centrePair(left: Sprite, right: Sprite): void {
  left.centerX = -roomOf(right) / 2;
  right.centerX = roomOf(left) / 2;
}

function roomOf(it: Sprite): number {
  if (!it.visible) return 0;
  return (it instanceof Label ? it.textWidth : it.width) + GAP;
}
