/*
 * Starts and ends the Google Play sign-in, through the web shell under HTML5+ and through the
 * native shell otherwise. The base class handles the answer.
 */
import { GameChannel } from "../../../game/GameChannel";
import { E3rdPlatformType } from "../../../game/GameEnum";
import { type Answer, shell } from "../../../shell";
import { BridgeLoginProxy } from "./BridgeLoginProxy";

export class C3rdLoginProxy_GoogleGameZezer extends BridgeLoginProxy {
  protected readonly _ptype = E3rdPlatformType.GOOGLE_PLAY;

  override Logout3rd(): void {
    if (GameChannel.IsHtml5Plus()) shell.webShell?.GoogleGame_Logout?.();
    else shell.native?.SignOutGoogleGame?.();
  }

  protected _Start(silent: boolean, answer: Answer): boolean | undefined {
    if (!GameChannel.IsHtml5Plus())
      return shell.native?.SignInGoogleGame ? shell.native.SignInGoogleGame(silent, answer) : false;
    // Does nothing if the web shell lacks the method. The line below then returns false, which the
    // base class turns into a failure.
    shell.webShell?.GoogleGame_SignIn?.(silent, answer);
    return shell.webShell?.GoogleGame_SignIn !== undefined;
  }
}
