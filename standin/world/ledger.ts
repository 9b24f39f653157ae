import type { EarningAndExpend } from "../../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../../src/proto/schema";
import { EBonusType, EEarningAndExpend } from "../../src/qz/QGameEnum";
import { type ClubMoment, clubState } from "./state";

/**
 * The season's entries, oldest first, in the form of the protocol: an expense has a positive
 * amount.
 */
export const ledgerOf = clubState("ledger", (): MessageInit<EarningAndExpend>[] => []);

/**
 * Every change of a club's gold goes through here, except gold that is only set aside for auctions.
 * A payment is a negative change. A refund is a positive change with the type of the expense, which
 * it cancels. Doesn't check whether the club can pay: `charge` does both.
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
