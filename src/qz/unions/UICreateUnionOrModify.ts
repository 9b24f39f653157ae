/*
 * Edits a draft of a union's settings and sends it either as a new union or as a change to the
 * present one. `_purpose` picks the texts, the cost and the request, while `_form` holds the draft
 * that the inputs, toggles, level buttons and logo event write to. `OnOpen` fills the draft and
 * draws it. `_Confirm` checks it and asks with the price, and `_Submit` sends it only after the
 * player agrees.
 */
import { type PointerEvent, stage, type TextInput } from "../../engine";
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import { EParameter } from "../../parameter_def";
import type { Layout } from "../../ui";
import { Median } from "../../utils/numbers";
import { centerInRow } from "../common/layout";
import { GetParamVal } from "../common/parameters";
import type { UnionSettings } from "../data/unions/MgrUnion";
import { CheckNameIsValid } from "../data/unions/textChecks";
import { joinRuleName } from "../data/unions/Union";
import { EUnionLimitType } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { RefreshUnionLogo } from "../tools/logos";

const PURPOSES = {
  create: {
    cost: EParameter.UnionCreateCost,
    titleKey: "union_create_title",
    questionKey: "union_create_confirm",
    successKey: "union_create_success",
  },
  modify: {
    cost: EParameter.UnionEditCost,
    titleKey: "union_modify_title",
    questionKey: "union_modify_confirm",
    successKey: "union_modify_success",
  },
};

type Purpose = keyof typeof PURPOSES;

/**
 * Copied with a spread wherever a draft starts from it, because the form edits its draft in place.
 * Handing out this object itself would carry one draft's values into the next.
 */
const NEW_UNION: UnionSettings = {
  name: "",
  shortName: "",
  logo: 0,
  limitType: EUnionLimitType.LeagueLevel,
  limitParam: 1,
};
const TIP = { max_w: 500, leading: 10 };

/** The form that founds a union, or changes the club's own. */
export class UICreateUnionOrModify extends UIController<[purpose: Purpose]> {
  readonly name = "UICreateUnionOrModify";

  Initialize(): void {
    const form = this.AddSceneEx("scene/union_setup.scene", UICreateUnionOrModifyScene);
    this.On(EGameEvent.UnionCreatOpen, () => this.Open("create"), true);
    this.On(EGameEvent.UnionModifyOpen, () => this.Open("modify"), true);
    this.On(EGameEvent.UnionCreatClose, this.Close, true);
    // Always listens, since the logo editor covers the form while a logo is chosen.
    this.On(EGameEvent.UnionChangeLogoSelected, (logo) => form.SetLogo(logo), true);
  }
}

class UICreateUnionOrModifyScene extends UIScene<Layout<"scene/union_setup">> {
  private _purpose: Purpose = "create";
  private _form = { ...NEW_UNION };

  private get _rules() {
    const { ui } = this;
    return [
      { rule: EUnionLimitType.LeagueLevel, toggle: ui.toggle1, label: ui.lb1 },
      { rule: EUnionLimitType.None, toggle: ui.toggle2, label: ui.lb2 },
      { rule: EUnionLimitType.OnlyInvite, toggle: ui.toggle3, label: ui.lb3 },
    ];
  }

  override OnInitialize(): void {
    const { ui } = this;
    this.On(EGameEvent.UnionApplyLimitTypeSelected, this._MarkRule);
    this.SetCloseFun(ui.btn_close, this, () => g_game.message.Send(EGameEvent.UnionCreatClose));
    for (const { rule, toggle } of this._rules)
      UIScene.EasySetNormalClick(toggle, this, this._SetRule, [rule]);
    UIScene.EasySetInput(ui.elb_name1, this, this._OnEdit, ["name", ui.elb_name1]);
    UIScene.EasySetInput(ui.elb_name2, this, this._OnEdit, ["shortName", ui.elb_name2]);
    UIScene.EasySetNormalClick(ui.btn_add, this, this._StepLevel, [1]);
    UIScene.EasySetNormalClick(ui.btn_minus, this, this._StepLevel, [-1]);
    UIScene.EasySetNormalClick(ui.btn_logo, this, () =>
      g_game.message.Send(EGameEvent.UnionChangeLogoOpen),
    );
    UIScene.EasySetNormalClick(ui.btn_tip, this, explainShortName);
    UIScene.EasySetNormalClick(ui.btn_ok, this, this._Confirm);
  }

  override OnOpen(purpose: Purpose): void {
    const { ui } = this;
    const isCreating = purpose === "create";
    this._purpose = purpose;
    // The draft survives a return from the stack, so typed names and a newly chosen logo aren't
    // lost. Any other opening starts over.
    if (!this._open_from_stack) {
      this._form = isCreating ? { ...NEW_UNION } : ownSettings();
      ui.rlb_tip.text = "";
    }

    ui.rlb_title.text = TR(PURPOSES[purpose].titleKey);
    ui.lb_cost.text = String(GetParamVal(PURPOSES[purpose].cost));
    centerInRow([ui.img_cost, ui.lb_cost]);
    // While modifying, the short name is hidden but stays in the draft as `ownSettings` filled it,
    // and it is sent along with the rest.
    for (const part of [ui.elb_name2, ui.img_input2, ui.btn_tip]) part.visible = isCreating;
    for (const { rule, label } of this._rules) label.text = joinRuleName(rule);
    ui.elb_name1.text = this._form.name;
    ui.elb_name2.text = this._form.shortName;
    RefreshUnionLogo(this._form.logo, ui.spr_logo);
    this._MarkRule(this._form.limitType);
    this._DrawLevel();
  }

  SetLogo(logo: number): void {
    // Only stores the logo; `OnOpen` is what draws it from the draft.
    this._form.logo = logo;
  }

  private _SetRule(rule: EUnionLimitType): void {
    this._form.limitType = rule;
    g_game.message.Send(EGameEvent.UnionApplyLimitTypeSelected, rule);
  }

  private _MarkRule(selected: EUnionLimitType): void {
    for (const { rule, toggle } of this._rules) toggle.gray = rule !== selected;
  }

  private _StepLevel(step: number): void {
    // The median of the three numbers keeps the level between 1 and the maximum. With a maximum of
    // 10, a step up from 10 gives the median of 1, 11 and 10, which is 10; a step down from 1
    // gives the median of 1, 0 and 10, which is 1.
    this._form.limitParam = Median(
      1,
      this._form.limitParam + step,
      g_game.mgr_role_info.GetMaxLeagueLv(),
    );
    this._DrawLevel();
  }

  private _DrawLevel(): void {
    this.ui.lb_level.text = g_game.tools.GetLeagueLevelShow(this._form.limitParam);
  }

  private _OnEdit(field: "name" | "shortName", { text }: TextInput): void {
    this._form[field] = text;
    // Both inputs share this one tip, so it speaks of the field edited last, and a valid text
    // clears it.
    this.ui.rlb_tip.text = CheckNameIsValid(text, field === "shortName") ?? "";
  }

  /**
   * Returns the text of the first obstacle, or undefined if the draft may be sent. The order
   * decides which one the player reads: too few diamonds, a bad name, an empty field, then a bad
   * short name.
   */
  private _FirstFault(cost: number): string | undefined {
    const { name, shortName } = this._form;
    if (cost > g_game.mgr_currency.diamond) return TR("union_name_error_diamond");
    const nameFault = CheckNameIsValid(name, false);
    if (nameFault) return nameFault;
    if (!name || !shortName) {
      // An empty field is also reported in the form's own tip, which stays after the message box
      // is gone.
      this.ui.rlb_tip.text = TR("union_name_error_empty");
      return this.ui.rlb_tip.text;
    }
    // The short name can't be edited while modifying, so its rules are checked only for a new
    // union.
    return this._purpose === "create" ? CheckNameIsValid(shortName, true) : undefined;
  }

  private _Confirm(): void {
    const { cost, titleKey, questionKey } = PURPOSES[this._purpose];
    // Read once, so the amount checked against the diamonds is the same one that the question
    // names.
    const price = GetParamVal(cost);
    const fault = this._FirstFault(price);
    if (fault) Application.MessageBoxOk("", fault);
    else if (this._purpose === "modify" && isUnchanged(this._form))
      g_game.message.Send(EGameEvent.UnionCreatClose);
    else
      Application.MessageBoxOkCancel(
        TR(titleKey),
        TR(questionKey, price),
        undefined,
        undefined,
        () => this._Submit(),
      );
  }

  private _Submit(): void {
    const { titleKey, successKey } = PURPOSES[this._purpose];
    // Runs as the callback of either request. The keys were read before sending, so the message
    // fits the purpose that was submitted even if `_purpose` has changed since.
    const done = () => {
      Application.MessageBoxOk(TR(titleKey), TR(successKey));
      g_game.message.Send(EGameEvent.UnionCreatClose);
      g_game.message.Send(EGameEvent.UnionListClose);
      g_game.message.Send(EGameEvent.UnionDetailOpen);
    };
    if (this._purpose === "create") g_game.mgr_union.SendCreateUnion(this._form, done);
    else g_game.mgr_union.SendModifyUnion(this._form, done);
  }
}

function ownSettings(): UnionSettings {
  const union = g_game.mgr_union.self_union;
  if (!union) return { ...NEW_UNION };
  // Renames the union's fields to those of the form. The result is a new object, so editing the
  // draft doesn't write to the union itself.
  const { unionName: name, nickName: shortName, unionLogo: logo } = union;
  return {
    name,
    shortName,
    logo,
    limitType: union.applyLimitType,
    limitParam: union.applyLimitParam,
  };
}

/** The league level counts only under the rule that asks for one. */
function isUnchanged(form: UnionSettings): boolean {
  const own = ownSettings();
  // If the rule was and still is `OnlyInvite`, stepping the level from 3 to 5 counts as no change.
  // Under `LeagueLevel` the same step does count.
  const isSameLevel =
    form.limitType !== EUnionLimitType.LeagueLevel || form.limitParam === own.limitParam;
  // The short name is left out, as it can't be edited while modifying.
  const others = ["name", "logo", "limitType"] as const;
  return isSameLevel && others.every((it) => form[it] === own[it]);
}

function explainShortName(tap: PointerEvent): void {
  // The x sent is measured from the middle of the stage, the y from its top: on a stage 1000 wide,
  // a tap at x 700 gives 200.
  const place = { x: tap.stageX - stage.width / 2, y: tap.stageY };
  g_game.message.Send(EGameEvent.CommonTipsOpen, {
    ...TIP,
    ...place,
    text: TR("union_create_nickname_intro"),
  });
}
