import { expect, it } from "vitest";
import { rankReward, stakeBounds } from "./stakes";

it.each([
  [999, 0, 1, 1],
  [-5000, 3, 3, 3],
  [2500, 0, 1, 2],
  [2500, 3, 3, 5],
  [9e6, 3, 3, 50],
])(
  "with %i gold left after staking %i thousand today, the day's total stake must be at least %i and at most %i thousand",
  (gold, held, ...bounds) => {
    expect(stakeBounds({ gold, held, unit: 1000, dailyMost: 50 })).toEqual(bounds);
  },
);

it("a place in the betting ranking earns the diamonds that the table lists for it, or those of the last row if it lies beyond", () => {
  const rows = [1, 10, 1000].map((Rank2, index) => ({ Rank2, Diamonds: 30 - 10 * index }));
  expect([0, 1, 10, 11, 1500].map((place) => rankReward(rows, place))).toEqual([0, 30, 20, 10, 10]);
});
