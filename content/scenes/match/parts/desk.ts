/*
 * Builds the fixed layout under the court as one exported piece, from top to bottom: a line with
 * two aura lists and a button, a strip of controls, and the commentary table. The replay and live
 * controls are stacked in the same 72-high strip, so both take up the same place. The replay strip
 * puts the slider, the period marks and the knob on one shared range, while the table's head and
 * rows are built from one shared list of columns.
 */
import {
  box,
  button,
  COVER,
  type Column,
  color,
  column,
  image,
  input,
  label,
  list,
  listPanel,
  type Piece,
  radius,
  row,
  slider,
  sprite,
  stack,
  tableHead,
  tableRow,
} from "../../../kit";

/** The range in which the knob's centre moves, in the scene's coordinates. */
const TIMELINE = { left: 204, width: 493 };
const BUTTON_HEIGHT = 52;
const KNOB_TOUCH = 80;
const AURA = 36;

/**
 * Six medals of 36 with five gaps of 4 make the width, 6 * 36 + 5 * 4 = 236. Both lists use the
 * same cell names, so a cell has to be reached through its own list.
 */
function auras(name: string): Piece {
  const line = { scroll: "horizontal", clip: false, mouseEnabled: false, empty: false } as const;
  const medal = stack({ width: AURA }, [sprite("spt_frame"), sprite("spt_icon")]);
  return list(name, { ...line, width: 6 * AURA + 5 * 4, height: AURA, gap: 4 }, medal);
}

/**
 * Kept in a constant because the controls below need its children, to copy the slider without its
 * "thumb" and leave this piece unchanged.
 */
const track = slider("hslider_time", {
  width: TIMELINE.width,
  margin: 0,
  at: { left: TIMELINE.left, centerY: 0 },
});

/**
 * The slider and "pan_point" share left and width, so a mark's offset in the panel is also its
 * offset on the track. The pivot of "btn_bar" is half its 80 width, so its left is the knob's
 * centre, which runs from 204 to 204 + 493 = 697. The picture is only 40 wide; the rest is room
 * for the finger.
 */
const replayControls = row({ name: "box_speed", padding: [0, 16], gap: 4 }, [
  button(
    "btn_speed",
    { kind: "neutral", width: 52, height: BUTTON_HEIGHT },
    [1, 2, 4].map((speed) =>
      label(`btn_speedx${speed}`, {
        text: `x${speed}`,
        role: "strong",
        tone: "light",
        align: "center",
      }),
    ),
  ),
  label("lb_slider_time", {
    role: "heading",
    fontSize: 22,
    tone: "mutedLight",
    align: "center",
    width: 104,
  }),
  // The knob is a control of its own, above the marks of the periods.
  { ...track, children: track.children.filter((part) => part.props.name !== "thumb") },
  listPanel(
    "pan_point",
    {
      scroll: "none",
      clip: false,
      mouseEnabled: false,
      empty: false,
      width: TIMELINE.width,
      height: 14,
      at: { left: TIMELINE.left, centerY: 0 },
    },
    [
      stack({ width: 16, height: 14 }, [
        image(undefined, { width: 4, height: 14, fill: color.backdropTop }),
      ]),
    ],
  ),
  sprite(
    "btn_bar",
    { size: KNOB_TOUCH, pivotX: KNOB_TOUCH / 2, at: { left: TIMELINE.left, centerY: 0 } },
    [image(undefined, { skin: "ui/kit/thumb.png", size: 40 })],
  ),
]);

/**
 * The left label padding of 44 is the icon's left of 16 plus its size of 28, so moving or resizing
 * the icon means changing the padding too.
 */
function commentSwitch(name: string, kind: "claim" | "neutral", skin: string): Piece {
  const look = { kind, size: "small", labelPadding: [0, 8, 4, 44] } as const;
  return button(name, look, [image(undefined, { skin, size: 28, at: { left: 16, top: 10 } })]);
}

/**
 * The two switches lie on each other in one 112-wide stack. The input refers to its send button by
 * name, so "btn_send" must stay the same in both places.
 */
const liveControls = row({ name: "box_talk", padding: [0, 16], gap: 12 }, [
  stack({ name: "box_bullet_on_off", width: 112, height: BUTTON_HEIGHT }, [
    commentSwitch("btn_on", "claim", "ui/live/comments_on.png"),
    commentSwitch("btn_off", "neutral", "ui/live/comments_off.png"),
  ]),
  input("textInput_talk", {
    promptKey: "live_comment_prompt",
    height: 64,
    confirmButton: "btn_send",
    keepsBlanks: true,
  }),
  button("btn_send", { size: "medium", width: 112 }),
]);

/**
 * Head and rows both read these columns, so a width changed here moves both. The row height of 50
 * further down matches the height of "lb_event", which holds two lines and hides the rest.
 */
const COLUMNS: Column[] = [
  { head: "lb_live_time", cell: label("lb_time", { role: "small" }), width: 60 },
  {
    head: "lb_live_pbp",
    cell: label("lb_event", {
      overflow: "hidden",
      rich: true,
      role: "small",
      lines: 2,
      height: 50,
      leading: 1,
      valign: "middle",
    }),
  },
  {
    head: "lb_live_score",
    cell: label("lb_score", { role: "small", bold: true, align: "right" }),
    width: 84,
    align: "right",
  },
];

const padding = [0, 16] as const;

/**
 * The head rounds only the top corners and the list only the bottom ones, so together they look
 * like one card. "box_to_bottom" is as high as the head, 40, and is pinned at the top, within the
 * head's band.
 */
const commentary = column({ grow: 1, margin: [0, 16] }, [
  tableHead(COLUMNS, { dark: true, height: 40, padding, radius: [radius.card, radius.card, 0, 0] }),
  list(
    "lst_event",
    { fill: color.card, radius: [0, 0, radius.card, radius.card], empty: "live_pbp_empty" },
    tableRow(COLUMNS, { height: 50, padding }, [
      image("img_bg", { fill: color.stripe, at: COVER }),
    ]),
  ),
  stack({ name: "box_to_bottom", width: 64, height: 40, at: { right: 80, top: 0 } }, [
    image(undefined, { skin: "ui/live/to_latest.png", size: 30, tint: color.mutedOnNavy }),
  ]),
]);

/** All that lies under the court: auras, controls and commentary. */
export const desk = box("box_bottom", { grow: 1, padding: [4, 0, 4, 0] }, [
  row({ height: BUTTON_HEIGHT, padding: [0, 16], justify: "between" }, [
    auras("lst_medal_away"),
    button("btn_data", { size: "medium", height: BUTTON_HEIGHT }),
    auras("lst_medal_home"),
  ]),
  stack({ height: 72 }, [replayControls, liveControls]),
  commentary,
]);
