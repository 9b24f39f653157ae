import { expect, test } from "vitest";
import { Panel, type Sprite, stage } from "../../src/engine";
import { g_game, startGame } from "../harness";
import { pathOf } from "../harness/shown";
import {
  ENTRY_SCENARIOS,
  entriesOf,
  SCREEN_ENTRIES,
  SCREENS_WITHOUT_ENTRY,
} from "../support/screenEntries";
import { follow } from "../support/screenEntry";

function panelsIn(node: Sprite): Panel[] {
  const below = node.children.flatMap(panelsIn);
  return node instanceof Panel ? [node, ...below] : below;
}

test("the tests know how to open every screen of the game, except those that every start passes through", async () => {
  await startGame();
  expect([...Object.keys(SCREEN_ENTRIES), ...SCREENS_WITHOUT_ENTRY].sort()).toEqual(
    g_game.ui.screens.map(({ name }) => name).sort(),
  );
});

test.each(ENTRY_SCENARIOS)(
  "screens open from the home screen and close, and open a second time at the same scroll position (game started with options %j)",
  { timeout: 900_000 },
  async (scenario) => {
    const game = await startGame(scenario);
    const entries = Object.entries(entriesOf(scenario));
    const firstPlaces = new Map<Panel, number>();
    // Twice, as the benchmarks open every screen many times in one game.
    for (const [name, { open, close }] of [...entries, ...entries]) {
      await follow(game, open);
      expect(game.openScreens()).toContain(name);
      // A redraw may come at any time, so it must neither block the user nor send a request. Only
      // the players' window reloads them on purpose.
      const reloads = g_game.ui_stack.TopUI()?.name === "UITeamPlayers";
      g_game.ui_stack.Renew();
      expect(game.masks(), name).toEqual([]);
      expect(g_game.net.is_busy, `${name} sends a request when redrawn`).toBe(reloads);
      const panels = panelsIn(stage);
      for (const panel of panels) {
        const place = panel.scrollBar.value;
        firstPlaces.set(panel, firstPlaces.get(panel) ?? place);
        expect(place, `${name}: ${pathOf(panel)}`).toBe(firstPlaces.get(panel));
      }
      for (const { scrollBar } of panels) scrollBar.value = scrollBar.max;
      await follow(game, close);
      expect(game.openScreens(), `after ${name}`).toEqual(["UIMain"]);
    }
  },
);
