/*
 * Passes each newly delivered mail on to the part of the game that it concerns. `MgrMailBox` looks
 * the handler up by mail type, after it has marked the mails as read, and the handlers then narrow
 * the choice by sub-type. Purchases go through a second table, keyed by the kind of product.
 */
import { g_game } from "../../../game/globals";
import { EMailType, ENewsType, type ERechargeType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { onTransferMail } from "../market/transferMail";
import type { CMail } from "./CMail";
import type { MailFunTable } from "./CMailFunTables";
import { make_new_recharge_mail_tip_type_fun } from "./new_recharge_mail_tip_type_fun";

/** How the client handles new mail of each type, apart from the data that `moments.ts` reloads. */
export function make_new_mail_handler(): MailFunTable<EMailType> {
  // Built once and shared by all the recharge mails.
  const purchaseTips = make_new_recharge_mail_tip_type_fun();
  // For transfers, `MgrMailBox` sends the player data event itself, once for a whole batch. Here
  // each injury mail sends its own.
  return new Map([
    [EMailType.Transfer, onTransferMail],
    [EMailType.Injure, () => g_game.message.Send(EGameEvent.GET_PLAYER_MANAGE_DATA)],
    [EMailType.FriendlyMatch, onFriendlyMail],
    [EMailType.Recharge, (mail) => onRechargeMail(mail, purchaseTips)],
    [EMailType.Union, onUnionMail],
  ]);
}

/** Counts an accepted friendly towards the missions, if it was accepted today. */
function onFriendlyMail({ mail_sub_type, time_stamp }: CMail): void {
  const isAcceptance = mail_sub_type === ENewsType.FriendlyMatch_AcceptInvitation;
  if (isAcceptance && g_game.tools.CheckTimeInTodayQuest(time_stamp))
    g_game.message.Send(EGameEvent.TaskPlanFriendMatch);
}

function onUnionMail(mail: CMail): void {
  const { mgr_union } = g_game;
  const unionId = mail.GetN64(0);
  // An admission without a union id is ignored, while a removal is passed on even if the id is
  // undefined.
  if (mail.mail_sub_type === ENewsType.Union_Join && unionId) mgr_union.OnAdmitted(unionId);
  else if (mail.mail_sub_type === ENewsType.Union_Kick_Out) mgr_union.OnRemoved(unionId);
}

function onRechargeMail(mail: CMail, tips: MailFunTable<ERechargeType>): void {
  if (mail.mail_sub_type !== ENewsType.RechargeSucceed) return;
  const { mgr_recharge, zdb } = g_game;
  const storeId = mail.GetSTR(0) ?? "";
  mgr_recharge.SendSynProductInfo();
  const row = zdb.recharge.rows.find(({ ProductID }) => ProductID === storeId);
  // A tip needs both a row in the table and a product that `mgr_recharge` knows.
  if (row && mgr_recharge.GetProductByStoreId(storeId)) {
    const showTip = tips.get(row.RechargeType);
    if (showTip) showTip(mail);
    else console.warn(`There is no tip for a purchase of kind ${row.RechargeType}`);
  }
  // Runs even if no tip was shown, so the purchase is still reported.
  mgr_recharge.OnRechargeSucceed(storeId, mail.time_stamp);
}
