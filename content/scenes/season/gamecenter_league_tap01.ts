import {
  type BoxOptions,
  box,
  COVER,
  color,
  column,
  glyphPath,
  image,
  LARGE_WINDOW,
  label,
  list,
  type Piece,
  panel,
  row,
  scrolledWidth,
  stack,
  tabPage,
} from "../../kit";
import { legend, rowGround, sideHint } from "./parts/lists";
import {
  clubColumns,
  HEADING,
  RECORD_COLUMNS_WIDTH,
  recordColumns,
  recordHeadings,
} from "./parts/standings";

const HEAD = 64;
const ROW = 80;
/** A league of ten needs no scrolling, and the introduction points at its last two rows. */
const ROWS = { height: 10 * ROW, empty: false } as const;
const NAMES_WIDTH = 344;
/** The wide ones hold "made/attempted". */
const WIDTHS = [124, 96, 124, 96, 124, ...new Array<number>(10).fill(96)];
const FIGURES_WIDTH = scrolledWidth(
  [RECORD_COLUMNS_WIDTH, ...WIDTHS],
  LARGE_WINDOW.width - NAMES_WIDTH,
);

function sortHead(name: string, options: BoxOptions, title: Piece): Piece {
  const arrow = { size: 16, pivotX: 8, pivotY: 8, tint: color.action, visible: false };
  return column({ name, height: HEAD, justify: "center", ...options }, [
    box("img_bg", { fill: color.highlight, visible: false, at: COVER }),
    title,
    image("img_arrow", { skin: glyphPath("caret-up"), ...arrow, at: { centerX: 0, bottom: 2 } }),
  ]);
}

const names = column({ width: NAMES_WIDTH }, [
  sortHead("box_title", {}, label("lb_title", { ...HEADING, key: "team_rank_heading_name" })),
  list("lst_rank", ROWS, row({ height: ROW }, [rowGround("img_back"), clubColumns()])),
]);

const figures = column({ width: FIGURES_WIDTH }, [
  row({ name: "box_head", height: HEAD, gap: 0 }, [
    recordHeadings("lb_0"),
    WIDTHS.map((width, index) =>
      sortHead(`box_${index + 1}`, { width }, label(`lb_${index + 1}`, HEADING)),
    ),
  ]),
  list(
    "lst_detail",
    ROWS,
    row({ height: ROW, gap: 0 }, [
      rowGround("img_back"),
      recordColumns(),
      WIDTHS.map((width, index) => label(`lb_${index + 1}`, { width, align: "center" })),
    ]),
  ),
]);

const HINT_TOP = 4;

export default tabPage({}, [
  row({ height: HEAD + ROWS.height, gap: 0, items: "stretch", fill: color.stripe }, [
    names,
    panel("pl_detail", { scroll: "horizontal" }, [figures]),
    sideHint("img_prev", "left", { left: NAMES_WIDTH, top: HINT_TOP }),
    sideHint("img_next", "right", { right: 0, top: HINT_TOP }),
  ]),
  row({ justify: "center", gap: 12, height: 64 }, [
    legend([["ui/basic/bg_title_g.png", "schedule_mine_item_type_playoff", 110]], { width: 134 }),
    stack({ width: 360, height: 56 }, [
      legend(
        [
          ["ui/basic/bg_title_o.png", "standings_zone_series", 190],
          ["ui/basic/bg_title_r.png", "standings_zone_down", 110],
        ],
        { name: "box_relegation", at: COVER },
      ),
      legend([["ui/basic/bg_title_b.png", "standings_zone_safe", 336]], {
        name: "box_safe",
        visible: false,
        at: COVER,
      }),
    ]),
  ]),
  row({ grow: 1, padding: [0, 24], fill: color.head }, [
    label("lb_desc", { role: "strong", tone: "light", align: "center" }),
  ]),
]);
