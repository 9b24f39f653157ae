import {
  type Children,
  HEAD_HEIGHT,
  LARGE_WINDOW,
  type PageOptions,
  type SceneSource,
  TAB_HEIGHT,
  tabPage,
} from "../../../kit";

/** Taller than other windows, since a whole page of figures lies under the portrait. */
export const PLAYER_WINDOW = { ...LARGE_WINDOW, height: 1216 } as const;
export const PORTRAIT_HEIGHT = 212;
export const FACTS_HEIGHT = 96;

/** A tab of the player's window, 688 by 756. All of it slides when the user pages. */
export function playerTab(options: PageOptions, children: Children): SceneSource {
  const above = PORTRAIT_HEIGHT + FACTS_HEIGHT + TAB_HEIGHT;
  const height = PLAYER_WINDOW.height - HEAD_HEIGHT - above;
  return tabPage({ name: "box_player", above, height, ...options }, children);
}
