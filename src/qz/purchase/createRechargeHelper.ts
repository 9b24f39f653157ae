/*
 * Picks the one helper that handles payments, from the sign-in SDK and the channel at the time of
 * the call. The checks run from top to bottom and the first match wins, so a Huawei sign-in on the
 * Google channel still gets the Huawei helper.
 */
import { EChannel, ELoginSdkType } from "../../game/GameEnum";
import { g_game } from "../../game/globals";
import { NetClientKolp } from "../../net/NetClientLoginKolp";
import { NetClientLoginUCGame } from "../../net/NetClientLoginUC";
import { AppleRechargeHelper } from "./purchaseApple";
import { GooglePlayRechargeHelper } from "./purchaseGooglePlay";
import { HuaweiRechargeHelper } from "./purchaseHuawei";
import { KolpMiniRechargeHelper } from "./purchaseKolpMini";
import { UCRechargeHelper } from "./purchaseUC";
import { YingYongBaoRechargeHelper } from "./purchaseYingYongBao";
import type { IRechargeHelper } from "./RechargeHelper";
import { TempRechargeHelper } from "./TempRechargeHelper";

/**
 * Huawei, YingYongBao, the host platform and UC take the payment if they have signed the user in.
 * Otherwise, the channel decides.
 */
export function createRechargeHelper(): IRechargeHelper {
  const { loginsdk, channel } = g_game.net;
  // With no sign-in SDK, these comparisons and the `instanceof` checks all fail, which leaves the
  // choice to the channel.
  if (loginsdk?.GetLogSdkType() === ELoginSdkType.HW_Game) return new HuaweiRechargeHelper();
  if (loginsdk?.GetLogSdkType() === ELoginSdkType.YYBGame) return new YingYongBaoRechargeHelper();
  if (loginsdk instanceof NetClientKolp) return new KolpMiniRechargeHelper(loginsdk);
  if (loginsdk instanceof NetClientLoginUCGame) return new UCRechargeHelper(loginsdk);
  if (channel === EChannel.Google) return new GooglePlayRechargeHelper();
  // Any channel other than Google and iOS ends up with `TempRechargeHelper`.
  return channel === EChannel.IOS ? new AppleRechargeHelper() : new TempRechargeHelper();
}
