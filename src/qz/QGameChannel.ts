/*
 * Works out the distribution channel of the client and answers questions about the installed
 * package. The kind of host is tested first, and the package name matters only in the web shell
 * and the native shell. Questions to the shell go through `appBridge`, with a fallback where the
 * shell lacks the call. Channel, package name and version code are kept after the first question,
 * so the host must be set up before anyone asks.
 */
import { Application } from "../game/Application";
import { DeviceInfo } from "../game/DeviceInfo";
import { readKolpRecord } from "../game/device/DeviceKolpWeb";
import { GameChannel } from "../game/GameChannel";
import { EChannel } from "../game/GameEnum";
import { perPage, shell } from "../shell";
import { env } from "../utils/env";

const APP_STORE_PACKAGE = "com.vorasti.apporv";
const GLOBAL_PACKAGE = "com.vorasti.orv";
const CHINA_PACKAGE = "com.vorasti.cn.orv";
/**
 * Packages whose name alone decides the channel. A name that is neither here nor in the constants
 * above ends up as `Html5`.
 */
const STORE_PACKAGES = new Map([
  ["com.rusolk.qzh5", EChannel.Html5],
  ["com.tobrelgame.yfko.aligames", EChannel.UCGame],
  ["com.vorasti.orv.huawei", EChannel.HWGame],
  ["com.tencent.tmgp.tobrelgame.yfko", EChannel.YYBGame],
]);
const KOLP_PRE_RELEASE = 2;

/**
 * Filled on demand by the three getters below. `??=` asks again only for null or undefined, so a
 * missing package name, kept as text, is looked up once.
 */
const kept = perPage((): { channel?: EChannel; name?: string; versionCode?: string } => ({}));

/** The edition of the client, and what its shell tells about the installed package. */
export class QGameChannel extends GameChannel {
  static GetChannel(): EChannel {
    const found = kept();
    // A missing, zero or non-numeric override falls through to detection. Any other number is
    // taken as it is, even if `EChannel` has no such member.
    found.channel ??= Number(shell.overrides.yolt_force_channel) || detectChannel();
    return found.channel;
  }

  static GetAppPackageName(): string {
    const found = kept();
    found.name ??= appBridge()?.GetAppPackageName?.() ?? "";
    return found.name;
  }

  static GetAppPackageVersionCode(): string {
    const found = kept();
    // `||` also turns a code of 0 into "0". The result is text: 37 becomes "37".
    found.versionCode ??= String(appBridge()?.GetAppPackageVersionCode?.() || "0");
    return found.versionCode;
  }

  /**
   * A text that the shell was packaged with; empty when it has none. On the host platform,
   * `tishenVersion` is a setting of the client instead.
   */
  static GetAppStr(key: string): string {
    if (key === "tishenVersion" && GameChannel.IsKolpWeb()) return env.reviewMarker;
    return appBridge()?.GetAppStr?.(key) ?? "";
  }

  /** Opens an address outside the client, on the shells that can. */
  static OpenURL(url: string): void {
    // Where the shell lacks the call, nothing happens and the caller is not told.
    if (GameChannel.IsHtml5Plus()) shell.webShellRuntime?.runtime?.openURL?.(url);
    else shell.native?.OpenURL?.(url);
  }

  /** Quits, or restarts where the shell cannot quit. */
  static SmartExitApp(): void {
    if (!DeviceInfo.instance.Quit()) Application.Restart();
  }

  /** Whether this is the native Android app that binds accounts to WeChat. */
  static IsWeixinZezer(): boolean {
    if (!shell.native || DeviceInfo.instance.IsIOS()) return false;
    const name = QGameChannel.GetAppPackageName();
    // The global package counts only off the Google channel: 17 gives false, 19 gives true. An
    // overridden channel therefore changes this answer too. The Chinese package counts on every
    // channel.
    if (name === GLOBAL_PACKAGE) return QGameChannel.GetChannel() !== EChannel.Google;
    return name === CHINA_PACKAGE;
  }
}

function appBridge() {
  return GameChannel.IsHtml5Plus() ? shell.webShell : shell.native;
}

/**
 * Must not call `GetChannel`, which would lead straight back here. The web shell is tested before
 * the native bridge, since without that bridge the later test would make it `Html5`.
 */
function detectChannel(): EChannel {
  if (GameChannel.IsWeiXinMiniGame()) return EChannel.WeiXin_MiniGame_ZV;
  if (GameChannel.IsXiaomiQuickGame()) return EChannel.XiaoMi_QuickGame;
  if (GameChannel.IsVivoQuickGame() || GameChannel.IsOppoQuickGame()) return EChannel.Vivo;
  if (GameChannel.IsKolpWeb()) return kolpChannel();
  if (GameChannel.IsHtml5Plus()) {
    const isAppStore = QGameChannel.GetAppPackageName() === APP_STORE_PACKAGE;
    // The web shell is taken to have Google services without being asked, so the global package
    // gets the Google channel there.
    return isAppStore ? EChannel.IOS : packageChannel({ googleServices: true });
  }
  if (!shell.native) return EChannel.Html5;
  if (DeviceInfo.instance.IsIOS()) return EChannel.IOS;
  return packageChannel({ googleServices: shell.native.IsGoogleServicesEnabled?.() ?? false });
}

function kolpChannel(): EChannel {
  // Tested before the system, so pre-release is one channel on iOS and Android alike. The
  // conversion accepts "2" as well as 2, and a missing record gives NaN, which never matches.
  if (Number(readKolpRecord()?.env) === KOLP_PRE_RELEASE) return EChannel.Kolp_Pre;
  return DeviceInfo.instance.IsIOS() ? EChannel.Kolp_iOs : EChannel.Kolp_Android;
}

function packageChannel({ googleServices }: { googleServices: boolean }): EChannel {
  const name = QGameChannel.GetAppPackageName();
  if (name === GLOBAL_PACKAGE && googleServices) return EChannel.Google;
  if (name === GLOBAL_PACKAGE || name === CHINA_PACKAGE) {
    // A sub-channel of "24" gives channel 24; 0 or text that is no number gives `Weixin_App`.
    return Number(QGameChannel.GetAppStr("sub_channel")) || EChannel.Weixin_App;
  }
  return STORE_PACKAGES.get(name) ?? EChannel.Html5;
}
