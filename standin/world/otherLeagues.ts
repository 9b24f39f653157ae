import { type Moment, worldState } from "./state";
import type { Match } from "./types";

/** The leagues in which no user plays, by level. Each begins when a user first looks at it. */
export const otherLeagues = worldState("otherLeagues", (): Record<number, Match[]> => ({}));

/** The matches of the world's own competitions, and of the other leagues. */
export function everyMatch(at: Moment): Match[] {
  return [...at.world.matches, ...Object.values(otherLeagues(at)).flat()];
}
