import { TR } from "../../game/globals";
import { countdownParts, DNumberOfSecondsPerDay as DAY } from "../common/durations";
import { ConvertTimeDesc2 } from "../tools/timeTexts";

/** Counts down to the season's start and, from then on, every day to that time of day. */
export function offerCountdown(seasonStart: number, now: number): string {
  const ahead = seasonStart - now;
  const left = ahead < 0 ? ((ahead % DAY) + DAY) % DAY : ahead;
  if (left < DAY) return ConvertTimeDesc2(left);
  const { days, hours, minutes } = countdownParts(left);
  return TR("Honorskill_Buy_Tips1", days, hours, minutes);
}
