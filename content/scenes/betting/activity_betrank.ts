/*
 * Lays out a ranking window: tabs, a podium, the ranked table, the player's own row, and a foot
 * with a countdown and the gold to be won. The table and the own row are built from the same
 * columns. The foot's button belongs to the list of periods, which starts hidden and comes last
 * among the window's children.
 */
import {
  box,
  button,
  COVER,
  type Column,
  clubLogo,
  color,
  column,
  currencyIcon,
  dialog,
  glyph,
  image,
  label,
  largeWindow,
  list,
  listRow,
  menuItem,
  podium,
  radius,
  row,
  space,
  stack,
  tabBar,
  table,
  tableRow,
} from "../../kit";

/**
 * Both "lst_rank" and "box_mine" take these columns, so a change here moves the two together and
 * the player's own row stays in line with the table. The club column sets no width, while the
 * others take 64, 120 and 104. The rank's radius of 20 is half its height of 40, which rounds its
 * ends fully.
 */
const COLUMNS: Column[] = [
  {
    // Wider than a round medal, for "1000+".
    cell: label("lb_rank", { role: "heading", align: "center", width: 64, height: 40, radius: 20 }),
    width: 64,
  },
  {
    head: "lb_title_team",
    title: "team_rank_heading_name",
    cell: [clubLogo("sp_head", 48), label("lb_name", { overflow: "hidden", bold: true })],
  },
  {
    head: "lb_title_gold",
    title: "gaming_tip19",
    cell: "lb_gold",
    role: "strong",
    width: 120,
    align: "right",
  },
  { head: "lb_title_rate", cell: "lb_rate", width: 104, align: "right" },
];

/**
 * The size of one period, shared by the box, the list and the list's item. The box therefore
 * starts with room for a single entry and has to be made taller to show more.
 */
const ENTRY = { width: 192, height: 64 };

/** The list of periods, right above the button that opens it. It grows upward with its entries. */
const periods = box(
  "box_show",
  { ...ENTRY, visible: false, at: { right: space.margin, bottom: 104 } },
  [
    image("img", { fill: color.head, radius: radius.button, at: COVER }),
    list("lst_old", { ...ENTRY, empty: false }, stack(ENTRY, [menuItem("btn")])),
  ],
);

export default dialog(
  largeWindow({ title: "rlb_title", titleKey: "gaming_tip10" }, [
    tabBar("tab_fun", ["gaming_tip16", "gaming_tip17", "gaming_results"], { selectedIndex: 0 }),
    podium("box_podium"),
    table("lst_rank", COLUMNS, { empty: "gaming_no_ranks", emptySubject: "trophy" }),
    tableRow(COLUMNS, { name: "box_mine", height: 72, fill: color.highlight }),
    listRow({ height: 112 }, [
      column({ grow: 1, gap: 4 }, [
        row({ gap: space.tight }, [
          glyph("clock", { size: 24, tint: color.muted }),
          label("lb_countdown", { role: "small", tone: "muted" }),
        ]),
        row({ name: "box_gold", gap: space.tight }, [
          label("lb_gold_pool", {
            key: "gaming_rewards",
            role: "small",
            tone: "muted",
            width: 170,
          }),
          currencyIcon("gold", { size: 24 }),
          label("lb_gold", { bold: true }),
        ]),
      ]),
      button("btn_show", { labelPadding: [0, 40, 4, 8] }, [
        glyph("caret-up", { size: 24, at: { right: 16, centerY: -2 } }),
      ]),
    ]),
    periods,
  ]),
);
