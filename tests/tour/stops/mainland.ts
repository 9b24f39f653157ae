/*
 * A table of screens drives this visit to the kolpWeb host. The adult check comes first; then the
 * loop follows a screen's open list, takes a picture and follows its close list, so that the next
 * screen starts from the same place. A new screen needs both lists.
 */
import { passAsAdult } from "../../harness/identities";
import { kolpWeb } from "../../hosts";
import club from "../../support/entries/club";
import roster from "../../support/entries/roster";
import season from "../../support/entries/season";
import unions from "../../support/entries/unions";
import { beyond, follow, HOME } from "../../support/screenEntry";
import { stops } from "../stop";

/** Screens with art of their own, or with a control that the edition hides. */
const SCREENS = {
  home: HOME,
  lineup: roster.UIRosterMain,
  bracket: beyond(season.UIEventNationalCupMain, "gamecenter_nationalcup/tab_show/item1", []),
  comparison: beyond(club.UIRole, "teamoverview/tab_fun/item1", []),
  unions: unions.UIUnionqLis,
};

export default stops({
  mainland: {
    host: kolpWeb,
    day: 19,
    nationalCup: true,
    async play(visitor) {
      await passAsAdult(visitor);
      // Keys name the pictures, so lineup gives mainland-lineup.
      for (const [name, { open, close }] of Object.entries(SCREENS)) {
        await follow(visitor, open);
        await visitor.photograph(`mainland-${name}`);
        await follow(visitor, close);
      }
    },
  },
});
