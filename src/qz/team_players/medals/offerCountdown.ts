import { TR } from "../../../game/globals";
import {
  countdownParts,
  DNumberOfSecondsPerDay as DAY,
  DAnHourTime as HOUR,
} from "../../common/durations";

/** The time until the season starts or, once it has, until that time of day comes round again. */
export function offerCountdown(seasonStart: number, now: number): string {
  const ahead = seasonStart - now;
  const left = ahead < 0 ? ((ahead % DAY) + DAY) % DAY : ahead;
  const { days, hours, minutes, seconds } = countdownParts(left);
  if (left >= DAY) return TR("Honorskill_Buy_Tips1", days, hours, minutes);
  if (left >= HOUR) return TR("Honorskill_Buy_Tips2", hours, minutes);
  return TR("Honorskill_Buy_Tips2", minutes, seconds);
}
