import type { E3rdPlatformType } from "../../game/GameEnum";

export enum ETokenType {
  AccessToken = 2,
  WeixinUserData = 3,
}

/** Who the player is at another platform, and the proof of it. */
export interface PlatformIdentity {
  pid: string;
  ptoken: string;
  ptype: E3rdPlatformType;
  tokentype: ETokenType;
}

export type SignedIn = (identity: PlatformIdentity) => void;
export type SignInFailed = (ptype: E3rdPlatformType) => void;

/** Signs the player in at a platform whose identity can be bound to the account. */
export interface C3rdLoginProxy {
  /** A silent sign-in asks the player nothing, where the platform can tell the two apart. */
  Login3rd(silent: boolean, onSignedIn: SignedIn, onFailed: SignInFailed): void;
  Logout3rd(): void;
}
