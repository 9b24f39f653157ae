/*
 * Draws the knockout bracket from the cup data in `mgr_schedule`, both when the page opens and
 * after each schedule update. The final's group is the root: its own match fills the large cell,
 * and its two previous matches fill the semi-final cells. A click on one of the four quarter boxes
 * sends that group in an event, which opens the group's own window.
 */
import { Application } from "../../../game/Application";
import { g_game, TR } from "../../../game/globals";
import { UIScene } from "../../../game/manager/UIManager";
import type { Layout } from "../../../ui";
import { EGameEvent } from "../../QGameEvent";
import { finalsPicture } from "../CFinalCellHelper";
import { CMatchCellHelper, markOwnMatch } from "../CMatchCellHelper";

const GROUPS = [1, 2, 3, 4] as const;

/** The bracket: the final, the semi-finals, and a button for each quarter of the bracket. */
export class UIEventNationalCupKnockScene extends UIScene<
  Layout<"scene/gamecenter_nationalcup_tap02">
> {
  override OnInitialize(): void {
    for (const number of GROUPS) {
      UIScene.EasySetNormalClick(this.ui[`box_${number}`], this, () => openGroup(number));
    }
    // `OnOpen` takes no arguments and reads everything afresh, so it can also serve as the update
    // handler.
    this.On(EGameEvent.ScheduleDataUpdate, this.OnOpen);
  }

  override OnOpen(): void {
    const { ui } = this;
    const cup = g_game.mgr_schedule.NationalCupInfo;
    const cells = CMatchCellHelper.Instance;
    const final = cup.FinalMatchGroup;
    ui.img_final_bg.skin = finalsPicture();
    cells.UpdateInfoFromCommomMatch(ui.box_final, final?.now, true);
    // Undoes the fading of the loser's score, which is hard to read on the dark plate.
    ui.box_final.lb_away_score.alpha = ui.box_final.lb_home_score.alpha = 1;
    cells.UpdateInfoFromCommomMatch(ui.box_sime1, final?.prev_away);
    cells.UpdateInfoFromCommomMatch(ui.box_sime2, final?.prev_home);
    for (const number of GROUPS) {
      const box = ui[`box_${number}`];
      const group = cup.GetQuaterGroupData(number);
      box.lb_name.text = TR(`Nationalcup_elimination_group${number}`);
      // A group without data counts as neither live nor the user's own, which also clears marks
      // left from an earlier drawing.
      box.spt_live.visible = group?.in_match ?? false;
      markOwnMatch(box, group?.is_self ?? false);
    }
  }
}

function openGroup(number: number): void {
  const group = g_game.mgr_schedule.NationalCupInfo.GetQuaterGroupData(number);
  if (group) g_game.message.Send(EGameEvent.MatchEventNationCupKnockGroupOpen, group, number);
  else Application.MessageBoxOk("", TR("Tip_knockout_game_not_start"));
}
