import { COUNTRIES } from "../../content/facts/countries";
import { FIXED_SQUADS } from "../../content/facts/fixedSquads";
import { type Complexion, randomAvatar } from "../../content/facts/looks";
import { allNames, type NamePool } from "../../content/facts/names";
import { playerAttributes } from "../../content/facts/ratings";
import { DAY } from "../../content/facts/season";
import { parameterValue } from "../../content/tables/lib/allRows";
import { range } from "../../content/tables/lib/tables";
import { EParameter } from "../../src/parameter_def";
import { EAbilityIdxBySlotId, HUNDREDTHS, LOCKED_SLOT } from "../../src/qz/data/players/attributes";
import { EPlayerAttr as Attr } from "../../src/qz/QGameEnum";
import { sumOf } from "../../src/utils/numbers";
import { ON_COURT } from "../match/types";
import type { Random } from "../random";
import { type Moment, newId, worldState } from "./state";
import type { Club, Lineup, Player, World } from "./types";

export const MAX_ATTRIBUTE = 100 * HUNDREDTHS;

export const POSITIONS = ["PG", "SG", "SF", "PF", "C"] as const;
/** From a slump (1) to being on fire (5). Most players are steady. */
const FORMS = [2, 3, 3, 3, 3, 4, 5];
const TYPICAL_HEIGHTS = [186, 193, 200, 205, 211];
export const PEAK_AGE = 27;
const SHIRT_NUMBERS = range(1, 55);
const COMPLEXIONS: Record<string, Complexion[]> = {
  Africa: ["dark"],
  Asia: ["medium"],
  Europe: ["light", "light", "light", "medium", "dark"],
};

/** Every squad has a young talent on its bench and a veteran among its starters. */
const TALENT_PLACE = 7;
const VETERAN_PLACE = 3;

/** Thirteen to fifteen players around an overall rating, in the order of their depth. */
export function createSquad(at: Moment, random: Random, level: number): Player[] {
  const squad: Player[] = [];
  const size = random.int(13, 15);
  for (let place = 0; place < size; place++) {
    const depth = Math.floor(place / ON_COURT);
    const fixedAge = { [TALENT_PLACE]: 19, [VETERAN_PLACE]: 34 }[place];
    const age = fixedAge ?? random.int(20, 32);
    const overall = level + 5 - 7 * depth + random.between(-3, 4);
    squad.push(createPlayer(at, random, { position: place % ON_COURT, age, overall }, squad));
  }
  return squad;
}

interface Profile {
  position: number;
  age: number;
  overall: number;
  /** If left out, it lies above the overall rating: the younger the player, the further. */
  potential?: number;
}

const unusedNames = worldState("names", (): Partial<Record<NamePool, string[]>> => ({}));

/** Moves a player's form a step at most. */
export function driftForm(player: Player, random: Random): void {
  player.form += Math.sign(random.pick(FORMS) - player.form);
}

export function createPlayer(
  at: Moment,
  random: Random,
  { position, age, overall, potential }: Profile,
  teamMates: readonly Player[] = [],
): Player {
  const { world, now } = at;
  const country = random.pick(COUNTRIES);
  potential ??= overall + Math.max(1, PEAK_AGE - age) * random.between(2.2, 3.2);
  const attributes = playerAttributes(POSITIONS[position], overall, potential, random.next);
  for (const place of EAbilityIdxBySlotId) attributes[place] = LOCKED_SLOT * HUNDREDTHS;
  const complexion = random.pick(COMPLEXIONS[country.continent] ?? ["light", "medium", "dark"]);
  return {
    id: newId(world),
    name: newName(at, country.names),
    position,
    number: random.pick(
      SHIRT_NUMBERS.filter((number) => teamMates.every((it) => it.number !== number)),
    ),
    age,
    country: country.id,
    height: TYPICAL_HEIGHTS[position] + random.int(-4, 4),
    bmi: random.int(2250, 2550) + 50 * position,
    face: randomAvatar(random.next, complexion),
    attributes,
    salary: inTens(salaryFor(attributes) * random.between(0.85, 1.05)),
    form: random.pick(FORMS),
    joinedAt: now - random.int(12, 30) * DAY,
  };
}

/** Hands out the pool's names in turn. Once none is left, those that nobody has now start over. */
function newName(at: Moment, pool: NamePool): string {
  const unused = unusedNames(at);
  const [name, ...others] = unused[pool]?.length ? unused[pool] : freeNames(at.world, pool);
  unused[pool] = others;
  return name;
}

/** Includes taken names only if there are no others. */
function freeNames({ clubs, state }: World, pool: NamePool): string[] {
  // A world is plain data, so its text has the name of everybody in it.
  const everybody = JSON.stringify([FIXED_SQUADS, clubs, state]);
  const names = allNames(pool);
  const free = names.filter((name) => !everybody.includes(name));
  return free.length > 0 ? free : names;
}

export function ratingOf(player: Player, attribute: Attr = Attr.Overall): number {
  return player.attributes[attribute] / HUNDREDTHS;
}

export function canPlay(player: Player): boolean {
  return !player.injury && !player.isListed;
}

export function wagesOf(club: Club): number {
  return sumOf(club.players, (player) => player.salary);
}

export function findPlayer(
  clubs: readonly Club[],
  id: string,
): { club: Club; player: Player } | undefined {
  for (const club of clubs) {
    const player = club.players.find((it) => it.id === id);
    if (player) return { club, player };
  }
  return undefined;
}

/**
 * The club's twelve for a match: its chosen ten, starters first, and then reserves. The best reserve, or
 * else the best other player, replaces anybody missing. If the club names no reserves, its best
 * other players are the reserves. If fewer than five can play, those who are injured or on sale
 * have to.
 */
export function matchSquad(club: Club & Partial<Lineup>): Player[] {
  const able = club.players.filter(canPlay);
  const fit = able.length < ON_COURT ? club.players : able;
  // A substitute who is named for several places takes the first of them.
  const chosen = [...club.starters, ...club.bench].map((id, place, ids) =>
    ids.indexOf(id) === place ? fit.find((it) => it.id === id) : undefined,
  );
  const isReserve = ({ id }: Player) => club.reserves?.includes(id) ?? true;
  const spare = fit
    .filter((it) => !chosen.includes(it))
    .sort((a, b) => Number(isReserve(b)) - Number(isReserve(a)) || ratingOf(b) - ratingOf(a));
  const ten = chosen.map((player) => player ?? spare.shift());
  return [...ten.filter((player) => player !== undefined), ...spare.filter(isReserve)].slice(0, 12);
}

/** Rounds wages to tens, so that they also add up in the short forms that the screens show. */
function inTens(amount: number): number {
  return 10 * Math.round(amount / 10);
}

function salaryFor(attributes: number[]): number {
  const exponent = parameterValue(EParameter.SalaryExponent) / 100;
  const coefficient = parameterValue(EParameter.SalaryCoefficient) / 1e6;
  return coefficient * (attributes[Attr.Overall] / 100) ** exponent;
}
