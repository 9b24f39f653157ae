import type { EPlayerAttr } from "../../QGameEnum";
import type { CPlayerData } from "../players/CPlayerData";

/** The id of an empty place. It is text, and therefore truthy. */
export const NO_PLAYER = "0";
/** The id of a calendar entry that is no match, and of "no match" in a request. */
export const NO_MATCH = "0";

/** The positions on court, from point guard to centre. */
export const LINEUP_SLOTS = 5;
/** How many post-up attackers a lineup names, and how many isolation attackers. */
export const ATTACKERS_OF_A_KIND = 2;
export const MATCH_MINUTES = 48;
/** How long each starter of an opponent is assumed to play. */
export const OPPONENT_MINUTES = 30;

/** Whether two lists agree in their first `count` places. A missing place counts as empty. */
export function sameLeading<T>(count: number, one: readonly T[], other: readonly T[]): boolean {
  const at = (list: readonly T[], index: number) => list[index] ?? NO_PLAYER;
  return Array.from({ length: count }).every((_, index) => at(one, index) === at(other, index));
}

/** Sorts players by an attribute, best first. Equal players keep their order. */
export function bestFirst(players: Iterable<CPlayerData>, attribute: EPlayerAttr): CPlayerData[] {
  return [...players].sort(
    (a, b) => b.GetSingleAttribute(attribute) - a.GetSingleAttribute(attribute),
  );
}
