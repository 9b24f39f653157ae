import type { Tab } from "../../engine";
import { g_game } from "../../game/globals";
import { EUISceneState, type UIScene } from "../../game/manager/UIManager";

export { selectQuietly } from "../../engine";

/** Answers the player's choice of a tab with a click, and passes it on. */
export function onTabChosen(tabs: Tab, choose: (index: number) => void): void {
  tabs.selectHandler = (index) => {
    g_game.tools.PlayClickSound();
    choose(index);
  };
}

type Page = Pick<UIScene, "visible" | "state"> & {
  /** The player has come back to the page. It asks again for what it still lacks. */
  OnLook?(): void;
};

/** Shows the page of one tab and hides the others. The pages are in the order of the tabs, or by tab. */
export function showOnlyPage(
  pages: { entries(): Iterable<[tab: number, page: Page]> },
  shown: number,
): void {
  for (const [tab, page] of pages.entries()) {
    const isLookedAtAgain = tab === shown && !page.visible && page.state === EUISceneState.Opened;
    page.visible = tab === shown;
    if (isLookedAtAgain) page.OnLook?.();
  }
}
