/*
 * Opens every screen that has an entry, turns its tabs and closes it again, twice in one game for
 * each scenario. On the way it checks that a redraw is harmless, that panels begin where they
 * began the first time, and that closing leads back to the home screen. The labels seen are
 * collected in one map for the whole file, and the last test reads it, so that test has to run
 * after the others.
 */
import { expect, test } from "vitest";
import { Label, Panel, type Sprite, stage, TextInput } from "../../src/engine";
import { g_game, startGame } from "../harness";
import { pathOf, shownNodes } from "../harness/shown";
import {
  ENTRY_SCENARIOS,
  entriesOf,
  SCREEN_ENTRIES,
  SCREENS_WITHOUT_ENTRY,
} from "../support/screenEntries";
import { follow } from "../support/screenEntry";
import { turnTabs } from "../support/turnTabs";

/** Labels that rightly have no text in any of these worlds. */
const EMPTY_LABELS = [
  "gamescene_main2/btn_switch/rlb_name",
  "activity_novicegift/lb_get",
  "finances_tap03/match_tickets_list/item/match_type",
  "guidance_rename/rlb_error",
  "mailbox_getawards/rlb_desc2",
  "gamesetting_entercode/rlb_desc2",
  "supporter/box_head/rlb_desc",
  "playertraining_tap01/lst_player/item/lb_plus_val",
  "playertraining_result/pan_player/item/box_result/lb_add",
  "union_setup/rlb_tip",
];
/** Whether each label seen so far has ever had a text. Rows of a list share their labels. */
const labelsSeen = new Map<string, boolean>();

/**
 * Takes note of the labels on show, to be called whenever another screen or tab is visible. Text
 * inputs are passed over, as they may rightly be empty, and so are labels without a name.
 */
function noteLabels(): void {
  for (const node of shownNodes()) {
    if (!(node instanceof Label) || node instanceof TextInput || !node.name) continue;
    // Drops the row number, so "item0" and "item12" both become "item" and one filled row is
    // enough.
    const path = pathOf(node).replaceAll(/(?<=item)\d+/g, "");
    // Once a label has had a text it stays marked as filled, whatever later screens show.
    labelsSeen.set(path, labelsSeen.get(path) || node.text !== "");
  }
}

/**
 * Collects the panels of a whole branch, each before those inside it, including the node itself.
 */
function panelsIn(node: Sprite): Panel[] {
  const below = node.children.flatMap(panelsIn);
  return node instanceof Panel ? [node, ...below] : below;
}

test("the tests know how to open every screen of the game, except those that every start passes through", async () => {
  // The list of screens exists only once a game has started.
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
    // Holds where each panel stood when it was first seen. The key is the panel object, so this
    // compares panels that are used again at the next opening.
    const firstPlaces = new Map<Panel, number>();
    const tabsSeen = new Set<string>();
    // Twice, as the benchmarks open every screen many times in one game.
    for (const [name, { open, close }] of [...entries, ...entries]) {
      await follow(game, open);
      expect(game.openScreens()).toContain(name);
      // A redraw may come at any time, so it must neither block the user nor send a request.
      g_game.ui_stack.Renew();
      expect(game.masks(), name).toEqual([]);
      expect(g_game.net.is_busy, `${name} sends a request when redrawn`).toBe(false);
      const panels = panelsIn(stage);
      for (const panel of panels) {
        const place = panel.scrollBar.value;
        // The first sighting stores the place and so passes the check below. Later ones are
        // compared with that first place.
        firstPlaces.set(panel, firstPlaces.get(panel) ?? place);
        expect(place, `${name}: ${pathOf(panel)}`).toBe(firstPlaces.get(panel));
      }
      // Scrolls to the end on purpose: a panel that kept this place would fail when its screen
      // opens the second time.
      for (const { scrollBar } of panels) scrollBar.value = scrollBar.max;
      noteLabels();
      await turnTabs(game, tabsSeen, noteLabels);
      await follow(game, close);
      expect(game.openScreens(), `after ${name}`).toEqual(["UIMain"]);
    }
  },
);

test("every label gets its text on some screen", () => {
  // Keeps the paths that were never filled. An empty list in the result removes an entry, and a
  // single path is added as it is.
  const empty = [...labelsSeen].flatMap(([path, isFilled]) => (isFilled ? [] : path));
  expect(empty.filter((path) => !EMPTY_LABELS.includes(path))).toEqual([]);
});
