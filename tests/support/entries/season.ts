/*
 * Describes how to reach the schedule and event screens. Most paths run through the event centre,
 * which `centreIn` opens from a given home; the cups use a home set up for day 19 with a national
 * cup, the league the usual one. The friend's schedule instead continues from a tip in the roster
 * entries, so a change to that path moves this one too.
 */
import { THEIR_FIVE } from "../roster";
import {
  beyond,
  fromFold,
  HOME,
  homeIn,
  type ScreenEntries,
  type ScreenEntry,
} from "../screenEntry";
import roster from "./roster";

const HISTORY = "gamecenter_league_tap04";
/**
 * Two taps, spread into the path below: open the league choice, then take its first row.
 */
const FIRST_OTHER_LEAGUE = [`${HISTORY}/btn_league`, `${HISTORY}/lst_league/#0`];

const centreIn = (home: ScreenEntry) => fromFold(home, 1, "gamecenter/btn_close");
/**
 * Both cup entries must build on this centre, as they tap rows 1 and 2 of the event list, while
 * the league takes row 0 from `HOME`.
 */
const lateCentre = centreIn(homeIn({ day: 19, nationalCup: true }));
const league = beyond(centreIn(HOME), "gamecenter/lst_event/#0", "gamecenter_league/btn_close");
const nationalCup = beyond(
  lateCentre,
  "gamecenter/lst_event/#2",
  "gamecenter_nationalcup/btn_close",
);

export default {
  UIMySchedule: fromFold(HOME, 0, "myschedules/btn_close"),
  UIFriendSchedule: beyond(
    roster.UIRosterTacticTip2,
    `${THEIR_FIVE}/btn_schedule`,
    "friendschedules/btn_close",
  ),
  UIMatchEventCenter: centreIn(HOME),
  UIEventLeagueMain: league,
  UIEventLeaguePlayerRankMore: beyond(
    league,
    ["gamecenter_league/tab_show/item2", "gamecenter_league_tap03/lst_rank/#1/box_rank"],
    "gamecenter_league_tap03_more/btn_close",
  ),
  UIEventLeagueReward: beyond(
    league,
    [
      "gamecenter_league/tab_show/item3",
      // Chooses all leagues, and from there the user's own, whichever the tab began with.
      ...FIRST_OTHER_LEAGUE,
      ...FIRST_OTHER_LEAGUE,
      ...[`${HISTORY}/btn_project`, `${HISTORY}/lst_project/#6`],
      `${HISTORY}/plst_player/item0/spt_info`,
    ],
    `${HISTORY}_awards/btn_close`,
  ),
  UIMatchEventCupMain: beyond(lateCentre, "gamecenter/lst_event/#1", "gamecenter_cup/btn_close"),
  UIEventNationalCupMain: nationalCup,
  UIEventNationalCupKonckGroup: beyond(
    nationalCup,
    ["gamecenter_nationalcup/tab_show/item1", "gamecenter_nationalcup_tap02/box_1"],
    "gamecenter_nationalcup_tap02_group/btn_close",
  ),
  UIEventNationalCupTips: beyond(
    nationalCup,
    "gamecenter_nationalcup/btn_tips",
    "gamecenter_nationalcup_tips/btn_close",
  ),
} satisfies ScreenEntries;
