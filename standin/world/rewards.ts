/*
 * Grants rewards to a club and describes each one as an item for the reply. `grantBonus` passes
 * the filled slots of a table row to `grant`, which books gold through the ledger and leaves the
 * other kinds to `add`. The club's balance changes before the item is built, so `CurrentValue` is
 * the total after the grant.
 */
import { DAY } from "../../content/facts/season";
import { rowOf } from "../../content/tables/lib/allRows";
import type { Bonus } from "../../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../../src/proto/schema";
import { EBonusType, EEarningAndExpend } from "../../src/qz/QGameEnum";
import { columnNumbers } from "../../src/zdb/ZdbData";
import { energyOf } from "./energy";
import { bookGold } from "./ledger";
import { addMaterial, materials } from "./materials";
import type { ClubMoment } from "./state";

export const NOTHING_TO_CLAIM = 5801;

/** Grants a row of `bonus_list`, and returns its items as replies list them. */
export function grantBonus(at: ClubMoment, bonusId: number, times = 1): MessageInit<Bonus>[] {
  const row = rowOf("bonus_list", bonusId);
  // A slot of type `None` yields no item. `times` multiplies the amount: 3 times a slot of 200 is
  // one item of 600, not three items.
  return columnNumbers(5)
    .filter((slot) => row[`Type${slot}`] !== EBonusType.None)
    .map((slot) => grant(at, row[`Type${slot}`], times * row[`Number${slot}`], row[`Tid${slot}`]));
}

/** `tid` is the kind of an experience medal. */
export function grant(
  at: ClubMoment,
  type: EBonusType,
  amount: number,
  tid = 0,
): MessageInit<Bonus> {
  // Gold has to branch off here, since `add` has no case for it and would throw.
  if (type === EBonusType.Gold) return grantGold(at, amount);
  return { Type: type, Number: amount, Tid: tid, CurrentValue: String(add(at, type, amount, tid)) };
}

export function grantGold(
  at: ClubMoment,
  amount: number,
  bookedAs = EEarningAndExpend.OtherEarning,
): MessageInit<Bonus> {
  bookGold(at, bookedAs, amount);
  return { Type: EBonusType.Gold, Number: amount, CurrentValue: String(at.club.gold) };
}

/** Returns the new total. */
function add(at: ClubMoment, type: EBonusType, amount: number, tid: number): number {
  const { club, now } = at;
  switch (type) {
    case EBonusType.Diamond:
      club.diamonds += amount;
      return club.diamonds;
    case EBonusType.SkillMoney:
      club.skillMoney += amount;
      return club.skillMoney;
    case EBonusType.Supporter:
      // Time that is left is kept: with 3 days to go, 7 more make 10. If the period has run out,
      // the new days count from now.
      club.supporterUntil = Math.max(now, club.supporterUntil) + amount * DAY;
      return club.supporterUntil;
    case EBonusType.ExpMedal:
      addMaterial(at, tid, amount);
      return materials(at)[tid];
    case EBonusType.Physical:
      energyOf(at).points += amount;
      return energyOf(at).points;
    default:
      throw new Error(`A reward of kind ${EBonusType[type]} cannot be granted as an amount`);
  }
}
