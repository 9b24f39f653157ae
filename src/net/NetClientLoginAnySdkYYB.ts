import { shell } from "../shell";
import { ELoginSdkType } from "./NetClientSdk";
import { type CredentialAnswer, NetClientSdkEasy, tokenCredential } from "./NetClientSdkEasy";
import { parseData } from "./serviceReply";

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
    bridge.SignInAnySdk((text) => answer(tokenCredential(parseData(text))));
  }
}
