/*
 * Plays whole games at random from fixed seeds, then tests the checks that judge such games. A
 * seeded run passes if playAtRandom throws nothing and the coverage it fills shows enough variety.
 * The later tests spoil a game in one known way, or stage a harmless change, and expect a
 * complaint about the first and silence about the second. Without them, a check that had gone
 * blind would let the random runs pass unnoticed.
 */
import { expect, test, vi } from "vitest";
import type { TextInput } from "../../src/engine";
import { g_game, minutes, seconds, startGame } from "../harness";
import { find } from "../harness/controls";
import { FRAME_MS } from "../headless";
import { SCREEN_ENTRIES } from "../support/screenEntries";
import { follow } from "../support/screenEntry";
import { Auditor } from "./Auditor";
import { Coverage } from "./Coverage";
import { expectSteady } from "./expectSteady";
import { goHome } from "./goHome";
import { playAtRandom } from "./playAtRandom";
import { titleOf } from "./setting";
import { walkerIn } from "./Walker";

const STEPS = 250;
/** A run is as long as many journeys, and how long depends on where it leads. */
const LONG = { timeout: minutes(5) };

// Between them: both languages, five hosts, an old club, and a new one in and after its guides.
for (const seed of [0, 1, 2, 3, 4]) {
  test(`a user who taps at random causes no fault, ${titleOf(seed)}`, LONG, async () => {
    const coverage = new Coverage();
    await playAtRandom(seed, STEPS, coverage);
    expect(coverage.screens.size).toBeGreaterThan(8);
    // The weather owes each run one failure, so zero would mean that it never touched the game's
    // transfers.
    expect(coverage.failedTransfers).toBeGreaterThan(0);
  });
}

test("the random player repeats the same run for the same seed", LONG, async () => {
  const play = () => playAtRandom(7, STEPS / 2, new Coverage());
  // The trails match only while every choice that shapes them follows from the seed.
  expect(await play()).toEqual(await play());
});

test("the random player's audit reports a balance and a squad that differ from the server's replies", async () => {
  const game = await startGame();
  const auditor = new Auditor(game);
  await game.reload();
  g_game.mgr_currency.skill_money++;
  g_game.mgr_roster.HandleUpdateProtoPlayers([]);
  expect(auditor.differences()).toEqual([
    expect.stringContaining("skillMoney"),
    expect.stringContaining("squad"),
  ]);
});

test.each([
  ["deletes a typed text", () => ""],
  [
    "deletes a typed text, even if the next redraw restores it",
    (text: string) => (text ? "" : "Falcons"),
  ],
])("the random player reports a fault if a redraw %s", async (_, change) => {
  const game = await startGame();
  await follow(game, SCREEN_ENTRIES.UIFriendAdd.open);
  const input = find("friend_add/txt_input") as TextInput;
  input.text = "Falcons";
  // Stands in for the redraw. expectSteady renews once before it compares and twice in its look
  // back, so the second case goes from "Falcons" to "", "Falcons" and "" again, and the loss still
  // shows.
  vi.spyOn(g_game.ui_stack, "Renew").mockImplementation(() => {
    input.text = change(input.text);
  });
  await expect(expectSteady(game)).rejects.toThrow("News has changed");
});

test("the random player reports nothing if a countdown ends just before a redraw", async () => {
  const game = await startGame();
  await follow(game, SCREEN_ENTRIES.UIFriendAdd.open);
  await game.tap("friend_add/btn_recommand_refresh");
  const untilTheLastSecond = async (ms: number) => {
    await game.wait(ms);
    // The wait below stops one frame short of the countdown's end, and expectSteady waits two more
    // before its picture, so the end falls just before the redraw.
    g_game.SetServerTime(g_game.mgr_friend.next_refresh_time - 1);
    await game.wait(seconds(1) - FRAME_MS);
  };
  await expect(expectSteady(game, untilTheLastSecond)).resolves.toBeUndefined();
});

// Each case reaches a different failure in walk: more than 40 taps without a new guide step, or
// over two minutes without a possible tap, with or without a mask.
test.each([
  [
    "a guide blocks every tap that leads home",
    "No tap leads home",
    () => g_game.guide.ShowMask(["UIRecharge", "recharge/box_item1"]),
  ],
  ["a waiting mask stays open", "A mask stays", () => g_game.waitting_mask.OpenMask("forgotten")],
  [
    "a window has no close button",
    "There is no way out",
    () => find("recharge/btn_close").destroy(),
  ],
])(
  "the random player reports a fault on its way to the home screen if %s",
  async (_, complaint, spoil) => {
    const game = await startGame({ allowErrors: ["Mask left open"] });
    await game.tap("gamescene_main1/btn_gold");
    spoil();
    await expect(goHome(walkerIn(game))).rejects.toThrow(complaint);
  },
);
