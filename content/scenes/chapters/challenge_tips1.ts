/*
 * Lays out a single stage before it is played: the opponent, a chart that compares the two teams,
 * the conditions with their rewards, the energy bar, and the buttons that start a game. The chart
 * is the one from the club comparison, drawn here with its own names for the board and the axes.
 * Each condition's row holds its open and its completed state together.
 */
import {
  actions,
  box,
  button,
  caption,
  clubLogo,
  color,
  column,
  dialog,
  glyph,
  hero,
  image,
  label,
  largeWindow,
  list,
  listRow,
  type Piece,
  row,
  sectionHead,
  sprite,
  stack,
} from "../../kit";
import { CHART_COLOURS, strengthChart } from "../club/parts/comparison";
import { energyBar, star } from "./parts/pieces";

/**
 * One condition's height. The list is three of these high, 216, and does not scroll, so a fourth
 * condition would have no room.
 */
const LINE = 72;

const opponent = hero({ height: 200, padding: [0, 24] }, [
  row({ grow: 1, gap: 20 }, [
    column({ width: 160, items: "center", gap: 8 }, [
      clubLogo("spt_logo", 112),
      button("btn_view_opponent", { size: "small", width: 160, key: "pve_enemy" }),
    ]),
    column({ gap: 4 }, [
      label("lb_tactics", { key: "pve_enemy_tactic", role: "heading", color: color.head }),
      ["attr", "off", "def"].map((line) => label(`rlb_tactics_${line}`, { tone: "muted" })),
    ]),
  ]),
]);

/**
 * `name` makes two names: "self" gives the sprite "spt_self" and the label "lb_self".
 */
const legend = (name: string, key: string, fill: string) =>
  row({ width: 148, gap: 8 }, [
    sprite(`spt_${name}`, { width: 24, height: 8, radius: 4, fill }),
    label(`lb_${name}`, { key, role: "small" }),
  ]);

/** Each count is a child of its icon, but lies beside it. */
function rewards(name: string, count: number): Piece {
  // An icon takes 44 plus a right margin of 68, so 112. Its count starts at 46 and is 64 wide, so
  // it ends at 110, inside that margin. The numbering starts at 1 in each box, so "img_icon1"
  // exists in both "box_1" and "box_2".
  const items = Array.from({ length: count }, (_, index) =>
    image(`img_icon${index + 1}`, { size: 44, margin: [0, 68, 0, 0] }, [
      label(`lb_val${index + 1}`, {
        role: "small",
        bold: true,
        width: 64,
        at: { left: 46, centerY: 0 },
      }),
    ]),
  );
  // Without a gap, two rewards take 2 × 112 = 224, exactly the width of the stack in `condition`.
  // Any gap would push them past it.
  return row({ name, gap: 0, justify: "end" }, items);
}

/**
 * The green disc with the check lies on a grey one of the same size, so hiding "spt_check_icon"
 * leaves an empty circle. "box_complete", "box_1" and "box_2" overlap as well: show the one that
 * fits the condition's state and its number of rewards.
 */
const condition = listRow({ height: LINE, padding: [0, 16, 0, 24], gap: 12 }, [
  stack({ width: 36, height: 36, radius: 18, fill: color.track }, [
    stack({ name: "spt_check_icon", width: 36, height: 36, radius: 18, fill: color.gain }, [
      glyph("check", { size: 24 }),
    ]),
  ]),
  label("lb_condition", { lines: 2, valign: "middle" }),
  stack({ width: 224, height: LINE }, [
    row({ name: "box_complete", justify: "end", padding: [0, 16] }, [
      caption("pve_reward_taken", { role: "strong", tone: "gain", align: "right" }),
    ]),
    rewards("box_1", 1),
    rewards("box_2", 2),
  ]),
]);

const ON_BUTTON = { role: "strong", fontSize: 28, tone: "light" } as const;

/**
 * `count` is only the text, so 5 gives "X 5"; it does not set how many games are played. Both
 * buttons contain a "lb_text" and a "lb_num", which must be told apart by their button.
 */
const playButton = (name: string, count: number) =>
  button(name, { kind: "cost", width: 200 }, [
    row({ padding: [0, 20], gap: 4 }, [
      label("lb_text", { key: "pve_level_quick_challenge", ...ON_BUTTON, align: "center" }),
      label("lb_num", { text: `X ${count}`, ...ON_BUTTON, width: 48 }),
    ]),
  ]);

const starsWon = [1, 2, 3].map((n) => star(`spt_star${n}`, 44));

/**
 * The order of `axes` matters: `strengthChart` gives each name its place and its caption by index,
 * clockwise from the top. The energy names leave out `time`, so this bar has no label for it.
 */
export default dialog(
  largeWindow({ title: "lb_challenge_name" }, [
    opponent,
    listRow({ height: 48 }, [
      label("lb_comparison_title", { key: "pve_contrast", role: "heading", color: color.head }),
      legend("self", "pve_contrast_myteam", CHART_COLOURS[0]),
      legend("opponent", "pve_contrast_enemyteam", CHART_COLOURS[1]),
    ]),
    strengthChart(240, [], {
      board: "sp_board",
      axes: [
        "lb_rebounding",
        "lb_inside_defense",
        "lb_outside_defense",
        "lb_playmaking",
        "lb_outside_scoring",
        "lb_inside_scoring",
      ],
    }),
    box("box_guide", { fill: color.card, grow: 1 }, [
      sectionHead("lb_ap", undefined, starsWon, { gap: 4 }),
      list(
        "lst_condition",
        { height: 3 * LINE, striped: true, empty: false, scroll: "none" },
        condition,
      ),
    ]),
    energyBar({ buy: "btn_buy_ap", bar: "pgb_ap", number: "lb_ap_num" }, { padding: [0, 32] }),
    actions([
      button("btn_set_roster", { kind: "neutral", key: "pve_changeroster" }),
      playButton("btn_challenge5", 5),
      playButton("btn_challenge", 1),
    ]),
  ]),
);
