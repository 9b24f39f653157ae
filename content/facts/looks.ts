/** Logos, jerseys, courts and faces that look good, as the values that a server would send. */
import { BuildSupporterValue } from "../../src/qz/tools/jerseyCodec";
import { type LogoParam, packLogo } from "../../src/qz/tools/logoCodec";
import {
  AVATAR_COLOURS,
  AVATAR_PARTS,
  type AvatarLayer,
  avatarPartId,
  COLOURS,
  type Colour,
  FLOORS,
  FRAMES,
  FREE_FRAMES,
  type Frame,
  type HairColour,
  idOf,
  JERSEY_PATTERNS,
  MARKS,
  type Mark,
  type SkinTone,
  type Style,
} from "./appearance";

/** Uniform in [0, 1). */
export type Random = () => number;

/**
 * Three numbers that each pack several choices: `logo` comes from packLogo, while `jersey` and
 * `court` both come from styleValue and share one format.
 */
export interface Look {
  logo: number;
  jersey: number;
  court: number;
}

export interface ClubLook extends Look {
  name: string;
}

/**
 * The first two colours dress the frame of the logo and the last two its mark. Field and rim also
 * decide the jersey and court.
 */
type Scheme = readonly [field: Colour, rim: Colour, mark: Colour, accent: Colour];
type Design = readonly [name: string, mark: Mark, frame: Frame, ...Scheme];

/**
 * Order matters. The first ten rows become the league and must not repeat a mark, frame or field
 * colour among themselves, and the first nine also colour the preset logos. A row's index chooses
 * its jersey pattern and floor, so inserting a row changes the look of the clubs after it.
 */
const DESIGNS: readonly Design[] = [
  ["Harbor Falcons", "bird", "shield", "orange", "white", "white", "cream"],
  ["Summit Pines", "mountains", "roundel", "pine", "cream", "cream", "white"],
  ["Delta Comets", "comet", "hexagon", "purple", "gold", "white", "gold"],
  ["Ironvale Bolts", "bolt", "diamond", "black", "gold", "gold", "cream"],
  ["Crestmoor Royals", "crown", "crest", "blue", "white", "gold", "cream"],
  ["Bayline Mariners", "anchor", "seal", "navy", "sky", "white", "sky"],
  ["Cinder Blaze", "flame", "plate", "red", "white", "cream", "gold"],
  ["Northgate Wolves", "paw", "badge", "wine", "silver", "white", "silver"],
  ["Prairie Colts", "horse", "laurel", "green", "gold", "white", "cream"],
  ["Skyport Orbit", "rocket", "wings", "sky", "white", "white", "gold"],
  ["Mesa Thorns", "cactus", "hexagon", "brick", "cream", "cream", "gold"],
  ["Frostholm Flurry", "snowflake", "diamond", "blue", "white", "white", "sky"],
  ["Solana Rays", "sun", "roundel", "red", "gold", "cream", "gold"],
  ["Stonekeep Guards", "tower", "shield", "black", "silver", "white", "silver"],
  ["Coral Snappers", "fish", "seal", "pink", "white", "white", "cream"],
  ["Timber Rangers", "pine", "badge", "pine", "white", "white", "silver"],
  ["Redrock Longhorns", "bull", "plate", "wine", "gold", "white", "gold"],
  ["Midnight Lynx", "cat", "crest", "purple", "silver", "white", "silver"],
  ["Windward Skippers", "sailboat", "roundel", "blue", "white", "white", "gold"],
  ["Polaris Stars", "star", "wings", "navy", "gold", "gold", "cream"],
  ["Ashford Blades", "sword", "shield", "red", "silver", "white", "gold"],
  ["Blackreef Corsairs", "skull", "hexagon", "black", "red", "white", "silver"],
  ["Nova Voyagers", "planet", "laurel", "navy", "silver", "sky", "white"],
  ["Union Street Hoops", "ball", "seal", "green", "white", "white", "cream"],
  ["Amber Monarchs", "crown", "badge", "gold", "navy", "navy", "blue"],
  ["Glacier Peaks", "mountains", "plate", "sky", "navy", "white", "cream"],
  ["Riverton Herons", "bird", "laurel", "pine", "white", "white", "gold"],
  ["Voltage City", "bolt", "roundel", "pink", "cream", "white", "cream"],
  ["Eastwick Embers", "flame", "diamond", "navy", "orange", "gold", "orange"],
  ["Oakridge Bears", "paw", "crest", "brick", "gold", "cream", "white"],
  ["Lakeshore Pikes", "fish", "crest", "green", "silver", "white", "gold"],
  ["Highmoor Hunters", "horse", "shield", "purple", "white", "white", "gold"],
  ["Quayside Cranes", "anchor", "badge", "red", "cream", "white", "cream"],
  ["Duskwater Owls", "bird", "plate", "black", "sky", "sky", "white"],
  ["Marble Hill Aces", "star", "diamond", "wine", "cream", "white", "gold"],
];

const colourId = (colour: Colour) => idOf(COLOURS, colour);

function logoParts(mark: Mark, frame: Frame, [field, rim, main, accent]: Scheme): LogoParam {
  return {
    head_logo_id: idOf(MARKS, mark),
    head_logo_color1: colourId(main),
    head_logo_color2: colourId(accent),
    frame_logo_id: idOf(FRAMES, frame),
    frame_logo_color1: colourId(field),
    frame_logo_color2: colourId(rim),
  };
}

/**
 * One side of a jersey, or one half of a court value. The pattern is a number counted from 1, not
 * an index.
 */
type Half = readonly [pattern: number, primary: Colour, secondary: Colour];

function styleValue(home: Half, away: Half): number {
  return BuildSupporterValue({
    home_pattern: home[0],
    home_pcolor: colourId(home[1]),
    home_scolor: colourId(home[2]),
    away_pattern: away[0],
    away_pcolor: colourId(away[1]),
    away_scolor: colourId(away[2]),
  });
}

/**
 * The home side wears white and the visitors their colour, as in the jersey editor, so that two
 * clubs never clash.
 */
function look(mark: Mark, frame: Frame, scheme: Scheme, variant: number): Look {
  const [field, rim] = scheme;
  // The lane takes the rim colour unless that is white or cream, when it falls back to the field.
  // Purple with gold gives a gold lane; orange with white gives an orange one, which still stands
  // out because the floor below swaps orange for brick.
  const lane = rim === "white" || rim === "cream" ? field : rim;
  // Gold and sky are paired with navy instead of white, on both the home and the away jersey.
  const isLight = field === "gold" || field === "sky";
  const pattern = (variant % JERSEY_PATTERNS.length) + 1;
  // Variant 0 gets maple, and each step moves to the next floor, wrapping round at the end of the
  // list. Adding 1 turns the index into an id.
  const floor = ((variant + FLOORS.indexOf("maple")) % FLOORS.length) + 1;
  const coloured: Half = [pattern, field, isLight ? "navy" : "white"];
  const white: Half = [pattern, "white", isLight ? "navy" : field];
  // The court borrows the jersey format: the floor number sits in the home pattern, followed by
  // the floor and lane colours. The away half is a constant filler.
  return {
    logo: packLogo(logoParts(mark, frame, scheme)),
    jersey: styleValue(white, coloured),
    court: styleValue([floor, field === "orange" ? "brick" : field, lane], [1, "white", "white"]),
  };
}

const clubs = DESIGNS.map(([name, mark, frame, ...scheme], index) => ({
  name,
  ...look(mark, frame, scheme, index),
}));

const LEAGUE_SIZE = 10;
/**
 * Must not exceed the number of rows in DESIGNS, or the slice would come out shorter than the
 * range of preset ids.
 */
const PRESET_COUNT = 9;

/** No two share a mark, a frame or a colour. The first user takes over the first club. */
export const LEAGUE_CLUBS: readonly ClubLook[] = clubs.slice(0, LEAGUE_SIZE);
export const OUTSIDE_CLUBS: readonly ClubLook[] = clubs.slice(LEAGUE_SIZE);

/** What the logo ids 1 to 9 stand for: a ball on each free frame, in the league's colours. */
export const PRESET_LOGOS: readonly LogoParam[] = DESIGNS.slice(0, PRESET_COUNT).map(
  ([, , , ...scheme], index) => logoParts("ball", FRAMES[index % FREE_FRAMES], scheme),
);

/**
 * Relies on `random` staying below 1 and on a list with entries; otherwise the result is undefined
 * despite its type. Repeating an item raises its odds: "dark" appears twice among four complexions
 * and so comes up half the time.
 */
function pick<Item>(random: Random, items: readonly Item[]): Item {
  return items[Math.floor(random() * items.length)];
}

/** For clubs beyond the named ones: any mark and frame in a proven colour scheme. */
export function randomLook(random: Random): Look {
  // Leaves out the first design, so the colours of the first user's club are not handed out as a
  // set again.
  const [, , , ...scheme] = pick(random, DESIGNS.slice(1));
  // The range is a multiple of both list lengths, so the remainders taken in look() make every
  // pattern equally likely, and every floor too.
  const variant = Math.floor(random() * JERSEY_PATTERNS.length * FLOORS.length);
  return look(pick(random, MARKS), pick(random, FRAMES), scheme, variant);
}

interface Features {
  skin: readonly SkinTone[];
  hairColour: readonly HairColour[];
  hair: readonly Style<"hair">[];
  eyes: readonly Style<"eyes">[];
}

/**
 * Repeated hair colours are weights: in the light set, brown and blond each have two chances in
 * seven. `as const` keeps the literal names and `satisfies` checks them against Features without
 * widening the keys that Complexion is made from.
 */
const COMPLEXIONS = {
  light: {
    skin: ["porcelain", "fair"],
    hairColour: ["black", "dark", "brown", "brown", "auburn", "blond", "blond"],
    hair: [
      "crop",
      "buzz",
      "fade",
      "curls",
      "sidePart",
      "quiff",
      "spikes",
      "fringe",
      "topKnot",
      "waves",
    ],
    eyes: AVATAR_PARTS.eyes.styles,
  },
  medium: {
    skin: ["fair", "sand", "olive"],
    hairColour: ["black", "black", "dark"],
    hair: ["crop", "buzz", "fade", "sidePart", "quiff", "spikes", "fringe", "topKnot", "mohawk"],
    eyes: ["round", "almond", "narrow", "relaxed"],
  },
  dark: {
    skin: ["bronze", "chestnut", "umber", "ebony"],
    hairColour: ["black", "black", "dark"],
    hair: ["crop", "buzz", "fade", "flatTop", "afro", "curls", "cornrows", "locs", "mohawk"],
    eyes: ["round", "almond", "relaxed"],
  },
} as const satisfies Record<string, Features>;

export type Complexion = keyof typeof COMPLEXIONS;

const BALD_SHARE = 0.05;

/** The nine numbers of a face: two colours, six layers from the bottom up, and one unused. */
export function randomAvatar(
  random: Random,
  complexion: Complexion = pick(random, ["light", "medium", "dark", "dark"]),
): number[] {
  const features: Features = COMPLEXIONS[complexion];
  // The type parameter ties the styles to their layer, so a hair style cannot be passed for the
  // eyes. Without a list, the part is drawn from every style of its layer.
  const part = <Layer extends AvatarLayer>(
    layer: Layer,
    styles: readonly Style<Layer>[] = AVATAR_PARTS[layer].styles,
  ) => avatarPartId(layer, pick(random, styles));
  // Position gives each number its meaning, and the order also fixes the sequence of draws. A bald
  // face has 0 for hair and skips the hair draw, so it uses one random number fewer; with a seeded
  // generator, reordering these entries would change the faces produced.
  return [
    idOf(AVATAR_COLOURS, pick(random, features.skin)),
    idOf(AVATAR_COLOURS, pick(random, features.hairColour)),
    part("face"),
    part("brow"),
    part("eyes", features.eyes),
    part("nose"),
    part("mouth"),
    random() < BALD_SHARE ? 0 : part("hair", features.hair),
    0,
  ];
}
