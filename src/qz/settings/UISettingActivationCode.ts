/*
 * Lets the player type a code and sends it to the server. The opening event asks for the game data
 * first, and the cancel button closes the window through a message that the controller listens to.
 * A refusal arrives later as an event with an error code, and its text is then shown in the same
 * window.
 */
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { EGameEvent } from "../QGameEvent";

/** Redeems gift codes. The award box opens over this window. */
export class UISettingActivationCode extends UIController {
  readonly name = "UISettingActivationCode";

  Initialize(): void {
    this.AddSceneEx("scene/gamesetting_entercode.scene", UISettingActivationCodeScene);
    this.OnWaitOpen(EGameEvent.ActivationCodeOpen, g_game, g_game.RequestGameData, []);
    this.On(EGameEvent.ActivationCodeClose, this.Close);
  }
}

class UISettingActivationCodeScene extends UIScene<Layout<"scene/gamesetting_entercode">> {
  override OnInitialize(): void {
    this.On(EGameEvent.ActivationCodeGetRewardFail, this._ShowFailure);
    UIScene.EasySetNormalClick(this.ui.btn_ok, this, this._Redeem);
    UIScene.EasySetNormalClick(this.ui.btn_cancel, this, () =>
      g_game.message.Send(EGameEvent.ActivationCodeClose),
    );
  }

  override OnOpen(): void {
    const { ui } = this;
    ui.rlb_title.text = TR("Code_Title");
    ui.btn_cancel.label = TR("Code_Button1");
    ui.btn_ok.label = TR("Code_Button2");
    ui.rlb_desc1.text = TR("Code_Notice1");
    // With `_open_from_stack` set, the typed code and the last error stay. Otherwise both start
    // empty.
    if (!this._open_from_stack) ui.rlb_desc2.text = ui.elb_code.text = "";
  }

  private _Redeem(): void {
    const { elb_code, rlb_desc2 } = this.ui;
    // Removes the error of the previous attempt, which would otherwise stand there while the new
    // request is under way.
    rlb_desc2.text = "";
    // Set again for each attempt, as `_ShowFailure` turns it off.
    elb_code.isProposal = true;
    g_game.mgr_role_info.SendGetReward(elb_code.text);
  }

  /** Doesn't select the refused code at the next tap, so that the user can correct it. */
  private _ShowFailure(code: number): void {
    this.ui.elb_code.isProposal = false;
    this.ui.rlb_desc2.text = g_game.tools.GetErrorDecByCode(code);
  }
}
