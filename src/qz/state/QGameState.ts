import { g_game, TR } from "../../game/globals";
import { State } from "../../game/manager/StateManager";
import { untilRestart } from "../../game/untilRestart";
import type { EGameState } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";

/** A state that reports to the loading screen. */
export abstract class QGameState extends State {
  abstract override readonly id: EGameState;

  protected ShowStep(key: string): void {
    g_game.message.Send(EGameEvent.LoginStepDesc, TR(key));
  }

  protected ShowProgress(fraction: number): void {
    g_game.message.Send(EGameEvent.EnterGameProgress, fraction);
  }

  /** A progress handler for a load that fills the bar from `start` to `end`. */
  protected ProgressBetween(start: number, end: number): (fraction: number) => void {
    return untilRestart((fraction) => this.ShowProgress(start + (end - start) * fraction));
  }
}
