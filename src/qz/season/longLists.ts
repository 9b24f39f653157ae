import type { Sprite } from "../../engine";
import { UIScene } from "../../game/manager/UIManager";
import type { UListPanel } from "../../ui_ext";
import type { CMatch } from "../data/season/CMatch";
import { ELeagueScheduleItemTemplate, opensRound } from "../data/season/leagueSchedule";

/** Binds the buttons that scroll a list up or down by its height, and back to its top. */
export function bindPaging(list: UListPanel, buttons: Record<"up" | "down" | "top", Sprite>): void {
  const page = (pages: number) => list.ScrollToValue(list.getScrollValue() + pages * list.height);
  UIScene.EasySetNormalClick(buttons.up, list, () => page(-1));
  UIScene.EasySetNormalClick(buttons.down, list, () => page(1));
  UIScene.EasySetNormalClick(buttons.top, list, () => list.ScrollToIndex(0));
}

/**
 * Fills a list with the matches. Each round gets a heading, which is drawn from the round's first
 * match.
 */
export function fillByRound(list: UListPanel, matches: readonly CMatch[]): void {
  list.Clear();
  for (const [index, match] of matches.entries()) {
    if (opensRound(matches, index)) list.addItem(match, ELeagueScheduleItemTemplate.Tip);
    list.addItem(match, ELeagueScheduleItemTemplate.Match);
  }
}
