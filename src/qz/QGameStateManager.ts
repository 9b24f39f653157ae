import { g_game } from "../game/globals";
import { type State, StateManager } from "../game/manager/StateManager";
import type { EGameState } from "./QGameEnum";
import { EGameEvent } from "./QGameEvent";

/** Announces every change of state, on which the start screens and the home screen open and close. */
export class QGameStateManager extends StateManager<Record<EGameState, State>> {
  protected override OnStateLeft(state: State): void {
    g_game.message.Send(EGameEvent.LeaveState, state.id);
  }

  protected override OnStateEntered(state: State): void {
    g_game.message.Send(EGameEvent.EnterState, state.id);
  }
}
