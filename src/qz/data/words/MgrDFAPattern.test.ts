/*
 * Loads small word tables into a test bench and checks which texts the filter refuses, before and
 * after `Init`.
 */
import { expect, test } from "vitest";
import { startRulesBench } from "../../../../tests/support/rulesBench";

const rows = (words: string[]) => words.map((Content, index) => ({ ID: index + 1, Content }));

test("a forbidden word is found anywhere in a text, but only in its exact spelling", () => {
  const { mgr_dfa_pattern: filter } = startRulesBench({
    tables: {
      filter_keys_name: rows(["abcd", "bc", "xyz", "xy", ""]),
      filter_keys_name_ex: rows(["'", "🏀 x"]),
    },
  });
  expect(filter.IsContainIllegal("abcd")).toBe(false);

  filter.Init();
  // `abc` and `abce` are refused for the `bc` inside them, and `axy` for its `xy`.
  const refused = ["abcd", "abc", "abce", "axy", "a🏀 x"];
  const allowed = ["", "ab", "ABCD", "O'Neil", "🏀x"];
  expect([...allowed, ...refused].filter((text) => filter.IsContainIllegal(text))).toEqual(refused);
});
