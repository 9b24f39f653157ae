// A frame is drawn around a roundel that the scenes lay over its middle.
import { icon } from "../../define";
import { verticalGradient } from "../lib/gradient";

/**
 * The hand-written paths and circles assume 160 and a middle of 80. Only `polygon`, `mirrored` and
 * the banner's horizontal position follow this value.
 */
export const FRAME_SIZE = 160;
const MIDDLE = FRAME_SIZE / 2;

/**
 * `light` and `body` are the two colours of the rim's gradient; `edge` outlines the shapes and
 * fills the star banner.
 */
export interface Metal {
  light: string;
  body: string;
  edge: string;
}

/** From the first grade to the last. */
export const METALS: Metal[] = [
  { light: "#F0BC8C", body: "#B9733A", edge: "#7C4519" },
  { light: "#FFFFFF", body: "#A9B6CA", edge: "#66738A" },
  { light: "#FFEDA6", body: "#F2AE12", edge: "#A86C00" },
  { light: "#B5F7D2", body: "#22B573", edge: "#0E6E44" },
  { light: "#C4EBFF", body: "#3A9BF0", edge: "#1555A6" },
  { light: "#FFC9DF", body: "#E8397D", edge: "#96154A" },
];

/**
 * The third metal, the default for laurels and crowns and the source of the stars' colour.
 */
const [, , GOLD] = METALS;

/**
 * A closed path through `corners` points, whose distances from the middle alternate between
 * `radii`.
 */
function polygon(corners: number, ...radii: number[]): string {
  const points = Array.from({ length: corners }, (_, index) => {
    // Starts at the top and goes clockwise; the cosine is subtracted because y grows downwards.
    // The octagon's first point is therefore 80.0 9.0.
    const angle = (2 * Math.PI * index) / corners;
    // The radii repeat in turn, so `corners` should be a multiple of their number or the pattern
    // breaks where the path closes.
    const radius = radii[index % radii.length];
    return [MIDDLE + radius * Math.sin(angle), MIDDLE - radius * Math.cos(angle)]
      .map((value) => value.toFixed(1))
      .join(" ");
  });
  return `M${points.join("L")}z`;
}

/**
 * The burst has 12 points, as its 24 corners alternate between two radii. The star cycles through
 * four: long points at 76, shorter ones at 67 and notches at 60 between them. The disc's arc ends
 * .01 beside its start because SVG draws no arc between identical points.
 */
export const SHAPES = {
  burst: polygon(24, 73, 63),
  shield: "M80 9c17 10 38 14 61 14v59c0 34-27 58-61 70-34-12-61-36-61-70V23c23 0 44-4 61-14z",
  hexagon: polygon(6, 72),
  star: polygon(16, 76, 60, 67, 60),
  disc: "M80 12a68 68 0 1 0 .01 0z",
  octagon: polygon(8, 71),
};

/**
 * The matrix maps x to 160 - x, so the copy is a reflection in the vertical middle line.
 */
function mirrored(left: string): string {
  return `${left}<g transform="matrix(-1 0 0 1 ${FRAME_SIZE} 0)">${left}</g>`;
}

/**
 * Each leaf starts at the foot, is tilted by -24 degrees about its own centre and is then swung
 * clockwise about the middle, up the left side. SVG applies the rightmost transform first.
 */
export function laurels({ light, edge }: Metal = GOLD): string {
  const leaves = [32, 48, 64, 80, 96, 112].map(
    (angle) =>
      `<ellipse cx="80" cy="149" rx="13" ry="5.5" transform="rotate(${angle} 80 80) rotate(-24 80 149)"
        fill="${light}" stroke="${edge}" stroke-width="1.5"/>`,
  );
  return mirrored(leaves.join(""));
}

export function crown({ light, edge }: Metal = GOLD): string {
  return `<path d="m58 29-5-21 15 9 12-14 12 14 15-9-5 21z" fill="${light}" stroke="${edge}"
    stroke-width="2.5" stroke-linejoin="round"/>`;
}

/** One star for each grade, on a banner across the foot. */
export function starBanner(count: number, { edge }: Metal): string {
  // Three stars give left = 80 - 21 = 59, with stars at 59, 73 and 87 on a banner from 50 to 110.
  // The 9 pixels of margin on each side keep it centred for any count.
  const star = 14;
  const left = MIDDLE - (count * star) / 2;
  const stars = Array.from({ length: count }, (_, index) =>
    icon("star", { x: left + index * star, y: 138, size: star, color: GOLD.light }),
  );
  return `<rect x="${left - 9}" y="135" width="${count * star + 18}" height="21" rx="10.5" fill="${edge}"/>${stars.join("")}`;
}

/** A metal rim around a band of enamel. */
export function plate(shape: string, { light, body, edge }: Metal, enamel: string): string {
  return `${verticalGradient("metal", light, body)}
    <path d="${shape}" fill="url(#metal)" stroke="${edge}" stroke-width="3" stroke-linejoin="round"/>
    <circle cx="80" cy="80" r="55" fill="${enamel}" stroke="${edge}" stroke-width="2"/>`;
}
