import { E3rdPlatformType } from "../../../game/GameEnum";
import { g_game } from "../../../game/globals";
import { untilRestart } from "../../../game/untilRestart";
import { type ServiceData, textOf } from "../../../net/serviceReply";
import type { Answer } from "../../../shell";
import { parseJsonObject } from "../../../utils/common_func";
import {
  type C3rdLoginProxy,
  ETokenType,
  type SignedIn,
  type SignInFailed,
} from "./C3rdLoginProxy";

export interface SignInOutcome {
  accept(pid: string, ptoken: string): void;
  /** The reason is logged, so it must not contain a token. */
  fail(reason: string): void;
}

/** A sign-in that the shell performs. The answer is a JSON text whose `errcode` is 0 on success. */
export abstract class BridgeLoginProxy implements C3rdLoginProxy {
  protected abstract readonly _ptype: E3rdPlatformType;

  Login3rd(silent: boolean, onSignedIn: SignedIn, onFailed: SignInFailed): void {
    const ptype = this._ptype;
    const outcome: SignInOutcome = {
      accept: (pid, ptoken) =>
        onSignedIn({ pid, ptoken, ptype, tokentype: ETokenType.AccessToken }),
      fail(reason) {
        console.warn(`The sign-in at ${E3rdPlatformType[ptype]} failed: ${reason}`);
        g_game.timer.FrameOnce(1, outcome, onFailed, [ptype]);
      },
    };
    const answer = untilRestart((text?: string) => {
      const result = parseJsonObject(text);
      if (!result) outcome.fail("unreadable answer");
      else if (result.errcode === 0) this._Read(result, outcome);
      else outcome.fail(`code ${textOf(result.errcode)} ${textOf(result.msg)}`);
    });
    if (!this._Start(silent, answer)) outcome.fail("it did not start");
  }

  /** Does nothing unless overridden, as not every platform lets an app sign its user out. */
  Logout3rd(): void {}

  /** False when the shell lacks the sign-in or could not start it. */
  protected abstract _Start(silent: boolean, answer: Answer): boolean;

  protected _Read(result: ServiceData, outcome: SignInOutcome): void {
    outcome.accept(textOf(result.playerId), textOf(result.token));
  }
}
