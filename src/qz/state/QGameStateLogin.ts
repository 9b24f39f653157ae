import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { untilRestart } from "../../game/untilRestart";
import { shell } from "../../shell";
import { CWeixinMiniPreLogin } from "../data/account/CWeixinMiniPreLogin";
import { EGameState } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { QGameState } from "./QGameState";

const PRIVACY_POLICY_KEY = "privacy_policy";
const ACCEPTED = "1";

/** Signs the user in by the channel's method, and fetches the server list. */
export class QGameStateLogin extends QGameState {
  readonly id = EGameState.Login;

  override OnEnter(): void {
    this._PreLogin();
  }

  /** Signs the user in. If the account form opens, it calls this once it has been filled in. */
  StartLogin(): void {
    g_game.net.Login(
      untilRestart((success) =>
        success ? this._QueryServers() : this._OfferRetry("Reconnect_failed"),
      ),
    );
  }

  private _PreLogin(): void {
    if (g_game.net.weixin_mini_login) CWeixinMiniPreLogin.PreLogin(() => this._Login());
    else this._Login();
  }

  private _Login(): void {
    g_game.message.Send(EGameEvent.LoginStepDesc, "");
    const { own_account } = g_game.net;
    if (own_account && (own_account.NeedsPassword() || !g_game.GetAppStr("skip_zv_login_ui"))) {
      g_game.timer.FrameOnce(1, this, () => g_game.message.Send(EGameEvent.UserLogin));
    } else {
      afterPrivacyConsent(() => this.StartLogin());
    }
  }

  private _QueryServers(): void {
    g_game.net.QueryServerList(
      untilRestart(() => {
        if (g_game.net.server_list.length > 0) g_game.message.Send(EGameEvent.ZVLoginSucessed);
        else this._OfferRetry("Connect_server_failed");
      }),
    );
  }

  private _OfferRetry(reasonKey: string): void {
    Application.MessageBoxSystemOk("", TR(reasonKey), TR("Reconnect_button"), () =>
      this._PreLogin(),
    );
  }
}

/** Gets the user's consent to the privacy policy if the store demands it, then calls `proceed`. */
function afterPrivacyConsent(proceed: () => void): void {
  const store = g_game.storage_proxy;
  if (!shell.native?.SignInYyb || store.GetRawItem(PRIVACY_POLICY_KEY) === ACCEPTED) {
    proceed();
    return;
  }
  g_game.message.Send(EGameEvent.PrivacyPolicyBoxOpen, () => {
    store.SetRawItem(PRIVACY_POLICY_KEY, ACCEPTED);
    proceed();
  });
}
