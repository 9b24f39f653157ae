import { Application } from "../../../game/Application";
import type { E3rdPlatformType } from "../../../game/GameEnum";
import { g_game, TR } from "../../../game/globals";
import { EGameEvent } from "../../QGameEvent";
import type { C3rdLoginProxy, PlatformIdentity } from "../../vendors/signIn/C3rdLoginProxy";
import { CBindAccountFramework } from "./CBindAccountFramework";

type Done = (ok: boolean) => void;

/**
 * The account's link to one sign-in platform, such as Facebook. The game tries to establish it at
 * each start.
 */
export class MgrBindAccount {
  private readonly _framework = new CBindAccountFramework();
  private _proxy?: C3rdLoginProxy;
  private _icon = "";

  SetupLoginProxy(proxy: C3rdLoginProxy, icon: string): void {
    this._proxy = proxy;
    this._icon = icon;
  }

  IsEnableBind(): boolean {
    return this._proxy !== undefined;
  }

  IsLink(): boolean {
    return this._framework.IsLogin;
  }

  GetIcon(): string {
    return this._icon;
  }

  /**
   * `silent` hides a failed sign-in, but no other error. `isAsked` means that the user has tapped
   * for it, and waits.
   */
  StartBind(silent: boolean, done: Done = () => {}, isAsked = false): void {
    if (!this._proxy) {
      Application.MessageTip(TR("problem_unavailable"));
      giveUp(done);
      return;
    }
    this._proxy.Login3rd(
      silent,
      (identity) => this._Bind(identity, done, isAsked),
      (ptype) => {
        this._proxy?.Logout3rd();
        if (silent) giveUp(done);
        else this._OfferRetry(ptype, done);
      },
    );
  }

  DisLink(): void {
    this._framework.Unlogin();
    this._proxy?.Logout3rd();
  }

  private _Bind(identity: PlatformIdentity, done: Done, isAsked: boolean): void {
    const finish = (ok: boolean) => {
      g_game.message.Send(EGameEvent.UPDATE_3RD_CONNECT_STATE);
      if (!ok) this._proxy?.Logout3rd();
      done(ok);
    };
    this._framework.StartBind(identity, finish, isAsked);
  }

  private _OfferRetry(ptype: E3rdPlatformType, done: Done): void {
    const name = CBindAccountFramework.GetPlatformTypeName(ptype);
    Application.MessageBoxOkCancel(
      TR("Loding_account_connect_faild_title", name),
      TR("Loding_account_connect_faild_tip1", name),
      TR("Loding_account_connect_faild_button1"),
      undefined,
      () => this.StartBind(false, done, true),
      () => giveUp(done),
    );
  }
}

/** Waits a frame, so that `done` never runs within the call to `StartBind`. */
function giveUp(done: Done): void {
  g_game.timer.FrameOnce(1, {}, done, [false]);
}
