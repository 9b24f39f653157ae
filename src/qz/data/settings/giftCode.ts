/*
 * Applies a gift code's reply in one of two ways. A nonzero bonus id is looked up in the tables,
 * and its amounts are added to what the client holds. With id 0 the reply carries new totals,
 * which replace the client's, while the message box shows the gains.
 */
import { g_game } from "../../../game/globals";
import type { S2CGetRewardResp } from "../../../proto/msgprotoclass_qz";
import { DNumberOfSecondsPerDay } from "../../common/durations";
import { CBonusGroup } from "../../common/QBonusGroup";

/** Shows the rewards of a redeemed gift code, and adds them to the club's totals. */
export function applyGiftCodeReward(reply: S2CGetRewardResp): void {
  if (reply.BonusId === 0) applyTotals(reply);
  else applyBonus(reply.BonusId);
}

/** Shows the bonus if our tables have it. Gold and diamonds are refreshed in any case. */
function applyBonus(bonusId: number): void {
  const { mgr_currency, mgr_supporter } = g_game;
  // Comes before the lookup, because a bonus that the tables don't have returns early.
  mgr_currency.SendGetCurrency();
  const award = CBonusGroup.NewBonusGroupByBonusId(bonusId)?.GetMessageBoxAwardParam();
  if (!award) return;
  g_game.MessageBoxAward(award);
  mgr_currency.skill_money += award.skill_money;
  mgr_supporter.AddDays(award.special_training);
  g_game.mgr_material_list.OnAward(award);
}

function applyTotals(reply: S2CGetRewardResp): void {
  const { mgr_currency, mgr_supporter } = g_game;
  // An expired membership counts from now: if it ended 10 days ago and the new end is 7 days
  // ahead, the box shows 7 days, not 17.
  const membershipFrom = Math.max(mgr_supporter.GetEndTime(), g_game.GetServerTime());
  const membershipEnd = Number(reply.SuppoterEndTime);
  const days = Math.round((membershipEnd - membershipFrom) / DNumberOfSecondsPerDay);
  // The currency gains compare the reply with the old balances, so this must run before
  // UpdateCurrency.
  g_game.MessageBoxAward({
    gold: Math.max(0, Number(reply.Money) - mgr_currency.gold),
    diamond: Math.max(0, reply.Diamond - mgr_currency.diamond),
    skill_money: Math.max(0, reply.SkillMoney - mgr_currency.skill_money),
    special_training: Math.max(0, days),
  });
  mgr_currency.UpdateCurrency(reply.Money, reply.Diamond, reply.SkillMoney);
  mgr_supporter.UpdateEndTime(membershipEnd);
}
