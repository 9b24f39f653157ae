import { label, type Piece, positionPlate, row } from "../../../kit";

/** A named column heading with a fixed text. */
export function heading(name: string, key: string, width?: number): Piece {
  return label(name, { key, width, role: "small", tone: "muted", align: "center" });
}

/** A player's two best positions, each "lb_adv" on its plate. */
export function positions(): Piece {
  return row(
    { gap: 4, width: 116 },
    [1, 2].map((n) => positionPlate(`img_pos${n}`, { width: 56 })),
  );
}
