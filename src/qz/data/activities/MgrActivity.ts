/*
 * Passes server data on to the two activities and claims login gifts. The first message and later
 * refreshes share _HandleSynActivity, while the answer to a claim changes only the login days and
 * then has the currency fetched again. Screens learn of changes through the events sent here.
 */
import type { DataManager, DataRequest } from "../../../game/DataManager";
import { g_game } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type {
  ActivityLogin,
  GrowthFund,
  S2CGetActivityBonusResp,
  S2CGetActivityResp,
} from "../../../proto/msgprotoclass_qz";
import { EGameEvent } from "../../QGameEvent";
import { CGrowthFundData } from "./CGrowthFundData";
import { CSevenDayLoginData } from "./CSevenDayLoginData";
import { EActivityBonus } from "./EActivityBonus";

/** The seven-day login and the growth fund. */
export class MgrActivity implements DataManager<EnumCommandId.GetActivity> {
  readonly growth_fund_data = new CGrowthFundData();
  private readonly _login = new CSevenDayLoginData();

  /**
   * The day list must be built first, since HandleUpdateLogin marks the days in it. Refreshes skip
   * the rebuild, so the day objects and their flags last between them.
   */
  InitFromMessage(login: ActivityLogin, fund: GrowthFund): void {
    this._login.InitLoginAward();
    this._HandleSynActivity(login, fund);
  }

  ReqData(): DataRequest<EnumCommandId.GetActivity> {
    const sendMsg = { TeamId: g_game.mgr_role_info.role_id };
    return { sendCmd: EnumCommandId.GetActivity, sendMsg };
  }

  UpdateFromMessage(reply: S2CGetActivityResp): void {
    this._HandleSynActivity(reply.ActivityLogin, reply.GrowthFund);
    g_game.message.Send(EGameEvent.ACTIVITY_REFRESH);
  }

  GetSevenDayLogin(): CSevenDayLoginData {
    return this._login;
  }

  /**
   * `day` counts from 1, and the reply's Param1 is turned back into an index by subtracting 1.
   * `done` runs once the reply has been applied.
   */
  SendGetLoginActivityAward(day: number, done?: () => void): void {
    const request = { Type: EActivityBonus.LoginDay, Param1: day };
    g_game.net.SendHttpEx(EnumCommandId.GetActivityBonus, request, (reply) => {
      this._HandleGetLoginActivityAward(reply);
      done?.();
    });
  }

  private _HandleSynActivity(login: ActivityLogin, fund: GrowthFund): void {
    this._login.HandleUpdateLogin(login);
    this.growth_fund_data.InitFromMessage(fund);
  }

  private _HandleGetLoginActivityAward(reply: S2CGetActivityBonusResp): void {
    this._login.HandleGetLoginAward(reply);
    g_game.mgr_currency.SendGetCurrency();
    g_game.message.Send(EGameEvent.ActivityWeekLoginRefresh);
  }
}
