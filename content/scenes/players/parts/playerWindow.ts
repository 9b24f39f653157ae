import {
  type Children,
  HEAD_HEIGHT,
  hero,
  LARGE_WINDOW,
  type PageOptions,
  type Piece,
  place,
  row,
  type SceneSource,
  TAB_HEIGHT,
  tabPage,
} from "../../../kit";

/** Taller than other windows, since a whole page of figures lies under the portrait. */
export const PLAYER_WINDOW = { ...LARGE_WINDOW, height: 1216 } as const;
const PORTRAIT_HEIGHT = 212;
export const FACTS_HEIGHT = 96;

/** The head of a player's or coach's window: his face, `details` beside it, and `marks` on top. */
export function portraitHead(face: Piece, details: Piece, marks: Children = []): Piece {
  return hero({ height: PORTRAIT_HEIGHT, padding: [0, 24, 0, 16] }, [
    row({ grow: 1, gap: 8 }, [place(face, { self: "end" }), details]),
    marks,
  ]);
}

/**
 * A tab of the player's window, 688 by 756. The whole tab moves when the user drags sideways to
 * another player.
 */
export function playerTab(options: PageOptions, children: Children): SceneSource {
  const above = PORTRAIT_HEIGHT + FACTS_HEIGHT + TAB_HEIGHT;
  const height = PLAYER_WINDOW.height - HEAD_HEIGHT - above;
  return tabPage({ name: "box_player", above, height, ...options }, children);
}
