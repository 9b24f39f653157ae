import type { DataManager } from "../../../game/DataManager";
import { g_game } from "../../../game/globals";

/**
 * Refreshes a manager for as long as something that should have ended has not. It keeps one request
 * outstanding, and of a run of failures it shows only the first.
 */
export class OverduePoll {
  private _is_waiting = false;
  private _has_complained = false;

  constructor(
    private readonly _manager: DataManager,
    private readonly _onAnswer?: () => void,
  ) {}

  Tick(isOverdue: boolean): void {
    if (!isOverdue) this._has_complained = false;
    const request = isOverdue && !this._is_waiting ? this._manager.ReqData() : undefined;
    if (!request) return;
    this._is_waiting = true;
    g_game.net.SendHttpExNoMask(
      request.sendCmd,
      request.sendMsg,
      (reply) => {
        // The redraw that follows ticks too, and must not ask again at once.
        try {
          this._manager.UpdateFromMessage(reply);
          this._onAnswer?.();
        } finally {
          this._is_waiting = false;
        }
      },
      (_code, reply) => {
        this._is_waiting = false;
        if (!this._has_complained) g_game.net.DefaultErrorFun(reply);
        this._has_complained = true;
      },
    );
  }
}
