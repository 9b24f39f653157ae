/*
 * Chains the betting screens together: the banner in the hub opens the first, the stake, overview
 * and ranking screens build on that, and the rewards build on the ranking.
 */
import { beyond, type ScreenEntries } from "../screenEntry";
import { fromHub } from "./activities";

const betting = fromHub("betting", "activity_bet/btn_close");
const ranks = beyond(betting, "activity_bet/btn_bid_rank", "activity_betrank/btn_close");
/**
 * Taps the home side's box in rows #0 to #4, before the bid button is tapped.
 */
const pickAll = [0, 1, 2, 3, 4].map((match) => `activity_bet/plst_match/#${match}/box_home_bid`);

export default {
  UIActivityBet: betting,
  UIActivityBetChipIn: beyond(
    betting,
    [...pickAll, "activity_bet/btn_bid"],
    "activity_bet_chipin/btn_close",
  ),
  UIActivityBetOverview: beyond(
    betting,
    "activity_bet/plst_match/#0/lb_compare",
    "activity_betoverview/btn_close",
  ),
  UIActivityBetRank: ranks,
  UIActivityBetRankAward: beyond(
    ranks,
    "activity_betrank/btn_show",
    "activity_betreward/btn_close",
  ),
} satisfies ScreenEntries;
