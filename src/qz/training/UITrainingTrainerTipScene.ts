/*
 * Fills an overlay with the details of one coach, and exports two helpers that describe a coach's
 * effect and open his career. `ShowInfo` stores the id and makes the tip visible. The filling
 * happens at once if the scene is already open, and otherwise in `OnOpen`. Because only the id is
 * kept, each filling looks the coach up again.
 */
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { EUISceneState, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { ConverTimeStr } from "../common/durations";
import { INLINE_ICON } from "../common/inlineImages";
import { trainerTypeName } from "../data/market/CMarketTrainer";
import { type CTrainer, uncoachedLimit } from "../data/training/CTrainer";
import { ESportsmanType } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { drawFace } from "../tools/avatars";
import { drawFlag } from "../tools/flags";

/**
 * Shows one of the club's coaches over the staff tab. He is still shown when the user returns
 * from the window with the coach's career.
 */
export class UITrainingTrainerTipScene extends UIScene<
  Layout<"scene/playertraining_tap04_trainer">
> {
  private _coach_id = "0";

  override OnInitialize(): void {
    for (const way of [this.ui.spt_bg, this.ui.btn_close]) {
      UIScene.EasySetNormalClick(way, this, this.ChangeShow);
    }
  }

  override OnOpen(): void {
    // A hidden tip is not filled. `ShowInfo` does that when the user asks for a coach.
    if (this.visible) this._Fill();
  }

  ShowInfo(coachId: string): void {
    this._coach_id = coachId;
    // Must be set even when the scene isn't open yet, because `OnOpen` fills only a visible tip.
    this.visible = true;
    if (this.state === EUISceneState.Opened) this._Fill();
  }

  /** Hides the tip. */
  ChangeShow(): void {
    this.visible = false;
  }

  private _Fill(): void {
    const { ui } = this;
    const coach = g_game.mgr_trainer.TryGetTrainer(this._coach_id);
    // For an id the manager doesn't know, the texts stay as they were.
    if (!coach) return;
    const price = coach.GetTrainerDealPrice();
    drawFlag(coach.GetNational(), ui.spt_country, ui.box_name.lb_name);
    drawFace(ui.box_head, coach.playerFace);
    ui.box_name.lb_name.text = coach.playerName;
    ui.box_desc1.lb_name.text = TR("trainer_type_colon") + trainerTypeName(coach.GetTrainerType());
    ui.box_desc2.lb_name.text =
      TR("trainer_level_tip") + TR(`trainer_level${coach.GetTrainerLevel()}`);
    ui.box_desc4.visible = price !== undefined;
    ui.rlb_price.text = `${TR("trainer_price")}${INLINE_ICON.gold}${g_game.tools.FormatNumber(price ?? 0)}`;
    ui.lb_desc.text = coachEffect(coach);
    // Bound anew at each filling, so that the button opens the career of the coach now shown.
    UIScene.EasySetNormalClick(ui.btn_ok, this, () => openCareer(coach));
    // Only the contract line depends on the time, so the countdown rewrites that line and leaves
    // the rest.
    this.StartCountdown(this._WriteContract);
  }

  private _WriteContract(): void {
    // The contract is counted to the end of the current session, which is the same moment for
    // every coach.
    const timeLeft = g_game.mgr_role_info.curSessionFinishTime - g_game.GetServerTime();
    this.ui.box_desc3.lb_name.text = TR("trainer_contract") + ConverTimeStr(timeLeft, true);
  }
}

/**
 * Compares the training limit under the coach with the one without him. A coach on sale may have to
 * replace one of the club's own.
 */
export function coachEffect(coach: CTrainer): string {
  const kind = coach.GetTrainerType();
  const limit = coach.GetTrainingLimit();
  const present = kind && g_game.mgr_trainer.GetTrainerByTypeInSelfTeam(kind);
  // A coach who holds the post himself replaces nobody, so he is compared with the limit without a
  // coach.
  const replaced = present && present !== coach ? present : undefined;
  const other = replaced?.GetTrainingLimit() ?? uncoachedLimit();
  // The text for equal limits needs a coach to be replaced. Against a colleague with 110, a limit
  // of 120 gives the usual text with both numbers; against one with 120 it gives the other text.
  const key = replaced && other === limit ? "trainer_effect_same" : "trainer_effect";
  return TR(key, trainerTypeName(kind), limit, other);
}

export function openCareer(coach: CTrainer | undefined): void {
  // A missing coach takes the same way as one without a career to show: a message box.
  if (coach?.IsTrainerByFame()) {
    g_game.message.Send(
      EGameEvent.TeamPlayersOpen,
      [coach],
      null,
      null,
      null,
      ESportsmanType.Trainer,
    );
  } else Application.MessageBoxOk("", TR("trainer_detail"));
}
