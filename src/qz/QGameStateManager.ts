/*
 * Registers one object for each of the four game states and passes state changes on as events that
 * carry the id of the state.
 */
import { g_game } from "../game/globals";
import { type State, StateManager } from "../game/manager/StateManager";
import type { EGameState } from "./QGameEnum";
import { EGameEvent } from "./QGameEvent";
import { QGameStateEnter } from "./state/QGameStateEnter";
import { QGameStateLaunch } from "./state/QGameStateLaunch";
import { QGameStateLogin } from "./state/QGameStateLogin";
import { QGameStateMain } from "./state/QGameStateMain";

/**
 * Ties each id to the class of its state. A new state needs an entry here and an `Add` in the
 * constructor.
 */
interface GameStates {
  [EGameState.Launch]: QGameStateLaunch;
  [EGameState.Login]: QGameStateLogin;
  [EGameState.Enter]: QGameStateEnter;
  [EGameState.Main]: QGameStateMain;
}

/** Sends an event when a state is left or entered. The start and home screens listen to it. */
export class QGameStateManager extends StateManager<GameStates> {
  constructor() {
    super();
    this.Add(new QGameStateLaunch());
    this.Add(new QGameStateLogin());
    this.Add(new QGameStateEnter());
    this.Add(new QGameStateMain());
  }

  /**
   * Reads `g_game.message` at each change, because a restart replaces the event manager.
   */
  protected override OnStateLeft(state: State): void {
    g_game.message.Send(EGameEvent.LeaveState, state.id);
  }

  protected override OnStateEntered(state: State): void {
    g_game.message.Send(EGameEvent.EnterState, state.id);
  }
}
