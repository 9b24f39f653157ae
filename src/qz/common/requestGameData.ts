import type { DataManager, DataRequest } from "../../game/DataManager";
import { g_game } from "../../game/globals";
import type { CommandId } from "../../proto/commands";

/**
 * Refreshes the data managers one after another. A refused request ends the chain without calling
 * `done`. If the player has started this, a waiting mask stays up throughout, and he is told of a
 * refusal.
 */
export function RequestGameData(
  managers: readonly (DataManager | undefined)[],
  done?: () => void,
): void {
  const { net, waitting_mask } = g_game;
  for (const [index, manager] of managers.entries()) {
    const request = manager?.ReqData();
    if (!manager || !request) continue;
    const rest = managers.slice(index + 1);
    const mask = waitting_mask.OpenMask("_RequestGameData");
    net.SendHttpEx(
      request.sendCmd,
      request.sendMsg,
      (response) => {
        try {
          manager.UpdateFromMessage(response);
          RequestGameData(rest, done);
        } finally {
          waitting_mask.CloseMask(mask);
        }
      },
      (_code, response) => {
        waitting_mask.CloseMask(mask);
        net.DefaultErrorFun(response);
      },
    );
    return;
  }
  done?.();
}

/** Refreshes one manager in the background. `done` runs once the manager has applied the reply. */
export function refetch<Command extends CommandId>(
  manager: { ReqData(): DataRequest<Command> } & DataManager<Command>,
  done?: () => void,
): void {
  const { sendCmd, sendMsg } = manager.ReqData();
  g_game.net.SendHttpExNoMask(sendCmd, sendMsg, (reply) => {
    manager.UpdateFromMessage(reply);
    done?.();
  });
}
