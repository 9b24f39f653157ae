/*
 * Gets an openid in steps: WeChat's login gives a code, and the bind manager exchanges it for the
 * openid kept here. A later check can skip these steps while the session holds. After OnGameResert
 * the object stays silent for good, as the flag is never set back.
 */
import { TR } from "../../game/globals";
import { textOf } from "../../net/serviceReply";
import { shell } from "../../shell";
import { literal } from "../../utils/literal";
import type { QBindUserManger } from "../QBindUserManger";

type LoginChecked = (ok: boolean, error?: string) => void;

/** An additional login to WeChat, in the WeChat mini game that uses our own accounts. */
export class WeixinMiniLogin {
  private _openid = "";
  private _reset = false;

  constructor(private readonly _bind_mgr: QBindUserManger) {}

  /** Empty until the first login. */
  get openid(): string {
    return this._openid;
  }

  OnGameResert(): void {
    this._reset = true;
  }

  /** Logs in, unless WeChat confirms that the last login is still valid. */
  CheckLogin(done: LoginChecked): void {
    // Results that arrive after a reset are dropped here, so a caller must not count on done being
    // called.
    const report: LoginChecked = (ok, error) => {
      if (!this._reset) done(ok, error);
    };
    // Without an openid, a session that is still valid would report success while openid was still
    // empty.
    if (this._openid && shell.weixin?.checkSession) {
      shell.weixin.checkSession({ success: () => report(true), fail: () => this._LogIn(report) });
    } else {
      this._LogIn(report);
    }
  }

  private _LogIn(report: LoginChecked): void {
    const fail = () => report(false, TR("problem_wechat_sign_in"));
    // If login is missing, the optional call below does nothing, so the failure is reported once.
    if (!shell.weixin?.login) fail();
    shell.weixin?.login?.({
      success: ({ code }) =>
        code ? this._GetSession(code, report) : report(false, TR("problem_wechat_code")),
      fail,
    });
  }

  private _GetSession(code: string, report: LoginChecked): void {
    if (this._reset) return;
    this._bind_mgr.WeixinMiniGetSession(code, (data, error) => {
      if (error) return report(false, literal(error.msg) || TR("problem_wechat_timeout"));
      console.debug(`WeChat unionid: ${textOf(data.unionid)}`);
      this._openid = textOf(data.openid);
      report(true);
    });
  }
}
