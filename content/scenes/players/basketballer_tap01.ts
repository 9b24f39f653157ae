/*
 * Builds the attributes tab: a base line, then three main lines with four parts each.
 */
import { box, label, type Piece, row } from "../../kit";
import { baseLine, levelBar, mainLine, SIDES } from "./parts/attributes";
import { playerTab } from "./parts/playerWindow";

/**
 * The names inside repeat in each part, and "box_pow_child1" to "box_pow_child4" repeat in each
 * line, so a lookup has to go through the line and then the part.
 */
function parts(place: number): Piece {
  const side = (side: number) =>
    row({ gap: 8 }, [
      label(`lb_pow${side}_name`, { fontSize: 22, tone: "muted" }),
      levelBar(`pgb_pow${side}`, { width: 88, height: 10 }),
      label(`lb_pow${side}_num`, { fontSize: 22, bold: true, align: "right", width: 38 }),
    ]);
  return box(`box_pow_child${place}`, { direction: "row", gap: 32, height: 32 }, SIDES.map(side));
}

export default playerTab({}, [
  baseLine(),
  [2, 3, 4].map((line) => mainLine(line, [1, 2, 3, 4].map(parts))),
]);
