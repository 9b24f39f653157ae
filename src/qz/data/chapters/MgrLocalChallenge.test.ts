/*
 * Runs the store of challenge results against a started game and looks at both of its sides: the
 * lists that the manager returns and the raw entries in local storage. `save` builds a small
 * result and hands it to the manager, while `stored` and `indexKey` reach the entries directly.
 * Calling `InitLocalChallenge` again plays the part of a later login, since it empties the memory
 * and reads the storage anew.
 */
import { beforeEach, expect, test } from "vitest";
import { DAY } from "../../../../content/facts/season";
import { g_game, startGame } from "../../../../tests/harness";
import { kolpWeb } from "../../../../tests/hosts";
import { VideoMatchResult } from "../../../proto/msgprotoclass_qz";
import type { StoredChallenge } from "./CLocalChallenge";

function save(id: number, { Name = "Night Owls", logo = "7", ago = 0 } = {}): VideoMatchResult {
  const result = new VideoMatchResult({
    MatchId: String(id),
    BeginTime: String(g_game.GetServerTime() - ago),
    AwayBoxScoreAllInfo: { BoxScoreTeam: { BoxScorePlayer: { Name } }, Jersey: -1 },
  });
  g_game.mgr_local_challenge.SaveMatchToLocal(result, logo);
  return result;
}

const stored = (id: number) =>
  g_game.storage_proxy.GetRawJSON(`challenge_match${id}`) as StoredChallenge;
const indexKey = () => `challenge_result_mgr${g_game.mgr_role_info.role_id}`;
const listed = () =>
  g_game.mgr_local_challenge.GetLocalStorageChallenge().map((it) => Number(it.match_id));

beforeEach(async () => {
  await startGame();
});

test("stored challenge results of any length are restored at the next login", () => {
  const names = ["A", "AB", "ABC", "ABCD"];
  for (const [index, Name] of names.entries()) save(index + 1, { Name });
  // The names grow by one letter each, so that every value of `fix` from 0 to 3 occurs once;
  // sorting makes their order irrelevant.
  expect([1, 2, 3, 4].map((id) => stored(id).fix).sort()).toEqual([0, 1, 2, 3]);
  expect(stored(3).buffer.slice(0, 2)).toEqual([3, 0]);
  g_game.mgr_local_challenge.InitLocalChallenge();
  const loaded = listed().map((id) => g_game.mgr_local_challenge.GetMatchFromLocal(String(id)));
  expect(loaded.map((it) => it?.AwayName)).toEqual(names);
  // A negative number must survive being encoded and read back.
  expect(loaded[0]?.VideoResult.AwayBoxScoreAllInfo.Jersey).toBe(-1);
});

test.each<[string, (value: StoredChallenge) => unknown]>([
  ["are missing", () => undefined],
  ["are cut short", (value) => ({ ...value, buffer: value.buffer.slice(0, -3) })],
  ["lack the encoded result", (value) => ({ ...value, buffer: 5 })],
  ["lack a logo", (value) => ({ ...value, away_logo: "" })],
])("a challenge result is dropped at the login if its stored data %s", (_, damage) => {
  save(1);
  save(2);
  g_game.storage_proxy.SetRawJSON("challenge_match1", damage(stored(1)));
  g_game.mgr_local_challenge.InitLocalChallenge();
  // Result 1 is damaged after both were saved, so only the login can notice it. It must then
  // remove the id from the list as well as the entry itself.
  expect(g_game.storage_proxy.GetRawJSON(indexKey())).toMatchObject({ ArrayMatch: ["2"] });
  expect(stored(1)).toBeUndefined();
});

test("the latest thirteen challenge results are kept during play, eleven at a login and none in a new season", () => {
  for (let id = 1; id <= 15; id++) save(id);
  // Each save first trims the list to twelve and then adds one: after 15 saves, 3 to 15 remain.
  // The login trims these to eleven, 5 to 15.
  expect(listed()).toHaveLength(13);
  expect(listed()[0]).toBe(3);
  expect(stored(2)).toBeUndefined();
  g_game.mgr_local_challenge.InitLocalChallenge();
  expect(listed()).toHaveLength(11);
  expect(listed()[0]).toBe(5);
  expect(stored(4)).toBeUndefined();

  const index = g_game.storage_proxy.GetRawJSON(indexKey()) as object;
  // Another season in the index makes the whole list outdated, and the results must go with it.
  g_game.storage_proxy.SetRawJSON(indexKey(), { ...index, Version: "1" });
  g_game.mgr_local_challenge.InitLocalChallenge();
  expect([listed(), stored(15)]).toEqual([[], undefined]);
});

test("the number of today's challenges leaves out older results, and a result without a logo is not stored", () => {
  save(1, { ago: DAY });
  save(2);
  save(3);
  // The empty logo makes the record invalid, so id 4 never enters the list.
  save(4, { logo: "" });
  expect(listed()).toEqual([1, 2, 3]);
  expect(g_game.mgr_local_challenge.GetTodayChallengeTimes()).toBe(2);
});

test("on the host platform, challenge results are kept in memory, but not stored", async () => {
  await startGame({ host: kolpWeb() });
  expect(g_game.is_kolp_fix).toBe(true);
  save(1);
  expect(listed()).toEqual([1]);
  expect(stored(1)).toBeUndefined();
  expect(g_game.storage_proxy.GetRawJSON(indexKey())).toBeUndefined();
});
