/*
 * Checks how numbers, durations, dates, error codes and player names are put into words. The
 * ordinal, length and duration tests call plain functions and need no game. The others read texts
 * or tables through the game, so they start a rules bench first. The English group shares one
 * bench, while the tests of names start their own, because language, mode and tables differ from
 * row to row.
 */
import { beforeAll, describe, expect, test } from "vitest";
import { startRulesBench } from "../../../tests/support/rulesBench";
import { Application } from "../../game/Application";
import { ConverTimeStr } from "../common/QCommon";
import { GetErrorDecByCode, GetOrdinalNum, GetStrCharLength } from "./texts";
import * as times from "./timeTexts";

test("an ordinal number has its English ending, as in 1st, 2nd, 3rd, 11th and 21st", () => {
  // 11 to 13 and 112 end in "th" although their last digits are 1, 2 or 3, so the tens digit has
  // to be looked at as well.
  const ranks = [1, 2, 3, 4, 11, 12, 13, 20, 21, 22, 23, 101, 112];
  expect(ranks.map(GetOrdinalNum).join(" ")).toBe(
    "1st 2nd 3rd 4th 11th 12th 13th 20th 21st 22nd 23rd 101st 112th",
  );
});

test("for the length of a name, a Chinese character counts as three letters and an emoji as six", () => {
  // The length counts UTF-16 code units: the Chinese character is one unit of 3, and the emoji is
  // a surrogate pair, so 2 times 3. A missing text counts as empty.
  expect([undefined, "ab", "篮", "🏀"].map(GetStrCharLength)).toEqual([0, 2, 3, 6]);
});

// Exact multiples are the edge cases: 86,400 isn't more than a day, so it starts with 24 hours.
// 36,059.7 is rounded to 36,060 before it is split; rounding just the last part would give 60
// seconds instead of another minute.
test.each([
  ["seconds", 59, "59"],
  ["minutes and seconds", 3600, "60 00"],
  ["hours, minutes and seconds", 86_400, "24 0 00"],
  ["days, hours, minutes and seconds", 86_401, "01 0 0 01"],
  ["days, hours, minutes and seconds", 90_061, "01 01 01 01"],
  ["hours, minutes and seconds", 36_060, "10 01 00"],
  ["hours, minutes and rounded seconds", 36_059.7, "10 01 00"],
  ["days, hours, minutes and seconds", 90_000, "01 01 0 00"],
])("a duration of $1 s is given in %s", (_, seconds, parts) => {
  expect(times.splitDuration(seconds).join(" ")).toBe(parts);
});

describe("in English", () => {
  beforeAll(() => {
    startRulesBench();
  });

  // The two functions differ at exactly a minute, an hour and a day, where ConverIntervalDesc
  // stays with the smaller unit. Rows on those limits guard the difference, since either form
  // looks plausible by itself.
  test.each([
    ["a countdown stops at 0 seconds", -5, false, "00s", "00s"],
    [
      "ConverIntervalDesc writes a whole minute as 60 seconds, and ConverTimeStr as 1 minute",
      60,
      false,
      "60s",
      "01m 00s",
    ],
    [
      "ConverIntervalDesc writes a whole hour as 60 minutes, and ConverTimeStr as 1 hour",
      3600,
      false,
      "60m 00s",
      "01h 00m 00s",
    ],
    [
      "a countdown of more than an hour includes the seconds",
      3725,
      false,
      "01h 02m 05s",
      "01h 02m 05s",
    ],
    [
      "the short form of a countdown of more than an hour leaves out the seconds",
      3725,
      true,
      "01h 02m",
      "01h 02m",
    ],
    [
      "ConverIntervalDesc writes a whole day as 24 hours, and ConverTimeStr as 1 day",
      86_400,
      false,
      "24h 0m 00s",
      "1d 00h",
    ],
    [
      "a countdown of more than a day shows only days and hours",
      180_000,
      true,
      "02d 02h",
      "2d 02h",
    ],
  ])("%s", (_, seconds, short, first, second) => {
    expect(times.ConverIntervalDesc(seconds, short)).toBe(first);
    expect(ConverTimeStr(seconds, short)).toBe(second);
  });

  test("dates and times are written in the device's time zone", () => {
    // Built from local parts (month 2 is March), so the expected texts hold in whatever time zone
    // the test runs. The functions take seconds, hence the division.
    const time = new Date(2026, 2, 7, 9, 5, 4).getTime() / 1000;
    expect(times.ConvertTimeDesc(time)).toBe("2026-03-07 09:05:04");
    expect(times.getStrTime(time)).toBe("Sat 09:05");
    expect(times.FormatMonthTime("schedule_mine_time", time)).toBe("3/7 09:05");
    expect(times.GetStrMonthDateAndTime(time).str_date).toBe("3-7");
    // Zero stands for a time that was never set, so no date may appear.
    expect(times.ConvertTimeDesc(0)).toBe("");
    // 90,061 seconds are 25 hours, 1 minute and 1 second: the hours run on past a day.
    expect(times.ConvertTimeDesc2(90_061)).toBe("25:01:01");
  });

  test("an error code of the server is explained by a text, and an unknown one by a general text", () => {
    expect(GetErrorDecByCode(6902)).toBe("There is no such medal slot.");
    expect(GetErrorDecByCode(8602)).toBe("Something went wrong (error 8602). Please try again.");
  });
});

test.each([
  ["is shown in Chinese if the game is in Chinese", false, "CN", "Moses Okafor Jr", "摩西奥卡福"],
  ["is shown in English if the game is in English", false, "EN", "Moses Okafor", "Moses Okafor"],
  [
    "is shown in English if the data tables lack its Chinese form",
    false,
    "TG",
    "Moses Ito",
    "Moses Ito",
  ],
  [
    "is replaced by a number in the China-restricted mode if the data tables lack its Chinese form",
    true,
    "CN",
    "Moses",
    "国际球员3456",
  ],
])("a player's name %s", (_, chinaRestricted, language, name, shown) => {
  // The tables know "Moses" and "Okafor" but not "Ito", which makes the third row fall back to
  // English. The number in the last row is the end of the player's id, 123456.
  const { tools } = startRulesBench({
    chinaRestricted,
    tables: {
      cn_firstname: [{ Id: 1, English: "Moses", Chinese: "摩西" }],
      cn_lastname: [{ Id: 1, English: "Okafor", Chinese: "奥卡福" }],
    },
  });
  // Has to run before the first lookup, as it takes the names from the bench's tables.
  tools.InitCNNameByZDB();
  expect(tools.GetPlayerName(language, name, "123456")).toBe(shown);

  // Names loaded for one session must not survive a restart. This has force in the first row,
  // where the Chinese name was shown before.
  Application.Restart();
  expect(tools.GetPlayerName(language, name, "123456")).not.toContain("摩西");
});
