import type { DataManager, DataRequest } from "../../../game/DataManager";
import { g_game } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type {
  Mail,
  S2CGetMailBonusResp,
  S2CJumpLevelAgreeResp,
  S2CMessage,
  S2CRefreshMailResp,
} from "../../../proto/msgprotoclass_qz";
import { type EMailTabType, EMailType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { CMail } from "./CMail";
import { CMailFunTables } from "./CMailFunTables";
import { CReadMail } from "./CReadMail";

export * from "./bulletinLayout";

/**
 * The club's mail. The whole box comes with the login, and new mail with the envelope of any reply.
 * Mails are added and updated, never removed.
 */
export class MgrMailBox implements DataManager<EnumCommandId.RefreshMail> {
  readonly fun_tables = new CMailFunTables();

  private readonly _mails = new Map<string, CMail>();
  private readonly _read_mail = new CReadMail();
  /**
   * New mail that arrives during the login, held back until `DisposeEarlyMail`. Undefined after
   * that.
   */
  private _early: { records: Mail[]; mails: CMail[] } | undefined = { records: [], mails: [] };

  InitFromMessage(records: readonly Mail[]): void {
    this._read_mail.InitPromptOver();
    if (this._early) this._early.mails = this._TakeNew(this._early.records);
    this._Apply(records);
    this._read_mail.CleanUpMail(this._mails);
  }

  /** Handles the new mail that came during the login. Call once every data manager is filled. */
  DisposeEarlyMail(): void {
    const mails = this._early?.mails ?? [];
    this._early = undefined;
    this._Deliver(mails);
  }

  DisposeNewMail(records: readonly Mail[]): void {
    if (this._early) this._early.records.push(...records);
    else this._Deliver(this._TakeNew(records));
  }

  ReqData(): DataRequest<EnumCommandId.RefreshMail> {
    return {
      sendCmd: EnumCommandId.RefreshMail,
      sendMsg: { TeamId: g_game.mgr_role_info.role_id },
    };
  }

  UpdateFromMessage(response: S2CRefreshMailResp): void {
    this._Apply(response.MailArray);
  }

  GetMailById(id: string): CMail | undefined {
    return this._mails.get(id);
  }

  /** With `sorted`, the mails with a red corner come first. Both groups begin with the newest. */
  GetMailsByTabType(tab: EMailTabType, sorted = false): CMail[] {
    const notices = g_game.zdb.notice_notification;
    const mails = [...this._mails.values()].filter(
      (mail) => mail.is_display && notices.GetData(mail.mail_sub_type)?.Type === tab,
    );
    if (!sorted) return mails;
    const prompts = (mail: CMail) => Number(this.IsShowPromptByMailId(mail.mail_id));
    return mails.sort((a, b) => prompts(b) - prompts(a) || b.time_stamp - a.time_stamp);
  }

  IsShowPromptByMailId(id: string): boolean {
    if (this._read_mail.MailIsPromptOver(id)) return false;
    return this._mails.get(id)?.IsNeedPrompt() ?? false;
  }

  /** Whether any mail has a red corner: in the tab or, if none is given, in the whole box. */
  IsShowPromptByMailTabType(tab?: EMailTabType): boolean {
    const mails = tab === undefined ? [...this._mails.values()] : this.GetMailsByTabType(tab);
    return mails.some((mail) => this.IsShowPromptByMailId(mail.mail_id));
  }

  SetPromptOver(id: string): void {
    this._read_mail.SetPromptOver(id);
  }

  OnlyOpenMatchAward(mail: CMail | undefined): void {
    if (!mail) return;
    const key = mail.mail_type === EMailType.Cup ? EMailType.Cup : mail.mail_sub_type;
    this.fun_tables.map_excute_mail_fun.get(key)?.(mail);
  }

  /** Collects a mail's bonus. `done` runs on success only. */
  ExecuteMail(mail: CMail | undefined, done?: () => void): void {
    if (!mail) return;
    this.OnlyOpenMatchAward(mail);
    const request = { TeamId: g_game.mgr_role_info.role_id, MailId: mail.mail_id };
    const onCollected = (reply: S2CGetMailBonusResp) => {
      const collected = this._Update(reply.Mail);
      g_game.mgr_currency.UpdateCurrency(reply.Money, reply.Diamond, reply.SkillMoney);
      g_game.mgr_supporter.UpdateEndTime(reply.SecondTrainingCount);
      this.fun_tables.map_get_mail_bouns_fun.get(collected.mail_sub_type)?.(collected);
      done?.();
    };
    g_game.net.SendHttpEx(EnumCommandId.GetMailBonus, request, onCollected, this._OnRefused);
  }

  /** Accepts the higher league that a mail offers. */
  SendLeagueLevelSkip(mail: CMail | undefined): void {
    if (!mail) return;
    const request = { TeamId: g_game.mgr_role_info.role_id, MailId: mail.mail_id, Agree: 1 };
    const onAccepted = (reply: S2CJumpLevelAgreeResp) => {
      const level = this._Update(reply.Mail).GetN32(0) ?? 0;
      g_game.message.Send(EGameEvent.MAILS_BOX_LEAGUE_LEVEL_SKIP_SUCCESS, level);
    };
    g_game.net.SendHttpEx(EnumCommandId.JumpLevelAgree, request, onAccepted, this._OnRefused);
  }

  /**
   * Shows the error and reloads the mails, as this one may have expired or been answered elsewhere.
   */
  private readonly _OnRefused = (_code: number, refusal: S2CMessage): void => {
    g_game.net.DefaultErrorFun(refusal);
    g_game.mgr_schedule.moments.MarkOld(this);
  };

  private _Update(record: Mail): CMail {
    const mail = this._mails.get(record.Id) ?? new CMail(record.Id);
    this._mails.set(record.Id, mail);
    mail.UpdateMailInfo(record);
    return mail;
  }

  private _Apply(records: readonly Mail[]): void {
    for (const record of records) {
      if (this._Update(record).is_execute) this.SetPromptOver(record.Id);
    }
    g_game.message.Send(EGameEvent.MailBoxRefresh);
  }

  /** Adds the unknown mails. Returns them together with the known ones that are still unread. */
  private _TakeNew(records: readonly Mail[]): CMail[] {
    const taken = records.filter(({ Id }) => !this._mails.get(Id)?.is_read);
    for (const record of taken) {
      if (!this._mails.has(record.Id)) this._Apply([record]);
    }
    return [...new Set(taken.flatMap(({ Id }) => this._mails.get(Id) ?? []))];
  }

  private _Deliver(mails: readonly CMail[]): void {
    if (mails.length === 0) return;
    this._SendReadMail(mails.filter((mail) => !mail.is_read));
    for (const mail of mails) {
      g_game.mgr_schedule.moments.OnMail(mail);
      this.fun_tables.map_new_mail_handler.get(mail.mail_type)?.(mail);
    }
    g_game.mgr_currency.SendGetCurrency();
    if (mails.some((mail) => mail.mail_type === EMailType.Transfer))
      g_game.message.Send(EGameEvent.GET_PLAYER_MANAGE_DATA);
  }

  /**
   * Marks the mails as read, here and on the server. Until the server has done so, its replies may
   * bring them again as new mails: those already read here are then ignored.
   */
  private _SendReadMail(mails: readonly CMail[]): void {
    if (mails.length === 0) return;
    for (const mail of mails) mail.SetReadStatus(true);
    const request = {
      TeamId: g_game.mgr_role_info.role_id,
      ReadMailArray: mails.map((mail) => ({ Id: mail.mail_id })),
    };
    g_game.net.SendHttpExNoMask(EnumCommandId.ReadMail, request, (reply) => {
      for (const { Id } of reply.ReadMailArray) this._mails.get(Id)?.SetReadStatus(true);
    });
  }
}
