import { COUNTRIES } from "../../content/facts/countries";
import { type Complexion, randomAvatar } from "../../content/facts/looks";
import { NAME_POOLS, type NamePool, SPARE_SURNAMES } from "../../content/facts/names";
import { playerAttributes } from "../../content/facts/ratings";
import { DAY } from "../../content/facts/season";
import { parameterValue } from "../../content/tables/lib/allRows";
import { EParameter } from "../../src/parameter_def";
import { EAbilityIdxBySlotId, HUNDREDTHS, LOCKED_SLOT } from "../../src/qz/data/players/attributes";
import { EPlayerAttr as Attr } from "../../src/qz/QGameEnum";
import { sumOf } from "../../src/utils/numbers";
import { ON_COURT } from "../match/types";
import { type Random, randomFor } from "../random";
import { BASIC_MEDAL } from "./medals";
import { everybody, type Moment, newId } from "./state";
import type { Club, Lineup, Player } from "./types";

export const MAX_ATTRIBUTE = 100 * HUNDREDTHS;

export const LARGEST_SQUAD = 20;

export const POSITIONS = ["PG", "SG", "SF", "PF", "C"] as const;
const TYPICAL_HEIGHTS = [186, 193, 200, 205, 211];
const PEAK_AGE = 27;
const MEDAL_PLACES = [...EAbilityIdxBySlotId, BASIC_MEDAL];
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
  /** Without it, the younger he is the more he has still to grow. */
  potential?: number;
}

/** `teamMates` are those made along with him, who may not be found in the world yet. */
export function createPlayer(
  { world, now }: Moment,
  random: Random,
  { position, age, overall, potential }: Profile,
  teamMates: readonly Player[] = [],
): Player {
  const country = random.pick(COUNTRIES);
  potential ??= overall + Math.max(1, PEAK_AGE - age) * random.between(2.2, 3.2);
  const attributes = playerAttributes(POSITIONS[position], overall, potential, random.next);
  for (const place of MEDAL_PLACES) attributes[place] = LOCKED_SLOT * HUNDREDTHS;
  const complexion = random.pick(COMPLEXIONS[country.continent] ?? ["light", "medium", "dark"]);
  const isTaken = (name: string) => teamMates.some((it) => it.name.endsWith(name.split(" ")[1]));
  const id = newId(world);
  const name = drawUntil(() => randomName(random, country.names), isTaken);
  // The second choice draws on chance of its own, so that it changes nothing but the name.
  const spare = randomFor(world.seed, `name of ${id}`);
  const taken = new Set([...teamMates, ...everybody(world)].map((it) => it.name));
  const isNamesake = (name: string) => taken.has(name);
  // A large group uses up a country's surnames, and then only the whole name must be new.
  const surnames = [...NAME_POOLS[country.names].last, ...(SPARE_SURNAMES[country.names] ?? [])];
  const secondChoice = () => drawUntil(() => randomName(spare, country.names, surnames), isTaken);
  return {
    id,
    name: isNamesake(name) ? drawUntil(secondChoice, isNamesake) : name,
    position,
    number: drawUntil(
      () => random.int(1, 55),
      (number) => teamMates.some((it) => it.number === number),
    ),
    age,
    country: country.id,
    height: TYPICAL_HEIGHTS[position] + random.int(-4, 4),
    bmi: random.int(2250, 2550) + 50 * position,
    face: randomAvatar(random.next, complexion),
    attributes,
    salary: Math.round(salaryFor(attributes) * random.between(0.85, 1.05)),
    form: random.pick([2, 3, 3, 3, 3, 4, 5]),
    joinedAt: now - random.int(12, 30) * DAY,
  };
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
 * The club's chosen ten, starters first, and its reserves. The best of these, and then of the others,
 * fills in for anybody missing. A club that names no reserves has its best there.
 */
export function matchSquad(club: Club & Partial<Lineup>): Player[] {
  const fit = club.players.filter(canPlay);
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

function salaryFor(attributes: number[]): number {
  const exponent = parameterValue(EParameter.SalaryExponent) / 100;
  const coefficient = parameterValue(EParameter.SalaryCoefficient) / 1e6;
  return coefficient * (attributes[Attr.Overall] / 100) ** exponent;
}

function randomName(random: Random, pool: NamePool, surnames = NAME_POOLS[pool].last): string {
  return `${random.pick(NAME_POOLS[pool].first).English} ${random.pick(surnames).English}`;
}

/** Gives up after a few draws: a namesake is better than a world that never finishes. */
function drawUntil<T>(draw: () => T, isTaken: (value: T) => boolean): T {
  let value = draw();
  for (let tries = 0; tries < 50 && isTaken(value); tries++) value = draw();
  return value;
}
