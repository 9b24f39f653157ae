/*
 * Checks the helpers for box scores, bit flags, random numbers, rows of controls and parabolas.
 * The box score tests run the same figures through three containers, a map, an array and a list of
 * records, and expect equal results from each.
 */
import { expect, test, vi } from "vitest";
import { EBoxScoreType } from "../QGameEnum";
import { Math2d } from "./Math2d";
import {
  EasyPutCtrlHorizontal,
  FRandAB,
  GetBoolByInt,
  GetBoxScoreByType,
  GetBoxScoreByTypeAdvantage,
  SetBoolToInt,
} from "./QCommon";

const { FramePlayed, FGM, FGA, DREB, PTS, Min, FG, FT, REB } = EBoxScoreType;
/**
 * At 30 frames a second, 30 * 754 frames are 754 seconds, or 12:34. Free throws are left out on
 * purpose of the rate check below, which then has no attempts to divide by.
 */
const line = new Map([
  [FramePlayed, 30 * 754],
  [FGM, 3],
  [FGA, 8],
  [DREB, 4],
]);
/**
 * The index is the column number, so the array needs DREB + 1 entries to reach that column.
 */
const numbers = Array.from({ length: DREB + 1 }, (_, column) => line.get(column) ?? 0);

test.each([
  ["a map", line],
  ["an array of numbers", numbers],
  ["a list of the server's records", numbers.map((value) => ({ Value: value ? `${value}` : "-" }))],
])(
  "minutes, shooting rates, rebounds and points can be read from a box score that is %s",
  (_, values) => {
    // 3 of 8 shots are 37.5 percent, and 0 + 4 rebounds are 4. Without attempts the free throw
    // rate is 0, not NaN.
    expect([Min, FG, FT, REB, PTS].map((column) => GetBoxScoreByType(column, values))).toEqual([
      "12:34",
      37.5,
      0,
      4,
      0,
    ]);
    // Two matches halve 754 seconds to 377, but do not affect the shooting rates, which are
    // fractions here.
    expect(
      [Min, FG, FT, REB].map((column) => GetBoxScoreByTypeAdvantage(column, values, 2)),
    ).toEqual([377, 0.375, 0, undefined]);
    expect(GetBoxScoreByTypeAdvantage(Min, values, 0)).toBe(0);
  },
);

test("each of a number's 32 bits can be a flag, and any other bit is refused", () => {
  const error = vi.spyOn(console, "error").mockImplementation(() => {});
  // Bit 31 is the sign bit, so `top` is negative: -2147483647, with bit 0 still set.
  const top = SetBoolToInt(1, 31, true);
  // A JavaScript shift by 32 acts like a shift by 0. Without the range check, bit 32 would read as
  // bit 0 and give true.
  expect([31, 1, 32].map((bit) => GetBoolByInt(top, bit))).toEqual([true, false, false]);
  expect([SetBoolToInt(top, 31, false), SetBoolToInt(1, 32, false)]).toEqual([1, 1]);
  expect(error).toHaveBeenCalledTimes(2);
  error.mockRestore();
});

test("a random number can equal either bound, even if the upper one is given first", () => {
  vi.spyOn(Math, "random").mockReturnValueOnce(0).mockReturnValueOnce(0.999);
  expect([FRandAB(5, 2), FRandAB(5, 2)]).toEqual([2, 5]);
});

test.each([
  ["left", true, [75, 45]],
  ["right", false, [155, 175]],
])(
  "controls are placed in a row to the %s of the control that they belong to",
  (_, toLeft, places) => {
    const controls = [20, 30].map((width) => ({ x: 0, width }));
    // The one gap lies next to the owner. To the left, 100 - 5 - 20 is 75, and 75 - 30 is 45. To
    // the right, 150 + 5 is 155, and 155 + 20 is 175.
    EasyPutCtrlHorizontal(toLeft, { x: 100, width: 50 }, controls, [5]);
    expect(controls.map(({ x }) => x)).toEqual(places);
  },
);

test("a parabola passes through its start and its vertex", () => {
  expect([0, 2, 4].map(new Math2d().Equation2Values(0, 2, 8, 99))).toEqual([0, 8, 0]);
  // With t = 0 the 99 is ignored and the factor is 3 - 1 = 2, so x = 2 gives 2 * 4 + 1 = 9.
  expect([0, 1, 2].map(new Math2d().Equation2Values(1, 0, 99, 3))).toEqual([1, 3, 9]);
});
