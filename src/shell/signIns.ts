import type { Callbacks } from "./miniGames";
import type { Answer } from "./NativeBridge";

/**
 * The sign-ins that an account can be bound to. Each returns false when it did not start, and
 * true or nothing when it did. It answers the JSON of `{ errcode: 0, playerId, token }`, or WeChat's
 * of `{ errcode: 0, code }`.
 */
export interface NativeSignIns {
  SignInGoogleGame?(silent: boolean, answer: Answer): boolean | undefined;
  SignOutGoogleGame?(): void;
  SignInFacebook?(silent: boolean, answer: Answer): boolean | undefined;
  SignOutFacebook?(): void;
  GameCenter_login?(answer: Answer): boolean | undefined;
  SignInWechat?(answer: Answer): boolean | undefined;
}

/** The web shell's sign-ins, which answer as the native shell's do. */
export interface WebShellSignIns {
  GoogleGame_SignIn?(silent: boolean, answer: Answer): void;
  GoogleGame_Logout?(): void;
  Facebook_SignIn?(silent: boolean, answer: Answer): void;
  GameCenter_SignIn?(answer: Answer): void;
}

export const USER_INFO_SCOPE = "scope.userInfo";

/**
 * The permissions that the user has granted or refused. One that he was never asked for is absent.
 */
export interface WeixinSettings {
  authSetting: { [USER_INFO_SCOPE]?: boolean };
}

export interface WeixinUserInfo {
  signature: string;
  encryptedData: string;
  iv: string;
  rawData: string;
}

export interface UserInfoButtonOptions {
  type: "text";
  text: string;
  /** Lengths are in window pixels. */
  style: Record<string, string | number>;
  withCredentials: boolean;
  lang: string;
}

/** The runtime's own button, which lies over the game. */
export interface UserInfoButton {
  onTap(listener: (answer: Partial<WeixinUserInfo>) => void): void;
  destroy(): void;
}

export interface WeixinAuthorisation {
  checkSession?(request: Callbacks): void;
  getSetting?(request: Callbacks<WeixinSettings>): void;
  /** Answers when the user leaves the settings page. */
  openSetting?(request: Callbacks<WeixinSettings>): void;
  getUserInfo?(request: { withCredentials: boolean } & Callbacks<WeixinUserInfo>): void;
  createUserInfoButton?(options: UserInfoButtonOptions): UserInfoButton;
}
