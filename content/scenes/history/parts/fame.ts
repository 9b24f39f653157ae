import { avatar, type Children, column, label, type Piece, stack } from "../../../kit";

/** A face on a round ground. */
export function portrait(size: number, fill: string): Piece {
  return stack({ width: size, height: size, fill, radius: size / 2, clip: true }, [
    avatar("box_face", size),
  ]);
}

/** A player's name above his three greatest feats, for `drawFame`. */
export function nameAndFeats(onNavy: boolean, below: Children = []): Piece {
  return column({ grow: 1 }, [
    label("lb_name", { overflow: "hidden", role: "heading", tone: onNavy ? "gold" : "text" }),
    [1, 2, 3].map((n) => label(`lb${n}`, { role: "small", tone: onNavy ? "light" : "muted" })),
    below,
  ]);
}
