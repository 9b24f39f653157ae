/*
 * Feeds `findYounger` short samples of syntax, regular expressions and methods, and checks which
 * of them it reports.
 */
import { expect, it } from "vitest";
import { findYounger } from "./browserSupport";

it.each([
  "class Club { #enter() {} }",
  "class Club { name = 1 }",
  "class Club { static { start() } }",
  "await start()",
  "/(?<=a)b/",
  "/a/v",
  "RegExp(`(?<=a)b`,`g`)",
  "RegExp(`a`,`v`)",
  "list.toSpliced(0, 1)",
  "crypto.randomUUID()",
  "structuredClone(club)",
])("the browser check reports code that the oldest supported browsers cannot run: %s", (code) => {
  // Each sample is shorter than the 40 characters kept after the reported place, so the excerpt is
  // the whole code.
  expect(findYounger(code)).toEqual([code]);
});

it("the browser check accepts code that the oldest supported browsers can run, and methods for which the game has polyfills", () => {
  // `union` is only a key here, not a member access, and the `await` stands inside a function.
  const code = `
    class Club { constructor() { this.gold ??= 1_000n } }
    const start = async () => await import("./club.js");
    RegExp("a/d", flags).test(name);
    list?.at(-1).replaceAll(/(?<name>a)/gu, "b");
    const parts = { union: "Dialog" };`;
  expect(findYounger(code)).toEqual([]);
});
