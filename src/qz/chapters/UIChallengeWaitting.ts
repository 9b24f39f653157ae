import { clamp } from "../../engine";
import { g_game } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { EGameEvent } from "../QGameEvent";

const TICK_MS = 100;
/** Fills the bar in about 6 seconds. The result is first requested after 5. */
const STEP = 0.0166;

/** Covers the screen while waiting for a challenge's result. The user cannot close it. */
export class UIChallengeWaitting extends UIController {
  readonly name = "UIChallengeWaitting";

  Initialize(): void {
    this.AddSceneEx("scene/challenge_tips5.scene", UIChallengeWaittingScene);
    this.On(EGameEvent.ChallengeWaittingOpen, this.Open);
    // Always listens, so that this screen does not come back if the wait ends while it is covered.
    this.On(EGameEvent.ChallengeWaittingClose, this.Close, true);
  }
}

class UIChallengeWaittingScene extends UIScene<Layout<"scene/challenge_tips5">> {
  override OnInitialize(): void {
    this.On(EGameEvent.ChallengeWaittingProgress, this._Show);
  }

  /** Empties the bar only for a new wait, not when the screen comes back or is redrawn. */
  override OnOpen(): void {
    if (!this._open_from_stack) this._Show(0);
    g_game.timer.Loop(TICK_MS, this, this._Creep);
  }

  override OnReOpen(): void {
    this._Show(0);
  }

  private _Creep(): void {
    this._Show(this.ui.pgb_loading.value + STEP);
  }

  private _Show(fraction: number): void {
    this.ui.pgb_loading.value = clamp(fraction, 0, 1);
  }
}
