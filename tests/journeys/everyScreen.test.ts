import { expect, test } from "vitest";
import { g_game, startGame } from "../harness";
import {
  ENTRY_SCENARIOS,
  entriesOf,
  SCREEN_ENTRIES,
  SCREENS_WITHOUT_ENTRY,
} from "../support/screenEntries";
import { follow } from "../support/screenEntry";

test("every screen has an entry", async () => {
  await startGame();
  expect([...Object.keys(SCREEN_ENTRIES), ...SCREENS_WITHOUT_ENTRY].sort()).toEqual(
    g_game.ui.screens.map(({ name }) => name).sort(),
  );
});

test.each(ENTRY_SCENARIOS)(
  "the screens of %j open from the home screen, and close again",
  { timeout: 900_000 },
  async (scenario) => {
    const game = await startGame(scenario);
    const entries = Object.entries(entriesOf(scenario));
    // The benchmarks go round many times.
    for (const [name, { open, close }] of [...entries, ...entries]) {
      await follow(game, open);
      expect(game.openScreens()).toContain(name);
      await follow(game, close);
      expect(game.openScreens(), `after ${name}`).toEqual(["UIMain"]);
    }
  },
);
