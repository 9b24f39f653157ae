/*
 * Fills one cell of the home screen's training list. isTraining decides whether the cell is shown
 * at all, and a hidden cell keeps its old contents because showTrainingCell returns early. For a
 * visible one, showProgress adds the bar, the percentage and the time left.
 */
import { g_game, TR } from "../../game/globals";
import type { Cell } from "../../ui";
import { literal } from "../../utils/literal";
import { EGuideIndex } from "../data/guide/EGuideIndex";
import { NO_SUBJECT } from "../data/training/CTrainingPlayer";
import type { HomeTrainingEntry } from "../data/training/MgrTraining";
import { drawDailyProgress, FULL } from "../training/dailyProgressBar";

type TrainingCell = Cell<"scene/gamescene_main2", "lst_training">;

export function isTraining({ tbl_player }: HomeTrainingEntry): boolean {
  return tbl_player.GetLastTrainingSubJect() !== NO_SUBJECT;
}

export function showTrainingCell(
  cell: TrainingCell,
  _index: number,
  entry: HomeTrainingEntry,
): void {
  cell.visible = isTraining(entry);
  if (!cell.visible) return;
  const seat = entry.tbl_player;
  const name = cell.rlb_name;
  const subject = cell.lb_project;
  cell.spt_icon.skin = seat.GetDailyTrainingPrejectIconName(true);
  name.text = literal(seat.GetTeamPlayer().playerName);
  subject.text = TR(seat.GetDailyTrainingPrejectKeyName());
  subject.color = g_game.mgr_training
    .GetColorOfUsuallyTrainingProject(seat.GetLastTrainingSubJect())
    .hexColorStr();
  // Both texts stay hidden until the WelcomeTransferMarket guide is finished; the icon and the
  // progress are shown regardless.
  name.visible = subject.visible = g_game.mgr_guide.IsFinished(EGuideIndex.WelcomeTransferMarket);
  showProgress(cell, entry);
}

function showProgress(cell: TrainingCell, { tbl_player, time_info }: HomeTrainingEntry): void {
  const left = time_info.end_time - g_game.GetServerTime();
  const isInjured = tbl_player.GetTeamPlayer().IsInjure();
  // Draws the bar and also returns the percentage, which the label and the countdown below rely
  // on.
  const percent = drawDailyProgress(cell.pgb_time, tbl_player, time_info);
  cell.lb_value.text = `${percent}%`;

  const time = cell.lb_time;
  // With 5000 left and a percentage below FULL, a healthy player gets a countdown. At FULL, or
  // with 0 or less left, the label is blank, and for an injured player it is hidden as well.
  const isCounting = !isInjured && left > 0 && percent < FULL;
  time.visible = !isInjured;
  time.text = isCounting ? g_game.tools.ConverIntervalDesc(left, true) : "";
}
