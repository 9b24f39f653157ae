import { TR } from "../../../game/globals";
import { countdownParts, DNumberOfSecondsPerDay as DAY } from "../../common/durations";
import { ConvertTimeDesc2 } from "../../tools/timeTexts";

/** The time until the season starts or, once it has, until that time of day comes round again. */
export function offerCountdown(seasonStart: number, now: number): string {
  const ahead = seasonStart - now;
  const left = ahead < 0 ? ((ahead % DAY) + DAY) % DAY : ahead;
  if (left < DAY) return ConvertTimeDesc2(left);
  const { days, hours, minutes } = countdownParts(left);
  return TR("Honorskill_Buy_Tips1", days, hours, minutes);
}
