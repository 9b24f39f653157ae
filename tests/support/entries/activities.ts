/*
 * Describes the ways to the activity hub and to the screens behind its banners. Those entries
 * build on the hub's own, and the helper for them is exported because the betting entries start
 * from a banner too.
 */
import { beyond, HOME, type ScreenEntries, type ScreenEntry } from "../screenEntry";

const hub = beyond(HOME, "gamescene_main2/btn_activity", "activity/btn_close");

export const bannerOf = (activity: string) => `activity/pan_list/${activity}`;

/** A screen behind one of the hub's banners. */
export function fromHub(activity: string, close: string): ScreenEntry {
  return beyond(hub, bannerOf(activity), close);
}

export default {
  UIActivityMain: hub,
  UIActivityNoviceGift: fromHub("novice_gift", "activity_novicegift/btn_close"),
  UIActivitySeasonGift: fromHub("season_gift", "activity_seasongift/btn_close"),
  UIActivityGrowthFund: fromHub("growth_fund", "activity_growthfund/btn_close"),
  UIActivityWeekLogin: fromHub("login", "activity_login/btn_close"),
} satisfies ScreenEntries;
