import { g_game } from "../../../game/globals";
import { UIController } from "../../../game/manager/UIManager";
import { EGameEvent } from "../../QGameEvent";

export const MATCH_ON_STACK = "UIMatchBG";

/**
 * Stands for the match on the stack. The screen beneath leaves once the court is there to take its
 * place, and returns after the match.
 */
export class UIMatchBG extends UIController {
  readonly name = MATCH_ON_STACK;

  Initialize(): void {
    this.On(EGameEvent.EnterMatchLiveFinish, this.Open, true);
    this.On(EGameEvent.MatchClose, this.Close, true);
  }

  /** There is one match at a time, so a new one ends any that lies deeper on the stack. */
  override Open(): void {
    if (g_game.ui_stack.TopUI() !== this) g_game.ui_stack.RemoveUI(this.name);
    super.Open();
  }
}
