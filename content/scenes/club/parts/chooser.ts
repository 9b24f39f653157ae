import {
  button,
  color,
  glyph,
  list,
  menuItem,
  type Options,
  type Piece,
  radius,
  stack,
} from "../../../kit";

const OPTION_HEIGHT = 80;

/** Names the view that is shown, and opens a `chooserList` of the others. */
export function chooserButton(name: string, options: Options = {}): Piece {
  const caret = glyph("caret-down", { size: 24, at: { right: 16, centerY: -2 } });
  return button(name, { size: "medium", labelPadding: [0, 48, 4, 24], ...options }, [caret]);
}

/** The list of a `UIChooserScene`, with room for `count` options. */
export function chooserList(count: number, options: Options): Piece {
  const card = { height: count * OPTION_HEIGHT, fill: color.head, radius: radius.button };
  return list(
    "lst_tab",
    { ...card, empty: false, ...options },
    stack({ height: OPTION_HEIGHT }, [menuItem("btn_tab")]),
  );
}
