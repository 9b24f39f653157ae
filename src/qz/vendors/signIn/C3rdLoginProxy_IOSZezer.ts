/*
 * Starts the Game Center sign-in in the web or the native shell, and accepts an answer only if it
 * carries a token.
 */
import { GameChannel } from "../../../game/GameChannel";
import { E3rdPlatformType } from "../../../game/GameEnum";
import { type ServiceData, textOf } from "../../../net/serviceReply";
import { type Answer, shell } from "../../../shell";
import { BridgeLoginProxy, type SignInOutcome } from "./BridgeLoginProxy";

export class C3rdLoginProxy_IOSZezer extends BridgeLoginProxy {
  protected readonly _ptype = E3rdPlatformType.GAME_CENTER;

  protected _Start(_silent: boolean, answer: Answer): boolean | undefined {
    if (!GameChannel.IsHtml5Plus())
      return shell.native?.GameCenter_login ? shell.native.GameCenter_login(answer) : false;
    shell.webShell?.GameCenter_SignIn?.(answer);
    return shell.webShell?.GameCenter_SignIn !== undefined;
  }

  protected override _Read(result: ServiceData, outcome: SignInOutcome): void {
    // An answer can have the `errcode` of a success and still lack a token. Without this test the
    // base class would accept it with an empty one.
    if (textOf(result.token)) super._Read(result, outcome);
    else outcome.fail("no token");
  }
}
