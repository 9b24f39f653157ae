/*
 * Describes one material, with the owned amount, its uses and the stages that yield it. The item
 * id from the open event leads to a table row, whose `Type1` then selects the icon, the amount and
 * the stages. Each stage cell can lead on to that stage's view.
 */
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import { BonusIconExpMedal } from "../common/QBonus";
import type { ChallengeBattle } from "../data/chapters/ChallengeBattle";
import { EGameEvent } from "../QGameEvent";
import { drawOpponentLogo } from "./chapterViews";

type SourceCell = Cell<"scene/medal_tips01", "list_get">;

/** What a material is for, and up to three stages where it can be won. */
export class UIChallengeItemDetails extends UIController<[itemId: number]> {
  readonly name = "UIChallengeItemDetails";

  Initialize(): void {
    this.AddSceneEx("scene/medal_tips01.scene", UIChallengeItemDetailsScene);
    this.On(EGameEvent.ChallengeItemDetailsOpen, this.Open);
    this.On(EGameEvent.ChallengeItemDetailsClose, this.Close);
  }
}

class UIChallengeItemDetailsScene extends UIScene<Layout<"scene/medal_tips01">> {
  override OnInitialize(): void {
    // `close` is the function at the end of the module. It uses no `this`, so it can be passed as
    // it is.
    this.SetCloseFun(this.ui.btn_close, this, close);
    this.ListUpdateCallback(this.ui.list_get, this._DrawSource);
  }

  override OnOpen(itemId: number): void {
    const { ui } = this;
    const item = g_game.zdb.item.GetData(itemId);
    // Without a table row there is nothing to show, so the window asks to be closed and returns
    // before any field of the item is read.
    if (!item) {
      close();
      return;
    }
    ui.img_icon.skin = BonusIconExpMedal(item.Type1);
    ui.lb_item_name.text = TR(item.Name);
    ui.lb_item_num.text = TR(
      "item_number_owned",
      g_game.mgr_material_list.GetMaterialNum(item.Type1),
    );
    ui.lb_use_desc1.text = TR(item.Usage1);
    ui.lb_use_desc2.text = TR(item.Usage2);
    ui.list_get.array = g_game.mgr_chapter.GetTopThreeIncomeExpMedalChallengeByTid(item.Type1);
  }

  private _DrawSource(cell: SourceCell, _index: number, stage: ChallengeBattle): void {
    const stageId = stage.GetChallengeId();
    drawOpponentLogo(cell.spt_logo, stageId);
    cell.lb_name.text = `${stage.GetGroupName()}-${stage.GetTeamName()}`;
    cell.btn_go.visible = stage.IsUnlocked();
    // Exactly one of the two buttons shows: go for an unlocked stage, unlock for a locked one.
    cell.btn_unlock.visible = !cell.btn_go.visible;
    // Set again at every draw, so that the click carries the id of the stage now in the cell.
    UIScene.EasySetNormalClick(cell.btn_go, this, () =>
      g_game.message.Send(EGameEvent.ChallengeViewOpen, stageId),
    );
  }
}

/**
 * Goes through the event, so the controller does the closing, both for the button and for an
 * unknown item.
 */
function close(): void {
  g_game.message.Send(EGameEvent.ChallengeItemDetailsClose);
}
