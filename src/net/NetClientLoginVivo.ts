/*
 * Trades the quick-game runtime's authorisation code for a login at the platform centre, through
 * the inherited sign-in.
 */
import { shell } from "../shell";
import { ELoginSdkType } from "./NetClientSdk";
import { type CredentialAnswer, NetClientSdkEasy } from "./NetClientSdkEasy";

/** Signs in with the Vivo runtime's authorisation code. */
export class NetClientLoginVivoQuickGame extends NetClientSdkEasy {
  GetLogSdkType(): ELoginSdkType {
    return ELoginSdkType.Vivo_QuickGame;
  }

  protected _GetCredential(answer: CredentialAnswer): void {
    const runtime = shell.quickGame;
    if (!runtime?.authorize) {
      this._ReportMissing("authorize");
      return;
    }
    runtime.authorize({
      type: "code",
      // An empty code counts as a failure. The code takes the session id's place, and the user id
      // stays empty.
      success: ({ code }) => answer(code ? { param1: "", param2: code } : undefined),
      fail: () => answer(),
    });
  }
}
