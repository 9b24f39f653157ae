/*
 * Checks that random shopping at several stores grants what was paid for, no more and no less.
 * Each seed is a repeatable session.
 */
import { expect, it } from "vitest";
import * as stores from "../hosts/stores";
import type { Till } from "../hosts/Till";
import { CLAIMING_STORES } from "../support/claimingStores";
import { priceOf, shopAtRandom } from "../support/shopAtRandom";

const SOLD_ONCE = /gift|fund/;

it.each([
  ...CLAIMING_STORES,
  ["UC", stores.uc, "/createorder.aspx"] as const,
  ["Xiaomi", (till: Till) => stores.quickGameWithPay(till, "xiaomi"), "/createorder.aspx"] as const,
])(
  "everything paid for at %s is granted exactly once, in whatever order purchases and failures happen",
  async (_, store, claim) => {
    for (const seed of [2, 3, 6]) {
      const { paid, granted } = await shopAtRandom(store, claim, seed);
      const offers = granted.filter((storeId) => SOLD_ONCE.test(storeId));
      // Sorted prices are compared because grants may come in another order than payments. The
      // seed is included so that a failure names it.
      expect([seed, granted.map(priceOf).sort()]).toEqual([seed, paid.sort()]);
      expect([seed, offers]).toEqual([seed, [...new Set(offers)]]);
    }
  },
);
