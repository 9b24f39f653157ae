import { shell } from "../shell";
import { ELoginSdkType } from "./NetClientSdk";
import { type CredentialAnswer, NetClientSdkEasy } from "./NetClientSdkEasy";

/** Signs in with the Oppo runtime's token. */
export class NetClientLoginOppoQuickGame extends NetClientSdkEasy {
  GetLogSdkType(): ELoginSdkType {
    return ELoginSdkType.Oppo_QuickGame;
  }

  protected _GetCredential(answer: CredentialAnswer): void {
    const runtime = shell.quickGame;
    if (!runtime?.login) {
      this._ReportMissing("login");
      return;
    }
    runtime.login({
      type: "code",
      success: ({ data }) => answer(data?.token ? { param1: "", param2: data.token } : undefined),
      fail: () => answer(),
    });
  }
}
