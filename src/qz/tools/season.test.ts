/*
 * Checks the season's calendar and the rules that hang on it, such as scouting hours, prices and
 * tips, against a tiny season of five days. The tables and the season's start are set once, before
 * all tests, and are shared by them. A test that depends on time first moves the server clock with
 * `toolsAt`, giving seconds since the start. Most cases sit one second to either side of a limit,
 * to pin down which side includes it.
 */
import { beforeAll, expect, test } from "vitest";
import { HOUR } from "../../../content/facts/season";
import { numbered } from "../../../content/tables/lib/tables";
import { startRulesBench } from "../../../tests/support/rulesBench";
import { g_game } from "../../game/globals";
import { EParameter, ZParameterIndex } from "../../parameter_def";
import { DraftInfo } from "../../proto/msgprotoclass_qz";
import { DNumberOfSecondsPerDay as DAY } from "../common/QCommon";
import { EMatchType, EPlayerAttr } from "../QGameEnum";
import { GetCanScoutRookie, GetDepartureHonor } from "./scouting";

/**
 * The tip about the season's end is expected to name a certain month, so moving this start can
 * break that test.
 */
const START = 1_800_000_000;

beforeAll(() => {
  // The number of rows in `league_schedule_g1` is the season's length. Its third row makes day 3
  // the draft day, which begins at `2 * DAY`, and the play-offs start at index 3. Prices are ten
  // times the league level plus the step, so a row picked from the wrong level shows up at once.
  const { mgr_role_info } = startRulesBench({
    tables: {
      league_schedule_g1: numbered([{}, {}, { DraftDay: 1 }, { GameType: 2 }, { GameType: 2 }]),
      league_schedule_g2: numbered([
        {},
        { GameType: EMatchType.FRIEND, scrimmage_start: DAY, scrimmage_end: DAY + HOUR },
      ]),
      parameter: [
        { Id: ZParameterIndex.TLP_757, Value: HOUR },
        { Id: EParameter.MaxScoutCostStep, Value: 3 },
      ],
      scout_diamond: numbered(
        [1, 2].flatMap((Leaguelvl) =>
          [1, 2, 3].map((ScoutNum) => ({
            Leaguelvl,
            ScoutNum,
            Diamond: Leaguelvl * 10 + ScoutNum,
          })),
        ),
      ),
      scout_attribute: numbered([
        { AbilityID: EPlayerAttr.Speed },
        { AbilityID: EPlayerAttr.Spare20 },
      ]),
      departure_player: numbered([
        { SpareMin: 0, SpareMax: 56, GetHonor: 5 },
        { SpareMin: 57, SpareMax: 90, GetHonor: 9 },
      ]),
    },
  });
  mgr_role_info.curSessionStartTime = START;
  mgr_role_info.curSessionFinishTime = START + 5 * DAY;
  mgr_role_info.leagueLevel = 2;
});

/**
 * The clock belongs to the shared game and stays where it was put, so a test must not rely on the
 * time that an earlier one left behind.
 */
function toolsAt(sinceStart: number) {
  g_game.SetServerTime(START + sinceStart);
  return g_game.tools;
}

// The columns after the title are the clock, the day, the seconds passed in that day and whether
// scouting is open. Before the start the remainder is negative, hence -1. After five full days the
// sixth wraps to 6 % 5 = 1. That day is neither 0 nor the last, so there it is the draft-day check
// that must keep scouting closed.
test.each([
  ["a second before the season, it is day 0 and scouting is closed", -1, 0, -1, false],
  ["at the start of the season, it is day 1 and scouting is open", 0, 1, 0, true],
  [
    "more than an hour before the draft day, scouting is still open",
    2 * DAY - HOUR - 1,
    2,
    DAY - HOUR - 1,
    true,
  ],
  ["an hour before the draft day, scouting closes", 2 * DAY - HOUR, 2, DAY - HOUR, false],
  ["at the start of the draft day, scouting is still closed", 2 * DAY, 3, 0, false],
  [
    "in the last second of the season, it is still the last day, and scouting is closed",
    5 * DAY - 1,
    5,
    DAY - 1,
    false,
  ],
  [
    "when the season is over, the days are counted from 1 again, and scouting stays closed",
    5 * DAY,
    1,
    0,
    false,
  ],
])("%s", (_, sinceStart, day, second, canScout) => {
  const tools = toolsAt(sinceStart);
  expect(tools.GetDayOfSeason()).toBe(day);
  expect(tools.GetPassSecond()).toBe(second);
  expect(GetCanScoutRookie()).toBe(canScout);
});

// The second case lies beyond the five days of the calendar, where the day's limits must go on
// without wrapping.
test.each([
  ["of the season", DAY],
  ["after the calendar's last", 7 * DAY],
])(
  "for the missions, a day %s includes both the second it starts and the second it ends",
  (_, start) => {
    const tools = toolsAt(start + HOUR);
    // One second before the day, its first second, the second at which the next day starts, and
    // one second after that.
    const today = [start - 1, start, start + DAY, start + DAY + 1].map((it) =>
      tools.CheckTimeInTodayQuest(START + it),
    );
    expect(today).toEqual([false, true, true, false]);
    expect(tools.GetSessionPlayOffStartDay()).toBe(3);
  },
);

// The only window for friendlies runs from `DAY` to `DAY + HOUR`, both included. It counts as soon
// as the season starts, although it opens a day later. One second after it closes, the season's
// end is named instead.
test.each([
  ["is empty before the season", -1, /^$/],
  ["suggests a friendly as soon as the season has started", 0, /^\[b\].*friendly/s],
  [
    "suggests a friendly until the last window for friendlies closes",
    DAY + HOUR,
    /^\[b\].*friendly/s,
  ],
  [
    "names the end of the season once the last window for friendlies has closed",
    DAY + HOUR + 1,
    /starts after\n2027-01/,
  ],
])("the tip for a club with no match ahead %s", (_, sinceStart, tip) => {
  expect(toolsAt(sinceStart).GetNextMatchTip()).toMatch(tip);
});

// The last scouting is put at the season's start, so the clock's offset is the pause. After one
// scouting the step is 2, and level 2 costs 22. After three it would be 4 but is capped at 3, for
// 23. A pause of exactly a day already resets it to step 1, for 21.
test.each([
  ["costs more the second time than the first", 0, 1, 22],
  ["costs no more the fourth time than the third", HOUR, 3, 23],
  ["is back at its first price after a day's pause", DAY, 3, 21],
])("scouting %s", (_, pause, LastProbeCount, cost) => {
  g_game.mgr_market.draft.UpdateDraftInfo(new DraftInfo({ LastProbeTime: START, LastProbeCount }));
  expect(toolsAt(pause).GetNextScoutCost().costCurrencyNum).toBe(cost);
});

test.each([
  ["ends an hour before the end of the draft day", 0, 3 * DAY - HOUR],
  ["is negative in the last hour of the draft day", 3 * DAY - 1, 1 - HOUR],
  ["is 0 after the season's last draft day", 3 * DAY, 0],
])("the countdown to the rookie draft %s", (_, sinceStart, countdown) => {
  // Called only to set the clock.
  toolsAt(sinceStart);
  expect(g_game.mgr_market.draft.GetPickPlayerCountdown().countdown).toBe(countdown);
});

test("the data tables set the order of the attributes in a scout's report on a rookie", () => {
  const read = (attribute: EPlayerAttr, ...values: number[]) =>
    g_game.tools.GetRookieAttributeValueByAbilityType(
      values.map((Value) => ({ Value })),
      attribute,
    );
  // `Spare20` is the second row, so its value is the second in the report. A report that is too
  // short, or an attribute without a row such as `Dunk`, reads as 0.
  expect([
    read(EPlayerAttr.Spare20, 40, 80),
    read(EPlayerAttr.Spare20, 40),
    read(EPlayerAttr.Dunk, 40),
  ]).toEqual([80, 0, 0]);
});

test("the skill money that a club gets for a departing player depends on his potential", () => {
  const pay = (potential: number) =>
    GetDepartureHonor(undefined, Array(EPlayerAttr.End).fill(potential));
  // Potential is in hundredths and rounded down: 5699 becomes 56 and stays in the lower band,
  // while 5700 reaches 57. 99 lies above all bands and gets the last one's pay.
  expect([5699, 5700, 9900].map(pay)).toEqual([5, 9, 9]);
});
