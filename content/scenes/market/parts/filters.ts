/*
 * Builds the filters that drop over a tab of the market, one for players with positions and
 * attributes, and one for coaches with positions alone. Both go through `panel`, which starts
 * hidden and sets a card of controls on a dimmed sheet. The sheet has a name of its own, apart
 * from the card, so that a tap beside the card can close the filter.
 */
import {
  actions,
  box,
  button,
  type Children,
  COVER,
  color,
  column,
  glyph,
  image,
  inner,
  label,
  list,
  type Piece,
  radius,
  row,
  slider,
  sprite,
  stack,
  tapArea,
} from "../../../kit";

/**
 * Used in the position cells and the attribute rows alike, so both find their tick under the same
 * name.
 */
const tick = image("img_select", { skin: "ui/basic/icon_select5b.png", size: 40 });

/**
 * One line of these fills the players' list, 72 high with 5 columns. The coaches' list is 4 * 72 =
 * 288 high with 2 columns, room for eight.
 */
const choice = row({ height: 72, padding: [0, 0, 0, 12], gap: 8 }, [
  tick,
  label("lb", { role: "strong" }),
]);

/** "btn_2" takes the place of "btn_1" at the end of the range. */
function step(name: string, symbol: "plus" | "minus"): Piece {
  // A radius of 24 on a side of 48 makes a circle.
  const look = { width: 48, height: 48, radius: 24, fill: color.idleTab };
  // The glyphs lie on the same spot and differ only in tint, so swapping them moves nothing.
  return tapArea(name, { ...look, direction: "stack" }, [
    inner(glyph(symbol, { name: "btn_1", size: 26, tint: color.action })),
    inner(glyph(symbol, { name: "btn_2", size: 26, tint: color.mutedOnNavy })),
  ]);
}

/**
 * "box_click" holds just the tick and the texts, which keeps taps on the slider and the steps from
 * counting as a choice of the row.
 */
const attribute = row({ height: 76, padding: [0, 16, 0, 12], gap: 8 }, [
  row({ name: "box_click", width: 240, self: "stretch", gap: 8 }, [
    tick,
    column({}, [
      label("lb_attr", { role: "strong", height: 30 }),
      label("lb_min", { role: "small", tone: "muted", height: 26 }),
    ]),
  ]),
  step("btn_sub", "minus"),
  slider("slid_change", { jumpsToTap: false }),
  step("btn_add", "plus"),
  stack(
    {
      name: "spt_value",
      width: 68,
      height: 52,
      margin: [0, 0, 0, 12],
      fill: color.highlight,
      radius: radius.badge,
    },
    [label("lb", { role: "heading", tone: "action", align: "center" })],
  ),
]);

/** With `grow` it takes the whole tab. */
function panel(children: Children, grow = 0): Piece {
  // Sheet and card share this radius, with square corners above and round ones at the foot.
  const foot = [0, 0, radius.card, radius.card] as const;
  // The card takes the mouse itself. Otherwise a tap between two controls would reach the closing
  // sheet behind it.
  return box("box_filter", { at: COVER, visible: false }, [
    sprite("spt_filter_close", { at: COVER, fill: color.dim, radius: foot }),
    column(
      {
        grow,
        fill: color.card,
        radius: foot,
        padding: [8, 12, 24, 12],
        gap: 12,
        mouseEnabled: true,
      },
      children,
    ),
  ]);
}

const confirm = button("btn_filter_ok", { key: "Button_confirm" });

/** Covers a tab of the market, for `CMarketPlayerFilterHelper`. */
export const playerFilter = panel(
  [
    list("lst_filter_pos", { height: 72, margin: [12, 0], columns: 5, empty: false }, choice),
    list("lst_filter_attr", { height: 760, striped: true, empty: false }, attribute),
    actions([button("btn_filter_reset", { kind: "neutral", key: "transfer_reset" }), confirm]),
  ],
  1,
);

/** The same for `CMarketPlayerPosFilter`. */
export const coachFilter = panel([
  list("lst_filter_pos", { height: 4 * 72, columns: 2, empty: false }, choice),
  actions([confirm]),
]);
