/*
 * Starts the Facebook sign-in in whichever shell hosts the game, and leaves the handling of the
 * answer to the base class.
 */
import { GameChannel } from "../../../game/GameChannel";
import { E3rdPlatformType } from "../../../game/GameEnum";
import { type Answer, shell } from "../../../shell";
import { BridgeLoginProxy } from "./BridgeLoginProxy";

export class C3rdLoginProxy_FacebookZezer extends BridgeLoginProxy {
  protected readonly _ptype = E3rdPlatformType.FACEBOOK;

  override Logout3rd(): void {
    shell.native?.SignOutFacebook?.();
  }

  protected _Start(silent: boolean, answer: Answer): boolean | undefined {
    if (!GameChannel.IsHtml5Plus())
      return shell.native?.SignInFacebook ? shell.native.SignInFacebook(silent, answer) : false;
    shell.webShell?.Facebook_SignIn?.(silent, answer);
    // Tells whether the sign-in exists, not how it went. False makes the base class report a
    // failure at once.
    return shell.webShell?.Facebook_SignIn !== undefined;
  }
}
