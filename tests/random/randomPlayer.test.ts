import { expect, test } from "vitest";
import { g_game, startGame } from "../harness";
import { find } from "../harness/controls";
import { Coverage } from "./Coverage";
import { goHome } from "./goHome";
import { playAtRandom } from "./playAtRandom";
import { titleOf } from "./setting";
import { walkerIn } from "./Walker";

const STEPS = 250;

// Between them: both clubs, both languages, the web page and three other hosts.
for (const seed of [0, 1, 2, 5]) {
  test(`the random player comes to no harm, ${titleOf(seed)}`, async () => {
    const coverage = new Coverage();
    await playAtRandom(seed, STEPS, coverage);
    expect(coverage.screens.size).toBeGreaterThan(8);
    expect(coverage.failedTransfers).toBeGreaterThan(0);
  });
}

test("a seed gives the same run every time", async () => {
  const play = () => playAtRandom(7, STEPS / 2, new Coverage());
  expect(await play()).toEqual(await play());
});

test.each([
  ["A mask stays", () => g_game.waitting_mask.OpenMask("forgotten")],
  ["There is no way out", () => find("recharge/btn_close").destroy()],
])("the way home fails with: %s", async (complaint, spoil) => {
  const game = await startGame({ allowErrors: ["Mask left open"] });
  await game.tap("gamescene_main1/btn_gold");
  spoil();
  await expect(goHome(walkerIn(game))).rejects.toThrow(complaint);
});
