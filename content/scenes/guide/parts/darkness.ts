import { COVER, type Piece, sprite } from "../../../kit";

/** Dims whatever lies beneath and takes its taps. */
export function darkness(fill: string): Piece {
  return sprite("spt_bg", { fill, at: COVER, mouseEnabled: true });
}
