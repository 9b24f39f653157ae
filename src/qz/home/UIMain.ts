/*
 * Opens and closes the two halves of the home screen as the game enters and leaves its Main state.
 * Between entering and leaving a state, a timer also redraws the training list in the lower half
 * every second.
 */
import { g_game } from "../../game/globals";
import { UIController } from "../../game/manager/UIManager";
import { EGameState } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { UIGameDown } from "./UIGameDown";
import { UIGameUp } from "./UIGameUp";

const TRAINING_REFRESH_MS = 1000;

/** The home screen, which stays open beneath the game's other screens. */
export class UIMain extends UIController {
  readonly name = "UIMain";
  override readonly use_stack = false;

  private _down?: UIGameDown;

  Initialize(): void {
    this._down = this.AddSceneEx("scene/gamescene_main2.scene", UIGameDown);
    this.AddSceneEx("scene/gamescene_main1.scene", UIGameUp);
    this.On(EGameEvent.EnterState, this._OnEnterState, true);
    this.On(EGameEvent.LeaveState, this._OnLeaveState);
    this.On(EGameEvent.TrainingRefresh, this._RefreshTraining);
  }

  /**
   * The loop starts for whichever state is entered, but the screen opens only for Main.
   * _OnLeaveState must clear the same caller and method pair, or the loop would go on.
   */
  private _OnEnterState(state: EGameState): void {
    g_game.timer.Loop(TRAINING_REFRESH_MS, this, this._RefreshTraining);
    if (state === EGameState.Main) this.Open();
  }

  private _OnLeaveState(state: EGameState): void {
    g_game.timer.Clear(this, this._RefreshTraining);
    if (state === EGameState.Main) this.Close();
  }

  private _RefreshTraining(): void {
    this._down?.RefreshAllTraining();
  }
}
