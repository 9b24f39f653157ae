/*
 * Keeps the login award and growth fund data in step with the server. One activity reply feeds
 * both parts, whether it arrives at start-up through `InitFromMessage` or later through
 * `UpdateFromMessage`. Claiming a day's award is a separate request, whose reply updates only the
 * login part here and then refreshes the currency. While login days are left to count, a scheduled
 * loop repeats the activity request around each change of day.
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
import { refetch } from "../../common/requestGameData";
import { EGameEvent } from "../../QGameEvent";
import { seasonDayStart } from "../../tools/season";
import { CGrowthFundData } from "./CGrowthFundData";
import { CSevenDayLoginData, LOGIN_DAYS } from "./CSevenDayLoginData";
import { EActivityBonus } from "./EActivityBonus";

const RETRY_SECONDS = 5;

/** The seven-day login and the growth fund. */
export class MgrActivity implements DataManager<EnumCommandId.GetActivity> {
  readonly growth_fund_data = new CGrowthFundData();
  private readonly _login = new CSevenDayLoginData();

  InitFromMessage(login: ActivityLogin, fund: GrowthFund): void {
    this._login.InitLoginAward();
    this._HandleSynActivity(login, fund);
    // The loop is pointless once the count has reached `LOGIN_DAYS`, since no later day could
    // change it.
    if (this._login.IsLegalActivity() && this._login.GetLoginDay() < LOGIN_DAYS) {
      this._LoopSendActivity();
    }
  }

  ReqData(): DataRequest<EnumCommandId.GetActivity> {
    const sendMsg = { TeamId: g_game.mgr_role_info.role_id };
    return { sendCmd: EnumCommandId.GetActivity, sendMsg };
  }

  UpdateFromMessage(reply: S2CGetActivityResp): void {
    this._HandleSynActivity(reply.ActivityLogin, reply.GrowthFund);
  }

  /** Announces its reply, since it may come while an activity's screen is open. */
  SendSynActivity(done?: () => void): void {
    // `done` runs before the event goes out, so the caller's follow-up comes ahead of the
    // listeners'.
    refetch(this, () => {
      done?.();
      g_game.message.Send(EGameEvent.ACTIVITY_REFRESH);
    });
  }

  GetSevenDayLogin(): CSevenDayLoginData {
    return this._login;
  }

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
    // The login data takes the reply first, so listeners to the event sent below read the updated
    // award state.
    this._login.HandleGetLoginAward(reply);
    g_game.mgr_currency.SendGetCurrency();
    g_game.message.Send(EGameEvent.ActivityWeekLoginRefresh);
  }

  /** As each day begins, asks until the server has counted it. */
  private _LoopSendActivity(): void {
    const isSeasonOver = () => g_game.GetServerTime() > g_game.mgr_role_info.curSessionFinishTime;
    // Day n begins at `seasonDayStart(n - 1)`, so passing today's number gives the start of
    // tomorrow: on day 3 it is when day 4 begins. After the season that time is infinite, as no
    // further day will come. The count in `days` is compared with the current one, and a
    // difference shows that the server has counted the new day.
    g_game.schedule.ScheduleAtLoopFuncTime(
      RETRY_SECONDS,
      () =>
        isSeasonOver() ? Number.POSITIVE_INFINITY : seasonDayStart(g_game.tools.GetDayOfSeason()),
      () => this._login.GetLoginDay(),
      (days) => isSeasonOver() || days === LOGIN_DAYS || days !== this._login.GetLoginDay(),
      (manager, done) => manager.SendSynActivity(done),
      this,
    );
  }
}
