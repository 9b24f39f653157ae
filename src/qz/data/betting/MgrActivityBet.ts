import { Application } from "../../../game/Application";
import type { DataManager, DataRequest } from "../../../game/DataManager";
import { g_game, TR } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type { S2COpenBetResp } from "../../../proto/msgprotoclass_qz";
import type { EBetMatchSelectTeam } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { CBetData } from "./CBetData";

/** Bets on the next day's matches. Pools, winnings and ranks are all the server's figures. */
export class MgrActivityBet implements DataManager<EnumCommandId.OpenBet> {
  /**
   * Empty until the betting screen first opens, except for the calendar, which needs no request.
   */
  readonly bet_data = new CBetData();

  ReqData(): DataRequest<EnumCommandId.OpenBet> {
    return { sendCmd: EnumCommandId.OpenBet, sendMsg: { TeamId: g_game.mgr_role_info.role_id } };
  }

  UpdateFromMessage(reply: S2COpenBetResp): void {
    this.bet_data.UpdateFromMessage(reply);
  }

  SendUpdateBetData(done?: () => void, noMask?: "noMask"): void {
    const { sendCmd, sendMsg } = this.ReqData();
    g_game.net.SendHttpExNoMaskIf(noMask, sendCmd, sendMsg, (reply) => {
      this.UpdateFromMessage(reply);
      done?.();
      g_game.message.Send(EGameEvent.ActivityBetRefresh);
    });
  }

  /** Adds `units` to the club's stake. The first bet sets the picks, and later ones keep them. */
  SendBid(picks: readonly EBetMatchSelectTeam[], units: number, done?: () => void): void {
    const { bet_data: data } = this;
    const MyBet = { ObjN32Array: data.cur_is_bet ? data.arr_my_bid_team : picks };
    g_game.net.SendHttpEx(EnumCommandId.Bet, { BetCount: units, MyBet }, (reply) => {
      g_game.mgr_currency.UpdateCurrency(reply.Money);
      data.UpdateMyBetInfo(reply.BetCount, reply.MyBet);
      data.total_money += reply.BetCount * data.min_chip_one_time;
      Application.MessageBoxOk("", TR("gaming_tip15"));
      done?.();
    });
  }
}
