/*
 * Fills the controls that mission and achievement rows have in common, and opens a tip with the
 * task's explanation when the row is tapped. Each scene calls `drawTask` first and then sets what
 * is particular to its own rows.
 */
import { type Image, type Label, type ProgressBar, type Sprite, stage } from "../../engine";
import { g_game } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { CTaskData } from "../data/missions/CTaskData";
import { ETaskState } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";

/** The controls that the rows of both tabs have. */
interface TaskCell {
  img_bg: Sprite;
  spt_ready: Sprite;
  img_type: Image;
  lb_name: Label;
  lb_explain: Label;
  pgb_count: ProgressBar;
  lb_progress: Label;
}

const TIP_LEADING = 10;
/** An eighth of the stage's width. The tips begin this far from the left edge. */
export const tipUnit = () => stage.width / 8;

/**
 * `count` lets a caller cap the progress shown, as the missions do for season targets; the text
 * and the bar both use it.
 */
export function drawTask(
  scene: UIScene,
  cell: TaskCell,
  task: CTaskData,
  { count = task.curr_count, tipWidth }: { count?: number; tipWidth?: number } = {},
): void {
  const { FormatNumber } = g_game.tools;
  const target = task.GetTotalCount();
  cell.spt_ready.visible = task.state === ETaskState.GetBonus;
  cell.img_type.skin = task.GetIconName();
  cell.lb_name.text = task.GetName();
  cell.lb_explain.text = task.GetExplain();
  cell.lb_progress.text = `${FormatNumber(count)}/${FormatNumber(target)}`;
  scene.SetPgb(cell.pgb_count, count, target);
  // The tip appears at the height of the tap. During its guide, `UIMissionScene` sets another
  // handler on this background, so it has to do so after this call.
  UIScene.EasySetNormalClick(cell.img_bg, scene, (tap) =>
    g_game.message.Send(EGameEvent.CommonTipsOpen, {
      text: task.GetExplain(),
      x: tipUnit(),
      y: tap.stageY,
      max_w: tipWidth,
      leading: TIP_LEADING,
    }),
  );
}
