import { g_game, TR } from "../../../game/globals";
import { UIController, UIScene } from "../../../game/manager/UIManager";
import type { Layout } from "../../../ui";
import type { CNationalCupGroup } from "../../data/season/CNationalCupGroup";
import { EGameEvent } from "../../QGameEvent";
import { CMatchCellHelper } from "../CMatchCellHelper";

/** One quarter of the bracket: a quarter-final and the two matches that led to it. */
export class UIEventNationalCupKonckGroup extends UIController<
  [group: CNationalCupGroup, number: number]
> {
  readonly name = "UIEventNationalCupKonckGroup";

  Initialize(): void {
    this.AddSceneEx(
      "scene/gamecenter_nationalcup_tap02_group.scene",
      UIEventNationalCupKonckGroupScene,
    );
    this.On(EGameEvent.MatchEventNationCupKnockGroupOpen, this.Open);
    this.On(EGameEvent.MatchEventNationCupKnockGroupClose, this.Close);
  }
}

class UIEventNationalCupKonckGroupScene extends UIScene<
  Layout<"scene/gamecenter_nationalcup_tap02_group">
> {
  override OnInitialize(): void {
    this.SetCloseFun(this.ui.btn_close, this, () =>
      g_game.message.Send(EGameEvent.MatchEventNationCupKnockGroupClose),
    );
  }

  /** Looks the group up again, as every update of the matches rebuilds the bracket. */
  override OnOpen(shown: CNationalCupGroup, number: number): void {
    const { lb_title, box_qut, box_1, box_2 } = this.ui;
    const group = g_game.mgr_schedule.NationalCupInfo.GetQuaterGroupData(number) ?? shown;
    const cells = CMatchCellHelper.Instance;
    lb_title.text = TR(`Nationalcup_elimination_group${number}`);
    cells.UpdateInfoFromCommomMatch(box_qut, group.now);
    cells.UpdateInfoFromCommomMatch(box_1, group.prev_away);
    cells.UpdateInfoFromCommomMatch(box_2, group.prev_home);
  }
}
