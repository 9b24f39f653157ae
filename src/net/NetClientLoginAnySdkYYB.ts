import { shell } from "../shell";
import { parseJsonObject } from "../utils/common_func";
import { ELoginSdkType } from "./NetClientSdk";
import { type CredentialAnswer, NetClientSdkEasy, tokenCredential } from "./NetClientSdkEasy";

/** Signs in to YingYongBao on a shell that has only the general store sign-in. */
export class NetClientLoginAnySdkYYB extends NetClientSdkEasy {
  GetLogSdkType(): ELoginSdkType {
    return ELoginSdkType.YYBGame;
  }

  protected _GetCredential(answer: CredentialAnswer): void {
    const bridge = shell.native;
    if (!bridge?.SignInAnySdk) {
      this._ReportMissing("SignInAnySdk");
      return;
    }
    bridge.SignInAnySdk((text) => answer(tokenCredential(parseJsonObject(text))));
  }
}
