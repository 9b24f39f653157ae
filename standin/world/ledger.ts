import type { EarningAndExpend } from "../../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../../src/proto/schema";
import { EBonusType, EEarningAndExpend } from "../../src/qz/QGameEnum";
import { type ClubMoment, clubState } from "./state";

/** The season's entries, oldest first, as they travel: an expense has a positive amount. */
export const ledgerOf = clubState("ledger", (): MessageInit<EarningAndExpend>[] => []);

/**
 * The one way in which a club's gold changes, but for what it puts down at auctions meanwhile. A
 * payment is a negative change; gold that comes back is a positive one of the expense's own type,
 * which it then cancels. Whether the club can pay is for the caller to ask: `charge` does both.
 */
export function bookGold(at: ClubMoment, type: EEarningAndExpend, change: number): void {
  if (change === 0) return;
  at.club.gold += change;
  ledgerOf(at).push({
    Time: at.now,
    EarningAndExpendType: type,
    MoneyType: EBonusType.Gold,
    Number: type > EEarningAndExpend.Expend ? -change : change,
  });
}
