/*
 * Lays out the tab page for video analysis. A banner shows the time, a row of headings follows,
 * and the panel below has three kinds of entry: a player's seat, an offer with a fixed text, and a
 * membership without one. The entries share one card look. The headings are built apart from the
 * seats, so the two line up only through shared widths and matching gaps.
 */
import {
  button,
  type Children,
  caption,
  color,
  column,
  iconButton,
  image,
  label,
  listPanel,
  type Piece,
  radius,
  row,
  stack,
  tabPage,
} from "../../kit";
import { face, pictureBar } from "./parts/pieces";
import { heading } from "./parts/squadColumns";

/**
 * The headings and the cells of a seat both take their widths from here. Change a width here and
 * not in one of the two places.
 */
const WIDTH = { age: 44, time: 128, project: 76, effect: 60, operate: 56 };

/**
 * The margin of 12 and the padding of 12 start the content 24 from the panel's side. The heading
 * row repeats this 24 in its own padding. The name is box_item for each kind of entry.
 */
function entry(fill: string, children: Children): Piece {
  const look = { fill, radius: radius.card, margin: [4, 12], padding: [0, 12] } as const;
  return row({ name: "box_item", height: 96, gap: 8, ...look }, children);
}

/**
 * The last two pieces have a place of their own and stay out of the row's flow. The text lb_desc
 * lies over the middle of the entry, and its right edge of 96 leaves btn_operate free: 12 + 56 =
 * 68.
 */
const seat = entry(color.stripe, [
  stack({ name: "box_face", width: 68, height: 68 }, [face(68)]),
  label("lb_name", { overflow: "hidden", role: "heading", fontSize: 26, height: 80 }),
  label("lb_age", { align: "center", width: WIDTH.age }),
  column({ width: WIDTH.time, gap: 4 }, [
    label("lb_time", { role: "small", bold: true }),
    pictureBar("pgb_time", "ui/basic/jindutiao_1progress.png"),
  ]),
  stack({ width: WIDTH.project, height: 64 }, [
    image("img_project", { size: 64 }),
    iconButton("btn_add", "pencil-simple", {
      size: 28,
      fill: color.white,
      at: { right: -2, bottom: -6 },
    }),
  ]),
  stack({ width: WIDTH.effect, height: 32 }, [image("img_eff", { width: 56, height: 32 })]),
  image("btn_operate", { size: WIDTH.operate }),
  label("lb_desc", { tone: "muted", at: { left: 24, right: 96, centerY: 0 } }),
  image("btn_things", { size: 40, at: { left: 0, top: 0 } }),
]);

/**
 * Without a key the label gets no fixed text.
 */
function membership(symbol: string, action: Piece, key?: string): Piece {
  return entry("#FFF4D6", [
    image("img_symbol", { skin: symbol, margin: [0, 6] }),
    label("lb_name", { key, role: "small", lines: 2, valign: "middle" }),
    action,
  ]);
}

const CROWN = "ui/training/member.png";
/**
 * Differs from the plain membership entry by its fixed texts and its button of the cost kind.
 */
const offer = membership(
  CROWN,
  button("btn_buy", { kind: "cost", size: "medium", key: "training_pay_no_pay" }),
  "training_pay_cycle_desc",
);

/**
 * The heading row has no heading over btn_operate. Its right padding makes up for that column: 24
 * for the side, 56 for the button and 8 for the gap, 88 in all.
 */
export default tabPage({}, [
  column(
    {
      height: 168,
      skin: "ui/training/video_room.png",
      padding: [0, 280, 0, 24],
      justify: "center",
    },
    [
      label("lb_time", { role: "title", fontSize: 36, tone: "light" }),
      caption("training_cycle_explain", { role: "small", tone: "mutedLight", lines: 2 }),
    ],
  ),
  row({ height: 52, padding: [0, 24 + WIDTH.operate + 8, 0, 24], gap: 8 }, [
    label("lb_name", { key: "common_player_title", role: "small", tone: "muted" }),
    heading("lb_age", "common_player_age", WIDTH.age),
    heading("lb_play_time", "train_progress", WIDTH.time),
    heading("lb_project", "player_traning_VideoTotalTime", WIDTH.project),
    heading("lb_eff", "player_training_UsuallyEff", WIDTH.effect),
  ]),
  listPanel("pan_player", { empty: false }, [
    seat,
    offer,
    membership(CROWN, button("btn_buy", { size: "medium" })),
  ]),
]);
