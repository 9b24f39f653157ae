/*
 * Draws one of a player's six attribute medals and decides what a tap on it does. The place
 * selects the medal's definition and icon, while the id in that place gives the level, from which
 * the frame, tint and text follow. A tap opens the upgrade dialog if the medal may still go up,
 * and otherwise its details.
 */
import { g_game } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Cell } from "../../ui";
import { CheckPlayerInSelfTeam } from "../data/medals/medalChecks";
import { isMedal, LOCKED_SLOT } from "../data/players/attributes";
import type { CPlayerData } from "../data/players/CPlayerData";
import {
  EMeadalIllustrationsItemDetailsOpenType as DetailsMode,
  EMedalType,
  ESkillItemStatus,
} from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { RefreshMedal, showMedalPicture } from "./medalDrawing";
import { levelText, openMedalDetails } from "./medalViews";

type AttributeCell = Cell<"scene/basketballer_tap02", "list_pow">;

/** The icons of a player's six attribute medals. The first belongs to place 1. */
const ICONS = [
  "honorskill_4_01",
  "honorskill_4_04",
  "honorskill_4_02",
  "honorskill_4_05",
  "honorskill_4_03",
  "honorskill_4_06",
];

/** `zdb_id` is the id of the player's medal in that place, or `EMPTY_SLOT` or `LOCKED_SLOT`. */
export function drawSixAttributeCell(
  cell: AttributeCell,
  player: CPlayerData,
  place: number,
  zdb_id: number,
): void {
  const medal = g_game.mgr_medal_illustrations.GetSAMedalBySAType(place);
  if (!medal) return;
  const level = player.GetMedalLevel(zdb_id, true);
  // An empty place counts as locked here, so `RefreshMedal` draws no icon for it.
  const status = isMedal(zdb_id) ? ESkillItemStatus.HasBeenLearning : ESkillItemStatus.locking;
  const frame = cell.spt_bg;
  const icon = cell.spt_icon;
  RefreshMedal(player, { type: EMedalType.SAMedal, status, zdb_id }, true, frame, icon);
  // These two lines must follow `RefreshMedal`: it sets no frame for this type, and for a learned
  // medal it sets the table's icon, which is replaced here.
  showMedalPicture(frame, medal.GetFrameNameByLevel(level));
  showMedalPicture(icon, ICONS[place - 1]);
  cell.spt_arrow.visible = player.IsCoundUpFundamental(zdb_id, true, place);
  cell.lb_name.text = medal.GetName();
  cell.lb_leve.text = levelText(level);

  // Worked out when the cell is drawn, not when it is tapped, so the cell must be redrawn after an
  // upgrade.
  const mayGoUp =
    CheckPlayerInSelfTeam(player.playerId) &&
    player.GetBasicMedalSkill() !== LOCKED_SLOT &&
    level < medal.GetMaxLevel();
  const upgrade = { player_id: player.playerId, slot_pos: place, skill_id: zdb_id };
  UIScene.EasySetNormalClick(cell.btn_medal, undefined, () => {
    if (mayGoUp) g_game.message.Send(EGameEvent.TeamPlayerMedalCostSpecialOpen, upgrade);
    else openMedalDetails(DetailsMode.Learned, medal, level);
  });
}
