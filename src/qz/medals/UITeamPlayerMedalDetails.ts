/*
 * Shows one medal with its effect and a list of its stages, and offers to learn or forget it where
 * the opening arguments allow. `OnOpen` looks up the medal, stores the mode, draws, and then shows
 * at most one of the two offers, or a plain back button. Both offers end in the same request to
 * the medal manager. The answer comes back as a refresh event, which reports success according to
 * the stored mode and closes the dialog.
 */
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import { confirmThen } from "../common/confirmThen";
import { GenSerialArr } from "../common/values";
import type { CMedal } from "../data/medals/CMedal";
import {
  CheckPlayerInSelfTeam,
  CheckPlayerMedalForget,
  CheckPlayerMedalUpgrade,
} from "../data/medals/medalChecks";
import {
  GetStrMedalUpgradeContaintsBySlotPosAndLevel,
  GetStrPotentialMedalUpgradeContaintsBySkillId,
} from "../data/medals/medalCosts";
import { POTENTIAL_SLOT } from "../data/medals/medals";
import { EMPTY_SLOT } from "../data/players/attributes";
import { EMeadalIllustrationsItemDetailsOpenType as Mode } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import type { MedalDetailsArgs, MedalSlot } from "./medalArgs";
import { centreTexts, drawMedal, stepInStage, tellSuccess } from "./medalViews";

type StageCell = Cell<"scene/basketballer_tips01", "list_lv_desc">;

/**
 * Passed to `centreTexts` as the gap for the texts in `box_texts`.
 */
const TEXT_GAP = 14;

/** One medal with all its stages, and the buttons that learn and forget it. */
export class UITeamPlayerMedalDetails extends UIController<[shown: MedalDetailsArgs]> {
  readonly name = "UITeamPlayerMedalDetails";
  override readonly use_stack = false;

  Initialize(): void {
    this.AddSceneEx("scene/basketballer_tips01.scene", UITeamPlayerMedalDetailsScene);
    this.On(EGameEvent.TeamPlayerMedalDetailsOpen, this.Open);
    this.On(EGameEvent.TeamPlayerMedalDetailsClose, this.Close);
  }
}

interface Stage {
  medal: CMedal;
  /** The stage's first level. */
  SkillLv: number;
}

class UITeamPlayerMedalDetailsScene extends UIScene<Layout<"scene/basketballer_tips01">> {
  /**
   * How the dialog was opened. It decides whether the level line is shown, and later whether a
   * change counts as learning or as forgetting.
   */
  private _mode = Mode.Show;

  override OnInitialize(): void {
    this.SetCloseFun(this.ui.btn_close, this, this._OnCloseClick);
    UIScene.EasySetNormalClick(this.ui.btn_back, this, this._OnCloseClick);
    this.ListUpdateCallback(this.ui.list_lv_desc, this._DrawStage);
    this.On(EGameEvent.TeamPlayerMedalCostRefresh, this._OnMedalChanged);
  }

  override OnOpen(shown: MedalDetailsArgs): void {
    const { open_type, medal_type, medal_ascription_type, medal_level, player_id, slot_pos } =
      shown;
    const medal = g_game.mgr_medal_illustrations.GetMedalByMedalType(
      medal_type,
      medal_ascription_type,
    );
    // An unknown medal leaves nothing to draw, so the dialog closes again at once.
    if (!medal) {
      this._OnCloseClick();
      return;
    }
    // Must come before `_DrawMedal`, which reads the mode.
    this._mode = open_type;
    this._DrawMedal(medal, medal_level);

    const { box_lock, box_unlock, btn_back } = this.ui;
    // A slot needs both a player and a position other than 0; without it the medal can only be
    // looked at.
    const slot = player_id && slot_pos ? { player_id, slot_pos } : undefined;
    // Hides what an earlier opening may have shown. The back button below is decided by these two
    // flags, so they have to be reset before an offer sets one of them.
    box_lock.visible = box_unlock.visible = false;
    if (slot && open_type === Mode.NoUnlock) this._OfferLearning(medal, slot);
    else if (slot && mayForget(slot)) this._OfferForgetting(medal, medal_level, slot);
    btn_back.visible = !box_lock.visible && !box_unlock.visible;
  }

  private _DrawMedal(medal: CMedal, level: number): void {
    const { box_medal, lb_name, rlb_desc, rlb_level, list_lv_desc } = this.ui;
    const isLearned = this._mode === Mode.Learned;
    drawMedal(box_medal, medal, level, isLearned);
    lb_name.text = medal.GetName();
    rlb_desc.text = medal.GetDesc();

    const effect = medal.GetEffectDescByLevel(level);
    // The level line is meant for a learned medal only; at level 0 there is no level to name.
    rlb_level.visible = isLearned && level > 0;
    rlb_level.text = g_game.is_cn_strict
      ? `[6D6D71]当前等级：${level}  ${effect}`
      : TR("Honorskill_current_level", level, effect);
    // Comes after the texts and the visibility are set, since centring depends on what the box
    // holds.
    centreTexts(this.ui.box_texts, TEXT_GAP);

    // Keeps only the first level of each stage. With stages of 5 levels and a maximum of 15,
    // levels 1, 6 and 11 remain, so the list has three rows.
    list_lv_desc.array = GenSerialArr(1, medal.GetMaxLevel())
      .filter((SkillLv) => stepInStage(SkillLv, medal.GetLevelInterval()) === 1)
      .map((SkillLv): Stage => ({ medal, SkillLv }));
  }

  private _DrawStage(cell: StageCell, _index: number, { medal, SkillLv }: Stage): void {
    drawMedal(cell, medal, SkillLv);
    cell.lb_level.text = `${g_game.is_cn_strict ? "等级" : "Level "}${SkillLv}`;
    cell.rlb_desc.text = medal.GetEffectDescByLevel(SkillLv);
  }

  private _OfferLearning(medal: CMedal, slot: MedalSlot): void {
    const { player_id, slot_pos } = slot;
    // Learning starts at level 1, so the id of that level is the one checked and sent.
    const id = medal.GetIdByLevel(1);
    this.ui.box_lock.visible = true;
    // The conditions for the potential slot depend on the player and the medal, those for other
    // slots on the slot and the level alone.
    this.ui.rlb_val.text =
      slot_pos === POTENTIAL_SLOT
        ? GetStrPotentialMedalUpgradeContaintsBySkillId(player_id, id)
        : GetStrMedalUpgradeContaintsBySlotPosAndLevel(slot_pos, 1);
    UIScene.EasySetNormalClick(this.ui.btn_confirm, this, () =>
      ComfirePlayerMedalDeal(slot, id, "learn"),
    );
  }

  private _OfferForgetting(medal: CMedal, level: number, slot: MedalSlot): void {
    // The price depends on the medal's current level; a level without a row in the table shows 0.
    // This is for display only and is not part of the request.
    const price = g_game.zdb.honorskilllevelup.GetData(level)?.ForgetDiamondCost ?? 0;
    this.ui.box_unlock.visible = true;
    this.ui.lb_forget_price.text = String(price);
    UIScene.EasySetNormalClick(this.ui.btn_forget, this, () =>
      ComfirePlayerMedalDeal(slot, medal.GetIdByLevel(level), "forget"),
    );
  }

  private _OnMedalChanged(learnedOrForgotten?: boolean): void {
    // The same event also follows a plain level upgrade, which comes without a true argument and
    // must not close this dialog.
    if (!learnedOrForgotten) return;
    // The event does not say which of the two happened, but a dialog opened to learn can only have
    // learned, and the rest is forgetting.
    if (this._mode === Mode.NoUnlock) {
      tellSuccess("Honorskill_Main_Tips6", true);
      g_game.message.Send(EGameEvent.TaskLearnHornor);
    } else {
      tellSuccess("Honorskill_Forgetskill_Tips3");
    }
    this._OnCloseClick();
  }

  private _OnCloseClick(): void {
    g_game.message.Send(EGameEvent.TeamPlayerMedalDetailsClose);
  }
}

/** Learns a medal, or forgets it if the user confirms. Each level of a medal has its own `id`. */
function ComfirePlayerMedalDeal(
  { player_id, slot_pos }: MedalSlot,
  id: number,
  deal: "learn" | "forget",
): void {
  // One request serves both deals: the slot is given the id it should hold afterwards.
  const send = (skillId: number) =>
    g_game.mgr_medal_illustrations.SendPlayerMedalSelectAndUpdate(
      player_id,
      slot_pos,
      skillId,
      true,
    );
  // Learning is sent as soon as the check passes, without a question, as the user has already
  // pressed the confirm button.
  if (deal === "learn") {
    if (CheckPlayerMedalUpgrade(player_id, slot_pos, id)) send(id);
  } else if (CheckPlayerMedalForget(id)) {
    const warning = `[c][444445]${TR("Honorskill_Forgetskill_Tips2")}\n[FF0000]${TR("Honorskill_Forgetskill_Tips1")}`;
    // Forgetting writes the empty value into the slot. The medal's own id is used only for the
    // check above.
    confirmThen(warning, () => send(EMPTY_SLOT));
  }
}

function mayForget({ player_id, slot_pos }: MedalSlot): boolean {
  // Here 0 is the value that permits forgetting. A slot without a row gives undefined and is
  // refused, as is a player of another club.
  return g_game.zdb.honorslot.GetData(slot_pos)?.IsForget === 0 && CheckPlayerInSelfTeam(player_id);
}
