/*
 * Photographs the season's schedules, the league, and the cup competitions in three stops that
 * differ in the day and scenario they ask for. The entries supply ready routes for opening and
 * closing whole screens, while the remaining taps use paths built from the prefixes below. Screens
 * are closed before the next one is opened, so a route begins where it expects to.
 */
import entries from "../../support/entries/season";
import { follow } from "../../support/screenEntry";
import { stops } from "../stop";

const TABS = "gamecenter_league/tab_show";
/**
 * Also the start of a longer name: adding _awards gives the window that the awards are scrolled
 * in.
 */
const HISTORY = "gamecenter_league_tap04";
/**
 * A prefix for several windows: _tap02 gives the bracket, and _tap02_group the window that a tap
 * on one of its boxes opens.
 */
const NATIONAL = "gamecenter_nationalcup";

export default stops({
  league: {
    supporter: true,
    matchUnderWay: true,
    async play(visitor) {
      await follow(visitor, entries.UIMySchedule.open);
      await visitor.photograph("season-schedule");
      await visitor.tap("myschedules/tab_change/item1");
      await visitor.photograph("season-no-challenges");
      // Joins one screen's closing route to the next one's opening route, so that no picture is
      // taken in between.
      await follow(visitor, [...entries.UIMySchedule.close, ...entries.UIFriendSchedule.open]);
      await visitor.photograph("season-rival-schedule");
      await follow(visitor, [...entries.UIFriendSchedule.close, ...entries.UIEventLeagueMain.open]);
      await visitor.photograph("league-standings");
      await visitor.tap(`${TABS}/item1`);
      await visitor.photograph("league-schedule");
      await visitor.tap(`${TABS}/item2`);
      await visitor.photograph("league-leaders");
      await visitor.tap("gamecenter_league_tap03/lst_rank/#1/box_rank");
      await visitor.photograph("league-scorers");
      await follow(visitor, [
        "gamecenter_league_tap03_more/btn_close",
        `${TABS}/item3`,
        `${HISTORY}/btn_league`,
      ]);
      await visitor.photograph("league-history");
      await follow(visitor, [
        `${HISTORY}/lst_league/#1`,
        `${HISTORY}/btn_project`,
        `${HISTORY}/lst_project/#6`,
      ]);
      await visitor.photograph("league-champions");
      await visitor.tap(`${HISTORY}/plst_player/item0/spt_info`);
      await visitor.photograph("league-awards");
      await visitor.drag(`${HISTORY}_awards/plst_match/item5`, { y: -700 });
      // Takes hold of a later item, after the first drag has pulled the list up. The two drags ask
      // for 700 + 500 = 1200 in all.
      await visitor.drag(`${HISTORY}_awards/plst_match/item7`, { y: -500 });
      await visitor.photograph("league-awards-team");
    },
  },
  series: {
    day: 19,
    window: { width: 720, height: 1560 },
    // Takes the same route to the schedule tab as the league stop; the set day 19 and the taller
    // window are what make this picture differ.
    async play(visitor) {
      await follow(visitor, entries.UIEventLeagueMain.open);
      await visitor.tap(`${TABS}/item1`);
      await visitor.photograph("league-series");
    },
  },
  cups: {
    day: 20,
    nationalCup: true,
    async play(visitor) {
      await follow(visitor, entries.UIMatchEventCenter.open);
      await visitor.photograph("competitions");
      // The first event opens the league window, which is why a path built from TABS works
      // straight after it.
      await follow(visitor, ["gamecenter/lst_event/#0", `${TABS}/item1`]);
      await visitor.photograph("league-final");
      // Goes back to the list of events before choosing the next, since the rows belong to the
      // window underneath.
      await follow(visitor, ["gamecenter_league/btn_close", "gamecenter/lst_event/#1"]);
      await visitor.photograph("cup");
      await follow(visitor, ["gamecenter_cup/btn_close", "gamecenter/lst_event/#2"]);
      await visitor.photograph("national-groups");
      await visitor.tap(`${NATIONAL}/tab_show/item1`);
      await visitor.photograph("national-bracket");
      await visitor.tap(`${NATIONAL}_tap02/box_1`);
      await visitor.photograph("national-quarter");
      await follow(visitor, [`${NATIONAL}_tap02_group/btn_close`, `${NATIONAL}/tab_show/item2`]);
      await visitor.photograph("national-ranking");
      await visitor.tap(`${NATIONAL}/btn_tips`);
      await visitor.photograph("national-countries");
    },
  },
});
