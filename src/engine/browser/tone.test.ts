import { expect, test } from "vitest";
import { type Rgb, WHITE } from "../display/color";
import { isPlainTint, tonedColor } from "./tone";

test.each<[string, Rgb, Rgb, boolean, Rgb]>([
  ["white stays white when greyed", WHITE, WHITE, true, WHITE],
  ["black turns to slate when greyed", [0, 0, 0], WHITE, true, [76, 89, 112]],
  ["a tint is greyed along with the picture", WHITE, [255, 0, 0], true, [130, 139, 155]],
  [
    "a tint above 255 brightens, up to white",
    [100, 200, 100],
    [510, 510, 51],
    false,
    [200, 255, 20],
  ],
])("%s", (_, color, tint, gray, expected) => {
  expect(isPlainTint({ tint, gray })).toBe(false);
  expect(tonedColor(color, { tint, gray })).toEqual(expected);
});
