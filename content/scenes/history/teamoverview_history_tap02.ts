/*
 * Lays out the statistics page: a banner above one list that mixes three kinds of card. They are a
 * card for no statistics, a ranking with an inner list, and a single game with five lines. All
 * three are built by the same card function from a number of lines, so the height constants bind
 * them together.
 */
import {
  type Children,
  COVER,
  color,
  column,
  image,
  label,
  list,
  listPanel,
  listRow,
  radius,
  row,
  stack,
  tabPage,
  tapArea,
} from "../../kit";
import { showcase } from "../club/parts/showcase";

/**
 * The inner list's height and its row height depend on this as well as the cards do, so changing
 * it keeps them in step.
 */
const LINE_HEIGHT = 44;
/**
 * The 64 in the card's height is this heading plus 8 of space at the bottom; a taller heading
 * needs that number raised too.
 */
const HEAD_HEIGHT = 56;
const GAP = 12;
const SIDES = { left: 16, right: 16 };

const title = (name: string, extra: Children = []) =>
  listRow({ height: HEAD_HEIGHT }, [
    label(name, { role: "heading", color: color.head, caps: true }),
    extra,
  ]);

/** Code makes the card of a ranking, and its cell, as tall as its lines. */
const card = (lines: number, children: Children) =>
  column({ height: GAP + 64 + lines * LINE_HEIGHT, padding: [GAP, SIDES.left, 0, SIDES.left] }, [
    image("img_bg", {
      fill: color.stripe,
      radius: radius.card,
      at: { ...SIDES, top: GAP, bottom: 0 },
    }),
    children,
  ]);

const line = (children: Children) => listRow({ height: LINE_HEIGHT }, children);
const figure = (name: string) => label(name, { role: "strong", align: "right", width: 120 });

const empty = card(1, [
  title("title"),
  line([label("lb1_1", { key: "Player_history_no_stats", tone: "muted" })]),
]);

/**
 * The card comes to 12 + 64 + 3 * 44 = 208 high, and its list to 132. The list takes no mouse
 * input, and btn_details covers the whole card, so a tap anywhere on it means the same thing.
 */
const ranking = card(3, [
  title("lb_title", [image("btn_transfer", { size: 32 })]),
  list(
    "lst_info",
    { height: 3 * LINE_HEIGHT, empty: false, mouseEnabled: false },
    row({ height: LINE_HEIGHT, padding: [0, 24], gap: 12 }, [
      stack({
        name: "img_line",
        height: 1,
        fill: color.track,
        at: { left: 24, right: 24, top: 0 },
      }),
      label("lb_place", { role: "strong", align: "center", width: 36, height: 36, radius: 18 }),
      label("lb_title", { overflow: "hidden" }),
      figure("lb_num"),
    ]),
  ),
  tapArea("btn_details", { at: COVER }),
]);

const singleGame = card(5, [
  title("lb_single_title"),
  [1, 2, 3, 4, 5].map((n) =>
    line([label(`lb${n}_1`, { overflow: "hidden", rich: true }), figure(`lb${n}_2`)]),
  ),
]);

/**
 * The cards have their gap of 12 at the top, so the page adds the same gap below the last one.
 */
export default tabPage({ padding: [0, 0, GAP, 0] }, [
  showcase({ height: 152 }, [image(undefined, { skin: "ui/history/records.png" })]),
  listPanel("listPanel", {}, [empty, ranking, singleGame]),
]);
