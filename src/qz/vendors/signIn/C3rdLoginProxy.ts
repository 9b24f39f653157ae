import type { E3rdPlatformType } from "../../../game/GameEnum";

export enum ETokenType {
  AccessToken = 2,
  WeixinUserData = 3,
}

/** The user's identity at another platform, and the token that proves it. */
export interface PlatformIdentity {
  pid: string;
  ptoken: string;
  ptype: E3rdPlatformType;
  tokentype: ETokenType;
}

export type SignedIn = (identity: PlatformIdentity) => void;
export type SignInFailed = (ptype: E3rdPlatformType) => void;

/** Signs the user in at a platform whose identity can be bound to the account. */
export interface C3rdLoginProxy {
  /** `silent` signs in without asking the user anything, if the platform supports that. */
  Login3rd(silent: boolean, onSignedIn: SignedIn, onFailed: SignInFailed): void;
  Logout3rd(): void;
}
