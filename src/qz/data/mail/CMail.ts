import { g_game } from "../../../game/globals";
import { valuesOf } from "../../../proto/message";
import type { Mail } from "../../../proto/msgprotoclass_qz";
import { type EMailType, ENewsType } from "../../QGameEnum";
import { DBulletinTitleBeginIdx } from "./bulletinLayout";

/** The bulletin that advertises gift codes. */
const GIFT_CODE_BULLETIN = "notice_title3";
/** The position of a platform gift's expiry time among the mail's numbers. The time 0 is no end. */
const GIFT_END_INDEX = 3;
/** Mails of these types get a red corner only if they bring a prize. */
const QUIET_WITHOUT_PRIZE = [ENewsType.Cup_Lose, ENewsType.Bet_Reward];

/** One mail. Its sub-type decides what each position in its three parameter lists means. */
export class CMail {
  time_stamp = 0;
  mail_type = 0 as EMailType;
  mail_sub_type = 0 as ENewsType;
  /**
   * Whether the client has confirmed the mail's arrival to the server. The user may not have seen
   * it yet.
   */
  is_read = false;
  is_display = false;
  /**
   * Whether the mail brings a bonus, which may have been collected already. Also set for some cup
   * news, to show a button.
   */
  is_can_execute = false;
  is_execute = false;

  private _texts: string[] = [];
  private _numbers: number[] = [];
  private _ids: string[] = [];

  constructor(readonly mail_id: string) {}

  UpdateMailInfo(record: Mail): void {
    if (record.Id !== this.mail_id) {
      throw new Error(`Mail ${this.mail_id} was given the record of mail ${record.Id}`);
    }
    this.time_stamp = record.TimeStamp;
    this.mail_type = record.Type;
    this.mail_sub_type = record.SubType;
    this._texts = valuesOf(record.ArrayStr.ObjStrArray);
    this._numbers = valuesOf(record.ArrayN32.ObjN32Array);
    this._ids = valuesOf(record.ArrayN64.ObjN64Array);
    this.is_read = record.IsRead === 1;
    this.is_display = record.IsDisplay === 1 && !this._IsOfNoUse();
    this.is_can_execute = record.IsCanExecute === 1;
    this.is_execute = record.IsExecute === 1;
    g_game.mgr_mail_box.fun_tables.map_check_overtime_fun.get(this.mail_type)?.(this);
  }

  GetSTR(index: number): string | undefined {
    return this._texts[index];
  }

  GetN32(index: number): number | undefined {
    return this._numbers[index];
  }

  GetN64(index: number): string | undefined {
    return this._ids[index];
  }

  /** The mail's numbers, for destructuring. Missing ones are 0. */
  *Numbers(): Generator<number, never> {
    for (let index = 0; ; index++) yield this._numbers[index] ?? 0;
  }

  /** The number that some mails carry as their first id, as it may need more than 32 bits. */
  GetLargeNumber(): number {
    return Number(this._ids[0] ?? 0);
  }

  SetReadStatus(isRead: boolean): void {
    this.is_read = isRead;
  }

  SetDisplay(isDisplayed: boolean): void {
    this.is_display = isDisplayed;
  }

  /** Whether the mail calls for a red corner. `MgrMailBox` knows if the user has dismissed it. */
  IsNeedPrompt(): boolean {
    const isSettled = this.is_can_execute
      ? this.is_execute
      : QUIET_WITHOUT_PRIZE.includes(this.mail_sub_type);
    if (isSettled) return false;
    return (
      this.is_display && g_game.zdb.notice_notification.GetData(this.mail_sub_type)?.Notify === 1
    );
  }

  private _IsOfNoUse(): boolean {
    if (this.mail_sub_type === ENewsType.Announcement_Common) {
      const isAboutGiftCodes = this.GetSTR(DBulletinTitleBeginIdx) === GIFT_CODE_BULLETIN;
      return isAboutGiftCodes && !g_game.mgr_role_info.is_active_code_enable;
    }
    if (this.mail_sub_type !== ENewsType.BonusPack_Platform) return false;
    const end = this.GetN32(GIFT_END_INDEX) ?? 0;
    return end > 0 && end <= g_game.GetServerTime();
  }
}
