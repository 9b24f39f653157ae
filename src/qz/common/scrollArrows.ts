import type { ScrollBar, Sprite } from "../../engine";

/** Shows each arrow while there is more to be seen on its side. */
export function showScrollArrows(bar: ScrollBar, left: Sprite, right: Sprite): void {
  left.visible = bar.value > 0;
  right.visible = bar.value < bar.max;
}
