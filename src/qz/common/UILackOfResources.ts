/*
 * Shows a box that names a shortage and offers a button to remedy it. The controller opens and
 * closes it on messages and hands the `LackOfResources` to the scene, which fills its texts and
 * keeps `fun` until the button is clicked. Both buttons close the box by sending the close
 * message, so the scene needs no reference to its controller.
 */
import { g_game } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { EGameEvent } from "../QGameEvent";
import type { LackOfResources } from "./LackOfResourcesBox";

export class UILackOfResources extends UIController<[lack: LackOfResources]> {
  readonly name = "UILackOfResources";
  override readonly use_stack = false;

  Initialize(): void {
    this.AddSceneEx("scene/nogold_tips.scene", UILackOfResourcesScene);
    this.On(EGameEvent.LackOfResourcesOpen, this.Open);
    this.On(EGameEvent.LackOfResourcesClose, this.Close);
  }

  /**
   * Ends the current guide: it may lead to something that the club cannot pay for, and its mask
   * would then stay forever.
   */
  override OnOpenUI(): void {
    g_game.mgr_guide.FinishCurGuide();
  }
}

class UILackOfResourcesScene extends UIScene<Layout<"scene/nogold_tips">> {
  private _action?: () => void;

  override OnInitialize(): void {
    this.SetCloseFun(this.ui.btn_close, this, this._OnCloseClick);
    UIScene.EasySetNormalClick(this.ui.btn_ok, this, this._OnActionClick);
  }

  override OnOpen({ title, content, btn_text, logo, fun }: LackOfResources): void {
    this.ui.rlb_title.text = title;
    this.ui.rlb_content.text = content;
    this.ui.btn_ok.label = btn_text;
    this.ui.img_logo.skin = logo;
    this._action = fun;
  }

  /**
   * Replaces the texts and the action together, so that the button fits the shortage shown.
   */
  override OnReOpen(lack: LackOfResources): void {
    this.OnOpen(lack);
  }

  private _OnCloseClick(): void {
    g_game.message.Send(EGameEvent.LackOfResourcesClose);
  }

  private _OnActionClick(): void {
    const action = this._action;
    // Cleared before anything else runs, so that a second click on the same button cannot start
    // the action again.
    this._action = undefined;
    this._OnCloseClick();
    // Comes after the close message, so that whatever the action opens is requested only once this
    // box has been told to close.
    action?.();
  }
}
