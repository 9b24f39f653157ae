import { color, node, type Piece, stack } from "../../../kit";

/** The strip at the foot of the window, which names the cup's countries. */
export const COUNTRY_LINE = 88;

const THICKNESS = 4;

/** The lines from two ties, whose middles are `span` apart, up to the one that they feed. */
export function bracketLines(span: number, height: number): Piece {
  const half = height / 2;
  const stroke = (width: number, length: number, at: object) =>
    node("Box", { width, height: length, fill: color.mutedOnNavy, at });
  return stack({ width: span + THICKNESS, height, self: "center" }, [
    stroke(THICKNESS, half, { centerX: 0, top: 0 }),
    stroke(span, THICKNESS, { centerX: 0, top: half }),
    stroke(THICKNESS, half, { left: 0, bottom: 0 }),
    stroke(THICKNESS, half, { right: 0, bottom: 0 }),
  ]);
}
