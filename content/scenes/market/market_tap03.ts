/*
 * Lays out the market page for rookies: a row for selling, sort heads, the player list, and a box
 * for drawing new ones. That box stacks the camp banner, the two draw buttons, the luck bar and
 * the featured offer. The list and the heads share their column widths, and the tips and the
 * filter come last so that they lie over everything else.
 */
import {
  avatar,
  badge,
  box,
  button,
  CENTER,
  COVER,
  caption,
  color,
  column,
  currencyIcon,
  emptyNote,
  facePlate,
  flag,
  glyph,
  iconButton,
  image,
  label,
  list,
  listRow,
  message,
  type Piece,
  positionTag,
  progressBar,
  radius,
  redDot,
  row,
  sortHead,
  stack,
  stars,
  tabPage,
  tapArea,
  tipCard,
  underSortHead,
} from "../../kit";
import { promise } from "./parts/camps";
import { playerFilter } from "./parts/filters";
import { filterChip } from "./parts/listPage";

/**
 * Used by the sort heads and by the rookie row. A width changed here moves both; a width written
 * in one place alone would break the alignment.
 */
const COLUMNS = { age: 72, salary: 92, time: 116 };
const LIGHT = { tone: "light", bold: true } as const;

/** Low enough to show all ten rookies of a draw at once. */
const rookie = listRow({ padding: [0, 16], gap: 6 }, [
  tapArea("btn_player", { at: COVER }),
  facePlate(56, [avatar("box_face", 56)]),
  column(
    { width: 48, gap: 4 },
    [1, 2].map((place) => positionTag(`lb_pos${place}`, { width: 48, height: 26 })),
  ),
  column({ gap: 2 }, [
    row({ gap: 8 }, [
      flag("spt_country", 28),
      label("lb_name", { role: "strong", height: 30, overflow: "hidden" }),
    ]),
    row({ gap: 4 }, [
      badge("lb_overall", { width: 38, height: 26, fill: color.head }),
      stars("lst_star", { size: 18 }),
    ]),
  ]),
  label("lb_age", { align: "center", ...underSortHead(COLUMNS.age) }),
  label("lb_num", { align: "right", ...underSortHead(COLUMNS.salary) }),
  label("lb_time", { role: "heading", align: "right", width: COLUMNS.time }),
]);

/**
 * Makes a draw button whose size goes into the names: "ten" gives btn_ten, lb_ten_title and
 * lb_ten_num. The extra piece comes after the row and so lies over it; without one, undefined is
 * passed on as a child.
 */
function draw(size: "one" | "ten", key: string, extra?: Piece): Piece {
  // A width of 0 with equal growth splits the row evenly, whatever the length of the two titles.
  return button(`btn_${size}`, { kind: "cost", width: 0, grow: 1 }, [
    row({ padding: [0, 32], gap: 8 }, [
      label(`lb_${size}_title`, { key, ...LIGHT, fontSize: 28 }),
      currencyIcon("diamond"),
      label(`lb_${size}_num`, { ...LIGHT, fontSize: 28, width: 72 }),
    ]),
    extra,
  ]);
}

/**
 * The negative offsets let the badge stick out of the button, 6 to the right and 14 above. This is
 * why the row of draw buttons needs some room around it.
 */
const discount = row(
  {
    name: "box_ten_discount",
    width: 116,
    height: 30,
    padding: [0, 8],
    gap: 4,
    at: { right: -6, top: -14 },
    fill: color.loss,
    radius: radius.badge,
  },
  [
    label("lb_discount1", { role: "small", ...LIGHT, align: "right" }),
    label("lb_discount2", { role: "small", ...LIGHT }),
  ],
);

/**
 * img_filter lies over the camp's picture in the same stack. The description and the promise also
 * share a stack, so they take the same place. The red dot is a sibling of btn_camp, which keeps it
 * out of that button's padding and centring.
 */
const banner = row({ height: 120, padding: [0, 16], gap: 12 }, [
  stack({ width: 154, height: 96 }, [
    image("img_camp", { width: 154, height: 96 }),
    image("img_filter", { skin: "ui/camps/featured.png" }),
  ]),
  column({ gap: 4 }, [
    row({ gap: 8 }, [
      label("lb_buy_title", { role: "title", color: color.head }),
      iconButton("btn_info", "info", { size: 44, fill: color.card, margin: [0, 12, 0, 0] }),
    ]),
    stack({ height: 36 }, [label("lb_camp_desc", { role: "small", tone: "muted" }), promise]),
  ]),
  stack({ width: 148, height: 88 }, [
    tapArea(
      "btn_camp",
      { fill: color.card, radius: radius.button, padding: [8, 4], items: "center" },
      [
        glyph("arrows-left-right", { size: 36, tint: color.action }),
        label("lb_change", {
          key: "campus_change",
          role: "small",
          tone: "action",
          align: "center",
          width: 128,
        }),
      ],
    ),
    redDot(),
  ]),
]);

/**
 * The star lists are numbered by place and not by milestone: 1, 5 and 10 belong to
 * lst_lucky_star1, lst_lucky_star2 and lst_lucky_star3. A radius of 16 turns the 32 wide badges
 * into circles.
 */
const luck = box("box_lucky", { height: 100, padding: [0, 16], gap: 4 }, [
  row({ height: 48, gap: 12 }, [
    caption("campus_luck", { role: "strong", width: 76 }),
    progressBar("pgb_lucky", { tone: "accent", fill: color.card }),
    label("lb_lucky", { role: "heading", align: "right", width: 64 }),
    iconButton("btn_lucky_info", "question", { size: 44, fill: color.card }),
  ]),
  row(
    { gap: 8 },
    [1, 5, 10].map((milestone, index) =>
      row({ gap: 4 }, [
        badge(undefined, { text: String(milestone), width: 32, height: 32, radius: 16 }),
        stars(`lst_lucky_star${index + 1}`, { size: 18, width: 176 }),
      ]),
    ),
  ),
]);

/**
 * As the last part of box_buy it has its own fill up to the lower edge, so it must repeat that
 * box's rounded lower corners.
 */
const featured = row(
  {
    name: "box_discount2",
    height: 80,
    padding: [0, 16],
    gap: 12,
    fill: color.head,
    radius: [0, 0, radius.card, radius.card],
  },
  [
    image("img_up", { size: 60 }),
    column({}, [
      label("lb_discount2_desc2", { role: "strong", tone: "gold" }),
      row({ gap: 6 }, [
        glyph("clock", { name: "img_icon", size: 22, tint: color.mutedOnNavy }),
        label("lb_discount2_desc1", { role: "small", tone: "mutedLight" }),
      ]),
    ]),
    badge("lb_discount2_title", { key: "campus_xianshi", width: 104 }),
  ],
);

/**
 * Both tips start hidden and are centred, so they would cover each other if shown together.
 */
const TIP = { at: CENTER, visible: false };

/**
 * The sort heads have the same side padding of 16 and gap of 6 as a rookie row, which the column
 * widths rely on to line up. The empty note shares a stack with the list and so needs no room of
 * its own. In box_info the two labels form columns, so their four lines have to match one by one.
 */
export default tabPage({}, [
  row({ height: 72, padding: [8, 16, 0, 16], gap: 12 }, [
    label("lb_sell_all_desc", { key: "Campus_one_click_desc", tone: "muted" }),
    image("img_sellall", { skin: "ui/camps/broom.png" }),
    button("btn_sell_all", { key: "Campus_one_click_button", size: "medium", kind: "neutral" }),
  ]),
  row({ height: 64, padding: [0, 16], gap: 6 }, [
    filterChip("lb_filtrate", "transfer_screen"),
    sortHead("box_title_star"),
    sortHead("box_title_age", { width: COLUMNS.age }),
    sortHead("box_title_price", { width: COLUMNS.salary, align: "right" }),
    sortHead("box_title_time", { width: COLUMNS.time }),
  ]),
  stack({ grow: 1 }, [
    list(
      "lst_player",
      { width: 688, height: 464, self: "start", striped: true, empty: false },
      rookie,
    ),
    emptyNote("lb_content", "binoculars"),
  ]),
  box("box_buy", { fill: color.highlight, radius: [0, 0, radius.card, radius.card] }, [
    banner,
    row({ height: 100, padding: [4, 16, 16, 16] }, [
      draw("one", "campus_pick_one"),
      draw("ten", "campus_pick_ten", discount),
    ]),
    luck,
    featured,
  ]),
  tipCard({ name: "box_info", ...TIP }, [
    label("lb_info_title", { role: "strong", tone: "gold" }),
    row({}, [
      label("lb_info1", { tone: "light", lines: 4 }),
      label("lb_info2", { tone: "light", lines: 4, align: "right" }),
    ]),
  ]),
  tipCard({ name: "box_lucky_info", ...TIP }, [
    message("rlb_lucky_info", { key: "campus_tip", tone: "light" }),
  ]),
  playerFilter,
]);
