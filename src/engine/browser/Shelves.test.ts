/*
 * Tests the packing in two ways. The first test takes and gives back random rectangles and
 * compares each new place with those still out. The second replaces short-lived places over a long
 * run, so it passes only if freed room is used again.
 */
import fc from "fast-check";
import { expect, test } from "vitest";
import { type Place, Shelves } from "./Shelves";

const SIDE = 100;

test("rectangles packed on a texture never overlap or reach beyond its edge, in whatever order they are added and removed", () => {
  const size = fc.integer({ min: 1, max: SIDE });
  const step = fc.record({ width: size, height: size, giveBack: fc.option(fc.nat(), { freq: 2 }) });
  fc.assert(
    fc.property(fc.array(step, { maxLength: 80, size: "max" }), (steps) => {
      const shelves = new Shelves(SIDE);
      const out: { place: Place; height: number }[] = [];
      for (const { width, height, giveBack } of steps) {
        // While nothing is out, the index is taken modulo 1 and the splice returns an empty array,
        // so `gone` stays undefined.
        const [gone] = giveBack === null ? [] : out.splice(giveBack % (out.length || 1), 1);
        if (gone) shelves.giveBack(gone.place);
        const place = shelves.take(width, height);
        const { x, shelf } = place;
        expect(Math.max(x + width, shelf.y + height)).toBeLessThanOrEqual(SIDE);
        // The comparisons are strict, so rectangles that merely share an edge don't count as
        // overlapping.
        const overlapped = out.filter(
          ({ place: other, height: otherHeight }) =>
            other.shelf.page === shelf.page &&
            Math.max(x, other.x) < Math.min(x + width, other.x + other.width) &&
            Math.max(shelf.y, other.shelf.y) <
              Math.min(shelf.y + height, other.shelf.y + otherHeight),
        );
        expect(overlapped).toEqual([]);
        out.push({ place, height });
      }
    }),
  );
});

test("thousands of short-lived texts, shown one after another, fit on one texture even if a few are never removed", () => {
  const shelves = new Shelves(SIDE);
  const passing: Place[] = [];
  for (let count = 0; count < 2000; count++) {
    // Widths run from 5 to 24, and heights are 6, 8 or 10.
    const place = shelves.take(5 + ((count * 7) % 20), 6 + (count % 3) * 2);
    expect(place.shelf.page).toBe(0);
    if (count % 200 > 0) passing.push(place);
    // Up to 25 passing places, the delete count is zero or negative and nothing is removed.
    for (const oldest of passing.splice(0, passing.length - 25)) shelves.giveBack(oldest);
  }
});
