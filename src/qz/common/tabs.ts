import type { Tab } from "../../engine";
import { g_game } from "../../game/globals";
import type { UIScene } from "../../game/manager/UIManager";

export { selectQuietly } from "../../engine";

/** Plays a click when the user chooses a tab, and calls `choose`. */
export function onTabChosen(tabs: Tab, choose: (index: number) => void): void {
  tabs.selectHandler = (index) => {
    g_game.tools.PlayClickSound();
    choose(index);
  };
}

/**
 * Shows the page of one tab and hides the others. `pages` is a list in the order of the tabs, or a
 * map by tab.
 */
export function showOnlyPage(
  pages: { entries(): Iterable<[tab: number, page: Pick<UIScene, "visible">]> },
  shown: number,
): void {
  for (const [tab, page] of pages.entries()) page.visible = tab === shown;
}
