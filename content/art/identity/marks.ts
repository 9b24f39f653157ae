/*
 * Turns a named icon and a region of its grid into the three layers of a logo: a translucent
 * outline, the whole icon, and the part of the icon that takes a second colour. The two tables
 * pair each mark with its icon and region, and `emblemLayers` does the drawing. All regions are
 * cut with the even-odd rule, which several of them rely on for holes. The layers share one
 * placement, so they line up when stacked.
 */
import { ICON_GRID, icon } from "../../define";
import type { Mark, UnionMark } from "../../facts/appearance";
import { circlePath, clipped, faded, transformed, WHITE } from "../lib/shapes";

/** The outline, which the client draws black, and the layers of the two colours. */
export type Layers = readonly [outline: string, primary: string, secondary: string];

/**
 * The side of the square in which `emblemLayers` centres an emblem horizontally.
 */
export const LOGO_SIZE = 128;

interface Emblem {
  /**
   * The icon's name in the icon set, which may differ from the mark's key: `moon` uses
   * `moon-stars`, `bull` uses `cow`.
   */
  glyph: string;
  /** The region of the icon, on its own grid, that takes the second colour. */
  accent: string;
}

/**
 * Suits symmetrical icons, which then look lit from one side.
 */
const RIGHT_HALF = "M128 0H256V256H128Z";
/**
 * `below(160)` covers y = 160 to 256 over the full width, since y grows downwards; `above(84)`
 * covers y = 0 to 84.
 */
const below = (y: number) => `M0 ${y}H256V256H0Z`;
const above = (y: number) => `M0 0H256V${y}H0Z`;

/**
 * A region may spill far beyond the icon, as it only clips the icon's own shape; what matters is
 * where its edge crosses the glyph. Even-odd filling makes a circle inside a full square colour
 * everything but the circle (`comet`, `sun`), and two concentric circles a ring (`snowflake`). The
 * five triangles of `star` meet at 128, 132 and each take half of an arm, which gives a faceted
 * look.
 */
export const CLUB_EMBLEMS: Record<Mark, Emblem> = {
  ball: { glyph: "basketball", accent: "M0 0H128V256H256V128H0Z" },
  bird: { glyph: "bird", accent: "M213 40H256V110H213Z" },
  mountains: { glyph: "mountains", accent: circlePath(164, 52, 32) },
  comet: { glyph: "meteor", accent: `M0 0H256V256H0Z${circlePath(96, 160, 62)}` },
  bolt: { glyph: "lightning", accent: "M190 0H256V256H66Z" },
  crown: { glyph: "crown", accent: RIGHT_HALF },
  anchor: { glyph: "anchor", accent: above(84) },
  flame: { glyph: "fire", accent: "M130 0C190 110 100 130 128 256H256V0Z" },
  paw: { glyph: "paw-print", accent: "M0 0H256V150H184L160 100H96L72 150H0Z" },
  horse: { glyph: "horse", accent: "M130 0C215 70 215 170 130 256H256V0Z" },
  pine: { glyph: "tree-evergreen", accent: RIGHT_HALF },
  star: {
    glyph: "star",
    accent:
      "M128 132V0L170 70ZM128 132L250 92L195 154ZM128 132L204 236L128 204ZM128 132L52 236L58 154ZM128 132L6 92L86 70Z",
  },
  tower: { glyph: "castle-turret", accent: RIGHT_HALF },
  rocket: { glyph: "rocket-launch", accent: "M0 142H72L114 184V256H0Z" },
  sun: { glyph: "sun", accent: `M0 0H256V256H0Z${circlePath(128, 128, 68)}` },
  sailboat: { glyph: "sailboat", accent: below(160) },
  bull: { glyph: "cow", accent: above(70) },
  cat: { glyph: "cat", accent: RIGHT_HALF },
  fish: { glyph: "fish", accent: "M0 0L256 256H0Z" },
  snowflake: { glyph: "snowflake", accent: circlePath(128, 128, 128) + circlePath(128, 128, 92) },
  cactus: { glyph: "cactus", accent: below(206) },
  sword: { glyph: "sword", accent: "M0 60L196 256H0Z" },
  skull: { glyph: "skull", accent: RIGHT_HALF },
  planet: { glyph: "planet", accent: "M0 205Q150 170 256 50V256H0Z" },
};

export const UNION_EMBLEMS: Record<UnionMark, Emblem> = {
  fist: { glyph: "hand-fist", accent: below(176) },
  handshake: { glyph: "handshake", accent: RIGHT_HALF },
  trophy: { glyph: "trophy", accent: RIGHT_HALF },
  compass: { glyph: "compass-rose", accent: "M0 0H128V256H256V128H0Z" },
  axe: { glyph: "axe", accent: "M0 0L256 256H0Z" },
  campfire: { glyph: "campfire", accent: below(166) },
  feather: { glyph: "feather", accent: "M256 0V256H0Z" },
  clover: { glyph: "clover", accent: RIGHT_HALF },
  hammer: { glyph: "hammer", accent: below(120) },
  lighthouse: { glyph: "lighthouse", accent: RIGHT_HALF },
  barbell: { glyph: "barbell", accent: RIGHT_HALF },
  glove: { glyph: "boxing-glove", accent: below(176) },
  bell: { glyph: "bell", accent: RIGHT_HALF },
  acorn: { glyph: "acorn", accent: above(110) },
  butterfly: { glyph: "butterfly", accent: RIGHT_HALF },
  peace: { glyph: "hand-peace", accent: below(150) },
  island: { glyph: "island", accent: below(170) },
  key: { glyph: "key", accent: "M0 0L256 256H0Z" },
  heart: { glyph: "heart", accent: RIGHT_HALF },
  moon: { glyph: "moon-stars", accent: "M150 0H256V110H150Z" },
  hurricane: { glyph: "hurricane", accent: RIGHT_HALF },
  sneaker: { glyph: "sneaker", accent: below(170) },
  tent: { glyph: "tent", accent: RIGHT_HALF },
  guitar: { glyph: "guitar", accent: "M0 0L256 256H0Z" },
};

/** The outline is translucent, so it reads as a darker tone of whatever field lies beneath. */
export function emblemLayers({ glyph, accent }: Emblem, size: number, centreY: number): Layers {
  // Drawn at the full grid size from the origin, so that the accent's coordinates fit it without
  // conversion. All scaling is left to `placed`.
  const shape = icon(glyph, { x: 0, y: 0, size: ICON_GRID, color: WHITE });
  // The scale applies to the body first and the translation after it, so the offsets are in logo
  // units. A size of 80 with `centreY` 60 moves the icon to 24, 20 and scales it by 80 /
  // `ICON_GRID`.
  const placed = (body: string) =>
    transformed(
      `translate(${(LOGO_SIZE - size) / 2} ${centreY - size / 2}) scale(${size / ICON_GRID})`,
      body,
    );
  // The stroke straddles the edge, so 14 widens the shape by 7 grid units on each side, and it
  // shrinks along with the emblem.
  const widened = `<g stroke="${WHITE}" stroke-width="14" stroke-linejoin="round">${shape}</g>`;
  // The second copy, 5 units lower, thickens the outline at the foot. `faded` wraps both copies in
  // one group, so their overlap is no darker than the rest. The second layer is the whole icon,
  // not the remainder, so no gap opens along the accent's edge.
  return [
    placed(faded(0.32, widened + transformed("translate(0 5)", widened))),
    placed(shape),
    placed(clipped("accent", accent, shape)),
  ];
}
