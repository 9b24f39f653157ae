/*
 * Holds the outlines of club and union crests, and turns an outline into the three layers of a
 * frame. The outlines are SVG paths and shapes on a square of 128, with optional parts for the
 * second colour. Together with a rim width, one becomes a translucent edge, the area of the first
 * colour and the parts of the second, in that order. The shapes fix no colour beyond white and
 * grey, which leaves the club's or union's colours to a tint.
 */
import type { Frame, UnionFrame } from "../../facts/appearance";
import {
  circlePath,
  clipped,
  dot,
  faded,
  fill,
  line,
  mirrored,
  repeat,
  starPath,
  transformed,
} from "../lib/shapes";
import type { Layers } from "./marks";

/**
 * Parts may overrun their area, since frameLayers clips the inlay to the field and the ornament to
 * the ground around it.
 */
interface Outline {
  /** The field, which takes the first colour; its rim takes the second. */
  field: string;
  /** Drawn in the second colour inside the field. */
  inlay?: string;
  /** Drawn in the second colour outside the field. */
  ornament?: string;
}

const CENTRE = 64;

/**
 * The pair of leaves sits 52 below the centre at 64 63. Seven pairs turn from 14 to 134 degrees up
 * the left side, and the mirror adds the right.
 */
const laurelLeaf = (index: number) =>
  transformed(
    `rotate(${14 + index * 20} 64 63) translate(64 115)`,
    fill("M4 0Q-4 -9 -15 -4Q-6 2 4 0ZM4 0Q-2 11 -14 8Q-7 -1 4 0Z"),
  );

/**
 * A field needs some margin to the edge of the square, because half of the rim and 1.2 units of
 * the pale edge lie outside it.
 */
export const CLUB_FRAMES: Record<Frame, Outline> = {
  shield: { field: "M64 7Q88 19 114 21V62C114 92 92 111 64 121C36 111 14 92 14 62V21Q40 19 64 7Z" },
  roundel: { field: circlePath(64, 64, 56) },
  hexagon: { field: "M64 6L115 35V93L64 122L13 93V35Z" },
  crest: {
    field:
      "M30 9Q48 16 64 7Q80 16 98 9L115 27Q106 42 111 66C115 96 88 108 64 121C40 108 13 96 17 66Q22 42 13 27Z",
  },
  diamond: {
    field: "M54 10Q64 2 74 10L118 54Q126 64 118 74L74 118Q64 126 54 118L10 74Q2 64 10 54Z",
  },
  badge: {
    field: "M16 9H112V72C112 102 88 120 64 120S16 102 16 72Z",
    inlay:
      fill("M16 9H112V21H16Z") +
      repeat(3, (i) => fill(starPath(51 + 13 * i, i === 1 ? 107 : 104, 5))),
  },
  seal: {
    field: circlePath(64, 64, 49),
    ornament: fill(starPath(64, 64, 62, 52, 18)),
  },
  plate: {
    field: "M22 10H106Q114 10 114 18V86L64 121L14 86V18Q14 10 22 10Z",
    inlay: line("M14 76L64 111L114 76", 3),
  },
  wings: {
    field: "M64 12L102 24V70C102 94 84 109 64 119C44 109 26 94 26 70V24Z",
    ornament: mirrored(
      CENTRE,
      fill("M27 30L2 20Q2 40 27 48ZM27 50L4 42Q6 61 27 67ZM27 69L9 64Q13 81 31 86Z"),
    ),
  },
  laurel: {
    field: circlePath(64, 61, 44),
    ornament: mirrored(CENTRE, repeat(7, laurelLeaf)) + fill(starPath(64, 9, 7)),
  },
};

const POLE = line("M14 11H114", 6) + mirrored(CENTRE, dot(11, 11, 5.5));
/**
 * The hem starts at 106 12 and Z closes the left side, so a hem that comes back to x 22 gets an
 * upright side there. Every banner keeps the pole, and further ornament is added to it. An
 * undefined inlay is fine, as frameLayers takes it for empty.
 */
const banner = (hem: string, inlay?: string, ornament = ""): Outline => ({
  field: `M22 12H106${hem}Z`,
  inlay,
  ornament: POLE + ornament,
});

/**
 * Hems are easiest to check by their way back from 106 to 22: the saw takes seven teeth of 12,
 * which is 84. The taper stops at 36 instead, so its closing side slants like the one opposite.
 * Inlays such as the flanks run on to 130 and rely on the clipping.
 */
export const UNION_FRAMES: Record<UnionFrame, Outline> = {
  swallowtail: banner("V120L64 99L22 120"),
  pennon: banner("V92L64 121L22 92"),
  scallop: banner(
    "V80C106 106 84 120 64 120S22 106 22 80",
    repeat(3, (i) => dot(52 + 12 * i, 103, 3)),
  ),
  gonfalon: banner("V106L92 118L78 104L64 121L50 104L36 118L22 106"),
  chevron: banner("V100L64 121L22 100", line("M22 87L64 108L106 87", 5)),
  split: banner("V120H76V100H52V120H22"),
  fringe: banner(
    "V104H22",
    undefined,
    repeat(9, (i) => line(`M${24 + 10 * i} 106V120`, 5)),
  ),
  stripes: banner("V100L90 119H38L22 100", line("M22 95H106M22 105H106", 4)),
  tongue: banner("V79A42 42 0 0 1 22 79", line("M32 79A32 32 0 0 0 96 79", 4)),
  battlement: banner("V120H91V107H78V120H50V107H37V120H22"),
  tassels: banner(
    "V106H22",
    undefined,
    repeat(3, (i) => line(`M${25 + 39 * i} 107V114`, 3) + dot(25 + 39 * i, 117, 5)),
  ),
  stars: banner(
    "V98L64 121L22 98",
    repeat(3, (i) => fill(starPath(46 + 18 * i, i === 1 ? 105 : 97, 7))),
  ),
  taper: banner("L92 106L64 121L36 106", line("M38 94L64 108L90 94", 4)),
  checks: banner(
    "V120H22",
    repeat(7, (i) => fill(`M${22 + 12 * i} ${96 + 12 * (i % 2)}h12v12h-12Z`)),
  ),
  halves: banner("V98L64 121L22 98", fill("M64 12H106V121H64Z")),
  saw: banner(`V106${repeat(7, () => "l-6 12l-6 -12")}`),
  wave: banner("V110Q95 126 85 112T64 112T43 112T22 110"),
  lozenges: banner(
    "V118H22",
    repeat(4, (i) => fill(`M${31 + 22 * i} 94l9 10l-9 10l-9 -10Z`)),
  ),
  flanks: banner("V108L64 121L22 108", line("M32 12V130M96 12V130", 5)),
  chief: banner("V120L64 106L22 120", fill("M22 12H106V27H22Z")),
  sash: banner("V120H22", line("M16 84L70 130M16 98L54 130", 5)),
  hoops: banner(
    "V120H22",
    repeat(3, (i) => line(circlePath(44 + 20 * i, 104, 8), 3)),
  ),
  rays: banner(
    "V104A80 80 0 0 1 22 104",
    repeat(5, (i) => line(`M64 125L${20 + 22 * i} 84`, 4)),
  ),
  quarters: banner("V112L64 121L22 112", fill("M22 12H64V60H22ZM64 60H106V121H64Z")),
};

/** The shades in the field keep the rim visible where both have the same colour. */
export function frameLayers({ field, inlay = "", ornament = "" }: Outline, rim: number): Layers {
  const edge = line(field, rim);
  // The ornament goes into the last layer, over the field. Uncut, the seal's star of 62 would
  // cover its field of 49.
  const outside = clipped("outside", `M0 0H128V128H0Z${field}`, ornament);
  const keyline = `<g stroke="#fff" stroke-width="2.4" stroke-linejoin="round">${ornament}</g>`;
  // This stroke is 3.5 wider than the rim, so 1.75 units of the darker grey show along the rim's
  // inner side. The right half is slightly darker than the left.
  const shades = fill("M64 0H128V128H64Z", "#f0f0f0") + line(field, rim + 3.5, "#d2d2d2");
  // The rim comes last in its layer, to cover the inlay's ends at the field's border. In the first
  // layer the wider stroke leaves a pale edge of 1.2 around the rim.
  return [
    faded(0.3, fill(field) + line(field, rim + 2.4) + keyline),
    fill(field) + clipped("field", field, shades),
    outside + clipped("field", field, inlay) + edge,
  ];
}
