import { strengthOf } from "./identity";
import type { Club, World } from "./types";

/** The managed clubs of the world, or of a country: by their league, and within it by strength. */
export function rankedClubs(world: World, country?: number): Club[] {
  return world.clubs
    .filter((club) => !club.isComputerRun && (!country || club.country === country))
    .sort((a, b) => b.leagueLevel - a.leagueLevel || strengthOf(b) - strengthOf(a));
}
