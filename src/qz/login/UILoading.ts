import { g_game } from "../../game/globals";
import { UIController } from "../../game/manager/UIManager";
import { shell } from "../../shell";
import { EGameState } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { UIAccountBoxScene } from "./UIAccountBoxScene";
import { UILoadingScene } from "./UILoadingScene";
import { UIPrivacyPolicyScene } from "./UIPrivacyPolicyScene";
import { UIYybLoginScene } from "./UIYybLoginScene";

/** The loading screen, shown from the splash to the home screen, with the sign-in's boxes. */
export class UILoading extends UIController {
  readonly name = "UILoading";
  override readonly use_stack = false;

  private _accountBox?: UIAccountBoxScene;
  private _choiceBox?: UIYybLoginScene;

  Initialize(): void {
    const view = this.AddSceneEx("scene/gamestart.scene", UILoadingScene);
    const accountBox = this.AddSceneEx("scene/login_zv.scene", UIAccountBoxScene);
    this._accountBox = accountBox;
    if (shell.native?.SignInYyb) this._AddYybBoxes();

    this.On(EGameEvent.LoadingOpen, this.Open);
    this.On(EGameEvent.EnterState, this._OnEnterState, true);
    this.On(EGameEvent.LoginStepDesc, (text) => view.OnLoginStepDesc(text));
    this.On(EGameEvent.EnterGameProgress, (fraction) => view.OnEnterGameProgress(fraction));
    this.On(EGameEvent.SettingLanguageChange, this._Retranslate);
    this.On(EGameEvent.UserLogin, () => accountBox.Show());
  }

  override OnOpenUI(): void {
    g_game.message.Send(EGameEvent.EnterGameProgress, 0);
    if (this._accountBox) this._accountBox.visible = false;
    // Keeps the choice visible if the sign-in already waits for it, as this screen opens again
    // after the sign-in has started.
    if (this._choiceBox) this._choiceBox.visible = this._choiceBox.isAsking;
  }

  private _AddYybBoxes(): void {
    const choice = this.AddSceneEx("shell/login_yyb.scene", UIYybLoginScene);
    const consent = this.AddSceneEx("shell/privacy_policy_box.scene", UIPrivacyPolicyScene);
    this._choiceBox = choice;
    consent.visible = false;
    this.On(EGameEvent.YybLoginOpen, (onChosen) => choice.OpenLogin(onChosen));
    this.On(EGameEvent.PrivacyPolicyBoxOpen, (onAccepted) =>
      consent.OpenPrivacyPolicyBox(onAccepted),
    );
  }

  /**
   * Translates the texts again. On a first visit, the language depends on the country, which is
   * known only after this screen has opened.
   */
  private _Retranslate(): void {
    for (const scene of this.scenes) if (scene.loaded) scene.ui.retranslate();
  }

  private _OnEnterState(state: EGameState): void {
    if (state === EGameState.Login) this.Open();
    else if (state === EGameState.Main) this.Close();
  }
}
