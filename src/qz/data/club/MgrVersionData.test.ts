/*
 * Checks that a value kept for a club and season comes back only to that club in that season, and
 * that a value of the wrong form is deleted on reading. The tests write and read through
 * MgrVersionData and then look at the backend's stored entries. A new backend before each test
 * keeps entries of one test out of the next.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { type HeadlessBackend, startHeadless } from "../../../../tests/headless";
import { startHeadlessDisplay } from "../../../../tests/headless/display";
import { plainWeb } from "../../../../tests/hosts";
import { setHost } from "../../../shell";
import { mapOf } from "../../../storage/isLike";
import { QGame } from "../../QGame";
import { MgrVersionData } from "./MgrVersionData";

let backend: HeadlessBackend;

function enter(role_id: string, season_id: string): MgrVersionData {
  const data = new MgrVersionData();
  data.InitVersionData({ role_id, season_id });
  return data;
}

beforeEach(() => {
  backend = startHeadless();
  startHeadlessDisplay();
  setHost(plainWeb());
  new QGame();
});

// The reads are in a deliberate order. Club 8 looks under its own key, "8seen", so club 7's entry
// survives for the next read. The season 6 read meets version "5" and deletes the entry, which is
// why nothing is left at the end.
it("a value stored for a season is found only by the same club in the same season", () => {
  enter("7", "5").SaveSeasonKeyJSON("seen", [1]);
  expect([...backend.stored]).toEqual([["7seen", '{"value":[1],"version":"5"}']]);
  expect(enter("8", "5").GetSeasonKeyJSON("seen", [0])).toBeUndefined();
  expect(enter("7", "5").GetSeasonKeyJSON("seen", [0])).toEqual([1]);
  expect(enter("7", "6").GetSeasonKeyJSON("seen", [0])).toBeUndefined();
  expect(backend.stored.size).toBe(0);
});

// The check goes by truthiness: 0 is falsy, so {} is written over it, while an empty list is
// truthy and stays.
it.each([
  ["a 0 stored for the season is replaced by the default value", 0, false, {}],
  ["an empty list stored for the season is kept", [], true, []],
])("%s", (_, stored, present, after) => {
  const data = enter("7", "5");
  data.SaveSeasonKeyJSON("key", stored);
  expect(data.CheckInitJSONData("key")).toBe(present);
  expect(data.GetSeasonKeyJSON("key", {})).toEqual(after);
});

it.each([
  ["a number in place of a text", "text", 1],
  ["an object in place of a number", 1, { list: [""] }],
  ["a list of numbers in place of texts", { list: [""] }, { list: [1] }],
  ["an object in place of a list", { list: [""] }, { list: {} }],
  ["an object without its list", { list: [""] }, {}],
  ["a map with a null among its numbers", mapOf(0), { a: 0, b: null }],
])("a stored value of the wrong form is deleted: %s", (_, example, stored) => {
  // Saving checks nothing, so the misfit does get stored; the form is compared with the example
  // only on reading.
  const data = enter("7", "5");
  data.SaveSeasonKeyJSON("key", stored);
  vi.spyOn(console, "warn").mockImplementation(() => {});
  expect(data.GetSeasonKeyJSON<unknown>("key", example)).toBeUndefined();
  expect(backend.stored.size).toBe(0);
});
