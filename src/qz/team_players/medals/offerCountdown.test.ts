/*
 * Checks the countdown before the season's start and on the days after it.
 */
import { beforeAll, expect, it } from "vitest";
import { startRulesBench } from "../../../../tests/support/rulesBench";
import { DNumberOfSecondsPerDay as DAY, DAnHourTime as HOUR } from "../../common/durations";
import { offerCountdown } from "./offerCountdown";

const START = 100 * DAY + 8 * HOUR;

beforeAll(() => void startRulesBench());

// In the first case, 3 days less 30 seconds have passed; the remainder, wrapped to a positive one,
// leaves 30 seconds.
it.each([
  ["the last half minute of a later day", START + 3 * DAY - 30, "00:00:30"],
  ["an hour into the first day", START + HOUR, "23:00:00"],
  ["the very moment", START + DAY, "00:00:00"],
  ["days before the season", START - 2 * DAY - 3 * HOUR, "2d 03:00"],
])("counts down from %s", (_, now, text) => expect(offerCountdown(START, now)).toBe(text));
