import { g_game } from "../../game/globals";
import { LackOfResourcesBox } from "./LackOfResourcesBox";

/**
 * Returns whether the club can pay `cost`. If it can't, `showBox` opens a box with `text`, from
 * which the user can get more.
 */
type BalanceCheck = (cost: number, text?: string, showBox?: boolean) => boolean;

function balanceCheck(balance: () => number, offerMore: (text?: string) => void): BalanceCheck {
  return (cost, text, showBox) => {
    if (cost < 0) return false;
    if (balance() >= cost) return true;
    if (showBox) offerMore(text);
    return false;
  };
}

export const CheckRechargeGold = balanceCheck(
  () => g_game.mgr_currency.gold,
  LackOfResourcesBox.OpenGold,
);

export const CheckRechargeDiamond = balanceCheck(
  () => g_game.mgr_currency.diamond,
  LackOfResourcesBox.OpenDiamond,
);

export const CheckRechargeSkillMoney = balanceCheck(
  () => g_game.mgr_currency.skill_money,
  LackOfResourcesBox.OpenSkillMoney,
);

export const CheckBuyAp = balanceCheck(
  () => g_game.mgr_chapter.GetCurAp(),
  LackOfResourcesBox.OpenAP,
);
