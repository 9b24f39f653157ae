/*
 * Lays out the panel above the court, mirrored around the clocks: clubs outermost, then scores,
 * with a bottom row for time-outs, fouls and points by period. The helpers take a side, 1 or 2,
 * and put it into the names of their pieces, so both halves have the same structure. Clubs, scores
 * and clocks are pinned by offsets from the centre, and only the bottom row takes part in the
 * normal flow.
 */
import {
  box,
  caption,
  closeButton,
  clubLogo,
  color,
  column,
  image,
  label,
  list,
  type Piece,
  radius,
  row,
  stack,
} from "../../../kit";
import { COURT_TOP } from "../../../kit/court";
import { APRON } from "./arena";

/** 1 is the away club, on the left. */
type Side = 1 | 2;

/**
 * Derived from the court's top and the apron, so the panel follows when either of them changes.
 */
export const SCOREBOARD_HEIGHT = COURT_TOP - APRON;

const LINE = 30;
const TIME_OUTS = [1, 2, 3, 4, 5, 6, 7];
const centred = { tone: "light", align: "center" } as const;

/**
 * The name starts at 22 + 88 + 6 = 116, just where the digits of the score end (20 + 96), so the
 * 200-wide name can reach under the score without touching it.
 */
function club(side: Side): Piece {
  return column(
    { width: 200, items: "center", gap: 6, at: { centerX: side === 1 ? -250 : 250, top: 22 } },
    [
      clubLogo(`sp_player${side}_head`, 88),
      label(`rlb_player${side}_name`, {
        ...centred,
        role: "strong",
        width: 200,
        overflow: "hidden",
      }),
    ],
  );
}

/**
 * Three digits of 42 fill the width of 126. Around a centre of -132 that spans -195 to -69, clear
 * of the clocks, which begin at -62. The digit names repeat on both sides and are told apart by
 * their box.
 */
function score(side: Side): Piece {
  const digits = ["lb_hundreds", "lb_tens", "lb_ones"].map((name) =>
    label(name, { tone: "light", role: "score", fontSize: 84, width: 42, height: 96 }),
  );
  const at = { centerX: side === 1 ? -132 : 132, top: 20 };
  return box(`box_player${side}_score`, { direction: "row", width: 126, at }, digits);
}

const clocks = column({ width: 124, at: { centerX: 0, top: 18 } }, [
  label("lb_section", { ...centred, tone: "mutedLight" }),
  label("lb_section_time", { ...centred, role: "title", fontSize: 46, height: 52 }),
  label("lb_ball_time", { ...centred, role: "heading", tone: "gold", fontSize: 34, height: 40 }),
]);

/**
 * Mind the names: "box_player1_pause" holds the seven time-out pips, but "lb_pause1" stands beside
 * the fouls caption.
 */
function timeOutsAndFouls(side: Side): Piece {
  const title = { role: "small", tone: "mutedLight", width: 52 } as const;
  const pips = TIME_OUTS.map((count) =>
    image(`img_pause${count}`, { width: 9, height: 14, radius: 3, fill: color.gold }),
  );
  return column({ width: 148, gap: 4 }, [
    row({ height: LINE, gap: 8 }, [
      caption("live_time_outs", title),
      box(`box_player${side}_pause`, { direction: "row", gap: 4 }, pips),
    ]),
    row({ height: LINE, gap: 8 }, [
      caption("live_fouls", title),
      label(`lb_pause${side}`, {
        role: "small",
        align: "center",
        height: 26,
        fill: color.idleTab,
        radius: radius.badge,
      }),
    ]),
  ]);
}

/**
 * The width of 176 shows four cells of 44. The name here starts with "lb_", while the large one
 * under the logo starts with "rlb_". The small logo begins hidden.
 */
function periodScores(side: Side): Piece {
  const line = { scroll: "horizontal", clip: false, mouseEnabled: false, empty: false } as const;
  const points = label("lb_score", { ...centred, role: "small", bold: true });
  return row({ height: LINE, gap: 4 }, [
    clubLogo(`sp_player${side}_mark`, 28, { visible: false, at: { left: 0, top: 1 } }),
    label(`lb_player${side}_name`, { role: "small", tone: "mutedLight", overflow: "hidden" }),
    list(`list_player${side}_score`, { ...line, width: 176 }, stack({ width: 44 }, [points])),
  ]);
}

const byPeriod = box(
  "box_score",
  { grow: 1, padding: [4, 8, 4, 16], fill: color.head, radius: radius.button },
  [periodScores(1), periodScores(2)],
);

/**
 * With justify "end" and a bottom padding of 12, the one unpinned row sits at the foot of the
 * panel.
 */
export const scoreboard = box(
  "box_top",
  { height: SCOREBOARD_HEIGHT, fill: color.bar, padding: [0, 16, 12, 16], justify: "end" },
  [
    club(1),
    score(1),
    clocks,
    score(2),
    club(2),
    row({}, [timeOutsAndFouls(1), byPeriod, timeOutsAndFouls(2)]),
    closeButton("btn_close", { fill: color.plate, color: color.white, at: { right: 4, top: 4 } }),
  ],
);
