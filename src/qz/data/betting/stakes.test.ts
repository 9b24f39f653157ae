/*
 * Checks the limits of a day's stake and the diamonds paid for a rank, using small made-up
 * figures.
 */
import { expect, it } from "vitest";
import { rankReward, stakeBounds } from "./stakes";

it.each([
  ["one unit if the club can't afford any", 999, 0, 1, 1],
  ["the amount staked already if the club is in debt", -5000, 3, 3, 3],
  ["what the club can afford", 2500, 0, 1, 2],
  ["the amount staked already plus what the club can still afford", 2500, 3, 3, 5],
  ["the daily limit if the club can afford more", 9e6, 3, 3, 50],
])("the day's total stake is at most %s", (_, gold, held, ...bounds) => {
  // With 2500 gold and 3 units held, floor(2500 / 1000) adds 2, giving 5. A debt of 5000 gives 3 -
  // 5 = -2, which is raised to 3.
  expect(stakeBounds({ gold, held, unit: 1000, dailyMost: 50 })).toEqual(bounds);
});

it("a place in the betting ranking earns the diamonds that the table lists for it, or those of the last row if it lies beyond", () => {
  const rows = [1, 10, 1000].map((Rank2, index) => ({ Rank2, Diamonds: 30 - 10 * index }));
  expect([0, 1, 10, 11, 1500].map((place) => rankReward(rows, place))).toEqual([0, 30, 20, 10, 10]);
});
