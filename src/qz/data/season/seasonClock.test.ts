/*
 * Checks the season's clock against a made-up timetable. The tables of cases give the current and
 * the expected time as seconds from START, which is added only at the call and the comparison. An
 * expected undefined passes through the && unchanged and so stands for an unknown time.
 */
import { expect, test } from "vitest";
import { DAY, HOUR } from "../../../../content/facts/season";
import { EMatchType } from "../../QGameEnum";
import { friendlyWindow, nextTrainingTime, type Timetable } from "./seasonClock";

const START = 1_800_000_000;
const MORNING = 4 * HOUR;
const NOON = 12 * HOUR;

/**
 * The window of type 0 opens first and closes last, so a lookup that didn't skip it would return
 * it in place of a friendly's.
 */
function timetable(restDays: number[], length = 21): Timetable {
  return {
    start: START,
    days: Array.from({ length }, (_, day) => ({
      CloseDay: Number(restDays.includes(day)),
      DraftDay: 0,
    })),
    windows: [
      { GameType: 0, scrimmage_start: 0, scrimmage_end: 900 },
      { GameType: EMatchType.FRIEND, scrimmage_start: 100, scrimmage_end: 200 },
      { GameType: EMatchType.FRIEND, scrimmage_start: 500, scrimmage_end: 600 },
    ],
    friendlyNotice: 20,
    offsets: { LeagueMaintainceTime: MORNING, LeagueSettleTime: NOON },
  };
}

// At 20 * DAY + NOON the last training no longer counts as coming. Two days more give day 22.5, in
// the season that starts on day 21, so the result is day 21 + 6 = 27.
test.each([
  ["on the first rest day", [6, 13], 0, 6 * DAY + MORNING],
  [
    "on the second rest day once the first one's training is due",
    [6, 13],
    6 * DAY + MORNING,
    13 * DAY + MORNING,
  ],
  ["unknown when no rest day is left in the season", [6, 13], 14 * DAY, undefined],
  [
    "at noon instead of in the morning if it falls on the season's last day",
    [6, 20],
    7 * DAY,
    20 * DAY + NOON,
  ],
  ["on the next season's first rest day", [6, 20], 20 * DAY + NOON, 27 * DAY + MORNING],
  ["on a later season's rest day after a long absence", [6, 20], 45 * DAY, 48 * DAY + MORNING],
  ["unknown if the season has no rest days", [], 0, undefined],
])("the next training is %s", (_, restDays, now, expected) => {
  expect(nextTrainingTime(timetable(restDays), START + now)).toBe(expected && START + expected);
});

test("the next training is unknown if the season has no days at all", () => {
  expect(nextTrainingTime({ ...timetable([], 0), offsets: undefined }, START)).toBeUndefined();
});

// With 20 seconds' notice, the windows that end at 200 and 600 have their deadlines at 180 and
// 580, and the deadline itself still counts.
test.each([
  ["the first one while none has opened yet", 0, 100],
  ["the first one until its deadline", 180, 100],
  ["the second one once the first deadline has passed", 181, 500],
  ["unknown once the last deadline has passed", 581, undefined],
])("the next window for arranging a friendly is %s", (_, now, opens) => {
  expect(friendlyWindow(timetable([]), START + now)?.opens).toBe(opens && START + opens);
});
