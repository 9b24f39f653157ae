/*
 * Runs the window in which a rookie camp is picked. The rows share one pending choice: a tap
 * replaces it and redraws the list, and only the confirm button hands it to the camps' data.
 * Closing the window in any other way leaves the previous camp in force.
 */
import { g_game } from "../../../game/globals";
import { UIController, UIScene } from "../../../game/manager/UIManager";
import type { Cell, Layout } from "../../../ui";
import type { CMarketTrainingCampus } from "../../data/market/CMarketTrainingCampus";
import { SEASONAL_CAMP } from "../../data/market/CRookieCamps";
import { EGameEvent } from "../../QGameEvent";
import { drawTick } from "../filters";
import { drawPromise, emblemOf, featuredCamp } from "./campDrawing";

type CampCell = Cell<"scene/market_tap03_list", "lst_camp">;

/**
 * Lets the user choose the rookie camp at which he draws new players. The server learns of the
 * choice with the next draw.
 */
export class UIMarketCampSelect extends UIController {
  readonly name = "UIMarketCampSelect";

  Initialize(): void {
    this.AddSceneEx("scene/market_tap03_list.scene", UIMarketCampSelectScene);
    this.On(EGameEvent.UIMarketCampSelectOpen, this.Open);
    this.On(EGameEvent.UIMarketCampSelectClose, this.Close);
  }
}

class UIMarketCampSelectScene extends UIScene<Layout<"scene/market_tap03_list">> {
  /**
   * The ticked camp, not yet in force. It may be undefined, and confirming then just closes the
   * window.
   */
  private _choice?: CMarketTrainingCampus;

  override OnInitialize(): void {
    this.ListUpdateCallback(this.ui.lst_camp, this._DrawRow);
    this.SetCloseFun(this.ui.btn_close, this, close);
    UIScene.EasySetNormalClick(this.ui.btn_ok, this, this._Confirm);
  }

  override OnOpen(): void {
    const { camps } = g_game.mgr_market;
    // When the window returns from the stack, a tick that wasn't confirmed yet is kept. Otherwise
    // it starts from the camp in force.
    if (!this._open_from_stack) this._choice = camps.GetLastTrainingCampus();
    this.ui.lst_camp.array = camps.ListOpenCampus();
  }

  private _DrawRow(cell: CampCell, _index: number, camp: CMarketTrainingCampus): void {
    const isSeasonal = camp.GetID() === SEASONAL_CAMP;
    const featured = isSeasonal ? featuredCamp() : undefined;
    // Compares objects and not ids, so the pending choice must be the same object that the list
    // holds.
    drawTick(cell.img_select, camp === this._choice);
    cell.img_icon.skin = camp.GetIcon();
    cell.lb_name.text = camp.GetName();
    cell.lb_desc.text = camp.GetDesc();
    cell.lb_num.text = String(camp.GetCost1());
    // Set on every drawing, also to false, because a list cell may have shown another camp before.
    cell.box_discount2.visible = featured !== undefined;
    if (featured) cell.img_up.skin = emblemOf(featured);
    drawPromise(cell, isSeasonal ? camp : undefined);
    UIScene.EasySetNormalClick(cell.btn_select, this, () => {
      this._choice = camp;
      // Redraws the rows, so that the tick also disappears from the camp chosen before.
      this.ui.lst_camp.refresh();
    });
  }

  private _Confirm(): void {
    if (this._choice) g_game.mgr_market.camps.SetLastTrainingCampus(this._choice);
    close();
  }
}

function close(): void {
  g_game.message.Send(EGameEvent.UIMarketCampSelectClose);
}
