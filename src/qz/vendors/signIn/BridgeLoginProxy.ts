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

/**
 * A sign-in that the shell performs. The answer is a JSON text whose `errcode` is 0 on success.
 * Game Center answers again whenever the user returns to the game. After the first answer, only a
 * success that follows a failure counts, unless a newer sign-in has started.
 */
export abstract class BridgeLoginProxy implements C3rdLoginProxy {
  protected abstract readonly _ptype: E3rdPlatformType;
  /** The latest sign-in, until one succeeds. */
  private _latest?: SignInOutcome;

  Login3rd(silent: boolean, onSignedIn: SignedIn, onFailed: SignInFailed): void {
    const ptype = this._ptype;
    let isAnswered = false;
    const outcome: SignInOutcome = {
      accept: (pid, ptoken) => {
        if (isAnswered && this._latest !== outcome) return;
        isAnswered = true;
        this._latest = undefined;
        onSignedIn({ pid, ptoken, ptype, tokentype: ETokenType.AccessToken });
      },
      fail(reason) {
        if (isAnswered) return;
        isAnswered = true;
        console.warn(`The sign-in at ${E3rdPlatformType[ptype]} failed: ${reason}`);
        g_game.timer.FrameOnce(1, outcome, onFailed, [ptype]);
      },
    };
    this._latest = outcome;
    const answer = untilRestart((text?: string) => {
      const result = parseJsonObject(text);
      if (!result) outcome.fail("unreadable answer");
      else if (result.errcode === 0) this._Read(result, outcome);
      else outcome.fail(`code ${textOf(result.errcode)} ${textOf(result.msg)}`);
    });
    if (this._Start(silent, answer) === false) outcome.fail("it did not start");
  }

  /** Does nothing unless overridden, as not every platform lets an app sign its user out. */
  Logout3rd(): void {}

  /** False when the shell lacks the sign-in or could not start it. */
  protected abstract _Start(silent: boolean, answer: Answer): boolean | undefined;

  protected _Read(result: ServiceData, outcome: SignInOutcome): void {
    outcome.accept(textOf(result.playerId), textOf(result.token));
  }
}
