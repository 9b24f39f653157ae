import { type Children, type Piece, sprite, stack } from "../../../kit";

/** How much of a frame the roundel in its middle covers. */
const ROUNDEL_SHARE = 0.62;

export interface MedalOptions {
  frame?: string;
  icon?: string;
}

/** A medal's frame and icon, with `extras` pinned over them. */
export function medal(size: number, names: MedalOptions = {}, extras: Children = []): Piece {
  const { frame = "spt_bg", icon = "spt_icon" } = names;
  return stack({ width: size, height: size }, [
    sprite(frame, { size }),
    sprite(icon, { size: 2 * Math.round((size * ROUNDEL_SHARE) / 2) }),
    extras,
  ]);
}
