/*
 * Checks the countdown's text before, at and after the season's start. Half a minute before the
 * third daily restart, the negative remainder is 30 seconds short of a whole day, and adding a day
 * leaves 30.
 */
import { beforeAll, expect, it } from "vitest";
import { startRulesBench } from "../../../tests/support/rulesBench";
import { DNumberOfSecondsPerDay as DAY, DAnHourTime as HOUR } from "../common/durations";
import { offerCountdown } from "./offerCountdown";

const START = 100 * DAY + 8 * HOUR;

beforeAll(() => void startRulesBench());

it.each([
  ["half a minute before it starts over", START + 3 * DAY - 30, "00:00:30"],
  ["an hour after the season's start", START + HOUR, "23:00:00"],
  ["at the moment when it starts over", START + DAY, "00:00:00"],
  ["some days before the season's start", START - 2 * DAY - 3 * HOUR, "2d 03:00"],
])("the countdown in the skill-money exchange shows $2 %s", (_, now, text) =>
  expect(offerCountdown(START, now)).toBe(text),
);
