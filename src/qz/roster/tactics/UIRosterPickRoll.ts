/*
 * Lists the pick-and-roll sets on offer and reports the chosen one by event. `_set_id` carries the
 * choice: opening sets it, a click on a cell changes it, and OK sends it with the save event
 * before closing. Cancel only closes, so a changed choice is dropped. Keeping the id is up to the
 * receiver of the save event.
 */
import { g_game, TR } from "../../../game/globals";
import { UIController, UIScene } from "../../../game/manager/UIManager";
import type { Cell, Layout } from "../../../ui";
import type { CZdbPickrollSet } from "../../../zdb/rows";
import { EGameEvent } from "../../QGameEvent";

type SetCell = Cell<"scene/gameteam_pickroll", "lst_player">;

const NAME_COLORS = { chosen: "#fd0e05", other: "#4c4c4c" };
/**
 * Pick-and-roll sets up to this id have a diagram of their own. The others use that of set 1, which
 * shows every run.
 */
const DRAWN_SETS = 4;

/** Chooses how the pick and roll is played. */
export class UIRosterPickRoll extends UIController<[opponentId: string, setId: number]> {
  readonly name = "UIRosterPickRoll";
  override readonly use_stack = false;

  Initialize(): void {
    this.AddSceneEx("scene/gameteam_pickroll.scene", UIRosterPickRollScene);
    this.On(EGameEvent.TeamRosterPickRollOpen, this.Open);
    this.On(EGameEvent.TeamRosterPickRollClose, this.Close);
  }
}

class UIRosterPickRollScene extends UIScene<Layout<"scene/gameteam_pickroll">> {
  private _set_id = 0;

  override OnInitialize(): void {
    const close = () => g_game.message.Send(EGameEvent.TeamRosterPickRollClose);
    this.ListUpdateCallback(this.ui.lst_player, this._DrawSet);
    this.SetCloseFun(this.ui.btn_cancel, this, close);
    UIScene.EasySetNormalClick(this.ui.btn_ok, this, () => {
      g_game.message.Send(EGameEvent.TeamRosterPickRollSave, this._set_id);
      close();
    });
  }

  override OnOpen(_opponentId: string, setId: number): void {
    // Set before the list is filled, because each cell compares its own id with this one when
    // drawn.
    this._set_id = setId;
    // If the current set isn't among these rows, no cell is marked, and OK sends its id back
    // unchanged.
    this.ui.lst_player.array = g_game.zdb.pickroll_set.rows.filter((row) => row.Open === 1);
  }

  private _DrawSet(cell: SetCell, _index: number, { Id, Name }: CZdbPickrollSet): void {
    const isChosen = Id === this._set_id;
    const name = cell.lb_name;
    name.text = TR(Name);
    name.color = isChosen ? NAME_COLORS.chosen : NAME_COLORS.other;
    // Set 3 shows `pickroll_3.png`, while set 7 shows `pickroll_1.png`.
    cell.img_play.skin = `ui/teammanager/pickroll_${Id <= DRAWN_SETS ? Id : 1}.png`;
    cell.spt_chosen.visible = isChosen;
    UIScene.EasySetNormalClick(cell, this, () => {
      this._set_id = Id;
      // Redraws the list, so that the former choice loses its mark and red name as the new one
      // gains them.
      this.ui.lst_player.refresh();
    });
  }
}
