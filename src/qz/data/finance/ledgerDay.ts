import { DNumberOfSecondsPerDay as DAY } from "../../common/durations";
import { EEarningAndExpend } from "../../QGameEnum";

/** How long before the end of a season day its accounts are settled, in seconds. */
export const SETTLEMENT_LEAD = 5400;

const SETTLED_DAILY = [
  EEarningAndExpend.CommoditySales,
  EEarningAndExpend.PlayerSalary,
  EEarningAndExpend.LuxuryShare,
  EEarningAndExpend.LuxuryTax,
];

/** Whether an entry counts for today. For types settled daily, the day begins at the settlement. */
export function isBookedToday(
  type: EEarningAndExpend,
  time: number,
  today: { start: number; now: number },
): boolean {
  let start = today.start;
  if (SETTLED_DAILY.includes(type)) {
    start -= SETTLEMENT_LEAD;
    if (start + DAY < today.now) start += DAY;
  }
  return start <= time && time <= start + DAY;
}
