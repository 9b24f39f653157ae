import { shell } from "../shell";
import { parseJsonObject } from "../utils/common_func";
import { ELoginSdkType } from "./NetClientSdk";
import { type CredentialAnswer, NetClientSdkEasy, tokenCredential } from "./NetClientSdkEasy";

/** Signs in through the Huawei store edition's shell. */
export class NetClientLoginHWGame extends NetClientSdkEasy {
  GetLogSdkType(): ELoginSdkType {
    return ELoginSdkType.HW_Game;
  }

  protected _GetCredential(answer: CredentialAnswer): void {
    const bridge = shell.native;
    if (!bridge?.SignInHW) {
      this._ReportMissing("SignInHW");
      return;
    }
    bridge.SignInHW(
      this._FirstOnly((text?: string) => {
        const result = parseJsonObject(text);
        if (result?.ret === false && typeof result.code === "number") this._GetCredential(answer);
        else answer(result?.ret === true ? tokenCredential(result) : undefined);
      }),
    );
  }
}
