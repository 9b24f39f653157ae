/*
 * Draws a full player window from constants, without any game code to fill it. `FACE` becomes a
 * pile of pictures, and `ABILITIES` becomes the table. `columns` serves both the head and the
 * rows, so titles and widths cannot drift apart; the head is given the first ability merely to
 * have an entry to pass.
 */
import {
  actions,
  button,
  type Column,
  color,
  column,
  costButton,
  dialog,
  flag,
  hero,
  image,
  label,
  largeWindow,
  type Piece,
  progressBar,
  row,
  stack,
  type Tone,
  tabBar,
  tableHead,
  tableRow,
} from "../kit";

const SKIN = "#9C6644";
const HAIR = "#2A211C";

/**
 * The parts are stacked in this order, so the hair must come last to lie over the face. A part
 * without a tint, here the eyes, keeps the colours of its picture.
 */
const FACE: [part: string, tint?: string][] = [
  ["body_athletic", SKIN],
  ["face_oval", SKIN],
  ["brow_level", HAIR],
  ["eyes_almond"],
  ["nose_broad", SKIN],
  ["mouth_smile", SKIN],
  ["hair_crop", HAIR],
];

const ABILITIES: [name: string, value: number, change: number][] = [
  ["Three-point", 88, 3],
  ["Mid-range", 84, 1],
  ["Lay-up", 79, 0],
  ["Passing", 71, 2],
  ["Handling", 76, 0],
  ["Perimeter defence", 83, 4],
  ["Rebounding", 58, 0],
  ["Speed", 80, -1],
  ["Stamina", 86, 0],
];

/**
 * The label gets no name, as its words are already here.
 */
const text = (words: string, options: Parameters<typeof label>[1] = {}) =>
  label(undefined, { text: words, ...options });

/**
 * Both bounds are exclusive: 88 gives "gain", 80 gives "action", and 60 would give "accent".
 */
function barTone(value: number): Tone {
  if (value > 80) return "gain";
  return value > 60 ? "action" : "accent";
}

/** In the game a table's cells are names, and code fills them. */
function columns([name, value, change]: (typeof ABILITIES)[number]): Column[] {
  // A rise needs its plus sign added, while a fall brings its own minus: 3 gives "+3", -1 gives
  // "-1". Zero is falsy and leaves the cell blank, so its warning tone below is not seen.
  const signed = change > 0 ? `+${change}` : String(change || "");
  const figure = { role: "strong", align: "right" } as const;
  // The bar takes a share of one, so 88 is passed as 0.88.
  return [
    { title: "common_name", cell: text(name) },
    {
      title: "common_level",
      cell: progressBar(undefined, { value: value / 100, tone: barTone(value) }),
      width: 220,
    },
    { title: "common_total", cell: text(String(value), figure), width: 60, align: "right" },
    {
      title: "common_season",
      cell: text(signed, { ...figure, tone: change > 0 ? "gain" : "warning" }),
      width: 88,
      align: "right",
    },
  ];
}

/**
 * Indexes 0 to 3 get the full star and 4 the `_0` picture, which makes four stars of five.
 */
function star(index: number): Piece {
  return image(undefined, { skin: `ui/basic/icon_star${index < 4 ? "" : "_0"}.png`, size: 30 });
}

/** The player window of the style guide, with its data written in. */
export default dialog(
  largeWindow({ titleKey: "common_player" }, [
    hero({ height: 236, padding: [0, 24, 0, 12] }, [
      row({ grow: 1 }, [
        stack(
          { width: 220, height: 220, self: "end" },
          FACE.map(([part, tint]) =>
            image(undefined, { skin: `ui/avatar/${part}.png`, tint, size: 220 }),
          ),
        ),
        column({ gap: 4 }, [
          row({ gap: 12 }, [
            flag("img_flag", 40, { skin: "ui/nation/ng.png" }),
            text("Moses Okafor", { role: "title" }),
          ]),
          row({ gap: 0 }, [0, 1, 2, 3, 4].map(star)),
          text("SF · 24 yrs · 201 cm · 98 kg", { tone: "muted" }),
          text("[66738A]Salary [-][b]186K", { rich: true }),
        ]),
        column({ width: 88 }, [
          text("82", { role: "score", tone: "action", align: "right", height: 76 }),
          label(undefined, { key: "common_overall", tone: "muted", align: "right" }),
        ]),
      ]),
    ]),
    tabBar("tab_page", ["common_level", "common_reward", "common_season", "common_salary"]),
    tableHead(columns(ABILITIES[0])),
    ABILITIES.map((ability, index) =>
      tableRow(columns(ability), { fill: index % 2 ? undefined : color.stripe }),
    ),
    actions(
      [
        button("btn_cancel", { kind: "neutral", key: "common_cancel" }),
        button("btn_ok", { key: "common_confirm" }),
        costButton("btn_buy", { label: "20" }),
      ],
      { grow: 1 },
    ),
  ]),
);
