import { UIController } from "../../../game/manager/UIManager";
import { EGameEvent } from "../../QGameEvent";

export const MATCH_ON_STACK = "UIMatchBG";

/** Stands for the match on the stack: the screen beneath leaves with it and returns after it. */
export class UIMatchBG extends UIController<[isLive: boolean]> {
  readonly name = MATCH_ON_STACK;

  Initialize(): void {
    this.On(EGameEvent.MatchPlay, this.Open, true);
    this.On(EGameEvent.MatchClose, this.Close, true);
  }
}
