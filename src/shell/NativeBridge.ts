import type { HostFiles } from "./files";
import type { NativePayments } from "./payments";
import type { NativeSignIns } from "./signIns";

export enum ENetworkType {
  NET_NO = 0,
  NET_WIFI = 1,
  NET_2G = 2,
  NET_3G = 3,
  NET_4G = 4,
  NET_UNKNOWN = 5,
}

/** The native shell answers with a text, often JSON, and with none when it has nothing to say. */
export type Answer = (text?: string) => void;

/** The phone shell's bridge. Which operations it offers depends on the edition and its age. */
export interface NativeBridge extends NativePayments, NativeSignIns {
  /** "ios" or "android". */
  GetOS?(): string;
  /** The JSON text of a `NativeDeviceRecord`. */
  GetDeviceInfo?(): string;
  GetNetworkType?(): ENetworkType;
  /** The identifier for advertisers. */
  GetIDFA?(answer: Answer): void;
  /** The name that the user gave the device. */
  GetDeviceName?(answer: Answer): void;
  GetPreferredLanguage?(answer: Answer): void;

  GetAppPackageName?(): string;
  GetAppPackageVersionCode?(): string | number;
  /**
   * The texts that the app was packaged with, all optional:
   * - `tishenVersion`: `VITE_REVIEW_MARKER` in a store's review build
   * - `sub_channel`: the `EChannel` of our own Android app
   * - `tracker`: a number that the game server gets at each login
   * - `zvSdk_Url`, `zvCenter_Url`, `TestServer_Url`: addresses to use for the account service, the
   *   platform centre and the game server
   * - `skip_zv_login_ui`: any text, to show the sign-in form only if a password is needed
   * - `skip_realname`: "1" for no real-name check
   * - `app_font`: the path of the font to load, if not `font/app.ttf`
   */
  GetAppStr?(key: string): string | undefined;
  IsGoogleServicesEnabled?(): boolean;

  GetFileSystem?(): HostFiles;
  GetCacheFolder?(): string;

  OpenURL?(url: string): void;
  /** Shows a page over the game until the user closes it. Lengths are in window pixels. */
  OpenWebView?(url: string, x: number, y: number, width: number, height: number): void;
  CopyToClipboard?(text: string): void;
  doReboot?(): boolean;
  Exit?(): void;

  /** The system's credential store, as the JSON text of an object of texts. */
  GetCredentials?(answer: Answer): void;
  SetCredential?(key: string, text: string, done: (saved: boolean) => void): void;

  /** Answers the JSON of `{ res: true, val }`. */
  SignInUC?(answer: Answer): void;
  /** Answers the JSON of `{ ret: true, uid, token }`. */
  SignInHW?(answer: Answer): void;
  /** Answers the JSON of `{ uid, token }`. */
  SignInAnySdk?(answer: Answer): void;
  /**
   * Signs in to YingYongBao. If a shell has this method, the client shows that store's sign-in
   * boxes and legal texts. Answers the JSON of `{ flag: 0, platform, openid, accessToken, pf, pf_key }`
   * with a `payToken` for QQ, platform 1, or a `refreshToken` for WeChat, platform 2.
   */
  SignInYyb?(platform: "qq" | "wx", answer: Answer): void;
  /** The sign-in data that the YingYongBao edition has stored, as `SignInYyb` answers it. */
  GetYybSignInData?(answer: Answer): void;
  AccountSwitch?(done: () => void): void;
  SubmitLoginGameRole?(roleJson: string): void;

  Taptap_show?(): void;
  Taptap_setPreferredLanguage?(code: number): void;
  /**
   * Installed by the client; the shell calls it with the base64 of the JSON of `{ code }`, which is
   * 30000 when the overlay opens and 30100 when it closes.
   */
  Taptap_OnTapMomentCallback?: (text: string) => void;
}

export interface NativeDeviceRecord {
  imei?: unknown[];
  guid?: unknown;
  phonemodel?: string;
  resolution?: string;
  os?: string;
  osversion?: string;
  /** An iOS model code such as "iPhone10,3". */
  devicename?: string;
}
