import { expect, test } from "vitest";
import { energyAt, secondsToNextPoint } from "./energy";

test.each([
  { when: "just spent", points: 3, elapsed: 0, now: 3, next: 600 },
  { when: "a second short of a point", points: 3, elapsed: 599, now: 3, next: 1 },
  { when: "two points later", points: 3, elapsed: 1200, now: 5, next: 600 },
  { when: "long past the cap", points: 8, elapsed: 3000, now: 10, next: 0 },
  { when: "bought beyond the cap", points: 12, elapsed: 3000, now: 12, next: 0 },
  { when: "restored in the future", points: 3, elapsed: -900, now: 3, next: 600 },
  { when: "in debt", points: -2, elapsed: 650, now: 0, next: 550 },
  { when: "without an interval", points: 3, elapsed: 0, interval: 0, now: 3, next: 0 },
])("in the case $when, the energy is $now and the next point is $next s away", (it) => {
  const energy = { points: it.points, restoredAt: 5000, cap: 10, interval: it.interval ?? 600 };
  expect(energyAt(5000 + it.elapsed, energy)).toBe(it.now);
  expect(secondsToNextPoint(5000 + it.elapsed, energy)).toBe(it.next);
});
