/*
 * Checks the color arithmetic of toning on single pixels, with tones that a plain tint cannot
 * show.
 */
import { expect, test } from "vitest";
import { type Rgb, WHITE } from "../display/color";
import { isPlainTint, tonedColor } from "./tone";

// In the third row, red has a lightness of 0.3 * 255 = 76.5, and its red channel becomes 76.5 +
// 178.5 * 0.3, about 130.
test.each<[string, Rgb, Rgb, boolean, Rgb]>([
  ["a white pixel stays white when its picture is greyed out", WHITE, WHITE, true, WHITE],
  [
    "a black pixel turns slate grey when its picture is greyed out",
    [0, 0, 0],
    WHITE,
    true,
    [76, 89, 112],
  ],
  [
    "a pixel tinted red turns grey when its picture is greyed out",
    WHITE,
    [255, 0, 0],
    true,
    [130, 139, 155],
  ],
  [
    "a tint above 255 brightens a pixel, up to the maximum of each colour",
    [100, 200, 100],
    [510, 510, 51],
    false,
    [200, 255, 20],
  ],
])("%s", (_, color, tint, gray, expected) => {
  expect(isPlainTint({ tint, gray })).toBe(false);
  expect(tonedColor(color, { tint, gray })).toEqual(expected);
});
