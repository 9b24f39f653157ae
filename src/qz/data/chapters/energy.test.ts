import { expect, test } from "vitest";
import { energyAt, secondsToNextPoint } from "./energy";

test.each<
  [string, now: number, next: number, { points: number; elapsed: number; interval?: number }]
>([
  ["energy has just been spent", 3, 600, { points: 3, elapsed: 0 }],
  ["the next point is a second away", 3, 1, { points: 3, elapsed: 599 }],
  ["the time for two points has passed", 5, 600, { points: 3, elapsed: 1200 }],
  ["the maximum was reached long ago", 10, 0, { points: 8, elapsed: 3000 }],
  ["energy was bought beyond the maximum", 12, 0, { points: 12, elapsed: 3000 }],
  ["the last update lies in the future", 3, 600, { points: 3, elapsed: -900 }],
  ["the stored energy is below 0", 0, 550, { points: -2, elapsed: 650 }],
  ["the data tables set no time for a point", 3, 0, { points: 3, elapsed: 0, interval: 0 }],
])("when %s, the energy is %i and the countdown to the next point is %i s", (_, now, next, it) => {
  const energy = { points: it.points, restoredAt: 5000, cap: 10, interval: it.interval ?? 600 };
  expect(energyAt(5000 + it.elapsed, energy)).toBe(now);
  expect(secondsToNextPoint(5000 + it.elapsed, energy)).toBe(next);
});
