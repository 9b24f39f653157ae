import type { List } from "../../engine";
import { QUARTERS } from "./replay/teamFouls";

/**
 * Fills a list that has a column for each period. It is laid out for the four quarters, and its
 * columns move closer to make room for overtimes.
 */
export function showPeriods<Period>(list: List<Period>, periods: Period[]): void {
  const cellWidth = list.width / QUARTERS;
  const gaps = Math.max(periods.length, QUARTERS) - 1;
  list.spaceX = (list.width - cellWidth) / gaps - cellWidth;
  list.array = periods;
}
