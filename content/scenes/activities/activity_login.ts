import {
  avatar,
  type BoxOptions,
  BUTTON_LIP,
  BUTTON_SKINS,
  box,
  COVER,
  color,
  column,
  dialog,
  glyph,
  image,
  inner,
  label,
  largeWindow,
  list,
  type Piece,
  row,
  sprite,
  stack,
  stars,
} from "../../kit";

const DAY_HEIGHT = 288;
const FOOT = { height: 72, at: { left: 0, right: 0, bottom: 0 } };

/** One gift, as a player or as an item. */
function gift(name: string): Piece {
  const view = { items: "center", justify: "end", gap: 4 } as const;
  return stack({ name, width: 192, height: 160 }, [
    box("box_player", view, [
      avatar("box_head", 128),
      stars("lst_star", { size: 20, width: 180, margin: [4, 0] }),
    ]),
    box("box_item", view, [
      image("img_icon", { size: 124 }),
      label("rlb_amount", { role: "strong", align: "center", width: 120 }),
      image("spt_icon", { size: 32, at: { bottom: 0 } }),
    ]),
  ]);
}

/** The code tints the card and its foot by the day's state. */
function day(options: BoxOptions, gifts: string[]): Piece {
  const face = { at: { left: 12, right: 12, bottom: 10 }, height: 52 };
  return column({ height: DAY_HEIGHT, padding: [8, 0], ...options }, [
    image("img_bg", { skin: "ui/activity/day.png", at: COVER }),
    image("img_cost", { skin: "ui/activity/day_foot.png", ...FOOT }),
    label("lb_name", { role: "heading", align: "center" }),
    row({ justify: "evenly", gap: 0 }, gifts.map(gift)),
    sprite("spt_claim", { skin: BUTTON_SKINS.claim, ...face }),
    glyph("lock", { name: "spt_lock", tint: color.muted, at: { centerX: 0, bottom: 20 } }),
    label("lb_price", {
      role: "strong",
      align: "center",
      ...face,
      height: face.height - BUTTON_LIP,
      at: { ...face.at, bottom: face.at.bottom + BUTTON_LIP },
    }),
  ]);
}

/**
 * Keeps the controls within a piece from becoming members of the scene. The last day needs this, as
 * its controls have the same names as those of the other days.
 */
function hidingNames(piece: Piece): Piece {
  return { ...piece, children: piece.children.map((child) => inner(hidingNames(child))) };
}

export default dialog(
  largeWindow(
    {
      title: "rlb_title",
      titleKey: "Activity_login_title",
      fill: color.plate,
      padding: 24,
      gap: 16,
    },
    [
      label("rlb_desc", {
        tone: "light",
        align: "center",
        valign: "middle",
        lines: 3,
        height: 112,
      }),
      list("lst_item", { columns: 3, gap: 16, empty: false }, day({}, ["box_player"])),
      hidingNames(day({ name: "box_bottom" }, ["box_player1", "box_player2", "box_player3"])),
    ],
  ),
);
