import {
  type Children,
  type PageOptions,
  type SceneSource,
  TAB_HEIGHT,
  tabPage,
} from "../../../kit";

export const PORTRAIT_HEIGHT = 212;
export const FACTS_HEIGHT = 84;

/** A tab of the player's window, 688 by 704. All of it slides when the user pages. */
export function playerTab(options: PageOptions, children: Children): SceneSource {
  const above = PORTRAIT_HEIGHT + FACTS_HEIGHT + TAB_HEIGHT;
  return tabPage({ name: "box_player", above, ...options }, children);
}
