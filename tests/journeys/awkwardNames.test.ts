import { describe, expect, test } from "vitest";
import type { Scenario } from "../../standin";
import { minutes, seconds, startGame } from "../harness";
import { shownScenes } from "../harness/shown";
import { AWKWARD_NAMES, giveNames, giveOtherNames, NAME_PAGES } from "../support/awkwardNames";
import { misprints } from "../support/misprints";
import { ENTRY_SCENARIOS, entriesOf } from "../support/screenEntries";
import { follow, type ScreenEntries } from "../support/screenEntry";

/** Where a name must be seen, so that the test cannot pass for want of names. */
const NAMING_SCREENS = [
  "UITeamPlayers",
  "UIChallengeResult",
  "UIMatch",
  "UIMatchDataOpen",
  "UISwitchUser",
  "UIFriendChat",
  "UIUnionMessageBoard",
];

const { widest, ...OTHER_NAMES } = AWKWARD_NAMES;
/** The widest name, however short it has been cut. */
const PART_OF_WIDEST = /WW/i;

/**
 * Visits the screens in a world where everybody has the same name. Returns the screens that show
 * the widest name.
 */
async function visitAll(
  name: string,
  entries: ScreenEntries,
  options: Scenario & { language: "EN" | "CN" },
): Promise<ScreenEntries> {
  const game = await startGame({ ...options, stopAt: "page" });
  giveNames(game.standin.world, [name]);
  await game.reachState();
  // A new club is founded only at the sign-in, after the names were given.
  if (options.club !== "new")
    expect(game.text("gamescene_main1").toUpperCase()).toContain(name.toUpperCase());
  giveOtherNames(game.standin.world, [name]);

  const faults = new Set(misprints());
  const naming: ScreenEntries = {};
  for (const [screen, entry] of Object.entries(entries)) {
    const look = () => {
      for (const fault of misprints()) faults.add(fault);
      const scenes = shownScenes().filter((it) => !it.startsWith("gamescene_"));
      if (scenes.some((it) => PART_OF_WIDEST.test(game.text(it)))) naming[screen] = entry;
    };
    await follow(game, entry.open);
    if (screen === "UIMatch") await game.wait(seconds(8));
    look();
    if (NAMING_SCREENS.includes(screen)) expect.soft(game.texts().join(), screen).toContain(name);
    for (const page of NAME_PAGES[screen] ?? []) {
      await game.tap(page);
      look();
    }
    await follow(game, entry.close);
  }
  expect.soft([...faults], name).toEqual([]);
  return naming;
}

describe.each(["EN", "CN"] as const)("with the game's language set to %s", (language) => {
  test.for(ENTRY_SCENARIOS)(
    "names with markup, emoji or very wide letters are shown as typed (game started with options %j)",
    { timeout: minutes(5) },
    async (scenario) => {
      const options = { ...scenario, language };
      const naming = await visitAll(widest, entriesOf(scenario), options);
      // A screen without a name looks the same whatever the names are.
      for (const name of Object.values(OTHER_NAMES)) await visitAll(name, naming, options);
    },
  );
});
