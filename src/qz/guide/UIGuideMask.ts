import type { Sprite } from "../../engine";
import { EStageOrder } from "../../game/EStageOrder";
import { g_game } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { EGameEvent } from "../QGameEvent";
import { GuideOverlay } from "./GuideOverlay";
import { Spotlight } from "./Spotlight";

/** Darkens the stage except for some controls, and lets the user touch only these. */
export class UIGuideMask extends GuideOverlay<readonly Sprite[]> {
  readonly name = "UIGuideMask";

  Initialize(): void {
    this._Adopt(this.AddSceneEx("scene/guide_eff_ui.scene", UIGuideMaskScene));
    this.On(EGameEvent.GuideMaskOpen, this._Show, true);
    this.On(EGameEvent.GuideMaskEnd, this.Close);
  }
}

class UIGuideMaskScene extends UIScene<Layout<"scene/guide_eff_ui">> {
  /**
   * The spotlights made so far. Whenever the mask opens, the first control gets the first of them,
   * and so on.
   */
  private readonly _spotlights: Spotlight[] = [];

  override OnInitialize(): void {
    this.ui.zOrder = EStageOrder.GuideMask;
    this.ui.spt_bg.on("click", this, this._OnStrayTap);
  }

  override OnOpened(controls: readonly Sprite[]): void {
    this.OnReOpen(controls);
  }

  override OnReOpen(controls: readonly Sprite[]): void {
    this._Release();
    for (const [index, control] of controls.entries()) {
      this._spotlights[index] ??= new Spotlight(this.ui, index);
      this._spotlights[index].Lift(control);
    }
    this._Follow();
    g_game.timer.FrameLoop(1, this, this._Follow);
  }

  override OnClose(): void {
    this._Release();
    this.ui.visible = true;
  }

  /** Hides the mask while no control is lit, since it would block the whole screen. */
  private _Follow(): void {
    for (const spotlight of this._spotlights) spotlight.Follow();
    this.ui.visible = this._spotlights.some((it) => it.isLit);
  }

  private _OnStrayTap(): void {
    for (const { isLit, brackets } of this._spotlights) if (isLit) brackets.FlyIn();
  }

  /** Puts the controls back, the last one lifted first, so that siblings regain their order. */
  private _Release(): void {
    g_game.timer.Clear(this, this._Follow);
    for (const spotlight of this._spotlights.toReversed()) spotlight.Release();
  }
}
