import { loader } from "../../engine";
import { g_game } from "../../game/globals";
import { State } from "../../game/manager/StateManager";
import { EGameState } from "../QGameEnum";

const PRELOAD_PAUSE_MS = 3000;

/** The game is running. The home screen opens itself when this state is announced. */
export class QGameStateMain extends State {
  readonly id = EGameState.Main;
  /** Nearly every user soon opens these. */
  private readonly _screens_to_preload = ["UIRosterMain", "UIMarketMain"];

  override OnEnter(): void {
    g_game.timer.Loop(PRELOAD_PAUSE_MS, this, this._PreloadNext);
  }

  /**
   * Preloads one screen at a time, and only while nothing else is loading and the user isn't waiting
   * for anything: the line may be slow.
   */
  private _PreloadNext(): void {
    if (loader.busy || g_game.waitting_mask.openTags.length > 0) return;
    const next = this._screens_to_preload.shift();
    if (next) g_game.ui.FindUI(next)?.Preload();
    else g_game.timer.ClearAll(this);
  }
}
