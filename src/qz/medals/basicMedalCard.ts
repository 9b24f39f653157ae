// The basic medal of the medal tab. A tap on an upgrade button, even a grey one, checks again
// whether the upgrade is possible.

import type { Button } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import { EParameter } from "../../parameter_def";
import type { Layout } from "../../ui";
import { EColorType } from "../../utils/EColorType";
import { confirmThen } from "../common/confirmThen";
import { NumPadLeft2 } from "../common/durations";
import { INLINE_ICON } from "../common/inlineImages";
import { EBasicMedalMessage, ONE_CLICK_UPGRADE } from "../data/medals/MgrMedalIllustrations";
import {
  CanPlayerOneClickUpgrade,
  CheckPlayerBasicMedalUpgrade,
  CheckPlayerInSelfTeam,
} from "../data/medals/medalChecks";
import { LOCKED_SLOT } from "../data/players/attributes";
import type { CPlayerData } from "../data/players/CPlayerData";
import {
  EMeadalIllustrationsItemDetailsOpenType as DetailsMode,
  EMedalType,
  ESkillItemStatus,
} from "../QGameEnum";
import { RefreshMedal, showMedalPicture } from "./medalDrawing";
import { levelText, openMedalDetails } from "./medalViews";

/**
 * The layout of the whole medal page, as the basic medal is drawn straight into it and has no box
 * of its own.
 */
type MedalTab = Layout<"scene/basketballer_tap02">;

/**
 * Draws the medal and then its buttons. A locked medal or one at the top shows the single wide
 * button; in between, the two upgrade buttons take its place.
 */
export function drawBasicMedal(ui: MedalTab, player: CPlayerData): void {
  const { playerId } = player;
  const zdb_id = player.GetBasicMedalSkill();
  const level = player.GetMedalLevel(zdb_id, true);
  const isLocked = zdb_id === LOCKED_SLOT;
  // The level table has a row for each level, so the number of rows is the highest level: with 30
  // rows, level 30 is the top.
  const isTop = level === g_game.zdb.honorskill_fundamentallevelup.rowCount;
  const status = isLocked ? ESkillItemStatus.locking : ESkillItemStatus.HasBeenLearning;

  const medal = g_game.mgr_medal_illustrations.GetBaiscMedal();
  // Needed for a locked medal, whose icon `RefreshMedal` only tints.
  showMedalPicture(ui.spt_base_pow, medal.GetIconName());
  RefreshMedal(
    player,
    { type: EMedalType.BasicMedal, status, zdb_id },
    true,
    ui.spt_base_pow_bg,
    ui.spt_base_pow,
  );
  ui.lb_base_leve.text = isLocked ? "" : levelText(level);
  // Opened without a slot, so the details offer neither learning nor forgetting, only the way
  // back.
  UIScene.EasySetNormalClick(ui.spt_base_pow, undefined, () =>
    openMedalDetails(DetailsMode.Learned, medal, level),
  );

  ui.btn_max_llv.visible = isLocked || isTop;
  ui.btn_up_lv.visible = ui.btn_up_lv_easy.visible = !ui.btn_max_llv.visible;
  drawUnlockButton(ui, playerId, isTop);
  offer(ui.btn_up_lv, playerId, CheckPlayerBasicMedalUpgrade, advance);
  offer(ui.btn_up_lv_easy, playerId, CanPlayerOneClickUpgrade, upgradeAll);
}

function drawUnlockButton(
  { btn_max_llv, rlb_max_llv }: MedalTab,
  playerId: string,
  isTop: boolean,
) {
  // Does not ask whether the medal is locked: the button is visible only for a locked or a top
  // medal, so when it can be tapped, not being at the top means being locked.
  const mayUnlock = !isTop && CheckPlayerInSelfTeam(playerId);
  const price = NumPadLeft2(g_game.GetParamVal(EParameter.BasicMedalGoldCost));
  btn_max_llv.gray = !mayUnlock;
  rlb_max_llv.color = captionColor(mayUnlock);
  // Either the unlock caption with its price, or the reason why not: the medal is at its top, or
  // the player is not in the user's own team.
  rlb_max_llv.text = mayUnlock
    ? `${TR("Honorskill_Main_Button1")}  ${INLINE_ICON.gold} ${price}`
    : TR(isTop ? "Honorskill_Main_Button5" : "Honorskill_Illustration_Details_Button4");
  UIScene.EasySetNormalClick(btn_max_llv, undefined, () => {
    // Uses the answer found while drawing, so the page has to be redrawn before a change takes
    // effect here.
    if (mayUnlock) g_game.mgr_medal_illustrations.SendBasicMedalUnlock(playerId);
  });
}

/**
 * Takes the check as a function, not as a result, since balances may change between drawing and
 * tapping and the tap needs a fresh answer.
 */
function offer(
  button: Button,
  playerId: string,
  isPossible: (playerId: string) => boolean,
  action: (playerId: string) => void,
): void {
  button.gray = !isPossible(playerId);
  // Follows the grey state, which has to be set first.
  button.labelColor = captionColor(!button.gray);
  UIScene.EasySetNormalClick(button, undefined, () => {
    if (isPossible(playerId)) action(playerId);
  });
}

function captionColor(isAvailable: boolean): string {
  return (isAvailable ? EColorType.can_training_color : EColorType.White).hexColorStr();
}

function advance(playerId: string): void {
  const id = g_game.mgr_team_player_team_info.GetPlayerBasicMedalSlots(playerId);
  // Ids of successive levels are consecutive, so the next level is the current id plus one. The
  // lower bound keeps smaller ids from counting: were `LOCKED_SLOT` 0, an id of -1 would give 1,
  // and an id of 7 would give 8.
  const nextId = Math.max(id, LOCKED_SLOT) + 1;
  g_game.mgr_medal_illustrations.SendBasicMedalUpgrade(
    playerId,
    nextId,
    EBasicMedalMessage.OneLevel,
  );
}

function upgradeAll(playerId: string): void {
  // Asks first, because one tap may spend on many levels. `ONE_CLICK_UPGRADE` stands where a
  // single step sends the id of the next level.
  confirmThen(TR("Honorskill_one_click_hint"), () =>
    g_game.mgr_medal_illustrations.SendBasicMedalUpgrade(
      playerId,
      ONE_CLICK_UPGRADE,
      EBasicMedalMessage.OneClick,
    ),
  );
}
