import { DAY } from "../../content/facts/season";
import type { Club, World } from "./types";

/**
 * Ids are too large for a JavaScript number to hold exactly, so that tests catch a client that
 * converts one.
 */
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

/** Consists of digits, since requests carry it as a number. */
export function leagueIdOf(world: World, club: Club): string {
  return `${world.season.id}${club.leagueLevel}`;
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

/** The first day is 1. */
export function dayOfSeason({ world, now }: Moment): number {
  return Math.floor((now - world.season.start) / DAY) + 1;
}

export function startOfDay(world: World, day: number): number {
  return world.season.start + (day - 1) * DAY;
}

export function isOwned(world: World, clubId: string): boolean {
  return Object.values(world.clubIdByUser).includes(clubId);
}

/** The moment as each club with a user sees it. */
export function ownedClubs({ world, now }: Moment): ClubMoment[] {
  return Object.values(world.clubIdByUser).map((id) => ({ world, now, club: clubOf(world, id) }));
}

const claimedKeys = new Set<string>();

function claim(key: string): void {
  if (claimedKeys.has(key)) throw new Error(`Two features claim ${key}`);
  claimedKeys.add(key);
}

/** Declares plain data that a feature keeps for each club, made when it is first asked for. */
export function clubState<T>(key: string, create: (at: ClubMoment) => T): (at: ClubMoment) => T {
  claim(`the club state "${key}"`);
  return (at) => {
    at.club.state[key] ??= create(at);
    return at.club.state[key] as T;
  };
}

/** Like `clubState`, but for data that belongs to no single club. */
export function worldState<T>(key: string, create: (at: Moment) => T): (at: Moment) => T {
  claim(`the world state "${key}"`);
  return (at) => {
    at.world.state[key] ??= create(at);
    return at.world.state[key] as T;
  };
}

/** Declares a count that a feature keeps for each club, and that begins afresh every day. */
export function dailyCount(key: string): (at: ClubMoment) => { count: number } {
  const latest = clubState(key, () => ({ day: 0, count: 0 }));
  return (at) => {
    const day = startOfToday(at);
    return latest(at).day === day ? latest(at) : Object.assign(latest(at), { day, count: 0 });
  };
}
