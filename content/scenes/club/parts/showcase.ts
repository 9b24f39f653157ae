import { type BoxOptions, type Children, type Piece, row } from "../../../kit";

/** A lit stage under a window's head, on which a club's colours are shown off. */
export function showcase(options: BoxOptions, children: Children): Piece {
  return row({ skin: "ui/club/stage.png", justify: "center", ...options }, children);
}
