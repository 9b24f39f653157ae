/*
 * Chooses, at set-up, which platform sign-ins the account can be bound to. The general binding
 * manager gets at most one proxy, the first that matches the channel, and the Facebook manager is
 * decided on separately. A channel that matches nothing leaves both without a proxy.
 */
import { EChannel } from "../../../game/GameEnum";
import { g_game } from "../../../game/globals";
import { shell } from "../../../shell";
import { QGameChannel } from "../../QGameChannel";
import { C3rdLoginProxy_FacebookZezer } from "./C3rdLoginProxy_FacebookZezer";
import { C3rdLoginProxy_GoogleGameZezer } from "./C3rdLoginProxy_GoogleGameZezer";
import { C3rdLoginProxy_IOSZezer } from "./C3rdLoginProxy_IOSZezer";
import { C3rdLoginProxy_WeixinMini } from "./C3rdLoginProxy_WeixinMini";
import { C3rdLoginProxy_WeixinZezer } from "./C3rdLoginProxy_WeixinZezer";

const ICONS = {
  wechat: "ui/platform_icon/wechat2.png",
  googlePlay: "ui/platform_icon/googleplay.png",
  gameCenter: "ui/platform_icon/gamecenter.png",
  facebook: "ui/platform_icon/facebook.png",
};

/** Gives the two binding managers the sign-ins that this edition has. */
export function setupLoginProxies(channel: EChannel): void {
  const { bind_account, bind_facebook } = g_game.mgr;
  if (channel === EChannel.WeiXin_MiniGame_ZV) {
    bind_account.SetupLoginProxy(new C3rdLoginProxy_WeixinMini(), ICONS.wechat);
  } else if (QGameChannel.IsWeixinZezer()) {
    // Tested before the Google and iOS channels, so WeChat wins if both conditions hold.
    bind_account.SetupLoginProxy(new C3rdLoginProxy_WeixinZezer(), ICONS.wechat);
  } else if (channel === EChannel.Google) {
    bind_account.SetupLoginProxy(new C3rdLoginProxy_GoogleGameZezer(), ICONS.googlePlay);
  } else if (channel === EChannel.IOS) {
    bind_account.SetupLoginProxy(new C3rdLoginProxy_IOSZezer(), ICONS.gameCenter);
  }
  // Stands outside the chain above, because a Google or iOS edition can offer Facebook beside its
  // own platform.
  if (offersFacebook(channel)) {
    bind_facebook.SetupLoginProxy(new C3rdLoginProxy_FacebookZezer(), ICONS.facebook);
  }
}

function offersFacebook(channel: EChannel): boolean {
  // Under HTML5+ the sign-in lives in the web shell, so its presence there decides, and the native
  // shell isn't asked.
  if (channel === EChannel.Google && QGameChannel.IsHtml5Plus()) {
    return shell.webShell?.Facebook_SignIn !== undefined;
  }
  const isGlobal = channel === EChannel.Google || channel === EChannel.IOS;
  // Both conditions are needed: a native shell that has the method doesn't offer Facebook on other
  // channels.
  return isGlobal && shell.native?.SignInFacebook !== undefined;
}
