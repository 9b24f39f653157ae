import { GameConfig } from "../../../GameConfig";
import { Application } from "../../../game/Application";
import { g_game, TR } from "../../../game/globals";
import {
  type Callbacks,
  shell,
  USER_INFO_SCOPE,
  type UserInfoButton,
  type UserInfoButtonOptions,
  type WeixinSettings,
  type WeixinUserInfo,
} from "../../../shell";

export interface WeixinUserData extends WeixinUserInfo {
  openid: string;
}

/** The box that sends a user to WeChat's settings if he has refused access before. */
export interface AuthorisationRequest {
  title: string;
  desc: string;
  yes_text: string;
  no_text?: string;
  /** What the second button does. If left out, the button makes the attempt fail. */
  fun_no?(): void;
  fun_mask?(isBoxOpen: boolean): void;
}

/** One attempt to get the user's WeChat information in the mini game. */
export class CWeixinMiniBindHelper {
  private _is_over = false;
  private _button?: UserInfoButton;

  constructor(
    private readonly _onSuccess: (user: WeixinUserData) => void,
    private readonly _onFailure: () => void,
  ) {
    g_game.AddGameResert(this);
  }

  /**
   * Reads the user's information, and asks for access if he has not given it. Without a
   * `request`, fails instead of asking.
   */
  GetBindInfo(request?: AuthorisationRequest): void {
    g_game.net.weixin_mini_login?.CheckLogin((ok, error = "") => {
      if (!ok) return this._FailWith(error);
      this._Ask<WeixinSettings>(
        shell.weixin?.getSetting,
        TR("problem_wechat_permission"),
        ({ authSetting }) => {
          const answer = authSetting[USER_INFO_SCOPE];
          if (answer) this._ReadUser();
          else if (!request) this._End(this._onFailure);
          else if (answer === undefined) this._ShowButton();
          else this._OfferSettings(request);
        },
      );
    });
  }

  OnGameResert(): void {
    this._is_over = true;
    this._RemoveButton();
  }

  /** Shows WeChat's own button. WeChat asks the user for access only after a tap on it. */
  private _ShowButton(): void {
    this._button = shell.weixin?.createUserInfoButton?.(buttonOptions());
    if (!this._button) this._FailWith(TR("problem_wechat_user"));
    this._button?.onTap(({ encryptedData }) => {
      if (!this._button) return;
      this._RemoveButton();
      if (encryptedData) this._ReadUser();
      else this._End(this._onFailure);
    });
  }

  private _RemoveButton(): void {
    this._button?.destroy();
    this._button = undefined;
  }

  private _OfferSettings(request: AuthorisationRequest): void {
    const choice = (action: () => void) => () => {
      request.fun_mask?.(false);
      action();
    };
    request.fun_mask?.(true);
    Application.MessageBoxOkCancel(
      request.title,
      request.desc,
      request.yes_text,
      request.no_text,
      choice(() => this._OpenSettings()),
      choice(() => this._End(request.fun_no ?? this._onFailure)),
    );
  }

  private _OpenSettings(): void {
    this._Ask<WeixinSettings>(
      shell.weixin?.openSetting,
      TR("problem_wechat_settings"),
      ({ authSetting }) =>
        authSetting[USER_INFO_SCOPE] ? this._ReadUser() : this._End(this._onFailure),
    );
  }

  private _ReadUser(): void {
    const getUserInfo = shell.weixin?.getUserInfo?.bind(shell.weixin);
    this._Ask<WeixinUserInfo>(
      getUserInfo && ((callbacks) => getUserInfo({ withCredentials: true, ...callbacks })),
      TR("problem_wechat_user"),
      ({ signature, encryptedData, iv, rawData }) => {
        const openid = g_game.net.weixin_mini_login?.openid ?? "";
        this._End(() => this._onSuccess({ openid, signature, encryptedData, iv, rawData }));
      },
    );
  }

  private _Ask<Result>(
    operation: ((callbacks: Callbacks<Result>) => void) | undefined,
    failureText: string,
    use: (result: Result) => void,
  ): void {
    const fail = () => this._FailWith(failureText);
    if (!operation) fail();
    operation?.call(shell.weixin, { success: (result) => this._is_over || use(result), fail });
  }

  /**
   * Shows the error in a system box, as any other could lie beneath the caller's waiting mask.
   * Reports the failure only once the box is closed, because `CWeixinMiniPreLogin` then tries
   * again at once.
   */
  private _FailWith(text: string): void {
    if (this._is_over) return;
    Application.MessageBoxSystemOk("", text, undefined, () => this._End(this._onFailure));
  }

  private _End(report: () => void): void {
    if (this._is_over) return;
    this._is_over = true;
    g_game.RemoveGameResert(this);
    report();
  }
}

function buttonOptions(): UserInfoButtonOptions {
  const scaleX = shell.page.clientWidth / GameConfig.width;
  const scaleY = shell.page.clientHeight / GameConfig.height;
  const style = {
    left: 180 * scaleX,
    top: 760 * scaleY,
    width: 360 * scaleX,
    height: 70 * scaleY,
    lineHeight: 70 * scaleY,
    backgroundColor: "#85C640",
    color: "#ffffff",
    textAlign: "center",
    fontSize: 16,
    borderRadius: 4,
  };
  return { type: "text", text: TR("wechat_sign_in"), style, withCredentials: true, lang: "zh_CN" };
}
