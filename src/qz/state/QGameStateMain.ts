import { State } from "../../game/manager/StateManager";
import { EGameState } from "../QGameEnum";

/** The game is running. The home screen opens itself when this state is announced. */
export class QGameStateMain extends State {
  readonly id = EGameState.Main;
}
