/*
 * Lists achievement tiers and lets the user claim their rewards. Opening or refreshing assigns the
 * tiers to the list, whose callback then draws each cell: `drawTask` fills the controls shared
 * with missions, and the rest adds the reward and the stars.
 */
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Cell, InnerCell, Layout } from "../../ui";
import type { CAchievementTaskData } from "../data/missions/CAchievementTaskData";
import { ETaskState, ETaskType } from "../QGameEnum";
import { drawTask } from "./taskCell";

type TierCell = Cell<"scene/questsandachievements_tap02", "lst_achievement">;
type StarCell = InnerCell<TierCell, "lst_star">;

/** The current tier of each achievement, with a star for every tier. */
export class UIAchievementScene extends UIScene<Layout<"scene/questsandachievements_tap02">> {
  override OnInitialize(): void {
    this.ListUpdateCallback(this.ui.lst_achievement, this._DrawTier);
  }

  override OnOpen(): void {
    this.Refresh();
  }

  Refresh(): void {
    const tiers = g_game.mgr_task.GetTaskDataArrayByTaskType(ETaskType.Achievement, true);
    this.ui.lst_achievement.array = tiers;
  }

  private _DrawTier(cell: TierCell, _index: number, tier: CAchievementTaskData): void {
    const { mgr_task } = g_game;
    drawTask(this, cell, tier);
    const isClaimable = tier.state === ETaskState.GetBonus;
    // The centred text and the claim button with its own award text take turns: an unfinished tier
    // shows its award there, and a finished one a note that it is complete.
    cell.rlb_center.visible = !isClaimable;
    cell.rlb_center.text =
      tier.state === ETaskState.Finish ? TR("MA_complete") : tier.GetStrAward();
    cell.btn_get_award.visible = isClaimable;
    cell.rlb_award.text = tier.GetStrAward();
    UIScene.EasySetNormalClick(cell.btn_get_award, this, () =>
      mgr_task.SendTryGetAchievementTaskAward(tier.GetGroup(), tier.id),
    );

    // An unfinished tier does not count itself. At rank 3 it lights two stars, and once its reward
    // can be claimed, three.
    const reached = tier.GetRankInGroup() - (tier.state === ETaskState.NotFinish ? 1 : 0);
    const group = mgr_task.GetTaskArrayByTypeAndGroupKey(ETaskType.Achievement, tier.GetGroupKey());
    this.ListUpdateCallback(cell.lst_star, (star: StarCell, _place, isLit: boolean) => {
      star.img_star.visible = isLit;
    }).array = group.map((_, place) => place < reached);
    // Centres the stars, taking each to be as wide as the list is high. Four stars in a list 200
    // wide and 30 high leave 80 spare, so the list moves right by 40. The lower bound of 0 keeps a
    // long row from moving left.
    const spare = Math.max(0, cell.lst_star.width - group.length * cell.lst_star.height);
    cell.lst_star.x = cell.img_type.x + spare / 2;
  }
}
