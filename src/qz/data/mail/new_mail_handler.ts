import { g_game } from "../../../game/globals";
import { EMailType, ENewsType, type ERechargeType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { onTransferMail } from "../market/transferMail";
import type { CMail } from "./CMail";
import type { MailFunTable } from "./CMailFunTables";
import { make_new_recharge_mail_tip_type_fun } from "./new_recharge_mail_tip_type_fun";

/** How the rest of the client reacts to a mail that has just come. */
export function make_new_mail_handler(): MailFunTable<EMailType> {
  const purchaseTips = make_new_recharge_mail_tip_type_fun();
  return new Map([
    [EMailType.Transfer, onTransferMail],
    [EMailType.Injure, onInjuryMail],
    [EMailType.FriendlyMatch, onFriendlyMail],
    [EMailType.Recharge, (mail) => onRechargeMail(mail, purchaseTips)],
    [EMailType.Draft, onDraftMail],
    [EMailType.GMCommand, refreshCurrencies],
    [EMailType.Financial, refreshCurrencies],
    [EMailType.Social, onSocialMail],
    [EMailType.Union, onUnionMail],
  ]);
}

function onInjuryMail(mail: CMail): void {
  g_game.message.Send(EGameEvent.GET_PLAYER_MANAGE_DATA);
  if (mail.mail_sub_type === ENewsType.PlayerRetirement) g_game.mgr_task.SendGetAllTaskData();
}

function refreshCurrencies(): void {
  g_game.mgr_currency.SendGetCurrency();
}

function onSocialMail(mail: CMail): void {
  if (mail.mail_sub_type === ENewsType.Social_Invitation_Succeed)
    g_game.mgr_task.SendGetAllTaskData();
}

/** An acceptance counts for the missions of the day on which it was given. */
function onFriendlyMail(mail: CMail): void {
  const { mgr_schedule, message, tools } = g_game;
  const isAcceptance = mail.mail_sub_type === ENewsType.FriendlyMatch_AcceptInvitation;
  mgr_schedule.SendGetListMatchInfo([], undefined, () => {
    if (isAcceptance && tools.CheckTimeInTodayQuest(mail.time_stamp))
      message.Send(EGameEvent.TaskPlanFriendMatch);
  });
}

/** The club's pick now waits among the rookies, who come with the roster. */
function onDraftMail(mail: CMail): void {
  if (mail.mail_sub_type !== ENewsType.Draft_Report_Ready) return;
  g_game.mgr_roster.SendSynGetRoster(() => g_game.message.Send(EGameEvent.MarketCampRefresh));
}

function onUnionMail(mail: CMail): void {
  const { mgr_union } = g_game;
  const unionId = mail.GetN64(0);
  if (mail.mail_sub_type === ENewsType.Union_Join && unionId) mgr_union.OnAdmitted(unionId);
  else if (mail.mail_sub_type === ENewsType.Union_Kick_Out) mgr_union.SelfKickOutUnion();
}

function onRechargeMail(mail: CMail, tips: MailFunTable<ERechargeType>): void {
  if (mail.mail_sub_type !== ENewsType.RechargeSucceed) return;
  const { mgr_recharge, zdb } = g_game;
  const storeId = mail.GetSTR(0) ?? "";
  mgr_recharge.SendSynProductInfo();
  const row = zdb.recharge.rows.find(({ ProductID }) => ProductID === storeId);
  if (row && mgr_recharge.GetProductByStoreId(storeId)) {
    const showTip = tips.get(row.RechargeType);
    if (showTip) showTip(mail);
    else console.warn(`There is no tip for a purchase of kind ${row.RechargeType}`);
  }
  mgr_recharge.OnRechargeSucceed(storeId, mail.time_stamp);
}
