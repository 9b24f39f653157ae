import { color, label, type Piece, row, stack } from "../../../kit";

/** A named column heading with a fixed text. */
export function heading(name: string, key: string, width?: number): Piece {
  return label(name, { key, width, role: "small", tone: "muted", align: "center" });
}

/** A player's two best positions, each "lb_adv" on its plate. */
export function positions(): Piece {
  const plate = { width: 56, height: 30, fill: color.idleTab, radius: 8 };
  return row(
    { gap: 4, width: 116 },
    [1, 2].map((n) =>
      stack({ name: `img_pos${n}`, ...plate }, [
        label("lb_adv", { role: "heading", fontSize: 22, align: "center" }),
      ]),
    ),
  );
}
