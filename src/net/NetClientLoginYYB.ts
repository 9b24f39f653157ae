/*
 * Signs in with the shell's stored QQ or WeChat session, or lets the user choose a method when
 * that session is unusable. A complete result fills the public fields and becomes the credential
 * for the platform centre. If WeChat gave a refresh token, it must first be exchanged for new
 * tokens, and a timer then repeats the exchange until a refusal or `Destroy`. During a sign-in, an
 * incomplete result or a refusal leads back to the choice, while silence ends it as failed.
 */
import { clock, http } from "../engine";
import { shell } from "../shell";
import { parseJsonObject } from "../utils/common_func";
import { env } from "../utils/env";
import { literal } from "../utils/literal";
import type { NetClientLogin } from "./NetClientLogin";
import { ELoginSdkType } from "./NetClientSdk";
import { type CredentialAnswer, NetClientSdkEasy } from "./NetClientSdkEasy";
import type { LoginPrompts } from "./NetContext";
import { type ServiceData, textOf } from "./serviceReply";

export enum EYybPlatform {
  QQ = 1,
  WeChat = 2,
}

const REFRESH_INTERVAL_MS = 3_600_000;
const REFRESH_RETRY_MS = 3000;
const REFRESH_ATTEMPTS = 3;
const WEIXIN_IS_BUSY = -1;

/** What a sign-in does once WeChat has renewed its tokens, refused to, or not answered. */
interface RefreshEndings {
  renewed(): void;
  refused(): void;
  unanswered(): void;
}

/** Whether WeChat refuses to renew the token for good, so that only a new sign-in helps. */
function isRefusal({ errcode }: ServiceData = {}): boolean {
  // No reply at all, or one without a numeric `errcode`, isn't a refusal, so `_Refresh` may try
  // again.
  return typeof errcode === "number" && errcode !== 0 && errcode !== WEIXIN_IS_BUSY;
}

function isComplete(result: ServiceData): boolean {
  return (
    result.flag === 0 &&
    [result.openid, result.accessToken, result.pf, result.pf_key].every(textOf) &&
    (result.platform === EYybPlatform.QQ || result.platform === EYybPlatform.WeChat)
  );
}

/** Signs in to YingYongBao by QQ or WeChat, and keeps the tokens that its purchases need. */
export class NetClientLoginYYBGame extends NetClientSdkEasy {
  openid = "";
  /** The pay token for QQ, the access token for WeChat. */
  openkey = "";
  pf = "";
  pfkey = "";
  platform?: EYybPlatform;
  private _refreshToken = "";

  constructor(
    login: NetClientLogin,
    private readonly _prompts: LoginPrompts,
  ) {
    super(login);
  }

  GetLogSdkType(): ELoginSdkType {
    return ELoginSdkType.YYBGame;
  }

  override Destroy(): void {
    super.Destroy();
    // Stops the pending renewal; replies still on their way are dropped through `_destroyed`.
    clock.clearAll(this);
  }

  protected _GetCredential(answer: CredentialAnswer): void {
    const bridge = shell.native;
    if (!bridge?.GetYybSignInData) {
      this._ReportMissing("GetYybSignInData");
      return;
    }
    bridge.GetYybSignInData(
      this._FirstOnly((text?: string) => {
        const stored = parseJsonObject(text);
        // If the stored access token equals `refusedSession`, using it would offer the same
        // refused token again, so the user chooses anew.
        const { refusedSession } = this._login;
        const isRefused = refusedSession && refusedSession === textOf(stored?.accessToken);
        if (stored && !isRefused) this._OnSignIn(stored, answer);
        else this._Choose(answer);
      }),
    );
  }

  /** Has the user sign in by QQ or WeChat, as there is no usable sign-in. */
  private _Choose(answer: CredentialAnswer): void {
    // Each choice gets its own guard, so a second dialog can be answered although the first one's
    // guard is used up.
    const onAnswer = this._FirstOnly((text?: string) => {
      const result = parseJsonObject(text);
      if (result) this._OnSignIn(result, answer);
      else answer();
    });
    this._prompts.ChooseYybLogin((method) => shell.native?.SignInYyb?.(method, onAnswer));
  }

  private _OnSignIn(result: ServiceData, answer: CredentialAnswer): void {
    if (!isComplete(result)) {
      const reason = textOf(result.errmsg);
      if (reason)
        this._prompts.Alert("登录失败", literal(reason), "确定", () => this._Choose(answer));
      else this._Choose(answer);
      return;
    }
    const isQQ = result.platform === EYybPlatform.QQ;
    this.platform = isQQ ? EYybPlatform.QQ : EYybPlatform.WeChat;
    this.openid = textOf(result.openid);
    this.openkey = textOf(isQQ ? result.payToken : result.accessToken);
    this.pf = textOf(result.pf);
    this.pfkey = textOf(result.pf_key);
    // QQ leaves this empty, which makes the code below skip the renewal.
    this._refreshToken = isQQ ? "" : textOf(result.refreshToken);

    const credential = {
      param1: this.openid,
      param2: textOf(result.accessToken),
      subChannel: this.platform,
    };
    const renewed = () => answer(credential);
    // Ends the renewal timer of an earlier sign-in, so that two chains of timers don't run side by
    // side.
    clock.clearAll(this);
    if (!this._refreshToken) clock.frameOnce(1, this, renewed);
    else this._Refresh({ renewed, refused: () => this._Choose(answer), unanswered: answer });
  }

  /** Renews the tokens now, and then every hour. A sign-in waits for a few attempts at most. */
  private _Refresh(signIn?: RefreshEndings, attempt = 1): void {
    const query = new URLSearchParams({
      appid: env.weixinAppId,
      grant_type: "refresh_token",
      refresh_token: this._refreshToken,
    });
    http.send({ url: `${env.weixinApi}/sns/oauth2/refresh_token?${query}` }, (result) => {
      // A reply after `Destroy` would otherwise set a new timer that nothing clears.
      if (this._destroyed) return;
      // During a sign-in, three unanswered attempts with 3000 ms between them give up after about
      // six seconds plus the requests' own time. An hourly renewal has no `signIn`, so it keeps
      // retrying past the third attempt, and a refusal ends it silently.
      const reply = result.ok ? parseJsonObject(result.text()) : undefined;
      if (this._TakeTokens(reply)) {
        clock.once(REFRESH_INTERVAL_MS, this, () => this._Refresh());
        signIn?.renewed();
      } else if (isRefusal(reply)) signIn?.refused();
      else if (signIn && attempt === REFRESH_ATTEMPTS) signIn.unanswered();
      else clock.once(REFRESH_RETRY_MS, this, () => this._Refresh(signIn, attempt + 1));
    });
  }

  private _TakeTokens(reply: ServiceData = {}): boolean {
    const tokens = [reply.openid, reply.access_token, reply.refresh_token].map(textOf);
    // The three are replaced together or not at all, so a partial reply can't mix old and new
    // tokens.
    if (tokens.includes("")) return false;
    [this.openid, this.openkey, this._refreshToken] = tokens;
    return true;
  }
}
