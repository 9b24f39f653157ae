import type { LoginHandler } from "./LoginHandler";
import { NetMessageSDK } from "./NetMessageSDK";
import type { NetZvPlatform } from "./NetZvPlatform";
import { isUnanswered, type ServiceData, textOf } from "./serviceReply";

/** Turns any channel's credential into the platform's user id and session. */
export class NetClientLogin {
  /**
   * The channel's session that the platform centre refused last. Cleared once the centre accepts a
   * sign-in.
   */
  refusedSession?: string;
  private _trace?: (text: string) => void;

  constructor(readonly zv_platform: NetZvPlatform) {}

  get zvuid(): string {
    return this.zv_platform.GetItem("zvuid");
  }

  set zvuid(id: string) {
    this.zv_platform.SetItem("zvuid", id);
  }

  get zvsid(): string {
    return this.zv_platform.GetCredential("zvsid");
  }

  set zvsid(id: string) {
    this.zv_platform.SetCredential("zvsid", id);
  }

  /** The handler is told the text of each step of a sign-in. */
  SetLoginTrace(trace: ((text: string) => void) | undefined): void {
    this._trace = trace;
  }

  CallLoginTraceHandler(text: string): void {
    this._trace?.(text);
  }

  /** Reports a step of the sign-in. `key` is the language key of its text. */
  ReportStep(key: string): void {
    this.CallLoginTraceHandler(this.zv_platform.context.TR(key));
  }

  LoginPlatform(
    userid: string,
    sessionid: string,
    subChannel: number | undefined,
    loginHandler: LoginHandler,
  ): void {
    this.ReportStep("Login_process6");
    const message = new NetMessageSDK("/getloginuid.aspx", "zvid.user.loginuid", {
      userid,
      sessionid,
    });
    if (subChannel !== undefined) message.setData("sub_channel", subChannel, true);
    message.setData("deviceid", this.zv_platform.context.deviceId);
    this.zv_platform.SendPlatform(
      message,
      (data) => {
        this.refusedSession = undefined;
        this._OnAnswer(loginHandler, data);
      },
      (failure) => {
        if (!isUnanswered(failure)) this.refusedSession = sessionid;
        this._OnAnswer(loginHandler);
      },
    );
  }

  private _OnAnswer(loginHandler: LoginHandler, data?: ServiceData): void {
    this.ReportStep("Login_process7");
    if (!data || !textOf(data.zvuid)) {
      loginHandler.CallLoginHandlerFailed();
      return;
    }
    this.zvuid = textOf(data.zvuid);
    this.zvsid = textOf(data.zvsid);
    loginHandler.CallLoginHandlerSucc(this.zvuid, this.zvsid, data);
  }
}
