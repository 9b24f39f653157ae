/*
 * One visit shows how screens cope with names made of emoji, Chinese, markup or very wide letters.
 * arrange gives the names to the world, and play loops over SCREENS, looking up how to open and
 * close each. Screens listed in NAME_PAGES get a second picture.
 */
import { AWKWARD_NAMES, giveNames, NAME_PAGES } from "../../support/awkwardNames";
import matchEntries from "../../support/entries/match";
import playerEntries from "../../support/entries/players";
import { follow, type ScreenEntries } from "../../support/screenEntry";
import { stops } from "../stop";

const { emoji, chinese, markup, widest } = AWKWARD_NAMES;
const ENTRIES: ScreenEntries = { ...playerEntries, ...matchEntries };
const SCREENS = {
  player: "UITeamPlayers",
  newcomer: "UIPlayerGet",
  report: "UIChallengeResult",
  match: "UIMatch",
};

export default stops({
  "awkward-names": {
    arrange: ({ world }) => giveNames(world, [emoji, chinese, markup, widest]),
    async play(visitor) {
      await visitor.photograph("names-home");
      for (const [picture, screen] of Object.entries(SCREENS)) {
        const { open, close } = ENTRIES[screen];
        await follow(visitor, open);
        // The match gets four seconds to get going before its picture; the other screens are
        // photographed at once.
        if (screen === "UIMatch") await visitor.wait(4000);
        await visitor.photograph(`names-${picture}`);
        // A screen without further pages has no entry here and goes straight to closing.
        const pages = NAME_PAGES[screen];
        if (pages) {
          await follow(visitor, pages);
          await visitor.photograph(`names-${picture}-more`);
        }
        await follow(visitor, close);
      }
    },
  },
});
