import type { Tab } from "../../engine";
import { g_game } from "../../game/globals";

/** Answers the player's choice of a tab with a click, and passes it on. */
export function onTabChosen(tabs: Tab, choose: (index: number) => void): void {
  tabs.selectHandler = (index) => {
    g_game.tools.PlayClickSound();
    choose(index);
  };
}

/** Marks a tab as selected without running the bar's handler. */
export function selectQuietly(tabs: Tab, index: number): void {
  const { selectHandler } = tabs;
  tabs.selectHandler = undefined;
  tabs.selectedIndex = index;
  tabs.selectHandler = selectHandler;
}
