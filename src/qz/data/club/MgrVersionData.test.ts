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

it("keeps a value for one club and one season", () => {
  enter("7", "5").SaveSeasonKeyJSON("seen", [1]);
  expect([...backend.stored]).toEqual([["7seen", '{"value":[1],"version":"5"}']]);
  expect(enter("8", "5").GetSeasonKeyJSON("seen", [0])).toBeUndefined();
  expect(enter("7", "5").GetSeasonKeyJSON("seen", [0])).toEqual([1]);
  expect(enter("7", "6").GetSeasonKeyJSON("seen", [0])).toBeUndefined();
  expect(backend.stored.size).toBe(0);
});

it.each([
  [0, false, {}],
  [[], true, []],
])("tells whether there is a value when %j is stored: %s", (stored, present, after) => {
  const data = enter("7", "5");
  data.SaveSeasonKeyJSON("key", stored);
  expect([data.CheckInitJSONData("key"), data.GetSeasonKeyJSON("key", {})]).toEqual([
    present,
    after,
  ]);
});

it.each([
  ["text", 1],
  [1, { list: [""] }],
  [{ list: [""] }, { list: [1] }],
  [{ list: [""] }, { list: {} }],
  [{ list: [""] }, {}],
  [mapOf(0), { a: 0, b: null }],
])("drops a stored value that does not have the form of %j: %j", (example, stored) => {
  const data = enter("7", "5");
  data.SaveSeasonKeyJSON("key", stored);
  vi.spyOn(console, "warn").mockImplementation(() => {});
  expect(data.GetSeasonKeyJSON<unknown>("key", example)).toBeUndefined();
  expect(backend.stored.size).toBe(0);
});
