import type { LoginHandler } from "./LoginHandler";

export enum ELoginSdkType {
  ZvSdk = 1,
  WeiXin_MiniGame = 2,
  XiaoMi_QuickGame = 3,
  QuickSdk = 4,
  Kolp = 5,
  Vivo_QuickGame = 6,
  Oppo_QuickGame = 7,
  UC_Game = 8,
  HW_Game = 9,
  YYBGame = 10,
}

/** A channel's way of signing the user in. */
export abstract class NetClientSdk {
  abstract LoginSdk(loginHandler: LoginHandler): void;

  abstract GetLogSdkType(): ELoginSdkType;

  /** Called at a restart, to stop whatever the client keeps running. */
  Destroy(): void {}
}
