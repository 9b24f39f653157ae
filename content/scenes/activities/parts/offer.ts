/*
 * Supplies the discount mark that the activity windows share.
 */
import { type Anchors, box, color, label, type Piece } from "../../../kit";

/** A round sticker: a percentage over the word for a discount. */
export function discountSticker(at: Anchors): Piece {
  // A radius of half the width makes it round. It takes no mouse input, so it does not catch
  // presses meant for what it covers.
  const disc = { width: 84, height: 84, radius: 42, fill: color.loss, mouseEnabled: false };
  const line = { tone: "light", align: "center", bold: true } as const;
  const rim = { borderColor: color.white, borderWidth: 3 };
  return box("box_discount", { ...disc, ...rim, justify: "center", at }, [
    label("lb_discount1", { role: "heading", height: 32, ...line }),
    label("lb_discount2", { role: "small", height: 26, ...line }),
  ]);
}
