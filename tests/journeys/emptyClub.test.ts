import { expect, test } from "vitest";
import { EEarningAndExpend } from "../../src/qz/QGameEnum";
import { bookGold } from "../../standin/world/ledger";
import { startGame } from "../harness";
import { goHome } from "../random/goHome";
import { venture } from "../random/venture";
import { walkerIn } from "../random/Walker";
import { misprints } from "../support/misprints";
import { SCREEN_ENTRIES } from "../support/screenEntries";
import { follow } from "../support/screenEntry";
import { turnTabs } from "../support/turnTabs";
import { unlockFeatures } from "../support/unlockFeatures";

/** These show one thing that the club has, so no tap leads to them while it has none. */
const NEEDS: Record<string, string[]> = {};

test.each([
  [1, "EN"],
  [19, "CN"],
] as const)("every screen draws for a penniless club founded on day %i", async (day, language) => {
  const game = await startGame({ club: "new", noGuides: true, day, language });
  const at = game.standin.at();
  unlockFeatures(at);
  bookGold(at, EEarningAndExpend.OtherExpend, -at.club.gold);
  Object.assign(at.club, { diamonds: 0, mails: [] });
  await game.reload();

  const walker = walkerIn(game);
  const tabsSeen = new Set<string>();
  const faults = new Set<string>();
  const look = () => {
    for (const misprint of misprints()) faults.add(misprint);
  };
  const missed: string[] = [];
  for (const [name, { open, close, isForced }] of Object.entries(SCREEN_ENTRIES)) {
    await venture(walker, open);
    if (!game.openScreens().includes(name)) missed.push(name);
    look();
    await turnTabs(game, tabsSeen, look);
    if (isForced) await follow(game, close);
    await goHome(walker);
    if (game.isShown("gamescene_main2/list_exbtn")) await game.tap("gamescene_main2/btn_switch");
  }
  expect.soft([...faults]).toEqual([]);
  const excused = Object.values(NEEDS).flat();
  expect(missed.filter((name) => !excused.includes(name))).toEqual([]);
});
