import { STORAGE_KEY_PREFIX } from "../storage/Store";
import { md5Hex } from "./digest";
import type { LoginHandler } from "./LoginHandler";
import type { NetClientLogin } from "./NetClientLogin";
import { ELoginSdkType, NetClientSdk } from "./NetClientSdk";
import type { Credentials, LoginPrompts } from "./NetContext";
import { NetMessageSDK } from "./NetMessageSDK";
import type { NetZvSdk } from "./NetZvSdk";
import { EServiceCode, type ServiceData, textOf } from "./serviceReply";

/** Stands before the account's name in the storage key of its remembered password. */
export const REMEMBERED = "Account_";

/** Signs in with our own account, and registers one first when there is none. */
export class RarAradudER extends NetClientSdk {
  private _typed?: Credentials;
  /** Whether the service has refused the last credentials. */
  private _isRefused = false;

  constructor(
    private readonly _login: NetClientLogin,
    readonly zv_sdk: NetZvSdk,
    private readonly _prompts: LoginPrompts,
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

  /** The account's name. After a reinstallation, only the phone's credential store knows it. */
  get account(): string {
    return this.zv_sdk.FindItem("account") ?? this._KeptAccount();
  }

  set account(name: string) {
    this.zv_sdk.SetItem("account", name);
  }

  /** The password as it is sent. After a registration, this is a digest. */
  get password(): string {
    const remembered = this.account && this.zv_sdk.GetCredential(REMEMBERED + this.account);
    return remembered || this.zv_sdk.GetCredential("password");
  }

  set password(text: string) {
    this.zv_sdk.SetCredential("password", text);
  }

  /**
   * Changes the account only once its password is saved: later starts can't sign in without it. If
   * the device can't keep passwords at all, the user notes the password down instead.
   */
  SwitchTo(next: Credentials, done: (switched: boolean) => void): void {
    const change = () => {
      this._Use(next);
      done(true);
    };
    this._Remember(next, (saved) => {
      if (saved) change();
      else if (this.zv_sdk.context.credentials.isLasting) done(false);
      else if (next.account) this._prompts.NoteDown(next, change);
      else change();
    });
  }

  /**
   * Whether the user has an account, but must type its password to sign in, or confirm the account
   * after a reinstallation.
   */
  NeedsPassword(): boolean {
    const isConfirmed = this.zv_sdk.FindItem("account") !== undefined;
    return this.account !== "" && (!isConfirmed || !this.password || this._isRefused);
  }

  /**
   * Makes the next sign-in use the typed credentials. They replace the saved ones only once the
   * service has accepted them: a typing error must not overwrite a password that the user may
   * never have seen.
   */
  TryNext(typed: Credentials): void {
    this._typed = typed;
  }

  GetLogSdkType(): ELoginSdkType {
    return ELoginSdkType.ZvSdk;
  }

  LoginSdk(loginHandler: LoginHandler): void {
    const { account, password } = this._typed ?? this;
    this._typed = undefined;
    // A missing password must not lead to a registration: the new club would replace the account's.
    if (!account) this._Register(loginHandler);
    else if (password) this._LogIn({ account, password }, loginHandler);
    else loginHandler.CallLoginHandlerFailed();
  }

  override Destroy(): void {
    this.zv_sdk.Destroy();
  }

  /** The account to which the last password belongs, or "". */
  private _KeptAccount(): string {
    const { zv_sdk } = this;
    const names = zv_sdk.context.credentials.NamesAfter(STORAGE_KEY_PREFIX + REMEMBERED);
    const password = zv_sdk.GetCredential("password");
    return names.find((name) => zv_sdk.GetCredential(REMEMBERED + name) === password) ?? "";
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
    const [account, password] = [textOf(data.username), md5Hex(textOf(data.password))];
    const logIn = () => {
      this._Use({ account, password });
      this._LogIn({ account, password }, loginHandler);
    };
    // The login founds the club, so the password must be saved or noted down first.
    this._Remember({ account, password }, (saved) => {
      if (saved) logIn();
      else this._prompts.NoteDown({ account, password }, logIn);
    });
  }

  private _Remember({ account, password }: Credentials, done: (saved: boolean) => void): void {
    this.zv_sdk.SetCredential(REMEMBERED + account, password, done);
  }

  private _Use({ account, password }: Credentials): void {
    this.account = account;
    this.password = password;
  }

  private _LogIn(credentials: Credentials, loginHandler: LoginHandler): void {
    const { account: username, password } = credentials;
    this._login.ReportStep("Login_process4");
    this.zv_sdk.SendSDK(
      new NetMessageSDK("/userloginv2.aspx", "zvid.user.login", { password, username }),
      (data) => {
        this._login.ReportStep("Login_process5");
        this._isRefused = false;
        this.uid = textOf(data.userid);
        this._Remember(credentials, () => this._Use(credentials));
        this._login.LoginPlatform(this.uid, textOf(data.sid), undefined, loginHandler);
      },
      (state) => {
        this._login.ReportStep("Login_process5");
        this._isRefused = state.code > EServiceCode.Success;
        if (state.code === EServiceCode.UnknownAccount && username === this.account)
          this.account = "";
        loginHandler.CallLoginHandlerFailed();
      },
    );
  }
}
