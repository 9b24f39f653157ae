/*
 * Lays out the page of a match report that sets two clubs side by side, the away club on the left,
 * the home club on the right and the name of the figure between them. From top to bottom come the
 * kinds of points with their bars, the tactics, the arena with its audience and tickets, and the
 * replay button. Most paired labels carry "away" or "home" in their names.
 */
import {
  button,
  COVER,
  color,
  column,
  glyph,
  iconButton,
  inner,
  label,
  list,
  listRow,
  node,
  type Piece,
  row,
  sprite,
  stack,
  tabPage,
  well,
} from "../../kit";
import { ABOVE_PAGES } from "./parts/report";

/**
 * Eight rows of 44 make the list 8 * 44 = 352 high.
 */
const KINDS_OF_POINTS = 8;
const KIND_HEIGHT = 44;
const BAR = { width: 168, height: 12 };

/** The away bar is mirrored, so that both grow from the middle. */
function share(side: "away" | "home"): Piece {
  const bar = sprite("bar", { skin: "ui/basic/jindutiao_4progress.png", at: COVER });
  // The flip is about the bar's middle, 168 / 2 = 84, so it stays over its own span. About the
  // left edge it would swing out to the side.
  const mirror = side === "away" ? { scaleX: -1, pivotX: BAR.width / 2 } : {};
  // `side` goes into the name, as in "pgb_away_val". For the home side `mirror` is empty and
  // changes nothing.
  const track = { name: `pgb_${side}_val`, ...BAR, fill: color.idleTab, radius: 6, ...mirror };
  return node("ProgressBar", track, [inner(bar)]);
}

/**
 * The two values have the same width, 44, and so do the bars, which keeps the name in the middle
 * of the row.
 */
const kindOfPoints = listRow({ height: KIND_HEIGHT, gap: 8 }, [
  label("lb_away_val", { role: "strong", width: 44 }),
  share("away"),
  label("lb_name", { fontSize: 22, tone: "muted", align: "center" }),
  share("home"),
  label("lb_home_val", { role: "strong", align: "right", width: 44 }),
]);

/**
 * One suffix names all three labels: "off" gives "lb_away_off", "lb_off" and "lb_home_off".
 */
function tactic(name: string): Piece {
  return row({ height: 40 }, [
    label(`lb_away_${name}`, { role: "strong" }),
    label(`lb_${name}`, { fontSize: 22, tone: "muted", align: "center" }),
    label(`lb_home_${name}`, { role: "strong", align: "right" }),
  ]);
}

/**
 * "rlb_def_desc" shares a stack with the "def_lv" line and is centred over it, on the same spot as
 * "lb_def_lv".
 */
export default tabPage({ above: ABOVE_PAGES, padding: [12, 0, 24, 0], justify: "between" }, [
  column({}, [
    listRow({ height: 48 }, [
      label("rlb_away_name2", { role: "heading" }),
      label("rlb_home_name2", { role: "heading", align: "right" }),
    ]),
    list(
      "lst_details",
      { height: KINDS_OF_POINTS * KIND_HEIGHT, clip: false, empty: false },
      kindOfPoints,
    ),
  ]),
  well({ margin: [0, 16], padding: [12, 16], gap: 0 }, [
    tactic("off"),
    tactic("def"),
    stack({ height: 40 }, [tactic("def_lv"), label("rlb_def_desc", { align: "center" })]),
  ]),
  column({ padding: [0, 24] }, [
    row({ height: 40 }, [
      label("rlb_arena", { role: "strong" }),
      iconButton("btn_info", "info", { size: 40 }),
    ]),
    row({ height: 36 }, [
      label("lb_audience", { tone: "muted" }),
      label("lb_ticket", { tone: "muted", align: "right" }),
    ]),
  ]),
  button(
    "btn_view",
    { caption: "lb_view", key: "presentation_btn_replay", width: 320, self: "center" },
    [glyph("play", { name: "img_play", at: { left: 56, top: 22 } })],
  ),
]);
