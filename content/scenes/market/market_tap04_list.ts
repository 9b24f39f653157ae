/*
 * Lays out the window of draft targets, whose rows can be dragged into another order. The panel is
 * given the scouted row, with a number on the face, and the gap that marks the landing place. Two
 * hidden edges lie over the heads and the foot, ready to scroll the list during a drag. The arrow
 * is placed outside the window and starts hidden too.
 */
import {
  actions,
  badge,
  button,
  COVER,
  caption,
  color,
  column,
  dialog,
  glyph,
  hero,
  image,
  label,
  largeWindow,
  listPanel,
  type Placement,
  radius,
  row,
  spacer,
  stack,
  underSortHead,
} from "../../kit";
import { COLUMNS, scoutedRow } from "./parts/prospects";

/**
 * Half of it, 96 / 2 = 48, is the pivot on both axes, so the arrow turns about its middle and is
 * positioned by it.
 */
const ARROW = 96;
/**
 * The upper edge covers the row of heads, so this is the height of "btn_up" as well.
 */
const EDGE_HEIGHT = 64;

/**
 * Goes to `scoutedRow` as its corner. The negative offsets let it stick out 8 to the left of the
 * face and 6 above it.
 */
const place = badge("lb_num", { width: 36, radius: 18, at: { left: -8, top: -6 } });

/**
 * The gap that opens where a dragged row would land. It is more than half a row high, so that it
 * opens under the finger.
 */
const gap = column({ height: 64, padding: [4, 16] }, [
  row(
    {
      grow: 1,
      padding: [0, 24],
      fill: color.highlight,
      borderColor: color.action,
      borderWidth: 3,
      radius: radius.button,
    },
    [
      label("lb_carried", {
        role: "strong",
        tone: "action",
      }),
    ],
  ),
]);

/** Scrolls the list while a row is held over it. */
function edge(name: string, symbol: "caret-up" | "caret-down", foot = 0) {
  // `foot` rounds the two lower corners only. The edge at the bottom passes the card's radius, and
  // the one over the heads stays square.
  const look = { fill: color.plate, radius: [0, 0, foot, foot] as const };
  // As a cover it takes no room of its own, so showing it does not shift the row beneath.
  return stack({ name, at: COVER, ...look, visible: false }, [glyph(symbol, { size: 40 })]);
}

function heading(key: string, place: Placement) {
  return caption(key, { role: "small", tone: "muted", align: "center", ...place });
}

export default dialog([
  largeWindow({ title: "lb_title", titleKey: "Draft_target_list_button", close: false }, [
    hero({ padding: [16, 24] }, [
      label("rlb_remain", { role: "title", color: color.head }),
      label("lb_desc", { key: "Draft_tip2", role: "small", tone: "muted", lines: 2 }),
    ]),
    row({ height: EDGE_HEIGHT, padding: [0, 16], gap: 8 }, [
      spacer(),
      heading("common_player_age", underSortHead(COLUMNS.age)),
      heading("common_player_height", underSortHead(COLUMNS.height)),
      heading("common_player_BMI", underSortHead(COLUMNS.bmi)),
      heading("Draft_condition", { width: COLUMNS.action }),
      edge("btn_up", "caret-up"),
    ]),
    listPanel(
      "pan_player",
      { striped: true, empty: "Draft_no_targets", emptySubject: "binoculars" },
      [scoutedRow({ key: "Draft_unlock", kind: "neutral" }, place), gap],
    ),
    actions([
      button("btn_ok", { key: "Button_confirm", width: 280 }),
      edge("btn_down", "caret-down", radius.card),
    ]),
  ]),
  image("spt_arrow", {
    size: ARROW,
    pivotX: ARROW / 2,
    pivotY: ARROW / 2,
    visible: false,
    mouseEnabled: false,
  }),
]);
