import { expect, test } from "vitest";
import { g_game, startGame } from "../harness";
import { follow, SCREEN_ENTRIES, SCREENS_WITHOUT_ENTRY } from "../support/screenEntries";

test("every screen can be opened from the home screen, and closed again", async () => {
  const game = await startGame();
  expect([...Object.keys(SCREEN_ENTRIES), ...SCREENS_WITHOUT_ENTRY].sort()).toEqual(
    g_game.ui.screens.map(({ name }) => name).sort(),
  );
  for (const [name, { open, close }] of Object.entries(SCREEN_ENTRIES)) {
    await follow(game, open);
    expect(game.openScreens()).toContain(name);
    await follow(game, close);
    expect(game.openScreens(), `after ${name}`).toEqual(["UIMain"]);
  }
});
