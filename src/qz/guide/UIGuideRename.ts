import { stage } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import { EParameter } from "../../parameter_def";
import type { Layout } from "../../ui";
import { EGameEvent } from "../QGameEvent";

const LABEL_COLORS = { usable: "#FFFFFF", unusable: "#D7FAAF" };
/** The name is taken, or the invitation code unknown: the user can type another one. */
const TYPING_ERRORS = [502, 4101];
/** A server may have a code of its own for a name that is taken, so the user can try others. */
const FREE_REFUSALS = 2;
const AGREEMENT_TIP = { max_w: 500, leading: 10 };

/**
 * A new club chooses its name. Closes once the server accepts a name, or has refused several for
 * another reason than `TYPING_ERRORS`.
 */
export class UIGuideRename extends UIController {
  readonly name = "UIGuideRename";
  override readonly must_open = true;

  Initialize(): void {
    this.AddSceneEx("scene/guidance_rename.scene", UIGuideRenameScene);
    this.OnWaitOpen(EGameEvent.GuideReNmaeOpen, g_game, g_game.RequestGameData, []);
    this.On(EGameEvent.GuideReNmaeClose, this.Close, true);
    this.On(EGameEvent.GuideInfoStepFinished, this.Close);
  }

  protected override Skip(): void {
    g_game.message.Send(EGameEvent.GuideReNmaeClose);
  }
}

class UIGuideRenameScene extends UIScene<Layout<"scene/guidance_rename">> {
  private _is_agree = true;
  private _refusals = 0;

  override OnInitialize(): void {
    const { ui } = this;
    this.On(EGameEvent.RoleCountryUpdate, this._RefreshCountry);
    UIScene.EasySetInput(ui.elb_name, this, this._OnNameInput);
    UIScene.EasySetNormalClick(ui.btn_invite, this, this._ToggleCode);
    UIScene.EasySetNormalClick(ui.btn_agree, this, this._ToggleAgreement);
    UIScene.EasySetNormalClick(ui.btn_agreement, this, showAgreement);
    UIScene.EasySetNormalClick(ui.btn_country, this, () =>
      g_game.message.Send(EGameEvent.ChangeCountryOpen),
    );
    UIScene.EasySetNormalClick(ui.btn_ok, this, this._Confirm);
  }

  override OnOpen(): void {
    const { ui } = this;
    ui.rlb_title.text = TR("rename_title");
    ui.rlb_desc1.text = TR("rename_input_word");
    ui.rlb_desc2.text = TR("Change_name_tip");
    ui.btn_ok.label = TR("common_button_confirm");
    ui.btn_agreement.label = TR("user_agreement_button");
    ui.btn_country.label = TR("common_change");
    ui.btn_agree.selected = this._is_agree;
    this._RefreshCountry();
    // Keeps what the user has typed when he comes back from choosing a country.
    if (this._open_from_stack) return;
    ui.rlb_error.text = "";
    ui.elb_name.text = g_game.mgr_role_info.roleName;
    ui.elb_name.isProposal = true;
    this._ShowCode(false);
  }

  /** Shows the flag of the chosen country at once, though the change takes effect next season. */
  private _RefreshCountry(): void {
    const { country, next_country, is_free_change_country } = g_game.mgr_role_info;
    this.ui.img_flag.skin = g_game.mgr_country.GetCountrySkinPath(next_country || country);
    this.ui.box_flag.visible = !g_game.is_cn_strict;
    this.ui.btn_country.visible = is_free_change_country && !g_game.is_cn_strict;
  }

  private _ShowCode(isShown: boolean): void {
    this.ui.elb_code.visible = isShown;
  }

  /** Shows or hides the field for the invitation code, and clears any error about the code. */
  private _ToggleCode(): void {
    this._ShowCode(!this.ui.elb_code.visible);
    this._OnNameInput();
  }

  private _OnNameInput(): void {
    this.ui.rlb_error.text = _CheckInput(this.ui.elb_name.text).error;
    this._RefreshConfirm();
  }

  private _ToggleAgreement(): void {
    this._is_agree = !this._is_agree;
    this.ui.btn_agree.selected = this._is_agree;
    this._RefreshConfirm();
  }

  private get _can_confirm(): boolean {
    return this._is_agree && _CheckInput(this.ui.elb_name.text).result;
  }

  private _RefreshConfirm(): void {
    const { btn_ok } = this.ui;
    btn_ok.gray = !this._can_confirm;
    btn_ok.labelColor = btn_ok.gray ? LABEL_COLORS.unusable : LABEL_COLORS.usable;
  }

  private _Confirm(): void {
    const { elb_name, elb_code, rlb_error } = this.ui;
    if (!this._can_confirm) {
      this._OnNameInput();
      return;
    }
    g_game.mgr_guide.NoteTouch();
    const invitation = elb_code.visible ? elb_code.text : "";
    g_game.mgr_role_info.SendRename(elb_name.text, invitation, onNamed, (code) => {
      rlb_error.text = g_game.tools.GetErrorDecByCode(code);
      if (!TYPING_ERRORS.includes(code) && ++this._refusals > FREE_REFUSALS)
        g_game.mgr_guide.NoteObstacle();
    });
  }
}

/**
 * Checks the name that the user has typed. Unlike `nameObjection`, counts a Chinese character as
 * one instead of three, and accepts the present name.
 */
function _CheckInput(typed: string): { result: boolean; error: string } {
  const name = typed.trimEnd();
  const refuse = (error: string) => ({ result: false, error });
  if (name.length < g_game.GetParamVal(EParameter.NameMinLength))
    return refuse(TR("Name_Change_mingziweikong"));
  if (name.length > g_game.GetParamVal(EParameter.NameMaxLength))
    return refuse(TR("Name_Change_guochang"));
  if (g_game.mgr_dfa_pattern.IsContainIllegal(name) || name.includes(" "))
    return refuse(TR("Name_Change_feifazifu"));
  return { result: true, error: "" };
}

function showAgreement(): void {
  const place = { x: stage.width / 8, y: stage.height / 8 };
  g_game.message.Send(EGameEvent.CommonTipsOpen, {
    ...place,
    ...AGREEMENT_TIP,
    text: TR("user_agreement_details"),
  });
}

function onNamed(): void {
  g_game.SubmitLoginGameRole("2");
  g_game.message.Send(EGameEvent.GuideReNmaeClose);
}
