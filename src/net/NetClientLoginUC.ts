/*
 * Obtains a credential from the native shell's `SignInUC`, which replies with JSON text; the
 * inherited sign-in then passes it to the platform centre.
 */
import { shell } from "../shell";
import { parseJsonObject } from "../utils/common_func";
import { ELoginSdkType } from "./NetClientSdk";
import { type CredentialAnswer, NetClientSdkEasy } from "./NetClientSdkEasy";
import { type ServiceData, textOf } from "./serviceReply";

/** Signs in through the UC store edition's shell. */
export class NetClientLoginUCGame extends NetClientSdkEasy {
  accountId = "";

  GetLogSdkType(): ELoginSdkType {
    return ELoginSdkType.UC_Game;
  }

  protected _GetCredential(answer: CredentialAnswer): void {
    const bridge = shell.native;
    if (!bridge?.SignInUC) {
      this._ReportMissing("SignInUC");
      return;
    }
    bridge.SignInUC((text) => {
      // Text that doesn't parse leaves `res` undefined, so it ends as a failed sign-in.
      const { res, val } = parseJsonObject(text) ?? {};
      answer(res === true && typeof val === "string" ? { param1: "", param2: val } : undefined);
    });
  }

  /**
   * Runs only after the centre has accepted the credential.
   */
  protected override _OnPlatformLogin(data: ServiceData): void {
    this.accountId = textOf(data.sdkuid);
  }
}
