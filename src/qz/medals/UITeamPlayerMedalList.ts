/*
 * Lists the skill medals of one group and gives each a button that fits the purpose of the
 * opening. Two scenes share the work: the background holds the tabs and sends a message when one
 * is chosen, and the list scene answers by filling itself with that group. While browsing, a
 * button opens the details; when choosing for a slot, it leads to the details with a learn offer
 * or is disabled with the reason as its caption. Learning itself happens in the details dialog,
 * whose refresh event closes this list.
 */
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import { EColorType } from "../../utils/EColorType";
import { confirmThen } from "../common/confirmThen";
import { onTabChosen, selectQuietly } from "../common/tabs";
import { attributeName, type CMedal } from "../data/medals/CMedal";
import { GetStrPotentialLevelContainers } from "../data/medals/medalCosts";
import {
  EMeadalIllustrationsItemDetailsOpenType as DetailsMode,
  EMeadalIllustrationsOpenType,
} from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { EFAQSection } from "../vendors/helpshift/Helpshift";
import { bindHelpButton } from "../vendors/helpshift/helpButton";
import type { MedalListArgs, MedalSlot } from "./medalArgs";
import { centreTexts, drawMedal, openMedalDetails } from "./medalViews";

type MedalCell = Cell<"scene/medal_list_bg_01", "list_medal">;

const TEXT_GAP = 8;

/** The skill medals by group: to browse, or to choose one for an empty slot. */
export class UITeamPlayerMedalList extends UIController<[choice: MedalListArgs]> {
  readonly name = "UITeamPlayerMedalList";
  override readonly use_stack = false;

  Initialize(): void {
    this.AddSceneEx("scene/medal_list_bg.scene", UITeamPlayerMedalListBgScene);
    this.AddSceneEx("scene/medal_list_bg_01.scene", UITeamPlayerMedalListScene);
    this.On(EGameEvent.TeamPlayerMedalListOpen, this.Open);
    this.On(EGameEvent.TeamPlayerMedalListClose, this.Close);
    this.On(EGameEvent.TeamPlayerMedalCostRefresh, this._OnMedalChanged);
  }

  private _OnMedalChanged(learnedOrForgotten?: boolean): void {
    // Once the slot has been filled the choice is over. Level upgrades send the same event without
    // a true argument and leave the list open.
    if (learnedOrForgotten) this.Close();
  }
}

class UITeamPlayerMedalListBgScene extends UIScene<Layout<"scene/medal_list_bg">> {
  override OnInitialize(): void {
    const { btn_close, btn_help, tab_fun } = this.ui;
    this.SetCloseFun(btn_close, this, () =>
      g_game.message.Send(EGameEvent.TeamPlayerMedalListClose),
    );
    bindHelpButton(btn_help, EFAQSection.TEAM_MANAGEMENT);
    onTabChosen(tab_fun, (tab) => g_game.message.Send(EGameEvent.MedalListTabFunSelect, tab));
  }

  override OnOpen({ tab }: MedalListArgs): void {
    // Groups count from 1 and tabs from 0: group 3 selects tab 2, and a tap on tab 2 makes the
    // list scene fill itself with group 3.
    selectQuietly(this.ui.tab_fun, tab - 1);
    g_game.message.Send(EGameEvent.TaskCheckHornor);
  }
}

/** A cell's button, which is disabled when it has no action, and a line under the description. */
interface Offer {
  /**
   * A key for `TR`, not the caption itself.
   */
  buttonKey: string;
  action?: () => void;
  warning?: string;
}

class UITeamPlayerMedalListScene extends UIScene<Layout<"scene/medal_list_bg_01">> {
  /** The slot to choose a medal for; absent while the list is only browsed. */
  private _slot?: MedalSlot;

  override OnInitialize(): void {
    this.ListUpdateCallback(this.ui.list_medal, this._DrawCell);
    this.On(EGameEvent.MedalListTabFunSelect, (index) => this._Fill(index + 1));
  }

  override OnOpen({ tab, open_type, player_id, slot_pos }: MedalListArgs): void {
    const isChoice = open_type === EMeadalIllustrationsOpenType.Unlock;
    // Set anew on each opening, so the slot of an earlier choice cannot carry over into browsing.
    // It must precede `_Fill`, which reads it.
    this._slot = isChoice && player_id && slot_pos ? { player_id, slot_pos } : undefined;
    this._Fill(tab);
  }

  private _Fill(group: number): void {
    const { list_medal } = this.ui;
    // While browsing both are undefined, so the group is requested without a player or a slot.
    const { player_id, slot_pos } = this._slot ?? {};
    list_medal.array = g_game.mgr_medal_illustrations.GetMedalsListByType(
      group,
      player_id,
      slot_pos,
    );
    // A new group starts at its top, however far the previous one was scrolled.
    list_medal.scrollTo(0);
  }

  private _DrawCell(cell: MedalCell, _index: number, medal: CMedal): void {
    const { buttonKey, action, warning } = this._slot ? toLearn(medal, this._slot) : toView(medal);
    // Draws each medal at level 1, the level it would have when learned.
    drawMedal(cell, medal, 1, false);
    cell.lb_name.text = medal.GetName();
    cell.rlb_effect.text = medal.GetEffectDescByLevel(1);
    cell.rlb_desc.text = medal.GetDesc() + (warning ? `\n${warning}` : "");
    centreTexts(cell.box_texts, TEXT_GAP);

    const button = cell.img_btn;
    const caption = button.lb_details;
    const color = action
      ? EColorType.white_bule_light_color
      : EColorType.white_bule_not_light_color;
    caption.text = TR(buttonKey);
    caption.color = color.hexColorStr();
    button.disabled = !action;
    // Set on each drawing, because the list reuses its cells and an old handler would act on
    // another medal.
    UIScene.EasySetNormalClick(button, this, () => action?.());
  }
}

function toView(medal: CMedal): Offer {
  return {
    buttonKey: "Honorskill_Illustration_Button1",
    action: () => openMedalDetails(DetailsMode.Show, medal, 1),
  };
}

function toLearn(medal: CMedal, slot: MedalSlot): Offer {
  // The checks run in order and the first that fails names the caption: wrong slot, then the
  // player's attributes, then the remaining learning condition. Only the second adds a warning
  // line, as it alone has an amount to tell.
  if (!medal.IsCanAbleSlot(slot.slot_pos)) return { buttonKey: "Honor_not_correct_slot" };
  if (!medal.IsCanLearnedByPlayerId(slot.player_id)) {
    return { buttonKey: "Honorskill_button_not_enough_potential", warning: restrictionText(medal) };
  }
  if (!medal.IsCanLearnedTmp()) return { buttonKey: "Honorskill_Main_Update_Button3" };
  // The `NoUnlock` mode together with the slot is what makes the details dialog offer learning.
  const open = () => openMedalDetails(DetailsMode.NoUnlock, medal, 1, slot);
  // A potential medal first shows its level conditions for this player, and the details open only
  // if the user confirms.
  const explainPrice = () =>
    confirmThen(GetStrPotentialLevelContainers(slot.player_id, medal.GetStartId()), open);
  return {
    buttonKey: "Honorskill_Main_Button1",
    action: medal.IsPotentialMedal() ? explainPrice : open,
  };
}

function restrictionText(medal: CMedal): string | undefined {
  // Without a restriction there is no text, and the cell then adds no line to the description.
  const needed = medal.GetRestrictTypeAndAmount();
  if (!needed) return undefined;
  const name = attributeName(needed.restrict_type);
  return TR("Honorskill_not_enough_potential_tip", name, needed.restrict_amount);
}
