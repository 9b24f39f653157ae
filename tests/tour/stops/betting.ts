/*
 * Follows a round of bets from the comparison of teams to picks, stake, results and prizes, and in
 * a second stop shows the same activity on day 20. The shared `entries` know how to open and close
 * the screens. Time moves on only by `skip`, so the results and prizes depend on the leaps coming
 * in this order.
 */
import entries from "../../support/entries/betting";
import { follow } from "../../support/screenEntry";
import { stops } from "../stop";

const HOUR_MS = 3_600_000;
const OK = "messagebox_ok/btn_ok";

export default stops({
  betting: {
    async play(visitor) {
      await follow(visitor, entries.UIActivityBetOverview.open);
      await visitor.photograph("betting-compare");
      await visitor.tap("activity_betoverview/tab_change/item1");
      await visitor.photograph("betting-statistics");
      await visitor.tap("activity_betoverview/btn_close");
      // The index is the row of the match: the second entry taps `#1/box_away_bid`, the last one
      // `#4/box_away_bid`.
      for (const [match, side] of ["home", "away", "home", "home", "away"].entries()) {
        // Taken before the fourth tap, so that the picture has three matches picked and others
        // still open.
        if (match === 3) await visitor.photograph("betting-picks");
        await visitor.tap(`activity_bet/plst_match/#${match}/box_${side}_bid`);
      }
      await visitor.tap("activity_bet/btn_bid");
      await visitor.tap("activity_bet_chipin/slid_change");
      await visitor.photograph("betting-stake");
      await visitor.tap("activity_bet_chipin/btn_ok");
      await visitor.tap("messagebox_ok_cancel/btn_ok");
      await visitor.tap(OK);
      await follow(visitor, entries.UIActivityBet.close);

      await visitor.skip(34 * HOUR_MS);
      await follow(visitor, entries.UIActivityBet.open);
      await visitor.photograph("betting-results");
      await follow(visitor, entries.UIActivityBet.close);

      // Adds to the earlier leap, so it is now 38 hours after the bet.
      await visitor.skip(4 * HOUR_MS);
      await follow(visitor, entries.UIActivityBetRankAward.open);
      await visitor.photograph("betting-prizes");
      await visitor.tap("activity_betreward/btn_close");
      await visitor.tap("activity_betrank/tab_fun/item2");
      await visitor.tap("activity_betrank/btn_show");
      await visitor.photograph("betting-ranks");
    },
  },
  "betting-over": {
    day: 20,
    async play(visitor) {
      await follow(visitor, entries.UIActivityBet.open);
      await visitor.photograph("betting-over");
    },
  },
});
