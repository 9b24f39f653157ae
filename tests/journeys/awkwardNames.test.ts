import { describe, expect, test } from "vitest";
import { seconds, startGame } from "../harness";
import { AWKWARD_NAMES, giveNames, mangledNames, NAME_PAGES } from "../support/awkwardNames";
import { ENTRY_SCENARIOS, entriesOf } from "../support/screenEntries";
import { follow } from "../support/screenEntry";

/** Where a name must be seen, so that the test cannot pass for want of names. */
const NAMING_SCREENS = [
  "UITeamPlayers",
  "UIChallengeResult",
  "UIMatch",
  "UIMatchDataOpen",
  "UISwitchUser",
];

const SETTINGS = ENTRY_SCENARIOS.flatMap((scenario) =>
  (["EN", "CN"] as const).map((language) => [language, scenario] as const),
);

describe.each(SETTINGS)("in %s, in the scenario %j", (language, scenario) => {
  test.each(Object.entries(AWKWARD_NAMES))(
    "a name of the kind %s shows on every screen",
    async (_kind, name) => {
      const game = await startGame({ ...scenario, language, stopAt: "page" });
      giveNames(game.standin.world, [name]);
      await game.reachState();
      // A club that is founded at the sign-in has missed the naming.
      if (scenario.club !== "new")
        expect(game.text("gamescene_main1").toUpperCase()).toContain(name.toUpperCase());

      const faults = new Set<string>();
      const look = () => {
        for (const fault of [...mangledNames(), ...game.overflowing()]) faults.add(fault);
      };
      for (const [screen, { open, close }] of Object.entries(entriesOf(scenario))) {
        await follow(game, open);
        if (screen === "UIMatch") await game.wait(seconds(8));
        look();
        if (NAMING_SCREENS.includes(screen))
          expect.soft(game.texts().join(), screen).toContain(name);
        for (const page of NAME_PAGES[screen] ?? []) {
          await game.tap(page);
          look();
        }
        await follow(game, close);
      }
      expect([...faults]).toEqual([]);
    },
  );
});
