/*
 * Four scripted visits work through the club screens, tapping controls named by path and taking a
 * named picture of the states worth keeping. A visit is an object handed to stops, with flags such
 * as supporter or union beside a play function that receives the visitor. Longer routes come from
 * the entries modules as lists that follow runs, while other taps go straight to the visitor. The
 * order of steps matters throughout, because a tap addresses a control in a window or tab that
 * earlier taps brought up.
 */
import entries, { ownClub, rivalClub } from "../../support/entries/club";
import { follow } from "../../support/screenEntry";
import { stops } from "../stop";

/**
 * Window paths are built by adding a suffix to these prefixes, so `${PROFILE}_logo/btn_close`
 * becomes teamoverview_tap01_logo/btn_close.
 */
const PROFILE = "teamoverview_tap01";
const HISTORY = "teamoverview_history";

export default stops({
  "club-editors": {
    supporter: true,
    async play(visitor) {
      await follow(visitor, ownClub.open);
      await visitor.photograph("club-own");

      await visitor.tap(`${PROFILE}/btn_change_head`);
      // Places after # count from zero, so #7 is the eighth mark in the list.
      await visitor.tap(`${PROFILE}_logo_1/lst_head_logo/#7`);
      await visitor.photograph("club-logo-marks");
      // Page names run one ahead of tab names: page _logo_1 is there without a tab tap, item1
      // leads to _logo_2 and item2 to _logo_3.
      await visitor.tap(`${PROFILE}_logo/tab_change/item1`);
      await visitor.tap(`${PROFILE}_logo_2/lst_frame_logo/#8`);
      await visitor.photograph("club-logo-frames");
      await visitor.tap(`${PROFILE}_logo/tab_change/item2`);
      await visitor.tap(`${PROFILE}_logo_3/lst_frame/#6`);
      await visitor.photograph("club-logo-colours");
      await visitor.tap(`${PROFILE}_logo/btn_close`);

      await visitor.tap(`${PROFILE}/btn_change_clothes`);
      await visitor.tap(`${PROFILE}_jersey_1/lst_jersey_logo/#5`);
      await visitor.photograph("club-jersey-patterns");
      await visitor.tap(`${PROFILE}_jersey/tab_change/item1`);
      await visitor.photograph("club-jersey-colours");
      await visitor.tap(`${PROFILE}_jersey/btn_close`);

      await visitor.tap(`${PROFILE}/btn_nation_change`);
      await visitor.photograph("club-country");
      await visitor.tap(`${PROFILE}_nation/btn_close`);

      await visitor.tap(`${PROFILE}/btn_change_name`);
      await visitor.type(`${PROFILE}_rename/elb_name`, "Skyhawks");
      await visitor.tap(`${PROFILE}_rename/btn_ok`);
      // The name window is opened a second time after the new name was confirmed, so the picture
      // shows it as it looks to a club that has just used it.
      await visitor.tap(`${PROFILE}/btn_change_name`);
      await visitor.photograph("club-rename");
    },
  },

  "club-rival": {
    union: true,
    async play(visitor) {
      await follow(visitor, rivalClub.open);
      await visitor.photograph("club-rival");
      await visitor.tap("teamoverview/tab_fun/item1");
      await visitor.photograph("club-compare");
      await visitor.tap("teamoverview_tap02/btn_tabs");
      await visitor.photograph("club-compare-chooser");
      await visitor.tap("teamoverview_tap02_tip/lst_tab/#0/btn_tab");
      await visitor.photograph("club-compare-strengths");
      // The chooser has to be opened anew for a second choice: #0 led to strengths, #1 leads to
      // statistics.
      await visitor.tap("teamoverview_tap02/btn_tabs");
      await visitor.tap("teamoverview_tap02_tip/lst_tab/#1/btn_tab");
      await visitor.photograph("club-compare-statistics");
      await visitor.tap("teamoverview/tab_fun/item2");
      await visitor.photograph("club-roster");

      // Closing the rival and opening the rankings run as one list, in that order, so the club
      // window reached from row #3 is a fresh one and needs its comparison tab tapped again.
      await follow(visitor, [...rivalClub.close, ...entries.UIRank.open]);
      await visitor.tap("rank_tap01/lst_rank/#3");
      await visitor.tap("teamoverview/tab_fun/item1");
      await visitor.photograph("club-compare-trophies");
    },
  },

  "club-history": {
    async play(visitor) {
      await follow(visitor, entries.UIteamHistory.open);
      await visitor.photograph("history-overview");
      await visitor.tap(`${HISTORY}_tap01/btn_transfer`);
      await visitor.tap(`${HISTORY}_transfer/list/#0`);
      await visitor.photograph("history-transfers");
      await visitor.tap(`${HISTORY}_transfer/btn_close`);

      await visitor.tap(`${HISTORY}/switch_tab/item1`);
      await visitor.tap(`${HISTORY}_tap02/listPanel/#1/btn_details`);
      await visitor.photograph("history-records");
      // The drag takes hold of row #3 and moves it up by 800, which brings the end of the list
      // into view for the next picture.
      await visitor.drag(`${HISTORY}_tap02/listPanel/#3`, { y: -800 });
      await visitor.photograph("history-records-end");

      await visitor.tap(`${HISTORY}/switch_tab/item2`);
      await visitor.photograph("history-hall");
      await visitor.tap(`${HISTORY}_tap03/list/#0/btn_del`);
      await visitor.photograph("history-hall-remove");
      // The question raised by btn_del has a prefix of its own, not HISTORY. It is left through
      // its close button so that the candidates button can be tapped next.
      await visitor.tap("basketballer_tap04_fire/btn_close");
      await visitor.tap(`${HISTORY}_tap03/btn_candidate`);
      await visitor.photograph("history-candidates");
      await visitor.tap(`${HISTORY}_tap03_candidate/list/#1/box_player`);
      await visitor.photograph("history-retired-player");
    },
  },

  "club-rankings": {
    async play(visitor) {
      await follow(visitor, entries.UIRank.open);
      await visitor.photograph("rank-world");
      await visitor.tap("rank/tab_fun/item1");
      await visitor.tap("rank_tap01/btn_switch");
      await visitor.photograph("rank-nation");
      await visitor.tap("rank_tip/lst_tab/#0/btn_tab");
      await visitor.tap("rank/tab_fun/item2");
      await visitor.tap("rank_tap03/lst_rank/#1");
      await visitor.photograph("rank-unions");
    },
  },
});
