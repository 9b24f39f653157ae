import { COVER, color, label, type Piece, TAB_HEIGHT, tabBar } from "../../../kit";

export const LINE_SCORE_HEIGHT = 208;

/**
 * Where the report's pages begin below the window's head. The live panel has its pages in the same
 * place.
 */
export const ABOVE_PAGES = LINE_SCORE_HEIGHT + TAB_HEIGHT;

/** A tab bar whose last tabs are labelled with the clubs' names. */
export function clubTabs(
  count: number,
  labels: string[],
  look: { selectedSkin?: string } = {},
): Piece {
  const bar = tabBar("tab_page", count, { selectedIndex: 0 });
  const at = { ...COVER, left: 12, right: 12, bottom: 2 };
  const children = bar.children.map((tab, index) => {
    const name = labels[index - (count - labels.length)];
    if (!name) return tab;
    const text = { role: "heading", align: "center", color: color.muted } as const;
    const props = { ...tab.props, ...look };
    return {
      ...tab,
      props,
      children: [label(name, { overflow: "hidden", ...text, height: undefined, at })],
    };
  });
  return { ...bar, children };
}
