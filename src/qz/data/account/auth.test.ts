/*
 * Checks the two pure rules behind the real-name system, the form of an identity number and the
 * spending limits by age, with tables of cases that need no running game.
 */
import { expect, it } from "vitest";
import { isIdentityNumber } from "./identityNumber";
import { maySpend } from "./spendingLimits";

it.each([
  ["valid with the check character X", "11010519491231002X", true],
  ["valid with the check character X in lower case", "11010519491231002x", true],
  ["valid with a check digit", "440524188001010014", true],
  ["invalid with a wrong check character", "110105194912310021", false],
  ["valid with a leap day as the date of birth", "110105200002290021", true],
  ["invalid if it is too short", "11010519491231002", false],
  ["invalid if it is too long", "11010519491231002XX", false],
])("an identity number is %s: %s", (_, text, isValid) => {
  expect(isIdentityNumber(text)).toBe(isValid);
});

// Tries all eleven check characters, because one of them always fits the weighted sum; the
// rejection must therefore come from the region or the date. Year 99 fails since Date.UTC reads it
// as 1999.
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

// Cases sit on both sides of each limit: 2500 + 300 reaches 2800 and passes, 2500 + 301 does not.
it.each([
  [7, "may not", 1, 0, false],
  [8, "may", 499, 0, true],
  [15, "may not", 500, 0, false],
  [15, "may", 300, 2500, true],
  [15, "may not", 301, 2500, false],
  [16, "may", 301, 2500, true],
  [17, "may", 499, 5201, true],
  [17, "may not", 499, 5202, false],
  [18, "may", 9999, 99_999, true],
])(
  "a user aged %i %s make a purchase of %i after spending %i this month (in US cents)",
  (age, _, price, spent, isAllowed) => {
    expect(maySpend(age, price, spent)).toBe(isAllowed);
  },
);
