import type { Tab } from "../../engine";
import { g_game } from "../../game/globals";

export { selectQuietly } from "../../engine";

/** Answers the player's choice of a tab with a click, and passes it on. */
export function onTabChosen(tabs: Tab, choose: (index: number) => void): void {
  tabs.selectHandler = (index) => {
    g_game.tools.PlayClickSound();
    choose(index);
  };
}

/** Shows the page of one tab and hides the others. The pages are in the order of the tabs, or by tab. */
export function showOnlyPage(
  pages: { entries(): Iterable<[tab: number, page: { visible: boolean }]> },
  shown: number,
): void {
  for (const [tab, page] of pages.entries()) page.visible = tab === shown;
}
