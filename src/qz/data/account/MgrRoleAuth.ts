/*
 * Decides whether a user must prove his identity, then applies the age rules to his spending and
 * play time. The login reply supplies the verified flag, the age and the month's spending; a user
 * not yet verified gets flag and age through SendGetRoleAuthResult, whose answer _OnChecked
 * handles. Both routes lead to _StartCounting, which counts a minor's play time and stores it at
 * each step. _CheckNeedAuth is the common gate: where it says no, CheckAuth and CheckRecharge let
 * the user through and no time is counted.
 */
import { Application } from "../../../game/Application";
import { EChannel } from "../../../game/GameEnum";
import { g_game, TR } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type { S2CIDAuthResp, S2CUserLoginResp } from "../../../proto/msgprotoclass_qz";
import { QGameChannel } from "../../QGameChannel";
import { EGameEvent } from "../../QGameEvent";
import type { CPurchaseProduct } from "../shop/CPurchaseProduct";
import { ADULT_AGE, CRealNameSystem } from "./CRealNameSystem";
import { isIdentityNumber } from "./identityNumber";
import { maySpend } from "./spendingLimits";

export enum EAuthError {
  RechargeAgeLimit = 4207,
  IdAuthAlready = 14701,
  IdAuthIdIllegal = 14702,
  IdAuthNameIllegal = 14703,
}

const RULED_COUNTRY = 170;
const RULED_LANGUAGES = ["CN", "TW", "TG"];
const EXEMPT_CHANNELS = [EChannel.Html5, EChannel.Google];
/**
 * Compared by equality in _Count. Play time grows from 0 in steps of 10 seconds, so it hits 1800
 * and 3600 exactly; an interval that steps over them would lose the warnings.
 */
const WARNING_MINUTES = [30, 60];
const DAILY_MINUTES = 90;

/** The seconds played on the day that began at `zero_time`. */
interface PlayTime {
  zero_time: number;
  time: number;
}

/** The real-name rules: who the user is, how much a minor may spend, and how long he may play. */
export class MgrRoleAuth extends CRealNameSystem {
  is_verified = false;
  player_age = 0;
  /** The step of the play-time counter, in seconds. */
  readonly interval = 10;

  private _spent_this_month = 0;
  /** In server seconds. Purchases before this time are already in the server's monthly total. */
  private _counted_until = 0;
  private _role_id = "";
  private _played: PlayTime = { zero_time: 0, time: 0 };

  InitFromLoginMessage(reply: S2CUserLoginResp): void {
    this._spent_this_month = reply.ThisMonthRecharge;
    this._counted_until = reply.NowTimeStamp;
    // On the host platform, the user has to enter his identity at every visit.
    if (!QGameChannel.IsKolpWeb()) {
      // Exempt users count as verified adults, so maySpend sets them no limit and no play time is
      // counted for them. Returning here also leaves the stored play time unread.
      if (isExempt()) {
        this.is_verified = true;
        this.player_age = ADULT_AGE;
        return;
      }
      this.is_verified = reply.IsIdAuthPass === 1;
      this.player_age = reply.RealAge;
      this._role_id = g_game.mgr_role_info.role_id;
    }
    // The key contains _role_id, so this read must come after the assignment above. Missing or
    // non-numeric fields become 0.
    const stored: Partial<PlayTime> = g_game.storage_proxy.GetRawJSON(this._StoreKey()) ?? {};
    this._played = { zero_time: Number(stored.zero_time) || 0, time: Number(stored.time) || 0 };
    if (this.is_verified) this._StartCounting();
  }

  /** Whether the user may go on. If not, the identity dialog opens. */
  CheckAuth(): boolean {
    if (this.is_verified || !this._CheckNeedAuth()) return true;
    g_game.message.Send(EGameEvent.RoleAuthOpen);
    return false;
  }

  /** Whether the limits for the user's age allow him to buy the product. */
  CheckRecharge({ log_usd }: CPurchaseProduct): boolean {
    if (!this._CheckNeedAuth()) return true;
    return this.is_verified && maySpend(this.player_age, log_usd, this._spent_this_month);
  }

  /**
   * Keeps the month's total current between logins. A purchase made exactly at _counted_until is
   * added; adding an earlier one would charge it twice against the monthly limit.
   */
  OnPlayerRechargeSuccess(storeId: string, time: number): void {
    if (time < this._counted_until) return;
    this._spent_this_month += priceOf(storeId);
  }

  SendGetRoleAuthResult(Name: string, IdNumber: string): void {
    if (this.is_verified) showAuthError(EAuthError.IdAuthAlready);
    else if (!Name) showAuthError(EAuthError.IdAuthNameIllegal);
    else if (!isIdentityNumber(IdNumber)) showAuthError(EAuthError.IdAuthIdIllegal);
    else
      g_game.net.SendHttpEx(EnumCommandId.IdAuth, { IdNumber, Name }, (it) => this._OnChecked(it));
  }

  private _OnChecked({ Result, Age }: S2CIDAuthResp): void {
    this.player_age = Age;
    // Success takes both a Result of 0 and an age above 0. Otherwise RoleAuthClose isn't sent and
    // counting doesn't start.
    this.is_verified = Result === 0 && Age > 0;
    if (!this.is_verified) {
      showAuthError(EAuthError.IdAuthIdIllegal);
      return;
    }
    Application.MessageBoxOk("", TR("auth_success"));
    g_game.message.Send(EGameEvent.RoleAuthClose);
    g_game.message.Send(EGameEvent.GuidSystemStart);
    this._StartCounting();
  }

  private _CheckNeedAuth(): boolean {
    const { country, is_active_code_enable } = g_game.mgr_role_info;
    // This test comes first, so it also overrides the host platform's rule below.
    if (g_game.net.channel === EChannel.IOS && !is_active_code_enable) return false;
    if (QGameChannel.IsKolpWeb()) return true;
    return country === RULED_COUNTRY && RULED_LANGUAGES.includes(g_game.setting.GetLanguageKey());
  }

  private _StartCounting(): void {
    if (this.player_age >= ADULT_AGE || !this._CheckNeedAuth()) return;
    // The loop has to be registered before the first count: _Count(0) may end play at once and
    // clear the timer, and a loop added afterwards would keep running.
    g_game.timer.Loop(this.interval * 1000, this, this._Count, [this.interval]);
    this._Count(0);
  }

  private _Count(seconds: number): void {
    const zero_time = Math.floor(this._Now().setHours(0, 0, 0, 0) / 1000);
    const isSameDay = zero_time === this._played.zero_time;
    // On the same day, 1790 + 10 gives 1800, which is 30 minutes. The first count of another day
    // starts again from 0 and drops the step that led to it.
    this._played = { zero_time, time: isSameDay ? this._played.time + seconds : 0 };
    g_game.storage_proxy.SetRawJSON(this._StoreKey(), this._played);

    const minutes = this._played.time / 60;
    if (!this._JudgeAge(this.player_age)) this._EndPlay("fxxk_indulge");
    else if (minutes >= DAILY_MINUTES) this._EndPlay("auth_time_warn2", DAILY_MINUTES);
    else if (WARNING_MINUTES.includes(minutes)) {
      Application.MessageBoxOk("", TR("auth_time_warn1", minutes, DAILY_MINUTES));
    }
  }

  private _EndPlay(key: string, ...args: number[]): void {
    g_game.timer.Clear(this, this._Count);
    this._ExitGame(key, ...args);
  }

  private _StoreKey(): string {
    return `${this._role_id}online_time`;
  }
}

export function showAuthError(code: EAuthError): void {
  Application.MessageBoxOk("", g_game.tools.GetErrorDecByCode(code));
}

/** The product's price, in the units of the spending limits. */
function priceOf(storeId: string): number {
  return g_game.mgr_recharge.GetProductByStoreId(storeId)?.log_usd ?? 0;
}

function isExempt(): boolean {
  return g_game.GetAppStr("skip_realname") === "1" || EXEMPT_CHANNELS.includes(g_game.net.channel);
}
