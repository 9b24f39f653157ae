/*
 * Confirms a player's identity number and reports his age and this month's spending at login.
 * IdAuth stores the date of birth, and the age is worked out from it anew each time, so it stays
 * right as the world's clock moves on.
 */
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { birthDateOf, isIdentityNumber } from "../../src/qz/data/account/identityNumber";
import { sumOf } from "../../src/utils/numbers";
import type { Feature } from "../feature";
import { ownOrders, productOf } from "../shop/orders";
import { type ClubMoment, clubState } from "../world/state";

const NOT_CONFIRMED = 1;

/** Only the date of birth is stored, in epoch milliseconds. */
const holder = clubState("realName", (): { born?: number } => ({}));

function ageAt({ now }: ClubMoment, born: number): number {
  const birthday = new Date(born);
  const year = new Date(now * 1000).getUTCFullYear();
  const years = year - birthday.getUTCFullYear();
  // Moves the birthday into the current year and compares it with now. Someone born in June 2000
  // has years 20 in March 2020, but the birthday is still ahead, so the age is 19. This changes
  // the date object, so the birth year has to be read before it.
  return birthday.setUTCFullYear(year) <= now * 1000 ? years : years - 1;
}

function spentThisMonth(at: ClubMoment): number {
  // Gives year and month in UTC, such as "2020-03", so the same month of another year does not
  // match.
  const monthOf = (seconds: number) => new Date(seconds * 1000).toISOString().slice(0, 7);
  // Orders without a payment time are unpaid and do not count.
  const paid = ownOrders(at).filter(({ paidAt }) => paidAt && monthOf(paidAt) === monthOf(at.now));
  return sumOf(paid, ({ storeId }) => productOf(storeId).LogUSD);
}

/** There is no register here, so any well-formed number of someone already born is confirmed. */
export const realName: Feature = {
  login(at) {
    const { born } = holder(at);
    const verified = born === undefined ? {} : { IsIdAuthPass: 1, RealAge: ageAt(at, born) };
    return { ...verified, ThisMonthRecharge: spentThisMonth(at) };
  },
  commands: {
    [Command.IdAuth]: ({ IdNumber, Name }, at) => {
      const born =
        Name && isIdentityNumber(IdNumber) ? birthDateOf(IdNumber)?.getTime() : undefined;
      // Returning here leaves the stored date of birth as it was, so a failed attempt does not
      // undo an earlier confirmation.
      if (born === undefined || ageAt(at, born) <= 0) return { Result: NOT_CONFIRMED };
      holder(at).born = born;
      return { Result: 0, Age: ageAt(at, born) };
    },
  },
};
