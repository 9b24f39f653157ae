import { TR } from "../../../game/globals";
import {
  DNumberOfSecondsPerDay as DAY,
  DAnHourTime as HOUR,
  SECONDS_PER_MINUTE as MINUTE,
  NumPadLeft2,
} from "../../common/durations";

/** The time until the season starts or, once it has, until that time of day comes round again. */
export function offerCountdown(seasonStart: number, now: number): string {
  const ahead = seasonStart - now;
  const left = ahead < 0 ? ((ahead % DAY) + DAY) % DAY : ahead;
  const hours = NumPadLeft2(Math.floor((left % DAY) / HOUR));
  const minutes = NumPadLeft2(Math.floor((left % HOUR) / MINUTE));
  if (left >= DAY) return TR("Honorskill_Buy_Tips1", Math.floor(left / DAY), hours, minutes);
  if (left >= HOUR) return TR("Honorskill_Buy_Tips2", hours, minutes);
  return TR("Honorskill_Buy_Tips2", minutes, NumPadLeft2(left % MINUTE));
}
