import { clamp } from "../../engine";
import { g_game } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { EGameEvent } from "../QGameEvent";

const TICK_MS = 100;
/** The bar is full a second after the result is first asked for. */
const STEP = 0.0166;

/** Covers the wait for a challenge's result. Only the end of that closes it. */
export class UIChallengeWaitting extends UIController {
  readonly name = "UIChallengeWaitting";

  Initialize(): void {
    this.AddSceneEx("scene/challenge_tips5.scene", UIChallengeWaittingScene);
    this.On(EGameEvent.ChallengeWaittingOpen, this.Open, true);
    // It may end beneath another screen, such as a new player's, and must not come back then.
    this.On(EGameEvent.ChallengeWaittingClose, this.Close, true);
  }
}

class UIChallengeWaittingScene extends UIScene<Layout<"scene/challenge_tips5">> {
  override OnInitialize(): void {
    this.On(EGameEvent.ChallengeWaittingProgress, this._Show);
  }

  /** The wait goes on beneath another screen, and when news has this one drawn anew. */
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
