/*
 * Moves a hand image from one control to another in an endless loop while the overlay is open. The
 * open message carries the path through `_Show` to the scene, whose `_Glide` starts itself again
 * after each round. Closing the scene breaks the loop.
 */
import { type Sprite, stopTweens, tween } from "../../engine";
import { EStageOrder } from "../../game/EStageOrder";
import { UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { EGameEvent } from "../QGameEvent";
import { GuideOverlay } from "./GuideOverlay";
import type { HandPath } from "./GuideTools";

const GLIDE_MS = 800;
const START_OFFSET = -32;

/** A hand that shows a drag, over and over. */
export class UIGuideHand extends GuideOverlay<HandPath> {
  readonly name = "UIGuideHand";

  Initialize(): void {
    this._Adopt(this.AddSceneEx("scene/guide_hand.scene", UIGuideHandScene));
    this.On(EGameEvent.GuideHandOpen, this._Show, true);
    this.On(EGameEvent.GuideHandEnd, this.Close);
  }
}

class UIGuideHandScene extends UIScene<Layout<"scene/guide_hand">> {
  override OnInitialize(): void {
    this.ui.zOrder = EStageOrder.GuideHand;
  }

  override OnOpened(path: HandPath): void {
    this._Glide(path);
  }

  override OnReOpen(path: HandPath): void {
    this._Glide(path);
  }

  override OnClose(): void {
    // Each finished glide starts the next, so without this the hand would go on moving after the
    // close.
    stopTweens(this.ui.img_hand);
  }

  private _Glide(path: HandPath): void {
    const { img_hand } = this.ui;
    const originOf = (control: Sprite) =>
      this.ui.globalToLocal(control.localToGlobal({ x: 0, y: 0 }));
    // Both places are read anew each round, so the hand follows controls that have moved.
    const start = originOf(path.from);
    // Ends the glide of an earlier path, or two loops would pull at the same image.
    stopTweens(img_hand);
    // With the start control at x 200, the hand sets out from 168.
    img_hand.pos(start.x + START_OFFSET, start.y);
    tween(img_hand, originOf(path.to), GLIDE_MS, { onComplete: () => this._Glide(path) });
  }
}
