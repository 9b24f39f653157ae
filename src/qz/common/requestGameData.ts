import type { DataManager } from "../../game/DataManager";
import { g_game } from "../../game/globals";
import type { CommandId } from "../../proto/commands";

/**
 * Refreshes the data managers one after another, behind a waiting mask. The user is told of a
 * refusal, which ends the chain without calling `done`.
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

/**
 * Refreshes one manager in the background. `done` runs once the manager has applied the reply, or at
 * once if it has nothing to request.
 */
export function refetch<Command extends CommandId>(
  manager: DataManager<Command>,
  done?: () => void,
): void {
  const request = manager.ReqData();
  if (!request) {
    done?.();
    return;
  }
  const { sendCmd, sendMsg } = request;
  g_game.net.SendHttpExNoMask(sendCmd, sendMsg, (reply) => {
    manager.UpdateFromMessage(reply);
    done?.();
  });
}
