import { g_game } from "../../../game/globals";
import { UIController } from "../../../game/manager/UIManager";
import { EGameEvent } from "../../QGameEvent";

export const MATCH_ON_STACK = "UIMatchBG";

/**
 * Represents the match on the stack of screens. The screen beneath closes once the court is shown,
 * and comes back after the match.
 */
export class UIMatchBG extends UIController {
  readonly name = MATCH_ON_STACK;

  Initialize(): void {
    this.On(EGameEvent.EnterMatchLiveFinish, this.Open);
    this.On(EGameEvent.MatchClose, this.Close, true);
  }

  /** Removes an earlier match that lies deeper on the stack, as only one can run at a time. */
  override Open(): void {
    if (g_game.ui_stack.TopUI() !== this) g_game.ui_stack.RemoveUI(this.name);
    super.Open();
  }
}
