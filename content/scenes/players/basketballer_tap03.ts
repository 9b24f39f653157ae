/*
 * Builds the history tab from three views that cover the same area: season statistics, a timeline
 * and a story. None of them is hidden here, so whoever uses the tab has to show one at a time. A
 * button in the top bar and a menu below it, hidden at first, come after the views and so lie over
 * them.
 */
import {
  amount,
  box,
  button,
  COVER,
  caption,
  clubLogo,
  color,
  column,
  glyph,
  label,
  leagueBadge,
  list,
  listPanel,
  listRow,
  type Piece,
  radius,
  richLabel,
  row,
  sectionHead,
  stack,
} from "../../kit";
import { playerTab } from "./parts/playerWindow";
import { statisticsHead, statisticsRow } from "./parts/statistics";

const BAR_HEIGHT = 84;
/**
 * Button and menu share this width and right margin, which keeps the menu straight under the
 * button.
 */
const MENU = { width: 240, right: 24 };

/** A view begins with its heading, in the bar that holds the view button. */
function view(name: string, key: string, children: Piece[]): Piece {
  // The bar's right padding of 240 + 40 = 280 keeps the heading clear of the button, which takes
  // up 240 + 24 = 264 from the right edge.
  const heading = caption(key, { role: "heading", color: color.head });
  const bar = row({ height: BAR_HEIGHT, padding: [0, MENU.width + 40, 0, 24] }, [heading]);
  return box(name, { at: COVER }, [bar, children]);
}

const rankBadge = (size: number) => leagueBadge("lb_rank", size, { name: "box_rank" });

/**
 * The list's rows and the footer "box_tail" are built by the same helper, which keeps their
 * columns alike. Both have a "lb_0", so look it up within the row or the footer.
 */
const statistics = view("box_data", "player_history_seasons", [
  statisticsHead(),
  list(
    "lst_score",
    {
      striped: true,
      empty: "Player_history_no_stats",
      emptySubject: "basketball",
      halfCourt: true,
    },
    statisticsRow({}, [rankBadge(46), label("lb_0", { role: "strong" })]),
  ),
  statisticsRow(
    { name: "box_tail", height: 68, fill: color.head, radius: [0, 0, radius.card, radius.card] },
    [label("lb_0", { role: "strong", tone: "light", margin: [0, 0, 0, 12] })],
    { role: "heading", fontSize: 24, tone: "light" },
  ),
]);

const DEED = { role: "heading", fontSize: 26 } as const;

const moment = (name: string, children: Piece[]) => row({ name }, children);

/**
 * The panel has two templates, a heading and a row. In the row, three kinds of event are stacked
 * in one place, and "spt_logo" and "lb_teamname" occur in two of them, so go through the event's
 * box to find them.
 */
const moments = view("box_moment", "player_history_timeline", [
  listPanel("plst_moment", { halfCourt: true }, [
    sectionHead("lb", undefined, [], { height: 48 }),
    listRow({ height: 88 }, [
      label("lb_title", { tone: "muted", width: 92 }),
      stack({ self: "stretch" }, [
        moment("box_born", [clubLogo("spt_logo", 56), label("lb_teamname", DEED)]),
        moment("box_transfer", [
          clubLogo("spt_logo", 56),
          label("lb_teamname", DEED),
          amount("lb_gold", "gold", { width: 120 }),
        ]),
        row({ name: "box_honor", gap: 8 }, [
          rankBadge(52),
          label("lb_award", { ...DEED, lines: 2, valign: "middle" }),
        ]),
      ]),
    ]),
  ]),
]);

/** The code sets the paragraphs one below the other and fits the cell to them. */
function paragraphs(names: string[]): Piece {
  // Only the first paragraph gets the larger size: with "rlb_record" first, that one is 24 and
  // "rlb_0" to "rlb_4" are 22. A lone "rlb" is first too, so it is 24.
  return column(
    { padding: [20, 24] },
    names.map((name, index) => richLabel(name, { lines: 1, fontSize: index === 0 ? 24 : 22 })),
  );
}

const career = view("box_career", "player_history_story", [
  listPanel("plst_career", { striped: true }, [
    paragraphs(["rlb"]),
    paragraphs(["rlb_record", "rlb_0", "rlb_1", "rlb_2", "rlb_3", "rlb_4"]),
  ]),
]);

/**
 * Three rows of 64 give the list its height of 192, one for each view. A fourth view would need
 * more height.
 */
const menu = box(
  "box_other",
  {
    width: MENU.width,
    at: { right: MENU.right, top: BAR_HEIGHT - 8 },
    padding: [8, 0],
    fill: color.head,
    radius: radius.button,
    visible: false,
  },
  [
    list(
      "lst_btn",
      { height: 3 * 64, empty: false },
      listRow({}, [label("lb_name", { role: "strong", tone: "light", align: "center" })]),
    ),
  ],
);

/**
 * The right label padding of 40 is the arrow's size of 24 plus its margin of 16, so a long label
 * stops before the arrow.
 */
const viewButton = button(
  "btn_now",
  {
    size: "small",
    width: MENU.width,
    labelSize: 24,
    labelPadding: [0, 40, 4, 40],
    at: { right: MENU.right, top: 16 },
  },
  [glyph("caret-down", { size: 24, at: { right: 16, top: 12 } })],
);

export default playerTab({ mouseThrough: false }, [statistics, moments, career, viewButton, menu]);
