/*
 * Checks the payouts of `settle` on the rounds that a world has by day 20, including the case
 * where everybody guesses right.
 */
import { expect, it } from "vitest";
import { createStandin } from "..";
import { type Bet, rounds, settle, UNIT } from "./rounds";

const returned = ({ winnings, units }: Bet) => winnings / units;

it("a bet with more correct guesses never pays less, and one with only correct guesses pays more than its stake", () => {
  const at = createStandin({ day: 20 }).at();
  expect(rounds(at)).toHaveLength(9);
  for (const round of rounds(at)) {
    const bets = round.bets.toSorted((a, b) => b.right - a.right);
    expect(bets.map(returned)).toEqual(bets.map(returned).sort((a, b) => b - a));

    const [{ picks, right }] = bets;
    if (right < picks.length) continue;
    // Copies of the bets take the winning picks, which makes the claims on the pool as large as
    // these stakes allow.
    const unanimous = bets.map((bet) => ({ ...bet, picks }));
    settle(at, { ...round, bets: unanimous });
    for (const bet of [bets[0], ...unanimous]) expect(returned(bet)).toBeGreaterThan(UNIT);
  }
});
