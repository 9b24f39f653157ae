import { beforeAll, describe, expect, test } from "vitest";
import { startRulesBench } from "../../../tests/support/rulesBench";
import { Application } from "../../game/Application";
import { ConverTimeStr } from "../common/QCommon";
import { GetErrorDecByCode, GetOrdinalNum, GetStrCharLength } from "./texts";
import * as times from "./timeTexts";

test("an ordinal number has its English ending, as in 1st, 2nd, 3rd, 11th and 21st", () => {
  const ranks = [1, 2, 3, 4, 11, 12, 13, 20, 21, 22, 23, 101, 112];
  expect(ranks.map(GetOrdinalNum).join(" ")).toBe(
    "1st 2nd 3rd 4th 11th 12th 13th 20th 21st 22nd 23rd 101st 112th",
  );
});

test("for the length of a name, a Chinese character counts as three letters and an emoji as six", () => {
  expect([undefined, "ab", "篮", "🏀"].map(GetStrCharLength)).toEqual([0, 2, 3, 6]);
});

test.each([
  [59, "59", "seconds"],
  [3600, "60 00", "minutes and seconds, up to a whole hour"],
  [86_400, "24 0 00", "hours, minutes and seconds, up to a whole day"],
  [86_401, "01 0 0 01", "days, hours, minutes and seconds"],
  [90_061, "01 01 01 01", "days, hours, minutes and seconds"],
  [36_060, "10 01 00", "hours, minutes and seconds"],
  [36_059.7, "10 01 00", "hours, minutes and rounded seconds"],
  [90_000, "01 01 0 00", "days, hours, minutes and seconds"],
])('%d seconds are split into "%s" (%s)', (seconds, parts) => {
  expect(times.splitDuration(seconds).join(" ")).toBe(parts);
});

describe("in English", () => {
  beforeAll(() => {
    startRulesBench();
  });

  test.each([
    [-5, false, "00s", "00s"],
    [60, false, "60s", "01m 00s"],
    [3600, false, "60m 00s", "01h 00m 00s"],
    [3725, false, "01h 02m 05s", "01h 02m 05s"],
    [3725, true, "01h 02m", "01h 02m"],
    [86_400, false, "24h 0m 00s", "1d 00h"],
    [180_000, true, "02d 02h", "2d 02h"],
  ])(
    '%d seconds left (short form: %s) are written "%s" by ConverIntervalDesc and "%s" by ConverTimeStr',
    (seconds, short, first, second) => {
      expect(times.ConverIntervalDesc(seconds, short)).toBe(first);
      expect(ConverTimeStr(seconds, short)).toBe(second);
    },
  );

  test("dates and times are written in the device's time zone", () => {
    const time = new Date(2026, 2, 7, 9, 5, 4).getTime() / 1000;
    expect(times.ConvertTimeDesc(time)).toBe("2026-03-07 09:05:04");
    expect(times.getStrTime(time)).toBe("Sat 09:05");
    expect(times.FormatMonthTime("schedule_mine_time", time)).toBe("3/7 09:05");
    expect(times.GetStrMonthDateAndTime(time).str_date).toBe("3/7");
    expect(times.ConvertTimeDesc(0)).toBe("");
    expect(times.ConvertTimeDesc2(90_061)).toBe("25:01:01");
  });

  test("an error code of the server is explained by a text", () => {
    expect(GetErrorDecByCode(6902)).toBe("There is no such medal slot.");
  });
});

test.each([
  [false, "CN", "Moses Okafor Jr", "摩西奥卡福"],
  [false, "EN", "Moses Okafor", "Moses Okafor"],
  [false, "TG", "Moses Ito", "Moses Ito"],
  [true, "CN", "Moses", "国际球员3456"],
])(
  "with the China-restricted mode set to %s and the language to %s, the player name %s is shown as %s",
  (chinaRestricted, language, name, shown) => {
    const { tools } = startRulesBench({
      chinaRestricted,
      tables: {
        cn_firstname: [{ Id: 1, English: "Moses", Chinese: "摩西" }],
        cn_lastname: [{ Id: 1, English: "Okafor", Chinese: "奥卡福" }],
      },
    });
    tools.InitCNNameByZDB();
    expect(tools.GetPlayerName(language, name, "123456")).toBe(shown);

    Application.Restart();
    expect(tools.GetPlayerName(language, name, "123456")).not.toContain("摩西");
  },
);
