/*
 * Checks the small helpers for number display, bit packing, time and colour text, geometry, lists
 * and JSON by comparing results with worked examples. Most tests call pure functions. The unit
 * rule set through `setChineseUnitsWhen` is different: it lives in the module and outlasts a test,
 * so the number test sets it before each conversion.
 */
import { afterEach, expect, test, vi } from "vitest";
import {
  ConvertUnit,
  DeserializationInt,
  FindInArrayEx,
  GetVectorAngle,
  JsonParseSafe,
  Median,
  parseJsonObject,
  QColorRGBA,
  RemoveArray,
  SecToTime,
  SerializationInt,
  setChineseUnitsWhen,
} from "./utils";

afterEach(() => {
  vi.restoreAllMocks();
});

// 999,999 gives "1000K" and not "1M" because the unit is chosen before rounding. Beyond the
// largest unit the number just grows, as in "2000T". Chinese units start at 10,000, so 7545 stays
// in full there.
test.each([
  [999, "999", "999"],
  [1000, "1K", "1000"],
  [7545, "7.55K", "7545"],
  [15_000, "15K", "1.50万"],
  [999_999, "1000K", "100万"],
  [1e8, "100M", "1亿"],
  [2e15, "2000T", "2000兆"],
  [-1500, "-1.50K", "-1500"],
  [-1.5, "-2", "-2"],
])(
  "the number %d is shown as %s with Western units, and as %s with Chinese units",
  (value, western, chinese) => {
    setChineseUnitsWhen(() => true);
    expect(ConvertUnit(value)).toBe(chinese);
    setChineseUnitsWhen(() => false);
    expect(ConvertUnit(value)).toBe(western);
  },
);

test("values that were packed into one integer are unpacked unchanged, even if that integer is negative", () => {
  // Each pair is a value and its bit width. Values are stored less one, the first in the highest
  // bits: 2, 1, 1, 3, 1, 1 become 1, 0, 0, 2, 0, 0. Thus 8 bits can hold 256, and 0 has no place.
  expect(SerializationInt(2, 8, 1, 4, 1, 4, 3, 8, 1, 4, 1, 4)).toBe(0x01000200);
  const packed = SerializationInt(256, 8, 16, 4, 7, 20);
  expect(packed).toBeLessThan(0);
  expect(DeserializationInt(packed, 8, 4, 20)).toEqual([256, 16, 7]);
});

test("packing a value that is too large for its bits, or more than 32 bits in total, logs an error", () => {
  const error = vi.spyOn(console, "error").mockImplementation(() => {});
  // 4 bits hold at most 16; the next two calls each ask for 34 bits.
  SerializationInt(17, 4);
  SerializationInt(1, 30, 1, 4);
  DeserializationInt(0, 30, 4);
  expect(error).toHaveBeenCalledTimes(3);
});

test.each([
  [-1, ""],
  [0, "00:00"],
  [59.9, "00:59"],
  [4505, "75:05"],
])("a time of %d seconds is shown as %j", (seconds, text) => {
  expect(SecToTime(seconds)).toBe(text);
});

test.each([
  ["10,20,30", [10, 20, 30, 255], "#0a141e"],
  ["300,-5,20.9,128", [255, 0, 20, 128], "#ff0014"],
  ["x,,0", [255, 255, 0, 255], "#ffff00"],
])(
  "the colour text %j is read as the red, green, blue and alpha values %j",
  (text, channels, hex) => {
    const color = QColorRGBA.newColorByRGBStr(text);
    expect([color.r, color.g, color.b, color.a]).toEqual(channels);
    expect(color.hexColorStr()).toBe(hex);
  },
);

test("the median of three numbers does not depend on their order", () => {
  expect([Median(1, 2, 3), Median(3, 1, 2), Median(2, 3, 1), Median(3, 2, 1)]).toEqual([
    2, 2, 2, 2,
  ]);
});

test("the angle of a line is the same in both directions, and 0 if the line has no length", () => {
  const from = { x: 1, y: 1 };
  // The slopes are -1 / -1, which gives 45, then 4 / 0, which is Infinity and gives 90, and 0 / 0,
  // which is NaN and falls back to 0.
  const angles = [{ x: 0, y: 0 }, { x: 1, y: 5 }, from].map((to) => GetVectorAngle(from, to));
  expect(angles).toEqual([45, 90, 0]);
});

test("searching a list finds the first match, and removing an item removes its last occurrence, or all if asked", () => {
  const list = [1, 2, 1, 1];
  expect(FindInArrayEx(list, (item) => item === 1)).toEqual({ k: 0, v: 1 });
  expect(FindInArrayEx(list, (item) => item === 9).k).toBeUndefined();
  RemoveArray(list, 1);
  expect(list).toEqual([1, 2, 1]);
  RemoveArray(list, 1, false);
  expect(list).toEqual([2]);
});

test("parsing a text that is not JSON gives undefined", () => {
  expect([undefined, "", "{", "[0]"].map(JsonParseSafe)).toEqual([
    undefined,
    undefined,
    undefined,
    [0],
  ]);
});

test("only the whole numbers of 16 or more digits in a JSON text are read as strings", () => {
  // Long digit runs inside a string, next to escaped quotes and a closing backslash, must stay
  // untouched, as must the digits of a fraction.
  const rest = {
    text: '1234567890123456 "1234567890123456" \\',
    list: [0.1234567890123456, -1e30, 42, null],
  };
  // The id is written as text because a number literal of this size would already have lost
  // digits. `slice(1)` drops the opening brace of `rest` so that both parts form one object.
  const json = `{"id":12345678901234567890,${JSON.stringify(rest).slice(1)}`;
  expect(parseJsonObject(json)).toEqual({ id: "12345678901234567890", ...rest });
});

test("anything but a complete JSON text gives no object, without delay", () => {
  // Cutting the last two characters leaves a string of 100,000 escaped quotes without its end,
  // which would take very long if every quote started a new scan.
  const truncated = JSON.stringify(['"'.repeat(100_000)]).slice(0, -2);
  const parsed = { not: "a text" } as unknown as string;
  const began = performance.now();
  expect([truncated, parsed].map(parseJsonObject)).toEqual([undefined, undefined]);
  expect(performance.now() - began).toBeLessThan(1000);
});
