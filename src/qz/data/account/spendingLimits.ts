/*
 * Decides whether a user of a given age may make one more purchase, by its price and the month's
 * total.
 */
import { ADULT_AGE } from "./CRealNameSystem";

const YOUNGEST_BUYER = 8;
const OLDER_MINOR = 16;

// In US cents, like a product's `log_usd`.
const DEAREST_PRODUCT = 499;
const MONTHLY_LIMIT = { younger: 2800, older: 5700 };

export function maySpend(age: number, price: number, spentThisMonth: number): boolean {
  if (age >= ADULT_AGE) return true;
  // The limit itself may be reached: at 17, 5201 + 499 makes 5700 and passes.
  const limit = age < OLDER_MINOR ? MONTHLY_LIMIT.younger : MONTHLY_LIMIT.older;
  return age >= YOUNGEST_BUYER && price <= DEAREST_PRODUCT && spentThisMonth + price <= limit;
}
