import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import { EGuideIndex } from "../data/guide/EGuideIndex";
import type { CTaskData } from "../data/missions/CTaskData";
import { MgrTask } from "../data/missions/MgrTask";
import { ETaskState, ETaskType } from "../QGameEnum";
import { drawTask, tipUnit } from "./taskCell";

type Section = (typeof MgrTask.arrayShowMissionType)[number];
type AnyCell = Cell<"scene/questsandachievements_tap01", "lst_mission">;
type TaskCell = Cell<"scene/questsandachievements_tap01", "lst_mission", 2>;

/** The templates that the list uses. */
enum EMissionListItemType {
  Title = 1,
  Task = 2,
}

/** An entry of the list: a section's title, which has no `Data`, or one of the section's tasks. */
interface MissionItem {
  Type: Section;
  Data?: CTaskData;
}

const TITLES = {
  [ETaskType.Growth]: { titleKey: "MG_title" },
  [ETaskType.Daily]: { titleKey: "MD_title1" },
  [ETaskType.Season]: { titleKey: "MS_title" },
};
const TIP_WIDTH = 5;

/** The new-user, growth and daily missions, and the season's targets. */
export class UIMissionScene extends UIScene<Layout<"scene/questsandachievements_tap01">> {
  override OnInitialize(): void {
    this.ListPanelUpdateCallback(this.ui.lst_mission, this._DrawCell);
  }

  /** Scrolls to the first reward to claim, and keeps the row above it in view. */
  override OnOpen(): void {
    this.Refresh();
    const claimable = missionItems().findIndex(({ Data }) => Data?.state === ETaskState.GetBonus);
    this.ui.lst_mission.ScrollToIndex(Math.max(0, claimable - 1));
  }

  Refresh(): void {
    const { lst_mission } = this.ui;
    lst_mission.Clear();
    for (const item of missionItems()) {
      lst_mission.addItem(item, item.Data ? EMissionListItemType.Task : EMissionListItemType.Title);
    }
  }

  private _DrawCell(cell: AnyCell, _index: number, { Type, Data }: MissionItem): void {
    if ("lb_title" in cell) cell.lb_title.text = TR(TITLES[Type].titleKey);
    else if ("btn_exec" in cell && Data) this._DrawTask(cell, Data, Type === ETaskType.Season);
  }

  private _DrawTask(cell: TaskCell, task: CTaskData, isSeasonTarget: boolean): void {
    const count = Math.min(task.curr_count, isSeasonTarget ? task.GetTotalCount() : Infinity);
    drawTask(this, cell, task, { count, tipWidth: TIP_WIDTH * tipUnit() });
    const isCounted = task.GetTaskType() !== ETaskType.NewPlayer;
    cell.pgb_count.visible = isCounted;
    cell.lb_progress.visible = isCounted;

    const isOpen = task.state === ETaskState.NotFinish;
    const hasButton = !isSeasonTarget || task.state === ETaskState.GetBonus;
    cell.rlb_center.visible = !hasButton;
    cell.rlb_center.text = task.GetStrAward();
    cell.btn_exec.visible = hasButton;
    cell.btn_exec.skin = isOpen ? "ui/basic/itembg_4_b.png" : "ui/basic/itembg_4_g.png";
    cell.rlb_award.text = task.GetStrAward();
    cell.lb_state.text = TR(isOpen ? "MA_goto" : "MA_reward");
    const act = () => execute(task, isSeasonTarget);
    UIScene.EasySetNormalClick(cell.btn_exec, this, act);
    // The guide highlights the whole row, so a tap anywhere on it has to act as the button does.
    if (g_game.mgr_guide.IsStarted(EGuideIndex.WelcomeAchievement)) {
      UIScene.EasySetNormalClick(cell.img_bg, this, act);
    }
  }
}

/** Lists only one mission while the `WelcomeAchievement` guide shows how to claim a reward. */
function missionItems(): MissionItem[] {
  const { mgr_task, mgr_guide } = g_game;
  if (mgr_guide.IsStarted(EGuideIndex.WelcomeAchievement)) {
    const first = mgr_task.GetTaskDataArrayByTaskType(ETaskType.Growth).slice(0, 1);
    return first.map((Data) => ({ Type: ETaskType.Growth, Data }));
  }
  return mgr_task.GetShowMissionList().flatMap((tasks, section) => {
    const Type = MgrTask.arrayShowMissionType[section];
    return tasks.length > 0 ? [{ Type }, ...tasks.map((Data) => ({ Type, Data }))] : [];
  });
}

function execute(task: CTaskData, isSeasonTarget: boolean): void {
  if (task.state === ETaskState.NotFinish) task.GotoFinish();
  else if (task.state !== ETaskState.GetBonus) return;
  else if (isSeasonTarget) g_game.mgr_task.SendTryGetSeasonTaskAward(task.id);
  else g_game.mgr_task.SendTryGetMissionTaskAward(task.id);
}
