import { LoginHandler } from "./LoginHandler";
import type { NetClientLogin } from "./NetClientLogin";
import { NetClientSdk } from "./NetClientSdk";
import { type ServiceData, textOf } from "./serviceReply";

/** The proof of the user's identity that a channel's platform gives. */
export interface Credential {
  /** Sent as the user id. */
  param1: string;
  /** Sent as the session id. */
  param2: string;
  subChannel?: number;
}

/** Called with nothing when the sign-in fails. */
export type CredentialAnswer = (credential?: Credential) => void;

/** Makes a credential of a sign-in's `uid` and `token`; undefined if either is missing. */
export function tokenCredential(result: ServiceData | undefined): Credential | undefined {
  const [param1, param2] = [textOf(result?.uid), textOf(result?.token)];
  return param1 && param2 ? { param1, param2 } : undefined;
}

/** Signs in at the channel's own platform, then at the platform centre with the credential. */
export abstract class NetClientSdkEasy extends NetClientSdk {
  protected _destroyed = false;

  constructor(protected readonly _login: NetClientLogin) {
    super();
  }

  LoginSdk(loginHandler: LoginHandler): void {
    this._login.ReportStep("Login_process4");
    this._GetCredential(
      this._FirstOnly((credential?: Credential) => {
        this._login.ReportStep("Login_process5");
        if (credential) this._LoginPlatform(credential, loginHandler);
        else loginHandler.CallLoginHandlerFailed();
      }),
    );
  }

  override Destroy(): void {
    this._destroyed = true;
  }

  protected abstract _GetCredential(answer: CredentialAnswer): void;

  /** Lets a subclass keep what it needs of the platform centre's reply. */
  protected _OnPlatformLogin(_data: ServiceData): void {}

  protected _ReportMissing(operation: string): void {
    console.error(`Cannot sign in: the host does not offer ${operation}`);
  }

  /** Passes on only the first answer, and none after a restart: hosts may answer twice or late. */
  protected _FirstOnly<Answer>(use: (answer?: Answer) => void): (answer?: Answer) => void {
    let answered = false;
    return (answer) => {
      if (answered || this._destroyed) return;
      answered = true;
      use(answer);
    };
  }

  private _LoginPlatform(credential: Credential, loginHandler: LoginHandler): void {
    const relay = new LoginHandler((ok, zvuid = "", zvsid = "", data = {}) => {
      if (!ok) {
        loginHandler.CallLoginHandlerFailed();
        return;
      }
      this._OnPlatformLogin(data);
      loginHandler.CallLoginHandlerSucc(zvuid, zvsid, data);
    });
    this._login.LoginPlatform(credential.param1, credential.param2, credential.subChannel, relay);
  }
}
