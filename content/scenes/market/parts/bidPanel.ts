/*
 * Builds the view of one auction, from top to bottom: a scoreboard with the leading price and the
 * deadline, the bidders, the price controls and three buttons. Two spots hold alternatives that
 * cover each other, the bidders with the note that there is no offer, and the normal price with
 * the automatic one. The scoreboard and rows are built on each call, but `prices` and `actions`
 * are made once on load and shared by every panel, so a caller must not alter them.
 */
import {
  amount,
  type BoxOptions,
  box,
  button,
  COVER,
  caption,
  clubLogo,
  color,
  column,
  currencyIcon,
  emptyPicture,
  flag,
  type Glyph,
  iconButton,
  label,
  listPanel,
  listRow,
  message,
  type Piece,
  row,
  stack,
} from "../../../kit";

/**
 * Used for both the price and the deadline, so the two figures match in size and line height.
 */
const FIGURE = { role: "score", fontSize: 60, height: 68 } as const;
/**
 * A width of 0 with `grow` divides the row evenly between the buttons, however long their captions
 * are.
 */
const ACTION = { width: 0, grow: 1, labelSize: 24 };

/**
 * Only the glyph of "btn_report" differs from one caller to another.
 */
function scoreboard(symbol: Glyph): Piece {
  return row({ height: 132, padding: [0, 24], fill: color.head }, [
    column({}, [
      label("lb_lead", { role: "small", tone: "mutedLight", bold: true }),
      row({ gap: 8 }, [
        currencyIcon("gold", { size: 44 }),
        label("lb_price", { ...FIGURE, tone: "gold" }),
      ]),
    ]),
    box("box_title", { width: 224, fill: color.head, radius: 12 }, [
      caption("transfer_title_bid_deadline", {
        role: "small",
        tone: "mutedLight",
        align: "center",
      }),
      label("rlb_title", { ...FIGURE, tone: "light", align: "center" }),
    ]),
    iconButton("btn_report", symbol, { fill: color.plate, color: color.white }),
  ]);
}

/**
 * The panel gets one row of each kind. The leader's is 88 high with a 64 logo and heading type,
 * the others' 68 high with a 48 logo and body type.
 */
function bid(isHighest: boolean): Piece {
  const look = isHighest ? { height: 88, fill: color.highlight } : { height: 68 };
  const role = isHighest ? "heading" : "body";
  // The logo's stack is 64 wide in both kinds, so flags and names start at the same place although
  // the smaller logo is only 48.
  return listRow({ ...look, gap: 12 }, [
    stack({ width: 64, height: 64 }, [clubLogo("sp_head", isHighest ? 64 : 48)]),
    flag("sp_country", 32),
    label("lb_name", { role, overflow: "hidden" }),
    label("lb_num", { role, align: "right", width: 150, tone: isHighest ? "accent" : "muted" }),
  ]);
}

/**
 * Without `align` the option is passed on as undefined, and the label falls back on its own
 * default.
 */
const note = (name: string, key: string, align?: "center") =>
  label(name, { key, role: "small", tone: "muted", align });

/**
 * Both price rows cover the whole stack, which is why one of them has to be hidden while the other
 * shows.
 */
const PRICE_BOX = { at: COVER, padding: [0, 24] } as const;
const STEP = { size: 64, fill: color.white, color: color.action };

/**
 * The normal row is the one that shows at first. Code that switches to the automatic price must
 * change the visibility of both boxes, or their labels overlap.
 */
const prices = stack({ height: 112, fill: color.stripe }, [
  row({ name: "box_normal_price", ...PRICE_BOX }, [
    column({}, [note("lb_remain_desc", "transfer_shengyu"), amount("lb_remain_num", "gold")]),
    iconButton("btn_less", "minus", STEP),
    column({ width: 180 }, [
      note("lb_add_desc", "player_details_contract_bid_margin", "center"),
      label("lb_add_num", { role: "title", tone: "accent", align: "center" }),
    ]),
    iconButton("btn_add", "plus", STEP),
  ]),
  row({ name: "box_auto_price", ...PRICE_BOX, visible: false }, [
    label("lb_auto_desc", { role: "small", tone: "muted", lines: 3, valign: "middle" }),
    column({ width: 180 }, [
      note("lb_max", "player_details_contract_bid_calculator_ceiling", "center"),
      label("lb_money", { role: "title", tone: "accent", align: "center" }),
    ]),
  ]),
]);

/**
 * The offer button carries two lines of its own in place of a caption, 36 + 28 = 64 high together.
 */
const ON_BUTTON = { tone: "light", align: "center" } as const;

/**
 * "btn_sign" and "btn_auto_bid" get no language key here, so their captions have to be set by the
 * code that uses the panel.
 */
const actions = row({ padding: [20, 24], gap: 12 }, [
  button("btn_sign", { ...ACTION, kind: "neutral" }),
  button("btn_auto_bid", ACTION),
  button("btn_bid", { ...ACTION, kind: "cost" }, [
    column({ justify: "center" }, [
      label("lb_desc", {
        ...ON_BUTTON,
        key: "player_details_contract_button_offer",
        role: "heading",
        height: 36,
      }),
      label("lb_num", { ...ON_BUTTON, role: "small", height: 28 }),
    ]),
  ]),
]);

/** One auction, for `CMarketBaseBidHelper`. `symbol` is that of the button in its corner. */
export function bidPanel(symbol: Glyph, options: BoxOptions): Piece {
  return box("box_bid", options, [
    scoreboard(symbol),
    stack({ grow: 1 }, [
      listPanel("pan_bidder", { at: COVER, striped: true, empty: false }, [bid(true), bid(false)]),
      box("box_no_offer", { at: COVER, items: "center", justify: "center" }, [
        emptyPicture("gavel"),
        message("lb_total_desc", {
          key: "player_details_contract_no_offer",
          tone: "muted",
          lines: 2,
          width: 560,
        }),
      ]),
    ]),
    prices,
    actions,
  ]);
}
