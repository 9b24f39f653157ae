/** The id of an empty place. It is text, and therefore truthy. */
export const NO_PLAYER = "0";
/** The id of a calendar entry that is no match, and of "no match" in a request. */
export const NO_MATCH = "0";

/** The positions on court, from point guard to centre. */
export const LINEUP_SLOTS = 5;
export const MATCH_MINUTES = 48;

/** Whether two lists agree in their first `count` places. */
export function sameLeading<T>(count: number, one: readonly T[], other: readonly T[]): boolean {
  return Array.from({ length: count }).every((_, index) => one[index] === other[index]);
}
