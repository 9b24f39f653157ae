/*
 * Sends the login code of the WeChat runtime to the platform centre through the inherited sign-in,
 * and keeps the open id that comes back.
 */
import { shell } from "../shell";
import { ELoginSdkType } from "./NetClientSdk";
import { type CredentialAnswer, NetClientSdkEasy } from "./NetClientSdkEasy";
import { type ServiceData, textOf } from "./serviceReply";

/** Signs in with the WeChat mini game's login code. */
export class NetClientWXMiniGame extends NetClientSdkEasy {
  private _openId = "";

  GetOpenId(): string {
    return this._openId;
  }

  GetLogSdkType(): ELoginSdkType {
    return ELoginSdkType.WeiXin_MiniGame;
  }

  protected _GetCredential(answer: CredentialAnswer): void {
    const runtime = shell.weixin;
    if (!runtime?.login) {
      this._ReportMissing("login");
      return;
    }
    runtime.login({
      // Here the code takes the user id's place and the session id stays empty.
      success: ({ code }) => answer(code ? { param1: code, param2: "" } : undefined),
      fail: () => answer(),
    });
  }

  /**
   * Until the centre's first successful reply, `GetOpenId` returns "".
   */
  protected override _OnPlatformLogin(data: ServiceData): void {
    this._openId = textOf(data.sdkuid);
  }
}
