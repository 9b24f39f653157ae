import { COURT, LANE } from "../../../art/identity/floors";
import { box, CENTER, COVER, clubLogo, image, type Piece } from "../../../kit";

const PAINT = "ui/live/court_paint.png";
const APRON = 20;

/** The whole court in small, made of the layers that a match is played on. */
export function courtPreview(width: number): Piece {
  const scale = (width - 2 * APRON) / COURT.width;
  const floor = { width: COURT.width * scale, height: COURT.height * scale, at: CENTER };
  const strip = (LANE.width - LANE.innerWidth) / 2;
  const paint = (end: "left" | "right", area: number, across: number, offset: number) =>
    image(`pattern_color${area}`, {
      skin: PAINT,
      width: LANE.length * scale,
      // The strips reach under the middle, so that no seam shows at this size.
      height: across * scale,
      at: { [end]: APRON, centerY: offset * scale },
    });
  const lane = (end: "left" | "right", upper: number, centre: number, lower: number) => {
    const offset = LANE.width / 2 - strip;
    return [
      paint(end, upper, 2 * strip, -offset),
      paint(end, lower, 2 * strip, offset),
      paint(end, centre, LANE.innerWidth, 0),
    ];
  };
  return box("pattern_box", { width, height: Math.round(floor.height) + 2 * APRON }, [
    image("pattern_color11", { skin: PAINT, at: COVER }),
    image("pattern", floor),
    lane("left", 12, 21, 13),
    lane("right", 15, 22, 14),
    image(undefined, { ...floor, skin: "ui/live/court_lines.png" }),
    clubLogo("spr_logo", 64, { at: CENTER }),
  ]);
}
