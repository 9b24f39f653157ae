/*
 * Lays out a table of player figures in two halves: the names stand still on the left, while the
 * figures scroll sideways in a panel on the right. Both halves use the same heights for head, line
 * and foot, which keeps a name level with its figures. Names and figures are separate lists, so
 * they must be filled in the same order and scrolled down together.
 */
import {
  color,
  column,
  glyph,
  jersey,
  LARGE_WINDOW,
  label,
  list,
  type Piece,
  panel,
  positionTag,
  radius,
  row,
  scrolledWidth,
  stack,
  type TextOptions,
  tabPage,
} from "../../kit";
import { ABOVE_PAGES } from "./parts/report";

const NAMES_WIDTH = 300;
/**
 * Thirteen columns of 64 come to 832.
 */
const COLUMNS = 13;
const COLUMN_WIDTH = 64;
const HEAD = 52;
const LINE = 56;
const FOOT = 68;

function figures(options: TextOptions = {}): Piece[] {
  // `options` comes last, so the row of totals can raise the type from 22 to 24.
  const look = { fontSize: 22, align: "center", width: COLUMN_WIDTH, ...options } as const;
  // Names count from 1, so index 0 gives "lb_1" and the last is "lb_13".
  return Array.from({ length: COLUMNS }, (_, index) => label(`lb_${index + 1}`, look));
}

const player = row({ height: LINE, padding: [0, 10, 0, 12], gap: 8 }, [
  jersey(undefined, 52),
  label("lb_name", { fontSize: 22, bold: true, overflow: "hidden" }),
  stack({ name: "img_pos", width: 44, height: 30 }, [positionTag("lb_pos", { width: 44 })]),
]);

const names = column({ width: NAMES_WIDTH }, [
  row({ height: HEAD, padding: [0, 0, 0, 24] }, [
    label("rlb_team_name", { role: "strong", overflow: "hidden" }),
  ]),
  list("lst_name", { striped: true, empty: false }, player),
  row({ height: FOOT, padding: [0, 24], fill: color.highlight, radius: [0, 0, 0, radius.card] }, [
    label("lb_total", { role: "strong" }),
  ]),
]);

/**
 * One entry for each column, as the list of widths for `scrolledWidth`.
 */
const columns = new Array<number>(COLUMNS).fill(COLUMN_WIDTH);

/**
 * The rows have no gap, so the figures keep the 64 step of the headings above them.
 */
const values = column({ width: scrolledWidth(columns, LARGE_WINDOW.width - NAMES_WIDTH) }, [
  list(
    "lst_val_name",
    { scroll: "horizontal", height: HEAD, clip: false, empty: false },
    stack({ width: COLUMN_WIDTH }, [
      label("lb_name", { role: "small", tone: "muted", align: "center" }),
    ]),
  ),
  list("lst_val", { striped: true, empty: false }, row({ height: LINE, gap: 0 }, figures())),
  row(
    { name: "box_total_val", height: FOOT, gap: 0, fill: color.highlight },
    figures({ role: "heading", fontSize: 24 }),
  ),
]);

/**
 * The caret is placed freely over the head's right end. A top of 18 centres it there: (52 - 16) /
 * 2 = 18.
 */
export default tabPage({ above: ABOVE_PAGES, direction: "row" }, [
  names,
  panel("pan_val", { scroll: "horizontal" }, [values]),
  glyph("caret-right", {
    name: "img_more",
    size: 16,
    tint: color.accent,
    at: { right: -2, top: 18 },
  }),
]);
