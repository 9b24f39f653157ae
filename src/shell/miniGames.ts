import type { HostFiles } from "./files";
import type { MidasPayment, QuickGamePayment } from "./payments";
import type { WeixinAuthorisation } from "./signIns";
import type { QuickGameUpdates, WeixinUpdates } from "./updates";

/** How a host's runtime answers a request. */
export interface Callbacks<Result = void> {
  success?(result: Result): void;
  fail?(error?: unknown): void;
}

export interface SystemInfo {
  model?: string;
  system?: string;
  screenWidth?: number;
  screenHeight?: number;
  /** WeChat: "ios", "android" or "devtools". */
  platform?: string;
  /** Quick games: "ios" or "android". */
  osType?: string;
}

export interface MiniGameRuntime {
  getSystemInfoSync?(): SystemInfo;
  getNetworkType?(request: Callbacks<{ networkType: string }>): void;
  getFileSystemManager?(): HostFiles;
  onShow?(listener: () => void): void;
  onHide?(listener: () => void): void;
  setClipboardData?(request: { data: string } & Callbacks): void;
}

export interface WeixinRuntime extends MiniGameRuntime, WeixinAuthorisation, WeixinUpdates {
  login?(request: Callbacks<{ code?: string }>): void;
  env?: { USER_DATA_PATH?: string };
  getLaunchOptionsSync?(): { query?: Record<string, string | undefined> };
  requestMidasPayment?(request: MidasPayment): void;
  hideShareMenu?(): void;
  showShareMenu?(options: { withShareTicket: boolean }): void;
  onShareAppMessage?(content: () => { title: string; query: string }): void;
}

export type QuickGameProvider = "xiaomi" | "vivo" | "oppo";

export interface QuickGameLogin {
  /** Xiaomi gives the account and the session, Oppo the token. */
  data?: { appAccountId?: string | number; session?: string; token?: string };
}

/** The three quick-game runtimes share one interface. `getProvider` tells whose it is. */
export interface QuickGameRuntime extends MiniGameRuntime, QuickGameUpdates {
  /** A `QuickGameProvider` in any letter case. */
  getProvider?(): string;
  login?(request: { type?: "code" } & Callbacks<QuickGameLogin>): void;
  pay?(request: QuickGamePayment): void;
  /** Vivo's sign-in. */
  authorize?(request: { type: "code" } & Callbacks<{ code?: string }>): void;
}
