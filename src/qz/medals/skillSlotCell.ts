/*
 * Draws a skill-medal slot and wires up its icon, main button and unlock button. The slot's value
 * and whether the player is in the user's own team decide everything: an own slot can be unlocked,
 * filled or upgraded, while another player's medal can only be looked at. The main button's
 * caption and action are first built as an `Offer` and then drawn by `drawOffer`. Taps send events
 * that open other dialogs, except for unlocking, which asks for confirmation and then sends a
 * request.
 */
import type { Label, Sprite } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import { EParameter } from "../../parameter_def";
import type { Cell } from "../../ui";
import { EColorType } from "../../utils/EColorType";
import { confirmThen } from "../common/confirmThen";
import type { CMedal } from "../data/medals/CMedal";
import { CheckPlayerInSelfTeam, CheckPlayerSlotUnlock } from "../data/medals/medalChecks";
import {
  GetStrSlotUnlockContaintsBySlotPos,
  GetTblSlotUnlockContaintsBySlotPos,
} from "../data/medals/medalCosts";
import { GetMedalTypeAndLevelById, POTENTIAL_SLOT } from "../data/medals/medals";
import { EMPTY_SLOT, isMedal, LOCKED_SLOT } from "../data/players/attributes";
import type { CPlayerData } from "../data/players/CPlayerData";
import {
  EMeadalIllustrationsItemDetailsOpenType as DetailsMode,
  EMeadalIllustrationsOpenType,
  EMeadalIllustrationsTab,
  EMedalType,
  ESkillItemStatus,
} from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import type { MedalSlot } from "./medalArgs";
import { RefreshMedal } from "./medalDrawing";
import { openMedalDetails, stepInStage } from "./medalViews";

type SlotCell = Cell<"scene/basketballer_tap02", "list_medal">;

/** What a slot's main button says and does. Without an action it is grey. */
interface Offer {
  captionKey: string;
  action?: () => void;
}

/** `zdb_id` is the id of the medal in the slot, or `EMPTY_SLOT` or `LOCKED_SLOT`. */
export function drawSkillSlotCell(
  cell: SlotCell,
  player: CPlayerData,
  slot_pos: number,
  zdb_id: number,
): void {
  const slot = { player_id: player.playerId, slot_pos };
  // An empty or locked slot has no medal type, so `medal` stays undefined and the level falls back
  // to 0.
  const { medal_type, medal_level: level = 0 } = GetMedalTypeAndLevelById(zdb_id);
  const medal = medal_type
    ? g_game.mgr_medal_illustrations.GetMedalByMedalType(medal_type)
    : undefined;
  const isOwn = CheckPlayerInSelfTeam(player.playerId);
  const mayUnlock = isOwn && zdb_id === LOCKED_SLOT;
  // Without a medal this compares 0 with undefined, so an empty or locked slot never counts as
  // being at the top.
  const isTop = level === medal?.GetMaxLevel();

  const icon = cell.spt_icon;
  const entry = { type: EMedalType.MainMedal, status: statusOf(zdb_id), zdb_id };
  RefreshMedal(player, entry, false, cell.spt_bg, icon);
  const showDetails = medal && (() => openMedalDetails(DetailsMode.Learned, medal, level, slot));
  const fill = isOwn && zdb_id === EMPTY_SLOT ? toFill(slot).action : undefined;
  // A medal's details come first, then the choice of a medal for an own empty slot. In a locked
  // slot, or another player's empty one, a tap does nothing.
  UIScene.EasySetNormalClick(icon, undefined, () => (showDetails ?? fill)?.());

  const slotKey = g_game.zdb.honorslot.GetData(slot_pos)?.SlotKey ?? "";
  cell.lb_name.text = medal?.GetName() ?? TR(slotKey);
  const step = cell.lb_level;
  step.visible = isMedal(zdb_id);
  // With 5 levels per stage, level 7 reads 2/5. A slot without a medal would read 0/5, but its
  // label is hidden above.
  step.text = `${stepInStage(level, levelsPerStage())}/${levelsPerStage()}`;
  cell.lb_max_level.visible = isTop;

  const button = cell.img_upgrade_skill;
  // The unlock button takes this button's place on an own locked slot, and a medal at its top
  // level has nothing left to offer. Another player's locked slot still shows the button, greyed
  // out.
  button.visible = !mayUnlock && !isTop;
  if (!isOwn) drawOffer(button, toLookAt(showDetails), false);
  else drawOffer(button, medal ? toUpgrade(slot, medal, level) : toFill(slot), true);
  drawUnlockButton(cell, slot, mayUnlock);
}

function statusOf(slotValue: number): ESkillItemStatus {
  if (slotValue === LOCKED_SLOT) return ESkillItemStatus.locking;
  return slotValue === EMPTY_SLOT
    ? ESkillItemStatus.HasBeenUnlocked
    : ESkillItemStatus.HasBeenLearning;
}

function levelsPerStage(): number {
  return g_game.GetParamVal(EParameter.MedalLevelsPerStage);
}

function drawOffer(
  button: Sprite & { lb_upgrade_skill: Label },
  { captionKey, action }: Offer,
  isOwn: boolean,
): void {
  const caption = button.lb_upgrade_skill;
  caption.text = TR(captionKey);
  // `isOwn` affects nothing but the caption's colour; whether the button works depends on the
  // action alone.
  caption.color = (isOwn ? EColorType.white_bule_light_color : EColorType.White).hexColorStr();
  button.gray = !action;
  UIScene.EasySetNormalClick(button, undefined, () => action?.());
}

function toLookAt(action: Offer["action"]): Offer {
  if (action) return { captionKey: "Honorskill_Illustration_Button1", action };
  return { captionKey: "Honorskill_Illustration_Details_Button4" };
}

function toFill(slot: MedalSlot): Offer {
  const { PotSkills, AtkSkills } = EMeadalIllustrationsTab;
  // The potential slot takes its medals from a tab of its own; the other slots share the attack
  // tab.
  const tab = slot.slot_pos === POTENTIAL_SLOT ? PotSkills : AtkSkills;
  const choice = { ...slot, tab, open_type: EMeadalIllustrationsOpenType.Unlock };
  return {
    captionKey: "Honorskill_Main_Button1",
    action: () => g_game.message.Send(EGameEvent.TeamPlayerMedalListOpen, choice),
  };
}

function toUpgrade(slot: MedalSlot, medal: CMedal, medal_level: number): Offer {
  const medal_type = medal.GetMedalType();
  // At the end of a stage the next upgrade opens a new one, which gets its own caption. With 5
  // levels per stage, level 10 leaves 10 % 5 = 0, while level 7 leaves 2. This matches
  // `skillUpgrade`, which announces a new stage on reaching level 11.
  const endsStage = medal_level % levelsPerStage() === 0;
  const upgrade = { ...slot, medal_type, medal_level };
  return {
    captionKey: endsStage ? "Honorskill_Main_Button4" : "Honorskill_Main_Button3",
    action: () => g_game.message.Send(EGameEvent.TeamPlayerMedalCostNormalOpen, upgrade),
  };
}

function drawUnlockButton(cell: SlotCell, slot: MedalSlot, visible: boolean): void {
  const button = cell.img_unlock;
  const strip = cell.spt_unlock;
  // The button and its strip have to change together, as cells are redrawn with other slots'
  // values.
  button.visible = strip.visible = visible;
  UIScene.EasySetNormalClick(button, undefined, () => askToUnlock(slot));

  // The costs are told apart by position: gold first, then diamonds. A missing gold cost reads 0,
  // and a missing diamond cost hides its icon and number.
  const [gold, diamonds] = GetTblSlotUnlockContaintsBySlotPos(slot.slot_pos);
  const diamondPrice = cell.lb_diamond_num;
  cell.lb_gold_num.text = g_game.tools.FormatNumber(gold?.number ?? 0);
  cell.img_icon2.visible = diamondPrice.visible = diamonds !== undefined;
  diamondPrice.text = String(diamonds?.number ?? 0);
}

function askToUnlock({ player_id, slot_pos }: MedalSlot): void {
  // Checked before the question, so the user is not asked to confirm an unlock that the check
  // rejects.
  if (!CheckPlayerSlotUnlock(player_id, slot_pos, true)) return;
  const question = TR("Honorskill_Main_unlock_tip1", GetStrSlotUnlockContaintsBySlotPos(slot_pos));
  confirmThen(question, () =>
    g_game.mgr_medal_illustrations.SendPlayerUnlockSlot(player_id, slot_pos),
  );
}
