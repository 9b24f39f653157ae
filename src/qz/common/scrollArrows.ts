import { clamp, Ease, type ScrollBar, type Sprite, stopTweens, tween } from "../../engine";
import { UIScene } from "../../game/manager/UIManager";

/** How far a tap scrolls, as a share of the view. The rest of the view stays in sight. */
const STEP = 0.75;
const TURN_MS = 250;

/** Shows each arrow while there is more to be seen on its side. */
export function showScrollArrows(bar: ScrollBar, before: Sprite | undefined, after: Sprite): void {
  if (before) before.visible = bar.value > 0;
  after.visible = bar.value < bar.max;
}

/**
 * Updates the arrows whenever the view scrolls, and scrolls the view when one is tapped. A table
 * scrolls by whole columns if `columns` is one of its rows.
 */
export function bindScrollArrows(
  view: Sprite & { readonly scrollBar: ScrollBar },
  before: Sprite | undefined,
  after: Sprite,
  columns?: Sprite,
): void {
  const { scrollBar } = view;
  const show = () => showScrollArrows(scrollBar, before, after);
  scrollBar.on("change", view, show);
  show();
  if (before) bindArrow(before, view, -STEP, columns);
  bindArrow(after, view, STEP, columns);
}

function bindArrow(
  arrow: Sprite,
  view: Sprite & { readonly scrollBar: ScrollBar },
  pages: number,
  columns: Sprite | undefined,
): void {
  const { scrollBar } = view;
  UIScene.EasySetNormalClick(arrow, view, () => {
    const page = scrollBar.axis === "x" ? view.width : view.height;
    const aim = scrollBar.value + pages * page;
    const starts = columns?.children.map(({ x }) => x) ?? [aim];
    const start = pages < 0 ? starts.find((x) => x >= aim) : starts.findLast((x) => x <= aim);
    const value = clamp(start ?? aim, 0, scrollBar.max);
    scrollBar.stopScroll();
    stopTweens(scrollBar);
    tween(scrollBar, { value }, TURN_MS, { ease: Ease.quadOut });
  });
  // Passes a swipe that begins on an arrow on to the view beneath.
  arrow.on("dragstart", view, (event) => view.emit("dragstart", event));
}
