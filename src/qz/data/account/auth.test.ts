import { expect, it } from "vitest";
import { isIdentityNumber } from "./identityNumber";
import { maySpend } from "./spendingLimits";

it.each([
  ["11010519491231002X", true, "the check character X"],
  ["11010519491231002x", true, "the check character X in lower case"],
  ["440524188001010014", true, "a check digit"],
  ["110105194912310021", false, "a wrong check character"],
  ["110105200002290021", true, "a leap day"],
  ["11010519491231002", false, "too short"],
  ["11010519491231002XX", false, "too long"],
])("%s is a valid identity number: %s (%s)", (text, isValid) => {
  expect(isIdentityNumber(text)).toBe(isValid);
});

it.each([
  ["11010520010230002", "30 February"],
  ["99010519491231002", "an unknown region"],
  ["11010500991231002", "the year 99"],
  ["11010519491301002", "a 13th month"],
])(
  "an identity number that begins with %s (%s) is invalid whatever its check character",
  (digits) => {
    expect([..."0123456789X"].filter((last) => isIdentityNumber(digits + last))).toEqual([]);
  },
);

it.each([
  [7, 1, 0, false],
  [8, 499, 0, true],
  [15, 500, 0, false],
  [15, 300, 2500, true],
  [15, 301, 2500, false],
  [16, 301, 2500, true],
  [17, 499, 5201, true],
  [17, 499, 5202, false],
  [18, 9999, 99_999, true],
])(
  "a player aged %i may make a purchase of %i after spending %i this month: %s",
  (age, price, spent, isAllowed) => {
    expect(maySpend(age, price, spent)).toBe(isAllowed);
  },
);
