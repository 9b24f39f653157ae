import { Application } from "../../game/Application";
import { g_game } from "../../game/globals";
import { untilRestart } from "../../game/untilRestart";
import { type ServiceData, textOf } from "../../net/serviceReply";

export interface OwnAccount {
  name: string;
  pw: string;
}

/** The account in a reply of the centre, if it is complete and this channel can sign in with it. */
export function accountIn(reply: ServiceData): OwnAccount | undefined {
  const [name, pw] = [textOf(reply.name), textOf(reply.pw)];
  return name && pw && g_game.net.own_account ? { name, pw } : undefined;
}

/** Starts the game over with another account; an empty one makes it register anew. */
export function restartAs({ name, pw }: OwnAccount): void {
  const { own_account, credentials } = g_game.net;
  if (own_account) {
    own_account.account = name;
    own_account.password = pw;
  }
  // A reload would cut the save short, and leave the new name with the old password.
  credentials.WhenSaved(untilRestart(Application.Restart));
}
