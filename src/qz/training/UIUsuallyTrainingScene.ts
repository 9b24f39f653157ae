/*
 * Lists the players in daily training with their subject, its effect and their progress.
 * `RefreshUI` supplies the list on opening and on a refresh event, while a countdown merely
 * redraws the rows, since percentages and times are worked out at drawing. A row has two forms,
 * with and without a subject. Its background leads to the player, and its training controls lead
 * to the choice of subject.
 */
import { Application } from "../../game/Application";
import { g_game } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import { openOwnPlayer } from "../common/links";
import { EGuideIndex } from "../data/guide/EGuideIndex";
import type { CPlayerData } from "../data/players/CPlayerData";
import { type CTrainingPlayer, subjectRow } from "../data/training/CTrainingPlayer";
import { dailyProgress } from "../data/training/dailyProgress";
import { ETrainingType } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { drawDailyProgress, FULL } from "./dailyProgressBar";
import { drawPerson, drawPositions } from "./squadRows";

type PlayerCell = Cell<"scene/playertraining_tap01", "lst_player">;

const INJURED = 10703;
/** The step of `WelcomeTraining` in which the first player is shown with his poorest subject. */
const POOR_SUBJECT_STEP = 3;

/** The players' daily subjects, and how far each player is from his next point. */
export class UIUsuallyTrainingScene extends UIScene<Layout<"scene/playertraining_tap01">> {
  override OnInitialize(): void {
    this.ListUpdateCallback(this.ui.lst_player, this._DrawPlayer);
    this.On(EGameEvent.TrainingRefresh, this.RefreshUI);
  }

  override OnOpen(): void {
    this.RefreshUI();
    this.StartCountdown(this._Redraw);
  }

  RefreshUI(): void {
    const trainees = g_game.mgr_training.GetUsuallyList();
    if (trainees[0] && g_game.mgr_guide.IsStarted(EGuideIndex.WelcomeTraining, POOR_SUBJECT_STEP)) {
      // Changes the trainee before the list gets him, so that the rows already show the poorest
      // subject. A negative result leaves his subject alone.
      const poorest = trainees[0].GetMinEffectUsuallyTrainingSubject();
      if (poorest >= 0) trainees[0].UpdateSubjectByUsually(poorest);
    }
    this.ui.lst_player.array = trainees;
  }

  private _Redraw(): void {
    // Draws the same trainees again without asking the manager for a new list.
    this.ui.lst_player.refresh();
  }

  private _DrawPlayer(cell: PlayerCell, index: number, trainee: CTrainingPlayer): void {
    const player = trainee.GetTeamPlayer();
    // Decided by whether the table has a row for the subject, so an id without a row also counts
    // as no subject.
    const hasSubject = subjectRow(trainee.GetLastTrainingSubJect(), true) !== undefined;
    drawPerson(cell, player);
    drawPositions(cell, player);
    cell.lb_ovr.text = String(player.GetOverrall());
    cell.img_plus.visible = player.IsInjure();

    // The add button and the progress parts exclude each other. Both sides are set at every
    // drawing, because a cell may have shown another player before.
    cell.btn_add.visible = !hasSubject;
    for (const part of [cell.img_icon, cell.lb_plus_val, cell.lb_progress, cell.pgb_time]) {
      part.visible = hasSubject;
    }
    // An injured player keeps his progress on view but shows no remaining time.
    cell.lb_time.visible = hasSubject && !player.IsInjure();
    // Makes the image transparent instead of hiding it, so that it still takes taps.
    cell.img_eff.alpha = Number(hasSubject);
    // Without a subject the parts that this would fill are hidden or transparent.
    if (hasSubject) drawTraining(cell, index, trainee);

    UIScene.EasySetNormalClick(cell.img_bg, this, () => openOwnPlayer(player));
    // All three lead to the same choice, so the user can tap the add button, the subject or its
    // effect.
    for (const control of [cell.img_eff, cell.btn_add, cell.img_icon]) {
      UIScene.EasySetNormalClick(control, this, () => chooseSubject(player));
    }
  }
}

function drawTraining(cell: PlayerCell, index: number, trainee: CTrainingPlayer): void {
  const progress = dailyProgress(trainee, index);
  const percent = drawDailyProgress(cell.pgb_time, trainee, progress);
  const timeLeft = progress.end_time - g_game.GetServerTime();
  // The remaining time appears only below `FULL` and when the needed time is known; otherwise the
  // text is emptied.
  const isCounting = percent < FULL && progress.need_time !== undefined;
  cell.img_eff.skin = trainee.GetDailyLastTrainingEffectSpriteName();
  cell.img_icon.skin = trainee.GetDailyTrainingPrejectIconName();
  // A gain of 3 is written as "+3", while zero leaves the text empty.
  cell.lb_plus_val.text =
    progress.increased_attribute > 0 ? `+${progress.increased_attribute}` : "";
  cell.lb_progress.text = `${percent}%`;
  cell.lb_time.text = isCounting ? g_game.tools.ConverIntervalDesc(timeLeft, true) : "";
}

/**
 * An injured player can't be given a daily subject: the user gets the game's message for that
 * error instead of the window.
 */
function chooseSubject(player: CPlayerData): void {
  if (player.IsInjure()) Application.MessageBoxOk("", g_game.tools.GetErrorDecByCode(INJURED));
  else g_game.message.Send(EGameEvent.TrainingPlanOpen, player.playerId, ETrainingType.Usually);
}
