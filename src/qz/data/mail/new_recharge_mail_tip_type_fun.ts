import { Application } from "../../../game/Application";
import { g_game, TR } from "../../../game/globals";
import { ERechargeType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import type { CMail } from "./CMail";
import type { MailFunTable } from "./CMailFunTables";

/** Where the server has put a purchased player. */
export enum EMailsBoxPlayerPosition {
  NoPlayer = 0,
  InTeam = 1,
  /** The roster was full, so he waits among the rookies. */
  InRookieForSign = 2,
}

/** What the user is shown when the mail of a purchase comes, by the kind of product. */
export function make_new_recharge_mail_tip_type_fun(): MailFunTable<ERechargeType> {
  return new Map([
    [ERechargeType.Gold, showAward],
    [ERechargeType.Diamond, showAward],
    [ERechargeType.Exchange, showAward],
    [ERechargeType.TrainingCount, onMembership],
    [ERechargeType.SUPPORTER, onMembership],
    [ERechargeType.SEASONAL_OUTSTANDING_PLAYER, onSeasonPlayer],
    [ERechargeType.SEASONAL_POTENTIAL_PLAYER, onSeasonGift],
    [ERechargeType.NoviceGift, onNoviceGift],
    [ERechargeType.FUND, onFund],
  ]);
}

function onMembership(mail: CMail): void {
  const { mgr_supporter } = g_game;
  // The membership may have been extended since this mail was written.
  const endTime = Math.max(mail.GetN32(0) ?? 0, mgr_supporter.GetEndTime());
  mgr_supporter.HandleBuySupporterSucceed(endTime);
  showText(TR("exchange_gold_success_tips2", mail.GetN32(1) ?? 0));
}

/** Calls `next` at once or, if the roster is full, after the box that says so. */
function onPlayer(mail: CMail, next?: () => void): void {
  g_game.message.Send(EGameEvent.GET_PLAYER_MANAGE_DATA);
  if (mail.GetN32(2) !== EMailsBoxPlayerPosition.InRookieForSign) next?.();
  else showText(TR("semester_package_news_fullroster"), next);
}

/** Marks the bag as bought, as no request refreshes it. A mail from a past season doesn't count. */
function onSeasonGift(mail: CMail): void {
  const { mgr_role_info, mgr_season_early_gift_bag } = g_game;
  if (mail.time_stamp >= mgr_role_info.curSessionStartTime)
    mgr_season_early_gift_bag.season_early_gift_bag.OnBought();
  onSeasonPlayer(mail);
}

function onSeasonPlayer(mail: CMail): void {
  const hasJoined = mail.GetN32(2) !== EMailsBoxPlayerPosition.InRookieForSign;
  onPlayer(mail, hasJoined ? () => showText(TR("news_semester_pack_succeed")) : undefined);
}

function onNoviceGift(mail: CMail): void {
  g_game.mgr_new_team_gift_bag.new_team_gift_bag.OnBought();
  onPlayer(mail, () => showAward(mail));
}

function onFund(mail: CMail): void {
  g_game.mgr_activity.growth_fund_data.OnBought();
  showText(TR("Activity_growth_funds_mail", mail.GetN32(1) ?? 0));
}

function showAward(mail: CMail): void {
  const award = { gold: mail.GetN32(0), diamond: mail.GetN32(1) };
  Application.MessageBoxInTurn(() => g_game.MessageBoxAward(award));
}

function showText(text: string, onOk?: () => void): void {
  Application.MessageBoxInTurn(() => Application.MessageBoxOk("", text, undefined, onOk));
}
