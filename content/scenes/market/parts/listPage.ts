import {
  actions,
  amount,
  button,
  type Children,
  COVER,
  color,
  column,
  dialog,
  divider,
  emptyNote,
  glyph,
  iconButton,
  label,
  largeWindow,
  list,
  type Piece,
  radius,
  row,
  type SceneSource,
  sortHead,
  stack,
  tabPage,
} from "../../../kit";
import { COLUMNS } from "./lots";

export interface ListPage {
  /** The language keys of the third shortcut, and of the filter's button. */
  ownKey: string;
  filterKey: string;
  /** The heads between the filter's button and the price. */
  heads: Children;
  cell: Piece;
  filter: Piece;
  /** At the start of the foot. */
  tools?: Children;
}

function shortcut(name: string, key: string): Piece {
  return button(name, { key, size: "medium", width: 0, grow: 1 });
}

/** "btn_filter", with the name and the language key of its label. */
export function filterChip(name: string, key: string): Piece {
  const chip = { fill: color.idleTab, radius: radius.button, height: 52 };
  return row({ name: "btn_filter", ...chip, width: 168, padding: [0, 12], gap: 8 }, [
    glyph("funnel", { size: 26, tint: color.action }),
    label(name, { key, role: "strong", tone: "action" }),
  ]);
}

/** A tab of lots, for `CMarketNormalHelper`. */
export function listPage({
  ownKey,
  filterKey,
  heads,
  cell,
  filter,
  tools = [],
}: ListPage): SceneSource {
  return tabPage({}, [
    row({ padding: [16, 16, 8, 16], gap: 12 }, [
      shortcut("btn_my_bid", "transfer_tab_my_bid"),
      shortcut("btn_my_sign", "transfer_mybiaoji"),
      shortcut("btn_my_player", ownKey),
    ]),
    row({ height: 72, padding: [0, 16], gap: 8 }, [
      filterChip("lb_title_filter", filterKey),
      heads,
      sortHead("box_title_offer", { width: COLUMNS.price }),
      sortHead("box_title_time", { width: COLUMNS.time }),
    ]),
    stack({ grow: 1 }, [
      list("lst_player", { at: COVER, striped: true, empty: false, halfCourt: true }, cell),
      emptyNote("lb_no_player_tips", "gavel"),
    ]),
    divider(),
    row({ height: 88, padding: [0, 24], gap: 24 }, [
      tools,
      label("lb_player_count", { tone: "muted" }),
      iconButton("btn_top", "arrow-line-up"),
      iconButton("btn_up", "caret-up"),
      iconButton("btn_down", "caret-down"),
    ]),
    filter,
  ]);
}

const INFO_HEIGHT = 72;

/** The window of the club's bids, marks or sales. The list grows over "box_info" when that hides. */
export function bidListWindow(cell: Piece): SceneSource {
  return dialog(
    largeWindow({ title: "lb_title", close: false }, [
      column({ grow: 1 }, [
        list("lst_player", { striped: true, emptySubject: "gavel", halfCourt: true }, cell),
        row({ name: "box_info", height: INFO_HEIGHT, padding: [0, 24], fill: color.highlight }, [
          label("rlb_remain", { key: "transfer_shengyu", tone: "muted", align: "right" }),
          amount("rlb_gold", "gold", { grow: 1, width: 0 }),
        ]),
      ]),
      actions([button("btn_ok", { key: "common_button_confirm", width: 280 })]),
    ]),
  );
}
