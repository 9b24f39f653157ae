/*
 * Draws the two states of a medal socket, one with a lock and one with a plus, on discs of the
 * same size.
 */
import { art, icon, type Picture, picture } from "../define";
import { color } from "../kit";

/** Opaque, since the medal tab lays one of these over the other. */
function socket(fill: string, mark: string): Picture {
  // Radius and half the stroke make 46.5, which stays inside the 48 pixels from centre to edge.
  const disc = `<circle cx="48" cy="48" r="45" fill="${fill}" stroke="${color.mutedOnNavy}" stroke-width="3"/>`;
  return picture(96, 96, disc + mark);
}

/**
 * Centres the icon: 27 + 42 / 2 = 48.
 */
const MARK = { x: 27, y: 27, size: 42 };

export default art({
  "ui/honorskill/honorskill_0_1.png": socket(
    color.track,
    icon("lock-simple", { ...MARK, color: color.muted }),
  ),
  "ui/honorskill/honorskill_0_2.png": socket(
    color.stripe,
    icon("plus", { ...MARK, color: color.action, weight: "bold" }),
  ),
});
