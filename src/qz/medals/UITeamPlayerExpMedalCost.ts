/*
 * Shows a medal's current and next level side by side with the price of the step, and raises it
 * one level per confirmation. The controller turns two kinds of open event into one
 * `MedalUpgrade`, so the scene need not know which kind of medal it handles. Confirming only sends
 * a request; the refresh event moves the level on and either redraws or, at the top, closes.
 */
import { g_game } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import type { CMedal } from "../data/medals/CMedal";
import { GetSAMedalTypeAndLevelById, POTENTIAL_SLOT } from "../data/medals/medals";
import { EGameEvent } from "../QGameEvent";
import { BALANCE_EVENTS, drawCostItems } from "./costItems";
import type { SixAttributeUpgradeArgs, SkillMedalUpgradeArgs } from "./medalArgs";
import {
  type MedalUpgrade,
  potentialUpgrade,
  sixAttributeUpgrade,
  skillUpgrade,
} from "./medalUpgrades";
import { drawMedal, stepInStage } from "./medalViews";

/** Raises one medal level by level, until it is at its top. */
export class UITeamPlayerExpMedalCost extends UIController<[upgrade: MedalUpgrade, level: number]> {
  readonly name = "UITeamPlayerExpMedalCost";
  override readonly use_stack = false;

  Initialize(): void {
    this.AddSceneEx("scene/medal_tips02.scene", UITeamPlayerExpMedalCostScene);
    this.On(EGameEvent.TeamPlayerMedalCostNormalOpen, this._OpenSkillMedal, true);
    this.On(EGameEvent.TeamPlayerMedalCostSpecialOpen, this._OpenSixAttributeMedal, true);
    this.On(EGameEvent.TeamPlayerMedalCostClose, this.Close);
  }

  /**
   * Opens only for levels from 1 to one below the maximum: a skill medal at level 0 has to be
   * learned first, and one at the top has no next level to draw. What remains of the arguments
   * after type and level is the slot, whose position decides between the potential and the
   * ordinary upgrade.
   */
  private _OpenSkillMedal({ medal_type, medal_level, ...slot }: SkillMedalUpgradeArgs): void {
    const medal = g_game.mgr_medal_illustrations.GetMedalByMedalType(medal_type);
    if (!medal || medal_level <= 0 || medal_level >= medal.GetMaxLevel()) return;
    const upgradeOf = slot.slot_pos === POTENTIAL_SLOT ? potentialUpgrade : skillUpgrade;
    this.Open(upgradeOf(medal, slot), medal_level);
  }

  private _OpenSixAttributeMedal({ player_id, slot_pos, skill_id }: SixAttributeUpgradeArgs): void {
    // The defaults cover a skill id that yields no type or level: the slot's position then serves
    // as the type, and the level is 0. Unlike a skill medal, this one may be opened at level 0.
    const { medal_type = slot_pos, medal_level = 0 } = GetSAMedalTypeAndLevelById(skill_id);
    const medal = g_game.mgr_medal_illustrations.GetSAMedalBySAType(medal_type);
    if (!medal || medal_level >= medal.GetMaxLevel()) return;
    this.Open(sixAttributeUpgrade(medal, player_id), medal_level);
  }
}

class UITeamPlayerExpMedalCostScene extends UIScene<Layout<"scene/medal_tips02">> {
  private _upgrade?: MedalUpgrade;
  /**
   * The level reached so far. It is counted here after opening, not read back from the player.
   */
  private _level = 0;

  override OnInitialize(): void {
    this.SetCloseFun(this.ui.btn_close, this, this._OnCloseClick);
    UIScene.EasySetNormalClick(this.ui.btn_confirm, this, this._OnConfirmClick);
    this.On(EGameEvent.TeamPlayerMedalCostRefresh, this._OnUpgraded);
    for (const event of BALANCE_EVENTS) this.On(event, this._Draw);
  }

  override OnOpen(upgrade: MedalUpgrade, level: number): void {
    this._upgrade = upgrade;
    this._level = level;
    this._Draw();
  }

  private _Draw(): void {
    const { ui, _upgrade: upgrade } = this;
    if (!upgrade) return;
    // Relies on `_level` being below the maximum, which the controller checks on opening and
    // `_OnUpgraded` after each step.
    const next = this._level + 1;
    this._DrawLevel(ui.box_cur_lv, upgrade.medal, this._level);
    this._DrawLevel(ui.box_next_lv, upgrade.medal, next);
    ui.rlb_cost.text = upgrade.costText(next);
    drawCostItems([ui.box_item0, ui.box_item1, ui.box_item2], upgrade.costs(next));
  }

  private _DrawLevel(box: typeof this.ui.box_cur_lv, medal: CMedal, level: number): void {
    drawMedal(box, medal, level);
    box.lb_name.text = medal.GetName();
    const step = box.lb_lv;
    const effect = box.rlb_desc;
    // Level 0 has neither a step nor an effect to show, so both texts are hidden.
    step.visible = effect.visible = level > 0;
    step.text = `${stepInStage(level, medal.GetLevelInterval())}/${medal.GetLevelInterval()}`;
    // Gives each gain a line, as the column is narrow and Chinese would break anywhere.
    effect.text = medal.GetEffectDescByLevel(level).trim().replace(/ {2,}/g, "\n");
  }

  private _OnConfirmClick(): void {
    // Leaves `_level` as it is; only the refresh event raises it, so a refused request changes
    // nothing on screen.
    this._upgrade?.request(this._level + 1);
  }

  private _OnUpgraded(): void {
    if (!this._upgrade) return;
    // Raises the level before announcing it, so the new level is the one announced. With a maximum
    // of 10 and a medal at 8, the first refresh announces 9 and draws 9 beside 10; the second
    // announces 10 and closes, since there is no level 11 to draw.
    this._upgrade.announce(++this._level);
    if (this._level < this._upgrade.medal.GetMaxLevel()) this._Draw();
    else this._OnCloseClick();
    g_game.message.Send(EGameEvent.TaskUpgradeHornor);
  }

  private _OnCloseClick(): void {
    g_game.message.Send(EGameEvent.TeamPlayerMedalCostClose);
  }
}
