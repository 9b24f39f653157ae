import { expect, it } from "vitest";
import { rankReward, stakeBounds } from "./stakes";

it.each([
  { gold: 999, held: 0, bounds: [1, 1] },
  { gold: -5000, held: 3, bounds: [3, 3] },
  { gold: 2500, held: 0, bounds: [1, 2] },
  { gold: 2500, held: 3, bounds: [3, 5] },
  { gold: 9e6, held: 3, bounds: [3, 50] },
])(
  "with $gold gold left and $held thousand staked today, the day's whole stake can be $bounds.0 to $bounds.1 thousand",
  ({ gold, held, bounds }) => {
    expect(stakeBounds({ gold, held, unit: 1000, dailyMost: 50 })).toEqual(bounds);
  },
);

it("a place in the betting ranking earns the diamonds of its range of places, or of the last range if it is beyond all", () => {
  const rows = [1, 10, 1000].map((Rank2, index) => ({ Rank2, Diamonds: 30 - 10 * index }));
  expect([0, 1, 10, 11, 1500].map((place) => rankReward(rows, place))).toEqual([0, 30, 20, 10, 10]);
});
