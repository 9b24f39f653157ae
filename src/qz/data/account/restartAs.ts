import { Application } from "../../../game/Application";
import { g_game } from "../../../game/globals";
import { untilRestart } from "../../../game/untilRestart";
import { type ServiceData, textOf } from "../../../net/serviceReply";

export interface OwnAccount {
  name: string;
  pw: string;
}

/**
 * The account in a reply of the platform center, if it is complete and this channel can sign in
 * with it.
 */
export function accountIn(reply: ServiceData): OwnAccount | undefined {
  const [name, pw] = [textOf(reply.name), textOf(reply.pw)];
  return name && pw && g_game.net.own_account ? { name, pw } : undefined;
}

/** Starts the game over with another account, or stays with this one and reports the failure. */
export function restartAs({ name, pw }: OwnAccount, onFailed: () => void): void {
  const restart = untilRestart((switched: boolean) => {
    if (switched) Application.Restart();
    else onFailed();
  });
  g_game.net.own_account?.SwitchTo({ account: name, password: pw }, restart);
}
