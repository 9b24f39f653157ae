/**
 * The catalogue that the appearance tables, their art and the sample clubs share. An entry's id is
 * its position counted from 1. Stored logos, jerseys and faces refer to ids, so add at the end.
 */

/** One palette serves logos, jerseys and courts: the editors show one swatch for all three. */
export const PALETTE = {
  white: "255,255,255",
  silver: "208,216,228",
  black: "40,44,56",
  brick: "184,84,42",
  red: "210,45,55",
  sky: "92,190,240",
  pine: "31,138,112",
  green: "76,168,58",
  gold: "255,194,51",
  orange: "232,112,42",
  blue: "34,113,214",
  wine: "134,30,60",
  purple: "112,66,188",
  pink: "232,88,150",
  navy: "30,58,122",
  cream: "255,226,150",
} as const;
export type Colour = keyof typeof PALETTE;
export const COLOURS = Object.keys(PALETTE) as Colour[];

// biome-ignore format: a list of names reads better in lines
export const MARKS = [
  "ball", "bird", "mountains", "comet", "bolt", "crown", "anchor", "flame", "paw", "horse", "pine",
  "star", "tower", "rocket", "sun", "sailboat", "bull", "cat", "fish", "snowflake", "cactus",
  "sword", "skull", "planet",
] as const;
export type Mark = (typeof MARKS)[number];

// biome-ignore format: a list of names reads better in lines
export const FRAMES = [
  "shield", "roundel", "hexagon", "crest", "diamond", "badge", "seal", "plate", "wings", "laurel",
] as const;
export type Frame = (typeof FRAMES)[number];

/** How many marks and frames are open to every club. Those after them are for supporters. */
export const FREE_MARKS = 16;
export const FREE_FRAMES = 6;

/** Each union row pairs one emblem with one banner, though users combine them freely. */
export const UNION_PARTS = [
  ["fist", "swallowtail"],
  ["handshake", "pennon"],
  ["trophy", "scallop"],
  ["compass", "gonfalon"],
  ["axe", "chevron"],
  ["campfire", "split"],
  ["feather", "fringe"],
  ["clover", "stripes"],
  ["hammer", "tongue"],
  ["lighthouse", "battlement"],
  ["barbell", "tassels"],
  ["glove", "stars"],
  ["bell", "taper"],
  ["acorn", "checks"],
  ["butterfly", "halves"],
  ["peace", "saw"],
  ["island", "wave"],
  ["key", "lozenges"],
  ["heart", "flanks"],
  ["moon", "chief"],
  ["hurricane", "sash"],
  ["sneaker", "hoops"],
  ["tent", "rays"],
  ["guitar", "quarters"],
] as const;
export type UnionMark = (typeof UNION_PARTS)[number][0];
export type UnionFrame = (typeof UNION_PARTS)[number][1];

/** How many of these rows the sample unions use. The art of those after them has its own atlas. */
export const COMMON_UNION_PARTS = 8;

/** The image names of a mark or a frame: the outline that is drawn black, then its two colours. */
export const layerNames = (name: string) => [`${name}_0`, `${name}_1`, `${name}_2`] as const;

// biome-ignore format: a list of names reads better in lines
export const JERSEY_PATTERNS = [
  "classic", "panels", "yoke", "pinstripes", "hoops", "chevron", "slash", "hem", "stars", "zigzag",
  "checks", "claws",
] as const;
export type JerseyPattern = (typeof JERSEY_PATTERNS)[number];

// biome-ignore format: a list of names reads better in lines
export const FLOORS = [
  "birch", "parquet", "herringbone", "maple", "twoTone", "walnut", "ash", "sunburst",
] as const;
export type Floor = (typeof FLOORS)[number];

export const SKIN_TONES = {
  porcelain: "255,224,200",
  fair: "247,206,172",
  sand: "238,192,146",
  olive: "218,168,120",
  bronze: "192,136,90",
  chestnut: "164,108,70",
  umber: "138,88,58",
  ebony: "112,72,50",
} as const;
export type SkinTone = keyof typeof SKIN_TONES;

export const HAIR_COLOURS = {
  black: "34,29,30",
  dark: "60,42,34",
  brown: "104,68,42",
  auburn: "160,78,38",
  blond: "208,162,82",
  grey: "150,150,156",
} as const;
export type HairColour = keyof typeof HAIR_COLOURS;

/** Skin and hair share one table. */
export const AVATAR_COLOURS = [...Object.keys(SKIN_TONES), ...Object.keys(HAIR_COLOURS)] as (
  | SkinTone
  | HairColour
)[];

/** The kind decides a layer's tint; eyes have a kind that the client leaves as drawn. */
// biome-ignore format: a list of names reads better in lines
export const AVATAR_PARTS = {
  face: { kind: 1, styles: ["oval", "square", "long", "round", "chiselled", "heavy"] },
  hair: {
    kind: 2,
    styles: [
      "crop", "buzz", "fade", "flatTop", "afro", "curls", "cornrows", "locs", "sidePart", "quiff",
      "spikes", "fringe", "topKnot", "mohawk", "waves",
    ],
  },
  mouth: { kind: 3, styles: ["smile", "calm", "smirk", "full", "laugh", "wide"] },
  nose: { kind: 4, styles: ["button", "broad", "straight", "pointed", "round"] },
  brow: {
    kind: 5,
    styles: [
      "level", "arched", "keen", "thick", "raised", "stubble", "goatee", "moustache", "beard",
      "chinstrap", "tuft",
    ],
  },
  eyes: { kind: 6, styles: ["round", "almond", "narrow", "relaxed", "blue", "green"] },
} as const;
export type AvatarLayer = keyof typeof AVATAR_PARTS;
export type Style<Layer extends AvatarLayer> = (typeof AVATAR_PARTS)[Layer]["styles"][number];

const BUILDS = ["slim", "athletic", "broad"] as const;
export type Build = (typeof BUILDS)[number];

/** The client picks the body by the face's id. */
export const BUILD_OF_FACE: Record<Style<"face">, Build> = {
  oval: "athletic",
  square: "broad",
  long: "slim",
  round: "athletic",
  chiselled: "slim",
  heavy: "broad",
};

export const idOf = <Name>(catalogue: readonly Name[], name: Name) => catalogue.indexOf(name) + 1;

const IDS_PER_KIND = 10000;

export function avatarPartId<Layer extends AvatarLayer>(layer: Layer, style: Style<Layer>): number {
  const { kind, styles } = AVATAR_PARTS[layer];
  return kind * IDS_PER_KIND + idOf<string>(styles, style);
}

export const avatarImageName = (layer: AvatarLayer | "body", style: string) => `${layer}_${style}`;
