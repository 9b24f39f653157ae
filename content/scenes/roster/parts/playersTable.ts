import {
  box,
  COVER,
  color,
  column,
  glyph,
  image,
  jersey,
  LARGE_WINDOW,
  label,
  list,
  type Piece,
  panel,
  row,
  scrolledWidth,
  space,
  sprite,
  stack,
  stars,
  tapArea,
} from "../../../kit";
import { medal } from "../../medals/parts/medal";

const NAMES_WIDTH = 248;
const HEAD = 56;
const ROW = 72;
const MEDAL = 40;

/** A number alone is the width of a column of figures. */
type TableColumn = number | { width: number; cell: Piece };

const position = (n: number) =>
  stack({ name: `img_pos${n}`, width: 52, height: 34, fill: color.track, radius: 8 }, [
    label(`lb_pos${n}`, { role: "heading", fontSize: 22, align: "center" }),
  ]);

const medals = list(
  "lst_meadals",
  { width: 4 * MEDAL, height: MEDAL, scroll: "horizontal", empty: false, mouseEnabled: false },
  medal(MEDAL, { frame: "spt_frame" }),
);

/** Before the table is scrolled, exactly the first medal is in view. */
const PERSON: TableColumn[] = [
  48,
  { width: 110, cell: row({ width: 108, gap: 4 }, [position(1), position(2)]) },
  { width: 180, cell: stars("lst_star", { size: 16 }) },
  { width: 58, cell: image("img_status", { size: 36 }) },
  { width: 4 * MEDAL + 8, cell: medals },
  112,
];
const figures = (count: number, width: number) => new Array<number>(count).fill(width);
const RATINGS = figures(7, 96);
const TIME_PLAYED = [64, 84];
const AVERAGES = figures(8, 76);
const SHOOTING = figures(3, 92);

/** For `_arr_own_item` and for `_arr_role_item`. */
export const OWN_COLUMNS = [...PERSON, ...RATINGS, ...TIME_PLAYED, ...AVERAGES, ...SHOOTING, 84];
export const CLUB_COLUMNS = [...PERSON, ...AVERAGES, ...TIME_PLAYED, ...SHOOTING];

const widthOf = (it: TableColumn) => (typeof it === "number" ? it : it.width);

/** A name's row. Its background continues beneath the figures, which have none of their own. */
function nameRow(): Piece {
  const ground = { fill: color.white, alpha: 0.55 };
  const names = { left: 0, top: 0, bottom: 0 };
  return row({ height: ROW, padding: [0, 0, 0, 8], gap: 4 }, [
    sprite("img_bg1", { ...ground, width: NAMES_WIDTH, at: names }),
    sprite("img_bg2", { ...ground, at: { ...COVER, left: NAMES_WIDTH } }),
    jersey(undefined, 58),
    label("lb_name", {
      role: "heading",
      overflow: "hidden",
      fontSize: 26,
      width: NAMES_WIDTH - 74,
    }),
    glyph("arrow-up", { name: "img_up", size: 22, tint: color.redDot, at: { left: 50, top: 2 } }),
    tapArea("btn_player", { width: NAMES_WIDTH, at: names }),
  ]);
}

function values(columns: readonly TableColumn[]): Piece {
  const width = scrolledWidth(columns.map(widthOf), LARGE_WINDOW.width - NAMES_WIDTH);
  const titles = columns.map((it, index) =>
    label(`lb_title${index + 1}`, {
      role: "small",
      tone: "muted",
      align: "center",
      width: widthOf(it),
    }),
  );
  const cells = columns.map((it, index) =>
    typeof it === "number"
      ? label(`lb_num${index + 1}`, { align: "center", width: it })
      : row({ width: it.width, justify: "center" }, [it.cell]),
  );
  return panel("pan_val", { scroll: "horizontal", at: { ...COVER, left: NAMES_WIDTH } }, [
    column({ width }, [
      row({ name: "box_title", height: HEAD, gap: 0 }, titles),
      list("lst_val", { empty: false }, row({ height: ROW, gap: 0 }, cells)),
    ]),
  ]);
}

/** The layout for `UIRosterPlayerListScene`. It takes the room left in a large window. */
export function playersTable(columns: readonly TableColumn[]): Piece {
  const arrow = { size: 24, tint: color.accent };
  return box("box_table", { width: LARGE_WINDOW.width, grow: 1 }, [
    label("lb_team_name", {
      role: "small",
      tone: "muted",
      height: HEAD,
      margin: [0, space.margin],
    }),
    list("lst_name", { stripe: color.idleTab }, nameRow()),
    values(columns),
    sprite("spt_edge", {
      width: 2,
      fill: color.track,
      at: { left: NAMES_WIDTH, top: 0, bottom: 0 },
    }),
    glyph("caret-left", { name: "img_l", ...arrow, at: { left: NAMES_WIDTH - 26, top: 16 } }),
    stack({ name: "img_r", width: 28, height: HEAD, fill: color.white, at: { right: 0, top: 0 } }, [
      glyph("caret-right", arrow),
    ]),
  ]);
}
