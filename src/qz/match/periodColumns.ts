import type { List } from "../../engine";
import { QUARTERS } from "./replay/teamFouls";

/** A list stops growing at this many periods. With more, its columns move closer together. */
const MOST_AT_LEAST_STEP = 9;

/** Whether there is more than one overtime, so that a list of the periods may have to grow. */
export function isLong(periods: readonly unknown[]): boolean {
  return periods.length > QUARTERS + 1;
}

/**
 * A list with a column for each period. It is laid out for the four quarters, and its columns move
 * closer to make room for an overtime. For more overtimes, it also grows to the left.
 */
export class PeriodColumns<Period> {
  private readonly _x: number;
  private readonly _width: number;

  /**
   * With several overtimes, the list grows to keep its columns at least `leastStep` apart, for up
   * to `MOST_AT_LEAST_STEP` periods.
   */
  constructor(
    private readonly _list: List<Period>,
    private readonly _leastStep: number,
  ) {
    this._x = _list.x;
    this._width = _list.width;
  }

  /** Returns by how much the list is wider than in the layout. */
  Show(periods: Period[]): number {
    const { _list: list, _width: width } = this;
    const { length } = periods;
    list.array = periods;
    if (isLong(periods)) {
      list.width = Math.max(width, this._leastStep * Math.min(length, MOST_AT_LEAST_STEP));
      list.spaceX += list.width / length - list.step.x;
      // Centers the points in their columns, although the cells are wider than the columns.
      list.x = this._x + width - list.width + list.spaceX / 2;
    } else {
      const quarter = width / QUARTERS;
      list.spaceX = (width - quarter) / (Math.max(length, QUARTERS) - 1) - quarter;
      list.width = width;
      list.x = this._x;
    }
    return list.width - width;
  }
}
