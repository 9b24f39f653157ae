/*
 * Makes repeatable matches from a seed, and records of them. A setup feeds either `playMatch`,
 * through which `seedWhere` looks for a match of a wanted kind, or `writeRecord`.
 */
import { EMatchType } from "../../src/qz/QGameEnum";
import { playMatch } from "../../standin/match/playMatch";
import type { MatchSetup, SideSetup } from "../../standin/match/types";
import { Random } from "../../standin/random";
import { writeRecord } from "../../standin/record/writeRecord";

/** Two invented squads. Eight men is the smallest squad that may play. */
export function sampleSetup(seed: number): MatchSetup {
  // Both sides draw from this one generator, club 1 first, so adding or moving a draw changes
  // every later value for the same seed.
  const random = new Random(seed);
  const rating = () => random.int(45, 90);
  const side = (club: number): SideSetup => ({
    clubId: `${club}`,
    name: `Club ${club}`,
    logo: 0,
    jersey: 0,
    players: Array.from({ length: random.int(8, 12) }, (_, place) => ({
      id: `${9_100_000_000_000_000n + BigInt(100 * club + place)}`,
      name: `Player ${club}-${place}`,
      number: place,
      inside: rating(),
      outside: rating(),
      passing: rating(),
      defence: rating(),
      rebounding: rating(),
      stealing: rating(),
      blocking: rating(),
      freshMinutes: random.int(28, 38),
      medals: [],
    })),
  });
  return { seed, sides: [side(1), side(2)] };
}

/** The first seed whose match passes `test`. */
export function seedWhere(test: (match: ReturnType<typeof playMatch>) => boolean): number {
  let seed = 1;
  // Has no upper limit: a test that no match passes keeps this running forever.
  while (!test(playMatch(sampleSetup(seed)))) seed++;
  return seed;
}

export function sampleRecord(setup: MatchSetup): Uint8Array {
  // The header is fixed, so two records differ only by their setup.
  return writeRecord({ id: "7", start: 0, type: EMatchType.LEAGUE, round: 1, court: 0 }, setup);
}
