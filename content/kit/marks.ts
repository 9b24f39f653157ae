// Small marks for players and clubs, which look the same in every list.
import { stack } from "./layout";
import { image } from "./pictures";
import type { BoxOptions, Children, Piece } from "./piece";
import { badge, label, type TextOptions } from "./text";
import { color, fontSize, radius } from "./theme";

const POSITION = { width: 52, height: 30, fill: color.idleTab, radius: radius.badge };
const POSITION_TEXT = { role: "heading", fontSize: fontSize.small, align: "center" } as const;

/** A position's short name on a pale plate. The code colours it. */
export function positionTag(name: string, options: TextOptions = {}): Piece {
  return badge(name, { ...POSITION, ...POSITION_TEXT, tone: "text", ...options });
}

/** The same, for code that shows and hides the plate and writes into its "lb_adv". */
export function positionPlate(name: string, options: BoxOptions = {}): Piece {
  return stack({ name, ...POSITION, ...options }, [label("lb_adv", POSITION_TEXT)]);
}

export const FACE_PLATE = { fill: color.highlight, radius: radius.button };

/** The pale square that a face stands on in a row. */
export function facePlate(size: number, children: Children): Piece {
  return stack({ width: size, height: size, ...FACE_PLATE }, children);
}

/** Room for the two Chinese characters of the amateur league. */
const BADGE_WIDTH = 52;

/** A league's level on a shield, "img_rank_bg", which code may gild. */
export function leagueBadge(level: string, height: number, options: BoxOptions = {}): Piece {
  const size = { width: BADGE_WIDTH, height };
  const numeral = { role: "heading", fontSize: 24, color: color.head, align: "center" } as const;
  return stack({ ...size, ...options }, [
    image("img_rank_bg", { skin: "ui/league/badge.png", ...size, tint: "#86CDFF" }),
    label(level, { ...numeral, width: BADGE_WIDTH - 6, margin: [0, 0, 4, 0] }),
  ]);
}
