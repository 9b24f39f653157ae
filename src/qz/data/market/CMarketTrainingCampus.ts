import { TR } from "../../../game/globals";
import type { CZdbCampus } from "../../../zdb/rows";
import { hasCome } from "../../common/durations";

export const BASIC_CAMP = 1;
/** The luck counter has milestones at these values and at 10. Each promises a minimum potential. */
const FIRST_TIER_END = 1;
const SECOND_TIER_END = 5;

/** The club's counters, on which the prices and promises of every camp depend. */
export interface CampCounters {
  readonly is_campus_discount: boolean;
  readonly cur_lucky: number;
}

/** One rookie camp. */
export class CMarketTrainingCampus {
  private _visible = false;

  constructor(
    private readonly _row: Readonly<CZdbCampus>,
    private readonly _counters: CampCounters,
  ) {}

  GetID(): number {
    return this._row.Id;
  }

  GetName(): string {
    return TR(this._row.LevelName);
  }

  GetDesc(): string {
    return TR(this._row.LevelDesc);
  }

  GetIcon(): string {
    return `ui/bg_hencoop0${this._row.Id === BASIC_CAMP ? 1 : 2}.png`;
  }

  /** In diamonds, like `GetCost10`. */
  GetCost1(): number {
    return this._row.Price_1;
  }

  GetCost10(): number {
    const isInWindow = hasCome(this.GetDiscountStart()) && !hasCome(this.GetDiscountEnd() + 1);
    return isInWindow && this._counters.is_campus_discount
      ? this.GetDisCount()
      : this._row.Price_10;
  }

  GetDisCount(): number {
    return this._row.discount;
  }

  GetDiscountStart(): number {
    return this._row.discount_start;
  }

  GetDiscountEnd(): number {
    return this._row.discount_end;
  }

  GetVisible(): boolean {
    return this._visible;
  }

  SetVisible(visible: boolean): void {
    this._visible = visible;
  }

  GetPotential1(): number {
    return this._row.potential;
  }

  GetPotential5(): number {
    return this._row.potential5;
  }

  GetPotential10(): number {
    return this._row.potential10;
  }

  /** The potential that the luck counter's next milestone promises. */
  GetPotentialX(): number {
    const luck = this._counters.cur_lucky;
    if (luck < FIRST_TIER_END) return this.GetPotential1();
    return luck < SECOND_TIER_END ? this.GetPotential5() : this.GetPotential10();
  }
}
