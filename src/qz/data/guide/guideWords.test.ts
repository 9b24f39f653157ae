/*
 * Checks the packing of guide ids into signed 32-bit words in both directions, then how flags are
 * cleared and how the list grows.
 */
import { describe, expect, it } from "vitest";
import { idsIn, withFlags } from "./guideWords";

describe("the 32-bit numbers that store the finished guides", () => {
  it.each([
    [[], []],
    [[0b100001], [1, 6]],
    [
      [-(2 ** 31), 1],
      [32, 33],
    ],
    [[0, 0, 0, 0, 0, 0, 128], [200]],
  ])("are %j if the finished guides have the ids %j", (words, ids) => {
    expect(idsIn(words)).toEqual(ids);
    expect(withFlags([], new Map(ids.map((id) => [id, true])))).toEqual(words);
  });

  it("let a flag be cleared in the eighth number, but not in the first seven", () => {
    // The eighth word holds ids 225 to 227. Passing false clears 226 there, yet sets 2, which lies
    // in the first word.
    const words = [1, 0, 0, 0, 0, 0, 0, 0b111];
    const flags = new Map([2, 226].map((id) => [id, false]));
    expect(idsIn(withFlags(words, flags))).toEqual([1, 2, 225, 227]);
  });

  it("are always enough to hold the highest guide id", () => {
    expect(withFlags([1], new Map(), 65)).toEqual([1, 0, 0]);
    expect(withFlags([1], new Map(), -1)).toEqual([1]);
  });
});
