import { DAY } from "../../content/facts/season";
import type { Club, World } from "./types";

/** Ids lie beyond what a double holds exactly, so a client that makes a number of one is caught. */
const FIRST_ID = 9_100_000_000_000_000n;

export function newId(world: World): string {
  return String(FIRST_ID + BigInt(++world.lastId));
}

export function clubOf(world: World, id: string): Club {
  const club = findClub(world, id);
  if (!club) throw new Error(`There is no club ${id}`);
  return club;
}

export function findClub(world: World, id: string): Club | undefined {
  return world.clubs.find((club) => club.id === id);
}

export function leagueClubs(world: World): Club[] {
  return world.clubs.filter((club) => club.inLeague);
}

export interface Moment {
  world: World;
  /** Epoch seconds. */
  now: number;
}

export interface ClubMoment extends Moment {
  club: Club;
}

/** Days are counted from the start of the season. */
export function startOfToday({ world, now }: Moment): number {
  return now - ((now - world.season.start) % DAY);
}

/** Declares plain data that a feature keeps for each club, made when it is first asked for. */
export function clubState<T>(key: string, create: (at: ClubMoment) => T): (at: ClubMoment) => T {
  return (at) => {
    at.club.state[key] ??= create(at);
    return at.club.state[key] as T;
  };
}

/** The same for data that belongs to no one club. */
export function worldState<T>(key: string, create: (at: Moment) => T): (at: Moment) => T {
  return (at) => {
    at.world.state[key] ??= create(at);
    return at.world.state[key] as T;
  };
}
