import { md5Hex } from "./digest";
import type { LoginHandler } from "./LoginHandler";
import type { NetClientLogin } from "./NetClientLogin";
import { ELoginSdkType, NetClientSdk } from "./NetClientSdk";
import { NetMessageSDK } from "./NetMessageSDK";
import type { NetZvSdk } from "./NetZvSdk";
import { EServiceCode, type ServiceData, textOf } from "./serviceReply";

/** Signs in with our own account, and registers one first when there is none. */
export class RarAradudER extends NetClientSdk {
  constructor(
    private readonly _login: NetClientLogin,
    readonly zv_sdk: NetZvSdk,
  ) {
    super();
  }

  /** The user id at the account service. */
  get uid(): string {
    return this.zv_sdk.GetItem("uid");
  }

  set uid(id: string) {
    this.zv_sdk.SetItem("uid", id);
  }

  get account(): string {
    return this.zv_sdk.GetItem("account");
  }

  set account(name: string) {
    this.zv_sdk.SetItem("account", name);
  }

  /** Sent as it stands: a typed password as typed, one from a registration as its digest. */
  get password(): string {
    return this.zv_sdk.GetCredential("password");
  }

  set password(text: string) {
    this.zv_sdk.SetCredential("password", text);
  }

  GetLogSdkType(): ELoginSdkType {
    return ELoginSdkType.ZvSdk;
  }

  LoginSdk(loginHandler: LoginHandler): void {
    if (this.account && this.password) this._LogIn(loginHandler);
    else this._Register(loginHandler);
  }

  override Destroy(): void {
    this.zv_sdk.Destroy();
  }

  private _Register(loginHandler: LoginHandler): void {
    this._login.ReportStep("Login_process2");
    const cpid = this._login.zv_platform.cpidPlatform;
    this.zv_sdk.SendSDK(
      new NetMessageSDK("/register.aspx", "zvid.user.reg", { cpid }),
      (data) => this._OnRegistered(loginHandler, data),
      () => {
        this._login.ReportStep("Login_process3");
        loginHandler.CallLoginHandlerFailed();
      },
    );
  }

  private _OnRegistered(loginHandler: LoginHandler, data: ServiceData): void {
    this._login.ReportStep("Login_process3");
    this.uid = textOf(data.userid);
    this.account = textOf(data.username);
    this.password = md5Hex(textOf(data.password));
    this._LogIn(loginHandler);
  }

  private _LogIn(loginHandler: LoginHandler): void {
    this._login.ReportStep("Login_process4");
    const { password, account: username } = this;
    this.zv_sdk.SendSDK(
      new NetMessageSDK("/userloginv2.aspx", "zvid.user.login", { password, username }),
      (data) => {
        this._login.ReportStep("Login_process5");
        this.uid = textOf(data.userid);
        this._login.LoginPlatform(this.uid, textOf(data.sid), undefined, loginHandler);
      },
      (state) => {
        this._login.ReportStep("Login_process5");
        if (state.code === EServiceCode.UnknownAccount) this.account = "";
        loginHandler.CallLoginHandlerFailed();
      },
    );
  }
}
