import { type QuickGameProvider, shell, WEB_SHELL_MARKER } from "../shell";

/** Tells which shell the client runs in. For the native shell, check `shell.native`. */
export class GameChannel {
  static IsWeiXinMiniGame(): boolean {
    return shell.weixin !== undefined;
  }

  static IsXiaomiQuickGame(): boolean {
    return isProvider("xiaomi");
  }

  static IsVivoQuickGame(): boolean {
    return isProvider("vivo");
  }

  static IsOppoQuickGame(): boolean {
    return isProvider("oppo");
  }

  static IsQuickGame(): boolean {
    return isProvider("xiaomi") || isProvider("vivo") || isProvider("oppo");
  }

  /** The host platform's web view. */
  static IsKolpWeb(): boolean {
    return shell.query("from") === "kolp";
  }

  /** The web shell. */
  static IsHtml5Plus(): boolean {
    return shell.page.userAgent.includes(WEB_SHELL_MARKER);
  }
}

function isProvider(provider: QuickGameProvider): boolean {
  return shell.quickGame?.getProvider?.().toLowerCase() === provider;
}
