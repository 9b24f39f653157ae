import { clamp } from "../../src/engine/display/geometry";
import { EPlayerAttr as Attr } from "../../src/qz/QGameEnum";

export type AttributeName = keyof typeof Attr;
/** Weights that add up to 100. */
export type Mix = Partial<Record<AttributeName, number>>;
export type Mixes = Partial<Record<AttributeName, Mix>>;

/** The composite ratings. A mix uses only basic attributes and the ratings above it. */
export const RATING_MIXES: Mixes = {
  InsideScoring: { InsideShot: 40, Layup: 30, Hook: 15, FadeAway: 15 },
  OutsideScoring: { JumpShot2: 35, JumpShot3: 35, FreeThrow: 15, Pullup: 15 },
  OffensiveFundamental: { ShotIQ: 30, Offball: 20, PickRoll: 20, Screen: 15, FastBreak: 15 },
  Playmaking: { Passing: 35, Handing: 25, PassVison: 25, Driving: 15 },
  InsideDefense: { InsideDef: 45, Block: 30, HelpDefence: 15, Charge: 10 },
  OutsideDefense: { OutsideDef: 45, Steal: 25, ShotContest: 20, React: 10 },
  DefensiveFundamental: { DefenceIQ: 45, Transition: 30, DefendFoul: 25 },
  Rebounding2: { Rebounding: 50, OffensiveRebound: 25, BoxOut: 25 },
  Physical: { Speed: 30, Strength: 30, Stamina: 25, Dunk: 15 },
  Offense: { InsideScoring: 30, OutsideScoring: 30, Playmaking: 25, OffensiveFundamental: 15 },
  Defense: { InsideDefense: 30, OutsideDefense: 30, Rebounding2: 25, DefensiveFundamental: 15 },
  Overall: { Offense: 45, Defense: 40, Physical: 15 },
};

export const POSITION_MIXES: Mixes = {
  AbilityPG: { Playmaking: 45, OutsideScoring: 20, OutsideDefense: 20, Speed: 15 },
  AbilitySG: { OutsideScoring: 45, OutsideDefense: 30, Playmaking: 15, Speed: 10 },
  AbilitySF: { OutsideDefense: 30, InsideScoring: 30, OutsideScoring: 25, Physical: 15 },
  AbilityPF: { InsideScoring: 40, Rebounding2: 30, InsideDefense: 15, Physical: 15 },
  AbilityC: { InsideDefense: 40, Rebounding2: 30, InsideScoring: 15, Strength: 15 },
};

/**
 * A player's daily wages in gold, by the cube of his overall rating. At this rate a new club can
 * pay the wages of anyone whom it can buy; the market asks about fifty days' wages for a player.
 */
export const SALARY_PER_CUBED_POINT = 0.01;

/** The six ratings that have a potential of their own, and the attribute that holds it. */
export const POTENTIAL_OF = {
  InsideScoring: Attr.Spare1,
  OutsideScoring: Attr.Spare2,
  Playmaking: Attr.Spare3,
  InsideDefense: Attr.Spare4,
  OutsideDefense: Attr.Spare5,
  Rebounding2: Attr.Spare6,
};

export type SkillGroup = keyof typeof POTENTIAL_OF;
export const SKILL_GROUPS = Object.keys(POTENTIAL_OF) as SkillGroup[];

export type Position = "PG" | "SG" | "SF" | "PF" | "C";

/** Points above or below a player's level, for the attributes of each group. */
const LEANINGS: Record<Position, Partial<Record<SkillGroup, number>>> = {
  PG: {
    Playmaking: 14,
    OutsideScoring: 4,
    OutsideDefense: 4,
    InsideDefense: -11,
    Rebounding2: -11,
  },
  SG: {
    OutsideScoring: 14,
    OutsideDefense: 7,
    InsideScoring: -4,
    InsideDefense: -9,
    Rebounding2: -8,
  },
  SF: { OutsideDefense: 9, InsideScoring: 9, Playmaking: -7, InsideDefense: -6, Rebounding2: -5 },
  PF: { InsideScoring: 12, Rebounding2: 9, OutsideScoring: -6, Playmaking: -9, OutsideDefense: -6 },
  C: {
    InsideDefense: 15,
    Rebounding2: 12,
    OutsideScoring: -12,
    Playmaking: -9,
    OutsideDefense: -6,
  },
};

/** Points by which one attribute strays from what the position suggests. */
const QUIRK = 5;

export function mixEntries<Value>(mix: Partial<Record<AttributeName, Value>>): [Attr, Value][] {
  return Object.entries(mix).map(([name, value]) => [Attr[name as AttributeName], value]);
}

/**
 * Brings the composite and position ratings of an attribute array up to date, in place. Whatever a
 * player learns, he stays best at the two positions that he had, so that he still fits his lineup.
 * No position ties with these two, as the client's screens rank equal positions in different ways.
 */
export function deriveRatings(attributes: number[]): void {
  const positions = mixEntries(POSITION_MIXES).map(([rating]) => rating);
  const bestTwo = (ratings: Attr[]) =>
    [...ratings].sort((a, b) => attributes[b] - attributes[a]).slice(0, 2);
  const known = bestTwo(positions.filter((rating) => attributes[rating] > 0));
  for (const [rating, mix] of mixEntries({ ...RATING_MIXES, ...POSITION_MIXES })) {
    const sum = mixEntries(mix).reduce((total, [id, weight]) => total + attributes[id] * weight, 0);
    attributes[rating] = Math.round(sum / 100);
  }
  const [first, second] = bestTwo(known.length > 0 ? known : positions);
  const lower = (rating: Attr, limit: Attr) => {
    attributes[rating] = Math.min(attributes[rating], attributes[limit] - 1);
  };
  lower(second, first);
  for (const rating of positions) if (rating !== first && rating !== second) lower(rating, second);
}

/**
 * The attribute array, in hundredths, of a plausible player whose overall rating is close to
 * `overall` points. `random` gives numbers from 0 to 1.
 */
export function playerAttributes(
  position: Position,
  overall: number,
  potential: number,
  random: () => number,
): number[] {
  const attributes = new Array<number>(Attr.End).fill(0);
  for (let id = Attr.Speed; id <= Attr.Transition; id++) {
    const group = SKILL_GROUPS.find((name) => Attr[id] in (RATING_MIXES[name] ?? {}));
    const leaning = (group && LEANINGS[position][group]) ?? 0;
    attributes[id] = hundredths(overall + leaning + QUIRK * (2 * random() - 1));
  }
  deriveRatings(attributes);
  const growth = Math.max(0, potential - attributes[Attr.Overall] / 100);
  const grown = (rating: Attr) => hundredths(attributes[rating] / 100 + growth);
  for (const group of SKILL_GROUPS) attributes[POTENTIAL_OF[group]] = grown(Attr[group]);
  attributes[Attr.Spare20] = grown(Attr.Overall);
  return attributes;
}

function hundredths(points: number): number {
  return Math.round(100 * clamp(points, 1, 100));
}
