/*
 * Keeps the callback of whoever asked for consent until the user answers. Accepting hides the box
 * and runs the callback, while the links open the documents and leave the question pending.
 */
import { g_game } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { QGameChannel } from "../QGameChannel";

/** Asks for consent to the service agreement and the privacy policy. Refusing leaves the game. */
export class UIPrivacyPolicyScene extends UIScene<Layout<"shell/privacy_policy_box">> {
  private _onAccepted?: () => void;

  override OnInitialize(): void {
    UIScene.EasySetNormalClick(this.ui.btn_ok, this, this._Accept);
    UIScene.EasySetNormalClick(this.ui.btn_cancel, this, () => QGameChannel.SmartExitApp());
    UIScene.EasySetNormalClick(this.ui.lb_link1, this, () => g_game.OpenAgreement());
    UIScene.EasySetNormalClick(this.ui.lb_link2, this, () => g_game.OpenPrivacyPolicy());
  }

  OpenPrivacyPolicyBox(onAccepted: () => void): void {
    this._onAccepted = onAccepted;
    this.visible = true;
  }

  private _Accept(): void {
    // The field is cleared before the call, so a second tap finds nothing to run, and a callback
    // that opens the box again keeps its new callback.
    const onAccepted = this._onAccepted;
    this._onAccepted = undefined;
    this.visible = false;
    onAccepted?.();
  }
}
