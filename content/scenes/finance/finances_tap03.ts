/*
 * Builds the stadium page: a picture with name and capacity, a panel for the building works, the
 * ticket price and a table of past ticket sales. The works panel is the intricate part, as its
 * texts and buttons are placed by hand and several share the same room. `slot` and `textsBeside`
 * work out those places from one button width, so the texts end where the buttons begin.
 */
import {
  badge,
  box,
  button,
  type Column,
  color,
  column,
  currencyIcon,
  iconButton,
  image,
  label,
  listRow,
  type Piece,
  progressBar,
  radius,
  richLabel,
  row,
  sectionHead,
  space,
  spacer,
  table,
  tabPage,
} from "../../kit";

/**
 * The picture carries a short label over it, and stands before the opponent's name in the second
 * column.
 */
const result = image("img_win", { width: 44, height: 36 }, [
  label("lb", { role: "small", bold: true, align: "center" }),
]);

/**
 * Growing lets the pair take the room that is left beside another piece, such as `result`.
 */
const twoLines = (first: Piece, second: Piece) => column({ grow: 1 }, [first, second]);

const COLUMNS: Column[] = [
  {
    head: "heading_date",
    title: "Arenatickey_date",
    width: 88,
    cell: twoLines(
      label("day", { role: "small", bold: true }),
      label("match_type", { role: "small", tone: "accent" }),
    ),
  },
  {
    head: "heading_vs",
    title: "Arenatickey_VS",
    cell: [
      result,
      twoLines(
        label("opponent _name", { overflow: "hidden", bold: true }),
        label("score", { role: "small", tone: "muted" }),
      ),
    ],
  },
  {
    head: "heading_rate",
    title: "Arenatickey_occupancy",
    width: 128,
    align: "right",
    cell: twoLines(
      // Dark, so that the pale green of a full house can be read.
      badge("rate", { width: 88, height: 32, fill: color.head, self: "end" }),
      label("number", { role: "small", tone: "muted", align: "right" }),
    ),
  },
  {
    head: "heading_sales",
    title: "Arenatickey_sales",
    cell: "sales",
    role: "strong",
    width: 124,
    align: "right",
  },
];

/**
 * Gives the pencil a plate of its own, so that it stands out from the picture behind it.
 */
const onNavy = { fill: color.plate, color: color.white };

/**
 * The spacer pushes the capacity and the style button to the lower edge of the 340 high picture,
 * while the name stays at the top.
 */
const arena = column(
  { skin: "ui/finance/arena.png", height: 340, padding: [space.gap, space.margin] },
  [
    row({}, [
      badge("stadium_level", { width: 96, height: 44 }),
      label("stadium_name", { overflow: "hidden", role: "title", tone: "light" }),
      iconButton("btn_change_stadium_name", "pencil-simple", onNavy),
    ]),
    spacer(),
    row({}, [
      label("total_capacity", { bold: true, tone: "light" }),
      button("btn_change_stadium_style", { key: "Custom_arena_title", size: "medium" }),
    ]),
  ],
);

const BUTTON = { width: 176, height: 88 };
/**
 * One button and the 12 between it and the next, 176 + 12 = 188. `slot(0)` is thus `space.gap`
 * from the right edge and `slot(1)` is 188 further in.
 */
const BUTTON_ROOM = BUTTON.width + 12;

/** Places that many buttons away from the right edge. */
const slot = (buttons: number) => ({ right: space.gap + buttons * BUTTON_ROOM, centerY: 0 });
/**
 * Takes the right edge from `slot` and adds a left one, so the texts stretch over what is left.
 * With 2, they stop 376 plus `space.gap` from the right edge.
 */
const textsBeside = (buttons: number) => ({ ...slot(buttons), left: space.margin });

/**
 * The two columns start at the same left edge and share one centre, so only one can be read at a
 * time. The first leaves room for `btn_up_level` alone, the second also for
 * `btn_up_level_at_once`. A third button would need `textsBeside(3)`.
 */
const works = box(
  "box_works",
  { height: 128, margin: [space.gap, space.margin], fill: color.stripe, radius: radius.card },
  [
    column({ at: textsBeside(1) }, [
      label("next_level_key", { key: "ArenaNextLevel", tone: "muted" }),
      label("next_total_capacity", { role: "title" }),
    ]),
    column({ at: textsBeside(2), gap: 4 }, [
      label("up_level_key", { key: "Finances_upgrading", role: "small", tone: "muted" }),
      label("up_level_time", { role: "heading", tone: "accent" }),
      progressBar("up_time", { tone: "accent" }),
    ]),
    button("btn_up_level_at_once", { ...BUTTON, kind: "cost", at: slot(1) }, [
      column({ justify: "center" }, [
        label("up_level_at_once", {
          key: "Finances_finish_upgrading",
          bold: true,
          tone: "light",
          align: "center",
        }),
        row({ justify: "center", gap: space.tight }, [
          currencyIcon("diamond"),
          label("up_level_at_once_cost", { role: "strong", tone: "light", width: 56 }),
        ]),
      ]),
    ]),
    button("btn_up_level", { ...BUTTON, kind: "cost", dot: "spt_corner", at: slot(0) }),
  ],
);

/**
 * The price is a rich label of fixed width, which leaves the rest of its row to the tip on the
 * right.
 */
export default tabPage({}, [
  arena,
  works,
  listRow({ height: 56 }, [
    richLabel("ticket_price", { bold: true, width: 240 }),
    label("tickets_tip", {
      key: "Arena_TicketNextMatch",
      role: "small",
      tone: "muted",
      align: "right",
    }),
  ]),
  sectionHead("tickets_history_key", "Arenatickey_ticket_history"),
  table("match_tickets_list", COLUMNS, { row: { height: 76 }, empty: "Arenatickey_tips" }),
]);
