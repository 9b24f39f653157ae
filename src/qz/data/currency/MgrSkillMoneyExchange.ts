/*
 * Holds the current offer of skill money for gold and carries out the exchange. The offer is
 * loaded through the request that ReqData describes and the reply that UpdateFromMessage takes in.
 * The reply to an exchange brings the new balances and the next offer together, so the offer needs
 * no second request.
 */
import type { DataManager, DataRequest } from "../../../game/DataManager";
import { g_game } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type {
  S2COpenSkillMoneyExchangeResp,
  S2CSkillMoneyExchangeResp,
} from "../../../proto/msgprotoclass_qz";
import { LackOfResourcesBox } from "../../common/LackOfResourcesBox";
import { EGameEvent } from "../../QGameEvent";

/**
 * The error code on which an exchange opens the box for getting gold instead of the general error
 * handling.
 */
export const EXCHANGE_LACKS_GOLD = 7101;

/** The server's current offer of skill money for gold. */
export class MgrSkillMoneyExchange implements DataManager<EnumCommandId.OpenSkillMoneyExchange> {
  /** The offers begin afresh every day at this time of day. */
  cur_season_start_time = 0;
  /**
   * All zeros until the first reply. It is replaced as a whole, so the prices and the amount
   * belong to the same offer.
   */
  private _offer = { ori_cost: 0, cur_cost: 0, skill_money: 0 };

  /** The price before the discount. */
  get ori_cost(): number {
    return this._offer.ori_cost;
  }

  get cur_cost(): number {
    return this._offer.cur_cost;
  }

  /** What one exchange gives. */
  get skill_money(): number {
    return this._offer.skill_money;
  }

  ReqData(): DataRequest<EnumCommandId.OpenSkillMoneyExchange> {
    return {
      sendCmd: EnumCommandId.OpenSkillMoneyExchange,
      sendMsg: { TeamId: g_game.mgr_role_info.role_id },
    };
  }

  UpdateFromMessage({ Original, Money, SkillMoney }: S2COpenSkillMoneyExchangeResp): void {
    this._offer = { ori_cost: Original, cur_cost: Money, skill_money: SkillMoney };
  }

  SendSkillMoneyExchange(): void {
    g_game.net.SendHttpEx(
      EnumCommandId.SkillMoneyExchange,
      { TeamId: g_game.mgr_role_info.role_id },
      (reply) => this._OnExchanged(reply),
      (code, reply) => {
        if (code === EXCHANGE_LACKS_GOLD) LackOfResourcesBox.OpenGold();
        else g_game.net.DefaultErrorFun(reply);
      },
    );
  }

  private _OnExchanged(reply: S2CSkillMoneyExchangeResp): void {
    // The undefined leaves the diamonds as they are, since an exchange touches gold and skill
    // money alone.
    g_game.mgr_currency.UpdateCurrency(reply.Money, undefined, reply.SkillMoney);
    const { NextOriginal, NextMoney, NextSkillMoney } = reply;
    this._offer = { ori_cost: NextOriginal, cur_cost: NextMoney, skill_money: NextSkillMoney };
    // Sent last, so that whoever handles it finds the new balances and the next offer in place.
    g_game.message.Send(EGameEvent.SkillMoneyExchangeSuccess);
  }
}
