import { expect, test } from "vitest";
import { energyAt, secondsToNextPoint } from "./energy";

test.each([
  { when: "energy has just been spent", points: 3, elapsed: 0, now: 3, next: 600 },
  { when: "the next point is a second away", points: 3, elapsed: 599, now: 3, next: 1 },
  { when: "the time for two points has passed", points: 3, elapsed: 1200, now: 5, next: 600 },
  { when: "the cap was reached long ago", points: 8, elapsed: 3000, now: 10, next: 0 },
  { when: "energy was bought beyond the cap", points: 12, elapsed: 3000, now: 12, next: 0 },
  { when: "the last update lies in the future", points: 3, elapsed: -900, now: 3, next: 600 },
  { when: "the stored energy is below 0", points: -2, elapsed: 650, now: 0, next: 550 },
  { when: "the tables set no interval", points: 3, elapsed: 0, interval: 0, now: 3, next: 0 },
])("when $when, the energy is $now and the countdown to the next point is $next s", (it) => {
  const energy = { points: it.points, restoredAt: 5000, cap: 10, interval: it.interval ?? 600 };
  expect(energyAt(5000 + it.elapsed, energy)).toBe(it.now);
  expect(secondsToNextPoint(5000 + it.elapsed, energy)).toBe(it.next);
});
