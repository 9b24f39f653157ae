/*
 * Lays out the lineup page: a court with five units of starter and substitute, and below it two
 * switches over a sideways list of other players. `unit` places the cards, the badge with the
 * minutes and the hidden editor for them, all reckoned from one corner in `FORMATION`. The page
 * also holds pieces that start hidden: a shade for editing minutes, a button for the default
 * minutes, a gauge for the guide and the card that is dragged. Later pieces lie over earlier ones
 * unless `zOrder` says otherwise, so the order in `lineupPage` matters.
 */
import {
  type Anchors,
  box,
  button,
  COVER,
  color,
  column,
  glyph,
  iconButton,
  image,
  inner,
  LARGE_WINDOW,
  label,
  list,
  message,
  type Piece,
  radius,
  row,
  slider,
  space,
  sprite,
  stack,
  tapArea,
} from "../../../kit";
import { CARD_HEIGHT, CARD_WIDTH, dropRing, playerCard } from "./playerCard";
import { COURT_HEIGHT, PAGE_HEIGHT } from "./rosterWindow";

const WIDTH = LARGE_WINDOW.width;
const SWITCH_HEIGHT = 64;
const UNIT_GAP = 6;
/**
 * Two cards side by side with the gap between them. The right-hand units are placed by it, so they
 * keep the same distance from the edge as the left-hand ones.
 */
const UNIT_WIDTH = 2 * CARD_WIDTH + UNIT_GAP;
const EDGE = 12;
const EDITOR_WIDTH = 332;
/**
 * This colour and the next mark starter and substitute on the card bands, in the badges and in the
 * legend, so the legend stays true when one is changed here.
 */
const STARTER = color.head;
const SUBSTITUTE = color.action;
/** While the minutes are edited, the badges and their editors lie above a shade. */
const LAYER = { shade: 1, badge: 2, editor: 999 };

/** From point guard to centre, attacking the basket at the foot of the court. */
const FORMATION = [
  { left: (WIDTH - UNIT_WIDTH) / 2, top: 24 },
  { left: EDGE, top: 268 },
  { left: WIDTH - EDGE - UNIT_WIDTH, top: 268 },
  { left: EDGE, top: 512 },
  { left: WIDTH - EDGE - UNIT_WIDTH, top: 512 },
];

/** A place for a card, which shows through while it is empty. */
function place(name: string, card: Piece, height: number, at: Anchors): Piece {
  const look = {
    fill: "#14284B40",
    borderColor: "#FFFFFFB0",
    borderWidth: 2,
    radius: radius.button,
  };
  // The frame lies under the card and the ring above it, so an occupied place hides its frame but
  // can still show the ring.
  return stack({ name, width: CARD_WIDTH, height, at }, [
    stack({ ...look, at: COVER }),
    card,
    dropRing(),
  ]);
}

function minutesBadge(position: number, at: Anchors): Piece {
  const figure = { role: "heading", fontSize: 24, width: 28, height: 24, align: "center" } as const;
  // One step above the shade, so the minutes stay bright while they are edited.
  const look = { fill: color.card, radius: radius.button, zOrder: LAYER.badge };
  // The left padding of 66 clears the position sprite, which is placed freely and reaches from 6
  // to 62.
  return row(
    {
      name: `spt_show${position}`,
      width: CARD_WIDTH,
      height: 52,
      padding: [0, 4, 0, 66],
      gap: 4,
      ...look,
      at,
    },
    [
      sprite(`spt_pos${position}`, { width: 56, height: 32, at: { left: 6, centerY: 0 } }),
      stack({ width: 42, height: 42, fill: STARTER, radius: 21 }, [
        inner(image("spt_back", { skin: "ui/teammanager/pie.png", size: 42 })),
      ]),
      column({ width: 28 }, [
        label("lb_start_time", { ...figure, color: STARTER }),
        label("lb_back_time", { ...figure, color: SUBSTITUTE }),
      ]),
    ],
  );
}

function minutesEditor(position: number, at: Anchors): Piece {
  // Starts hidden. Its `zOrder` puts it above the shade, the badges and the cards that it overlaps
  // when it opens.
  const look = {
    fill: color.card,
    radius: radius.card,
    zOrder: LAYER.editor,
    mouseEnabled: true,
    visible: false,
  };
  // The slider runs from 1 to 48, so it cannot give a player 0 minutes.
  return row(
    {
      name: `img_change${position}`,
      width: EDITOR_WIDTH,
      height: 88,
      padding: [0, space.tight],
      gap: 0,
      ...look,
      at,
    },
    [
      iconButton("btn_sub", "minus", { size: 48 }),
      slider("slid_change", { min: 1, max: 48, jumpsToTap: false }),
      iconButton("btn_add", "plus", { size: 48 }),
    ],
  );
}

/** A starter, with his minutes and his substitute beside him. */
function unit({ left, top }: (typeof FORMATION)[number], position: number): Piece[] {
  const { tall, short } = CARD_HEIGHT;
  // The left edge of the second column of the unit, shared by the badge and the substitute's card.
  const beside = left + CARD_WIDTH + UNIT_GAP;
  // Centres the editor on its unit, then keeps it at least 8 from both sides of the page. A unit
  // at the left edge starts at 12, so whenever it is narrower than 324 the centred editor would
  // begin before 8 and is moved right.
  const editorLeft = Math.min(
    Math.max(left - (EDITOR_WIDTH - UNIT_WIDTH) / 2, 8),
    WIDTH - 8 - EDITOR_WIDTH,
  );
  // `position` is the index in `FORMATION`, so the names run from "img_start0" to "img_start4".
  // The substitute's top is `top + tall - short`, which puts the foot of his shorter card level
  // with the starter's and leaves the space above it to the badge.
  return [
    minutesBadge(position, { left: beside, top: top - 8 }),
    place(
      `img_start${position}`,
      playerCard(`spt_start_player${position}`, { height: tall, band: STARTER }),
      tall,
      { left, top },
    ),
    place(
      `img_default${position}`,
      playerCard(`spt_back_player${position}`, { band: SUBSTITUTE }),
      short,
      { left: beside, top: top + tall - short },
    ),
    minutesEditor(position, { left: editorLeft, top: top + 72 }),
  ];
}

/**
 * Shared by the strength plate on the left and the legend on the right, which flank the topmost
 * unit.
 */
const PLATE = { width: 168, fill: color.card, radius: radius.button };

function legend(): Piece {
  const entry = (name: string | undefined, key: string, mark: Piece) =>
    row({ gap: space.tight }, [mark, label(name, { key, role: "heading", fontSize: 22 })]);
  const swatch = (fill: string) => stack({ width: 20, height: 20, fill, radius: 10 });
  // A small copy of the pie in the badges. The square of 10 fills the upper right quarter of the
  // disc of 20, and its one rounded corner follows the edge of the disc.
  const pie = stack({ width: 20, height: 20, fill: STARTER, radius: 10 }, [
    stack({
      width: 10,
      height: 10,
      fill: SUBSTITUTE,
      radius: [0, 10, 0, 0],
      at: { right: 0, top: 0 },
    }),
  ]);
  // 22 wide, close to the 20 of the other marks, so the four texts begin at nearly the same place.
  const trained = label("lb_minute_unit", {
    role: "heading",
    fontSize: 22,
    tone: "muted",
    align: "center",
    width: 22,
  });
  return box("box_title", { ...PLATE, padding: [space.tight, 12], at: { right: EDGE, top: 16 } }, [
    entry("lb_start", "player_manager_starting_players", swatch(STARTER)),
    entry("lb_back", "player_manager_sub_players", swatch(SUBSTITUTE)),
    entry("lb_online", "Tactics_stamina_title", pie),
    entry(undefined, "roster_training_time", trained),
  ]);
}

function strength(): Piece {
  return column({ ...PLATE, padding: [space.tight, space.tight], at: { left: EDGE, top: 16 } }, [
    label("lb_power", { role: "heading", fontSize: 26, color: color.head, align: "center" }),
    label(undefined, {
      key: "roster_drag_hint",
      role: "small",
      tone: "muted",
      align: "center",
      valign: "middle",
      lines: 4,
      leading: 2,
      height: 104,
    }),
  ]);
}

/**
 * `kind` forms the names: "subs" gives "box_subs", "spt_subs_on", "lb_subs" and "btn_subs". Code
 * that switches the lists relies on this pattern.
 */
function listSwitch(kind: "subs" | "under", key: string): Piece {
  // The tap area comes after the picture and the text, so it lies over them and takes the tap for
  // the whole switch.
  return stack({ name: `box_${kind}`, grow: 1, height: SWITCH_HEIGHT }, [
    image(`spt_${kind}_on`, { skin: "ui/kit/tab_on.png", at: COVER }),
    label(`lb_${kind}`, { key, role: "heading", color: color.head, align: "center" }),
    tapArea(`btn_${kind}`, { fill: color.muted }),
    dropRing(0),
  ]);
}

function lowerList(): Piece {
  // The size of a short card, shared by the empty place and the ring, so both follow when the card
  // changes.
  const card = { width: CARD_WIDTH, height: CARD_HEIGHT.short };
  // The cell is 12 wider than the card, 6 on each side. The ring is 10 larger than the card, so
  // when centred it stands out by 5 and stays within that padding.
  const cell = stack({ width: CARD_WIDTH + 12, padding: [14, 6, 0, 6] }, [
    stack({
      name: "img_default",
      ...card,
      fill: "#FFFFFF14",
      borderColor: "#FFFFFF50",
      borderWidth: 2,
      radius: radius.button,
    }),
    playerCard("spt_player"),
    inner(
      sprite("spt_ring", {
        width: card.width + 10,
        height: card.height + 10,
        radius: radius.card,
        visible: false,
      }),
    ),
  ]);
  // `side` serves as the anchor and as part of the glyph's name: "left" gives `{ left: 0 }` and
  // "caret-left".
  const arrow = (name: string, side: "left" | "right") =>
    stack(
      {
        name,
        width: 28,
        height: 56,
        fill: color.accent,
        radius: radius.badge,
        at: { [side]: 0, centerY: 6 },
      },
      [glyph(`caret-${side}`, { size: 24 })],
    );
  // The arrows follow the list so that they lie over its ends.
  return column(
    { grow: 1, padding: [0, 6], fill: color.plate, radius: [0, 0, radius.card, radius.card] },
    [
      list("lst_other", { scroll: "horizontal", empty: false }, cell),
      arrow("spt_left", "left"),
      arrow("spt_right", "right"),
    ],
  );
}

/** Dims the page while the minutes are edited, and puts an explanation in the lower list's place. */
function minutesShade(): Piece {
  // Rounds just the two lower corners, the same as the lower list, so the shade does not stick out
  // at the foot of the page.
  const corners = [0, 0, radius.card, radius.card] as const;
  // Reaches from the end of the court to the foot of the page, so the explanation covers the
  // switches and the list under it.
  const foot = { left: 0, right: 0, top: COURT_HEIGHT, bottom: 0 };
  // Lies above the pieces without a `zOrder` and below the badges and the editors. The badges have
  // a piece named "spt_back" too, so this one has to be looked up from the page.
  return sprite(
    "spt_back",
    { fill: "#050A1448", radius: corners, zOrder: LAYER.shade, visible: false, at: COVER },
    [
      column({ fill: color.plate, radius: corners, padding: space.margin, at: foot }, [
        message(undefined, { key: "roster_minutes_hint", tone: "light", lines: 2, height: 100 }),
      ]),
    ],
  );
}

/** A gauge that fills while the guide has the user hold the second reserve. */
function holdGauge(): Piece {
  // The box and its background share this size, and the progress bar shares the width.
  const size = { width: 28, height: 120 };
  const look = { radius: 14, borderColor: color.white, borderWidth: 3 };
  // With no gap between cells, the second one ends at 6 + 2 * (CARD_WIDTH + 12), or 2 * CARD_WIDTH
  // + 30, which leaves 14 before the gauge. The progress bar is tied to the bottom and starts 12
  // high, so a greater height makes it rise.
  return box(
    "box_guide",
    { ...size, visible: false, at: { left: 2 * CARD_WIDTH + 44, top: COURT_HEIGHT + 100 } },
    [
      sprite("spt_up", { ...size, fill: color.bar, ...look }),
      sprite("pan_progress", {
        width: size.width,
        height: 12,
        fill: color.gold,
        ...look,
        at: { left: 0, bottom: 0 },
      }),
    ],
  );
}

/** The court with its cards, over the reserves or the players outside the roster. */
export function lineupPage(): Piece {
  // Puts the pivot in the middle of a short card, so the dragged card tilts around its centre and
  // its position means that centre.
  const middle = { pivotX: CARD_WIDTH / 2, pivotY: CARD_HEIGHT.short / 2 };
  // The dragged card starts hidden. It ignores the mouse so that it does not take the pointer from
  // the places beneath it.
  const carried = {
    ...middle,
    band: color.accent,
    rotation: -4,
    mouseEnabled: false,
    visible: false,
    at: { left: 0, top: 0 },
  };
  // The court comes first, as the ground for the rest. "btn_default" shares the badges' layer
  // because it must stay above the shade while the minutes are edited, and the dragged card comes
  // after the units so that it passes over them.
  return box("box_page", { height: PAGE_HEIGHT }, [
    image(undefined, { skin: "ui/teammanager/court.png" }),
    row({ gap: 0 }, [
      listSwitch("subs", "player_manager_no_player"),
      listSwitch("under", "player_manager_dnp"),
    ]),
    lowerList(),
    strength(),
    legend(),
    FORMATION.map(unit),
    minutesShade(),
    button("btn_default", {
      key: "roster_default_minutes",
      width: 360,
      zOrder: LAYER.badge,
      visible: false,
      at: { centerX: 0, bottom: 32 },
    }),
    holdGauge(),
    playerCard("spt_carried", carried),
    // Never shown. With one part of a face named here, the window waits for all of them.
    image(undefined, { skin: "ui/avatar/jacket.png", visible: false, at: { left: 0, top: 0 } }),
  ]);
}
