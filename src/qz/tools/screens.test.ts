/*
 * Runs the helpers for locked features and list figures in a started game, through `g_game.tools`.
 */
import { expect, test } from "vitest";
import { g_game, startGame, TR } from "../../../tests/harness";
import { Label } from "../../engine";
import { EColor, EUnlockFunction } from "../QGameEnum";

test("a check for a locked feature opens a box that explains the lock, but only if the caller asks for it", async () => {
  const game = await startGame({ club: "new", noGuides: true });
  const ask = async (showBox: boolean) => {
    const isUnlocked = g_game.tools.CheckIsUnLock(EUnlockFunction.League, showBox);
    // The box has to be given time to open, or its absence in the first case would prove nothing.
    await game.settle();
    return [isUnlocked, game.box()?.content];
  };
  expect(await ask(false)).toEqual([false, undefined]);
  expect(await ask(true)).toEqual([false, TR("unlock_after_stage", TR("stage_name1001"))]);
});

test("a number in a list is blue for the user's own club, and faded when inactive", async () => {
  await startGame();
  const look = (roleId: string | undefined, active: boolean) => {
    const label = new Label();
    g_game.tools.RefreshLabel2(label, 98, roleId, active, EColor.White);
    return [label.text, label.color, label.alpha];
  };
  expect(look(g_game.mgr_role_info.role_id, true)).toEqual(["98", EColor.Blue, 1]);
  // Without a role id the figure can't be the user's own, so it keeps the colour that was passed
  // in. Inactive lowers only the alpha.
  expect(look(undefined, false)).toEqual(["98", EColor.White, 0.6]);
});
