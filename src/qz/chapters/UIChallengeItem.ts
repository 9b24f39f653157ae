/*
 * Shows the club's materials in a fixed grid of six rows by four slots. The item ids are worked
 * out once, when the module loads, and given to the list when the scene is set up. Opening only
 * redraws the cells, which read the current amounts; a click on a slot asks for that item's
 * details.
 */
import { g_game } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import { BonusIconExpMedal } from "../common/QBonus";
import { EGameEvent } from "../QGameEvent";

type RowCell = Cell<"scene/medal_bag", "lst_item">;

/**
 * The literal types let keys such as `box_item${slot}` be checked against the cell's layout.
 */
const SLOTS = [1, 2, 3, 4] as const;
const SKILLS = 6;
/**
 * Row 0 holds items 1, 2, 3 and 19; row 5 holds 16, 17, 18 and 24. The master medals thus follow
 * directly after the last grade, 18.
 */
const FIRST_MASTER_ITEM = 19;

/** The item ids of each row: a skill's three grades, and its master medal. */
const ROWS = Array.from({ length: SKILLS }, (_, row) => [
  3 * row + 1,
  3 * row + 2,
  3 * row + 3,
  FIRST_MASTER_ITEM + row,
]);

/** How many of each material the club owns. */
export class UIChallengeItem extends UIController {
  readonly name = "UIChallengeItem";

  Initialize(): void {
    this.AddSceneEx("scene/medal_bag.scene", UIChallengeItemScene);
    this.OnWaitOpen(EGameEvent.ChallengeItemOpen, g_game, g_game.RequestGameData, [
      g_game.mgr_material_list,
    ]);
    this.On(EGameEvent.ChallengeItemClose, this.Close);
  }
}

class UIChallengeItemScene extends UIScene<Layout<"scene/medal_bag">> {
  override OnInitialize(): void {
    this.SetCloseFun(this.ui.btn_close, this, () =>
      g_game.message.Send(EGameEvent.ChallengeItemClose),
    );
    this.ListUpdateCallback(this.ui.lst_item, this._DrawRow).array = ROWS;
  }

  override OnOpen(): void {
    // The rows never change, but the owned amounts may have, so the cells are drawn again.
    this.ui.lst_item.refresh();
  }

  private _DrawRow(cell: RowCell, _index: number, itemIds: number[]): void {
    for (const slot of SLOTS) {
      const item = g_game.zdb.item.GetData(itemIds[slot - 1]);
      const box = cell[`box_item${slot}`];
      box.visible = item !== undefined;
      // An id without a table row leaves its slot hidden, and nothing else in it is touched.
      if (!item) continue;
      cell[`img_icon${slot}`].skin = BonusIconExpMedal(item.Type1);
      cell[`lb_num${slot}`].text = g_game.tools.FormatNumber(
        g_game.mgr_material_list.GetMaterialNum(item.Type1),
      );
      // Details are asked for by item id, whereas the icon and the amount go by `Type1`.
      UIScene.EasySetNormalClick(box, this, () =>
        g_game.message.Send(EGameEvent.ChallengeItemDetailsOpen, item.ID),
      );
    }
  }
}
