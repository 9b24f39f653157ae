import {
  avatar,
  type BoxOptions,
  CENTER,
  type Children,
  color,
  column,
  inner,
  label,
  type Piece,
  positionPlate,
  radius,
  sprite,
  stack,
  stars,
} from "../../../kit";

export const CARD_WIDTH = 144;
export const CARD_HEIGHT = { tall: 212, short: 148 };

const CORNER = radius.button;
const FOOT = 52;
const STAR = 12;

export interface CardOptions extends BoxOptions {
  /** The names of the plates of the best position and the second best. */
  plates?: readonly [string, string];
  /** The strip under the name, which tells starters from substitutes. */
  band?: string;
  trainingTime?: boolean;
}

export function face(size: number, options: BoxOptions = {}, extras: Children = []): Piece {
  return stack({ name: "box_face", width: size, height: size, ...options }, [
    extras,
    avatar("spt_head", size),
  ]);
}

function portrait(
  height: number,
  [best, second]: readonly [string, string],
  trainingTime: boolean,
): Piece {
  const small = { role: "heading", fontSize: 22 } as const;
  const plate = (name: string, top: number) =>
    positionPlate(name, { width: 42, height: 26, fill: undefined, at: { right: 4, top } });
  const look = { fill: color.highlight, borderColor: "#FFFFFFB0", borderWidth: 2 };
  return column({ height, ...look, radius: [CORNER, CORNER, 0, 0] }, [
    face(Math.min(height - 8, CARD_WIDTH - 20), { at: { centerX: 0, bottom: 0 } }),
    label("lb_pow", {
      role: "heading",
      fontSize: 32,
      color: color.head,
      width: 44,
      height: 36,
      at: { left: 6, top: 4 },
    }),
    stack({ name: "box_number", width: 40, height: 24, at: { left: 6, top: 38 } }, [
      label("lb_number", { ...small, tone: "muted", height: 24 }),
    ]),
    plate(best, 8),
    plate(second, 32),
    sprite("spt_state", { size: 30, at: { left: 3, bottom: 2 } }),
    trainingTime &&
      stack(
        {
          name: "spt_minute",
          width: 52,
          height: 26,
          fill: "#FFFFFFD8",
          radius: radius.badge,
          at: { right: 3, bottom: 3 },
        },
        [label("lb_minute", { ...small, tone: "muted", align: "center", height: 26 })],
      ),
  ]);
}

/** The code makes the row as wide as its stars, so the row must stay centred at run time. */
function centredStars(): Piece {
  const piece = stars("lst_star", { size: STAR, at: CENTER });
  return { ...piece, props: { ...piece.props, centerX: 0 } };
}

/** For `drawPlayerCard`. Its warning sticks out over the top edge. */
export function playerCard(name: string, options: CardOptions = {}): Piece {
  const {
    plates = ["img_adv2", "img_adv1"],
    band = color.muted,
    trainingTime = true,
    height = CARD_HEIGHT.short,
    ...rest
  } = options;
  const warning = {
    role: "heading",
    fontSize: 22,
    tone: "light",
    align: "center",
    radius: 12,
  } as const;
  return column({ name, width: CARD_WIDTH, height, fill: color.card, radius: CORNER, ...rest }, [
    portrait(height - FOOT, plates, trainingTime),
    stack({ height: 32, padding: [0, 4], fill: band }, [
      label("lb_name", {
        role: "heading",
        overflow: "hidden",
        fontSize: 22,
        tone: "light",
        align: "center",
      }),
    ]),
    stack({ grow: 1 }, [centredStars()]),
    label("lb_warning", {
      ...warning,
      width: 132,
      height: 24,
      visible: false,
      at: { centerX: 0, top: -17 },
    }),
  ]);
}

/** Marks a place while a card may be dropped on it. */
export function dropRing(outset = 5): Piece {
  const at = { left: -outset, right: -outset, top: -outset, bottom: -outset };
  return inner(sprite("spt_ring", { radius: CORNER + outset, visible: false, at }));
}
