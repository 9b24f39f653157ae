import { PERCENT } from "../../../utils/numbers";
import type { CZdbLuxuryTaxLevel, CZdbLuxuryTaxRate } from "../../../zdb/rows";

/**
 * The tax rate for each whole percentage by which wages exceed the base. The row's id is that
 * percentage.
 */
type Rates = readonly Pick<CZdbLuxuryTaxRate, "Id" | "Tax_rate">[];

export interface TaxCase {
  wages: number;
  /** The larger of the league's average wages and those of its level. */
  base: number;
  rates: Rates;
  level?: Pick<CZdbLuxuryTaxLevel, "Tax_rate_para" | "Minimun_tax">;
}

/** The multiple of the base up to which wages are free of tax; 0 when nothing is ever taxed. */
export function taxStartFactor(rates: Rates): number {
  const firstTaxed = rates.findIndex((row) => row.Tax_rate > 0);
  if (firstTaxed < 0) return 0;
  return 1 + (rates[firstTaxed - 1]?.Id ?? 0) / PERCENT;
}

/**
 * Works out the luxury tax: the `excess` of the wages over `start`, times `rate`, with a minimum
 * for each league level. An excess of less than one percent of the base may still be free.
 */
export function luxuryTax(taxCase: TaxCase) {
  const { wages, base, rates, level } = taxCase;
  const start = taxStartFactor(rates) * base;
  const excess = wages - start;
  const rate = rateOf(taxCase);
  const tax = excess * rate > 0 ? Math.max(excess * rate, level?.Minimun_tax ?? 0) : 0;
  return { start, excess, rate, tax };
}

function rateOf({ wages, base, rates, level }: TaxCase): number {
  if (base <= 0 || !level) return 0;
  const percentOver = Math.floor((PERCENT * (wages - base)) / base);
  if (percentOver < Math.round(PERCENT * (taxStartFactor(rates) - 1))) return 0;
  const row =
    rates.find(({ Id }) => Id === percentOver) ?? rates.find(({ Id }) => Id === rates.length);
  return ((row?.Tax_rate ?? 0) * level.Tax_rate_para) / PERCENT ** 2;
}
