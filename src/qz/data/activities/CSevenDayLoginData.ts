import { g_game } from "../../../game/globals";
import { valuesOf } from "../../../proto/message";
import type { ActivityLogin, S2CGetActivityBonusResp } from "../../../proto/msgprotoclass_qz";
import { EActivitySevenDayLoginAwardType as EAward } from "../../QGameEnum";
import { nextDayStart } from "../../tools/season";
import { CLoginAward, ELoginAwardState } from "./CLoginAward";

/** Gifts for the first seven days on which the club logs in. An unlocked gift stays unlocked. */
export class CSevenDayLoginData {
  /** When the server was last seen to count another login day. 0 if it hasn't since the sign-in. */
  counted_at = 0;
  private _arr_award: CLoginAward[] = [];
  private _is_open = false;
  private _login_days = 0;

  InitLoginAward(): void {
    this._arr_award = g_game.zdb.activity_login.rows.map((row) => new CLoginAward(row));
  }

  HandleUpdateLogin(login: ActivityLogin): void {
    if (this._login_days > 0 && login.LoginDays > this._login_days)
      this.counted_at = g_game.GetServerTime();
    this._is_open = login.IsOpen === 1;
    this._login_days = login.LoginDays;
    const claimed = valuesOf(login.ObjN32Array);
    for (const [index, day] of this._arr_award.entries()) {
      day.count_get_award ||= index < login.LoginDays;
      day.had_get_award ||= claimed.includes(index + 1);
    }
  }

  HandleGetLoginAward(reply: S2CGetActivityBonusResp): void {
    const day: CLoginAward | undefined = this._arr_award[reply.Param1 - 1];
    if (!day) return;
    day.had_get_award = true;
    for (const { Type, Number: amount, CurrentValue } of reply.BonusArray) {
      const value = Number(CurrentValue);
      if (Type === EAward.ProtoPlayer) day.player_in = value;
      if (Type === EAward.SupporterDay) g_game.mgr_supporter.AddDays(amount);
      if (Type === EAward.SkillMoney)
        g_game.mgr_currency.UpdateCurrency(undefined, undefined, value);
    }
  }

  GetTblAward(): readonly CLoginAward[] {
    return this._arr_award;
  }

  IsLegalActivity(): boolean {
    return this._is_open;
  }

  GetLoginDay(): number {
    return this._login_days;
  }

  /** Whether the activity runs and has more gifts to unlock. While it does, the club can't bet. */
  HasDaysToCome(): boolean {
    return this._is_open && this._login_days < this._arr_award.length;
  }

  /** Whether some day can be claimed now. */
  IsCountGetAward(): boolean {
    return this._arr_award.some((day) => day.GetAwardState() === ELoginAwardState.Claimable);
  }

  IsGetAllAward(): boolean {
    return this._arr_award.every((day) => day.IsHadGetAward());
  }

  /** When the next day unlocks, or now if a day can be claimed or all days have been claimed. */
  GetEndTime(): number {
    if (this.IsCountGetAward() || this.IsGetAllAward()) return g_game.GetServerTime();
    return nextDayStart();
  }
}
