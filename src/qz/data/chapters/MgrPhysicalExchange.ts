/*
 * Sells energy for gold, with the server's count of today's purchases as the only state. That
 * count, set by the opening request and by each purchase, selects the current tier and the number
 * of purchases left from the `stamina_coin` table. A purchase also passes its new balances on to
 * the currency and chapter managers.
 */
import { Application } from "../../../game/Application";
import type { DataManager, DataRequest } from "../../../game/DataManager";
import { g_game, TR } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type {
  S2COpenPhysicalExchangeResp,
  S2CPhysicalExchangeResp,
} from "../../../proto/msgprotoclass_qz";
import { LackOfResourcesBox } from "../../common/LackOfResourcesBox";
import { EGameEvent } from "../../QGameEvent";
import { dailyAllowance, EEnergyPurchaseError, type Tier, tierAfter } from "./energyTiers";

/** Energy for gold, at prices that rise with the day's purchases. */
export class MgrPhysicalExchange implements DataManager<EnumCommandId.OpenPhysicalExchange> {
  /** As last reported by the server. */
  today_buy_times = 0;

  ReqData(): DataRequest<EnumCommandId.OpenPhysicalExchange> {
    return {
      sendCmd: EnumCommandId.OpenPhysicalExchange,
      sendMsg: { TeamId: g_game.mgr_role_info.role_id },
    };
  }

  UpdateFromMessage({ TodayBuyTimes }: S2COpenPhysicalExchangeResp): void {
    this.today_buy_times = TodayBuyTimes;
  }

  IsSupporter(): boolean {
    return g_game.mgr_supporter.IsSupporter();
  }

  GetBuyTimes(isSupporter: boolean): number {
    return dailyAllowance(g_game.zdb.stamina_coin.rows, isSupporter);
  }

  GetTodayRemainingBuyTimes(isSupporter: boolean): number {
    // The count may exceed the allowance asked about: 4 purchases against an allowance of 3 give
    // 0, not -1.
    return Math.max(0, this.GetBuyTimes(isSupporter) - this.today_buy_times);
  }

  GetCurrentZdb(): Tier | undefined {
    return tierAfter(g_game.zdb.stamina_coin.rows, this.today_buy_times);
  }

  /**
   * The request names no price or amount; the new balances come from the reply. A refusal leaves
   * the count as it was.
   */
  SendPhysicalExchange(): void {
    g_game.net.SendHttpEx(
      EnumCommandId.PhysicalExchange,
      { TeamId: g_game.mgr_role_info.role_id },
      (reply) => this._OnBought(reply),
      (code, reply) => {
        if (code === EEnergyPurchaseError.LacksGold) {
          LackOfResourcesBox.OpenGold(TR("title_not_enough_money"));
        } else if (code === EEnergyPurchaseError.NoneLeftToday) {
          Application.MessageBoxOk("", TR("ap_exchange_fail_tip1"));
        } else g_game.net.DefaultErrorFun(reply);
      },
    );
  }

  private _OnBought(reply: S2CPhysicalExchangeResp): void {
    g_game.mgr_currency.UpdateCurrency(reply.Money);
    g_game.mgr_chapter.UpdatePhysicalFromMessage(reply.PhysicalInfo);
    this.today_buy_times = reply.TodayBuyTimes;
    // Sent last, so that listeners find the gold, the energy and the count already updated.
    g_game.message.Send(EGameEvent.PhysicalExchangeSuccess);
  }
}
