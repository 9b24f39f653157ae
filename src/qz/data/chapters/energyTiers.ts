import { sumOf } from "../../../utils/numbers";
import type { RowOf } from "../../../zdb/catalogue";

export enum EEnergyPurchaseError {
  LacksGold = 10101,
  NoneLeftToday = 10102,
}

export type Tier = RowOf<"stamina_coin">;

/** The price tier of the purchase after `bought` others. The last tier applies beyond the table. */
export function tierAfter(tiers: readonly Tier[], bought: number): Tier | undefined {
  return tiers.find((_, index) => purchasesIn(tiers.slice(0, index + 1)) > bought) ?? tiers.at(-1);
}

export function dailyAllowance(tiers: readonly Tier[], isSupporter: boolean): number {
  return purchasesIn(tiers.filter((tier) => isSupporter || tier.Supporter === 0));
}

function purchasesIn(tiers: readonly Tier[]): number {
  return sumOf(tiers, (tier) => tier.Times);
}
