// The layouts that `CMatchCellHelper` and `CFinalCellHelper` draw into. The away side comes first.
import {
  type BoxOptions,
  box,
  CENTER,
  type Children,
  COVER,
  caption,
  clubLogo,
  color,
  column,
  glyph,
  image,
  label,
  type Options,
  type Piece,
  radius,
  row,
  stack,
  type TextOptions,
  TONES,
} from "../../../kit";

type Side = "away" | "home";

const SCORE: TextOptions = { role: "title", fontSize: 36 };

export function liveMark(name = "btn_live", options: Options = {}): Piece {
  const plate = { width: 104, height: 44, fill: color.loss, radius: radius.badge };
  return row({ name, ...plate, gap: 4, justify: "center", ...options }, [
    glyph("play", { size: 22 }),
    caption("schedule_live", {
      role: "heading",
      fontSize: 26,
      tone: "light",
      align: "center",
      width: 54,
    }),
  ]);
}

/** The logo, or the mark of a club that is still to be drawn. */
function crest(side: Side, size: number, extras: Children = []): Piece {
  return stack({ width: size, height: size }, [
    image(`spt_${side}_unknow`, { skin: "ui/schedules/unknown_club.png", size, visible: false }),
    clubLogo(`spt_${side}_icon`, size),
    extras,
  ]);
}

function rank(side: Side): Piece {
  const at = side === "away" ? { left: -8, bottom: -8 } : { right: -8, bottom: -8 };
  return stack({ name: `img_${side}`, width: 28, height: 28, radius: 14, fill: color.head, at }, [
    label("lb_rank", { role: "heading", fontSize: 22, tone: "light", align: "center", height: 28 }),
  ]);
}

/** The calendar keeps a date such as "1-3" from being read as a score. */
function kickOff(text: TextOptions = {}, options: BoxOptions = {}): Piece {
  const line: TextOptions = { fontSize: 22, align: "center", height: 28, ...text };
  const { tone = "muted" } = text;
  const date = label("lb_date", {
    ...line,
    tone,
    align: "left",
    width: 56,
    self: "center",
    margin: [0, 0, 0, 32],
  });
  const calendar = image(undefined, {
    skin: "ui/schedules/date.png",
    size: 22,
    tint: TONES[tone],
    at: { left: -27, centerY: 0 },
  });
  return column({ justify: "center", at: COVER, ...options }, [
    { ...date, children: [calendar] },
    label("lb_time", { bold: true, ...line }),
  ]);
}

/** What stands between the clubs: the score, the live mark, or the date and time. */
function middle(options: BoxOptions, text: TextOptions = {}): Piece {
  return stack(options, [
    row({ gap: 0 }, [
      label("lb_away_score", { ...SCORE, align: "right", ...text }),
      label("lb_score", { ...SCORE, text: "-", tone: "muted", align: "center", width: 28 }),
      label("lb_home_score", { ...SCORE, ...text }),
    ]),
    kickOff({ tone: text.tone ?? "text" }),
    label("lb_vs", {
      ...SCORE,
      tone: "muted",
      align: "center",
      ...text,
      at: { left: 0, right: 0, centerY: 0 },
    }),
    liveMark("btn_live", { at: CENTER }),
    box("box_match", { at: COVER }),
  ]);
}

/**
 * The tint of the user's own matches is half transparent over white, so that his club's blue name
 * stands out.
 */
function card(): Piece[] {
  const look = { skin: "ui/schedules/card.png", at: COVER };
  return [image(undefined, look), image("img_bg", { ...look, alpha: 0.5 })];
}

function rowSide(side: Side): Piece {
  const parts = [
    crest(side, 56, [rank(side)]),
    label(`lb_${side}_name`, {
      role: "heading",
      fontSize: 26,
      align: side === "away" ? "left" : "right",
      overflow: "hidden",
    }),
  ];
  // The wins of a series lie under the name, which needs the whole line.
  const wins = label(`lb_${side}_bigscore`, {
    role: "heading",
    fontSize: 24,
    tone: "accent",
    align: "center",
    width: 32,
    height: 28,
    visible: false,
    at: side === "away" ? { left: 62, bottom: 2 } : { right: 62, bottom: 2 },
  });
  return row({ grow: 1, self: "stretch", gap: 6 }, [
    side === "away" ? parts : parts.toReversed(),
    wins,
    box(`box_${side}`, { at: COVER }),
  ]);
}

/** One match on one line, as "box_item" unless it is given another name. */
export function matchRow(options: BoxOptions = {}): Piece {
  return row({ name: "box_item", height: 88, padding: [0, 14], gap: 0, ...options }, [
    card(),
    rowSide("away"),
    middle({ width: 136, height: 88 }),
    rowSide("home"),
  ]);
}

/** The same as a list's cell, with room around it. */
export function matchCell(): Piece {
  return column({ padding: [4, 16] }, [matchRow()]);
}

/** A tie of a bracket: one club above the other. */
export function bracketTie(name: string, width: number): Piece {
  const club = (side: Side) =>
    row({ height: 72, gap: 6, padding: [0, 0, 0, 8] }, [
      crest(side, 44),
      label(`lb_${side}_name`, { role: "heading", fontSize: 26, overflow: "hidden" }),
      box(`box_${side}`, { at: COVER }),
    ]);
  const score = (side: Side) =>
    label(`lb_${side}_score`, { ...SCORE, align: "center", height: 72 });
  return row({ name, width, height: 144, gap: 0 }, [
    card(),
    column({ grow: 1 }, [club("away"), club("home")]),
    stack({ width: 96, height: 144 }, [
      column({}, [score("away"), score("home")]),
      kickOff({ fontSize: 20 }, { padding: [0, 8, 0, 0] }),
      label("lb_vs", {
        ...SCORE,
        tone: "muted",
        align: "center",
        at: { left: 0, right: 0, centerY: 0 },
      }),
      liveMark("btn_live", { width: 88, at: CENTER }),
      box("box_match", { at: COVER }),
    ]),
  ]);
}

const FINAL_SIZE = { width: 656, height: 248 };
/** Where the picture of the finals has its dark plate. */
const FINAL_PLATE = { width: 200, height: 76, at: { centerX: 0, top: 122 } };

function finalists(): Children {
  return (["away", "home"] as const).map((side) => {
    const at = side === "away" ? { left: 12, top: 36 } : { right: 12, top: 36 };
    return column({ width: 204, gap: 12, items: "center", at }, [
      crest(side, 128),
      label(`lb_${side}_name`, {
        role: "heading",
        align: "center",
        width: 204,
        overflow: "hidden",
      }),
      box(`box_${side}`, { at: COVER }),
    ]);
  });
}

/** The wins of a final series. */
export function finalSeries(): Piece {
  const wins: TextOptions = { role: "score", fontSize: 56, tone: "light", align: "center" };
  return stack({ name: "box_item", ...FINAL_SIZE }, [
    image("img_bg", { skin: "ui/schedules/bg_finals.png" }),
    finalists(),
    row({ ...FINAL_PLATE, gap: 0, padding: [0, 16] }, [
      label("lb_away_bigscore", wins),
      label(undefined, { ...wins, text: "-", width: 24 }),
      label("lb_home_bigscore", wins),
    ]),
  ]);
}

/**
 * A final that is one match. Without an "img_bg", its picture isn't tinted when the user's club
 * is in it.
 */
export function finalMatch(name: string, picture: string): Piece {
  return stack({ name, ...FINAL_SIZE }, [
    image(picture, { skin: "ui/schedules/bg_finals.png" }),
    finalists(),
    middle(FINAL_PLATE, { tone: "light" }),
  ]);
}
