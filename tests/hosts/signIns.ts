import { type Answer, USER_INFO_SCOPE, type WeixinAuthorisation } from "../../src/shell";
import { later } from "./later";

/** Answers as the shells do, and reports that the operation has started. */
export function answerWith(reply: object, answer: Answer): boolean {
  later(() => answer(JSON.stringify(reply)));
  return true;
}

export function signIn(playerId: string, answer: Answer): boolean {
  return answerWith({ errcode: 0, playerId, token: `token-of-${playerId}` }, answer);
}

/** Answers each sign-in at once, and again whenever the user returns to the game. */
export class GameCenter {
  isSignedIn = false;
  private readonly answers: Answer[] = [];

  readonly signIn = (answer: Answer): boolean => {
    this.answers.push(answer);
    return this.reply(answer);
  };

  returnToGame(): void {
    for (const answer of this.answers) this.reply(answer);
  }

  private reply(answer: Answer): boolean {
    return this.isSignedIn ? signIn("center-player", answer) : answerWith({ errcode: 3 }, answer);
  }
}

const USER_INFO = { encryptedData: "sealed", iv: "iv", signature: "signed", rawData: "raw" };

/** The user of the WeChat mini game, and whether the game may read who he is. */
export class WeixinUser {
  /** What the user does on WeChat's settings page. */
  allowsInSettings = true;
  /** Answers the runtime's button, while that is shown. */
  tapButton?: (allow: boolean) => void;

  /** Undefined is a user who has never been asked. */
  constructor(public allows: boolean | undefined) {}

  operations(): WeixinAuthorisation {
    const settings = () => ({ authSetting: { [USER_INFO_SCOPE]: this.allows } });
    return {
      checkSession: ({ success }) => later(() => success?.()),
      getSetting: ({ success }) => later(() => success?.(settings())),
      openSetting: ({ success }) => {
        this.allows = this.allowsInSettings;
        later(() => success?.(settings()));
      },
      getUserInfo: ({ success, fail }) =>
        later(() => (this.allows ? success?.(USER_INFO) : fail?.())),
      createUserInfoButton: () => ({
        onTap: (listener) => {
          this.tapButton = (allow) => {
            this.allows = allow;
            listener(allow ? USER_INFO : {});
          };
        },
        destroy: () => {
          this.tapButton = undefined;
        },
      }),
    };
  }
}

/** What YingYongBao's shell answers for a user of QQ. */
export const QQ_USER = {
  flag: 0,
  openid: "qq-1",
  accessToken: "access-1",
  payToken: "pay-1",
  pf: "pf",
  pf_key: "k",
  platform: 1,
};

/** The system's credential store, which outlives the app that filled it. */
export class Keychain {
  readonly kept: Record<string, string> = {};

  readonly inNativeShell = {
    GetCredentials: (answer: Answer) => later(() => answer(JSON.stringify(this.kept))),
    SetCredential: (key: string, text: string, done: (saved: boolean) => void) => {
      this.kept[key] = text;
      later(() => done(true));
    },
  };

  readonly inWebShell = { GetNativeCredentials: this.inNativeShell.GetCredentials };
}
