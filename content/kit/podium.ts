/*
 * Builds the winners' podium as three columns on a pale band, with only the place numbers written
 * in and the logos and names left empty.
 */
import { column, row } from "./layout";
import { clubLogo, hero } from "./pictures";
import type { Piece } from "./piece";
import { label } from "./text";
import { color, radius, space } from "./theme";

/** From left to right. */
const STEPS = [
  { place: 2, height: 72, fill: "#C3CEDF" },
  { place: 1, height: 96, fill: color.gold },
  { place: 3, height: 56, fill: "#E3A572" },
];

/** The best three clubs of a ranking, for `drawPodium`. */
export function podium(name: string): Piece {
  // Names follow the place, not the position, so "box_place2" is leftmost. The tallest column
  // takes 88 + 4 + 30 + 4 + 96 = 222 of the band's 240.
  const steps = STEPS.map(({ place, height, fill }) =>
    column({ name: `box_place${place}`, width: 200, gap: 4 }, [
      clubLogo("spt_logo", place === 1 ? 88 : 72, { self: "center" }),
      label("lb_club", { overflow: "hidden", role: "small", bold: true, align: "center" }),
      column({ height, fill, radius: [radius.button, radius.button, 0, 0], justify: "center" }, [
        label(undefined, { text: String(place), role: "title", align: "center" }),
      ]),
    ]),
  );
  // Aligning the ends gives the columns one floor, so their unequal heights show as steps.
  return hero({ name, height: 240, justify: "end" }, [
    row({ justify: "center", items: "end", gap: space.tight }, steps),
  ]);
}
