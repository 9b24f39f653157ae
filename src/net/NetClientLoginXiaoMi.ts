/*
 * Asks the runtime for an account id and a session, keeps both for later readers, and offers them
 * as the credential for the platform centre.
 */
import { shell } from "../shell";
import { ELoginSdkType } from "./NetClientSdk";
import { type CredentialAnswer, NetClientSdkEasy } from "./NetClientSdkEasy";
import { textOf } from "./serviceReply";

/** Signs in with the Xiaomi account of the quick-game runtime. */
export class NetClientXiaoMiQuickGame extends NetClientSdkEasy {
  private _openId = "";
  private _session = "";

  GetOpenId(): string {
    return this._openId;
  }

  GetSession(): string {
    return this._session;
  }

  GetLogSdkType(): ELoginSdkType {
    return ELoginSdkType.XiaoMi_QuickGame;
  }

  protected _GetCredential(answer: CredentialAnswer): void {
    const runtime = shell.quickGame;
    if (!runtime?.login) {
      this._ReportMissing("login");
      return;
    }
    runtime.login({
      success: ({ data }) => {
        // Both values come from the runtime itself, so they are set before the centre has replied.
        this._openId = textOf(data?.appAccountId);
        this._session = textOf(data?.session);
        // Both texts must be non-empty. An id without a session, for example, leaves `complete` as
        // "", and the sign-in fails.
        const complete = this._openId && this._session;
        answer(complete ? { param1: this._openId, param2: this._session } : undefined);
      },
      fail: () => answer(),
    });
  }
}
