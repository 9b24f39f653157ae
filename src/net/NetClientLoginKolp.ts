import { shell } from "../shell";
import type { NetClientLogin } from "./NetClientLogin";
import { ELoginSdkType } from "./NetClientSdk";
import { type CredentialAnswer, NetClientSdkEasy } from "./NetClientSdkEasy";
import type { LoginPrompts } from "./NetContext";

/** Signs in the user whom the host platform names in the page's address. */
export class NetClientKolp extends NetClientSdkEasy {
  constructor(
    login: NetClientLogin,
    private readonly _prompts: LoginPrompts,
  ) {
    super(login);
  }

  GetEuid(): string {
    return shell.query("euid") ?? "";
  }

  GetEcid(): string {
    return shell.query("ecid") ?? "";
  }

  GetLogSdkType(): ELoginSdkType {
    return ELoginSdkType.Kolp;
  }

  protected _GetCredential(answer: CredentialAnswer): void {
    const euid = this.GetEuid();
    if (euid) this._prompts.ToRealName(() => answer({ param1: euid, param2: "" }));
    else this._prompts.Alert("", "????????????");
  }
}
