/*
 * Checks energyAt and secondsToNextPoint for the same moment, since the countdown depends on
 * whether the energy has reached the cap. Each row gives the expected pair and the state that it
 * follows from.
 */
import { expect, test } from "vitest";
import { energyAt, secondsToNextPoint } from "./energy";

test.each<
  [string, now: number, next: number, { points: number; elapsed: number; interval?: number }]
>([
  [
    "has a full countdown to the next point right after some of it was spent",
    3,
    600,
    { points: 3, elapsed: 0 },
  ],
  ["doesn't gain a point a second too early", 3, 1, { points: 3, elapsed: 599 }],
  ["gains two points in twice the time for one", 5, 600, { points: 3, elapsed: 1200 }],
  ["stops rising at its maximum", 10, 0, { points: 8, elapsed: 3000 }],
  ["stays above its maximum if more was bought", 12, 0, { points: 12, elapsed: 3000 }],
  ["stays the same if the last update lies in the future", 3, 600, { points: 3, elapsed: -900 }],
  ["is 0 while the stored value is below 0", 0, 550, { points: -2, elapsed: 650 }],
  [
    "doesn't recover if the data tables set no time for a point",
    3,
    0,
    { points: 3, elapsed: 0, interval: 0 },
  ],
])("the club's energy %s", (_, now, next, it) => {
  // With the last update at 5000, an elapsed time of -900 puts the clock at 4100, which is before
  // the update but still a positive time.
  const energy = { points: it.points, restoredAt: 5000, cap: 10, interval: it.interval ?? 600 };
  expect(energyAt(5000 + it.elapsed, energy)).toBe(now);
  expect(secondsToNextPoint(5000 + it.elapsed, energy)).toBe(next);
});
