/*
 * Shows which parts of a price the club cannot pay and keeps that list in step with its balances.
 * The controller opens the scene with the whole price; the scene stores it and filters it again on
 * each balance event, so gaining currency shortens the list. Closing goes out as a message, which
 * the controller answers.
 */
import { g_game } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import type { MedalCost } from "../data/medals/medalCosts";
import { EGameEvent } from "../QGameEvent";
import { BALANCE_EVENTS, drawCostItems, isLacking } from "./costItems";

/** Lists those items of a medal's price that the club is short of. */
export class UIResourceNotEnough extends UIController<[costs: MedalCost[]]> {
  readonly name = "UIResourceNotEnough";
  override readonly use_stack = false;

  Initialize(): void {
    this.AddSceneEx("scene/messagebox_skillresources.scene", UIResourceNotEnoughScene);
    this.On(EGameEvent.ResourceNotEnoughOpen, this.Open);
    this.On(EGameEvent.ResourceNotEnoughClose, this.Close);
  }
}

class UIResourceNotEnoughScene extends UIScene<Layout<"scene/messagebox_skillresources">> {
  private _costs: MedalCost[] = [];

  override OnInitialize(): void {
    this.SetCloseFun(this.ui.btn_ok, this, this._OnCloseClick);
    for (const event of BALANCE_EVENTS) this.On(event, this._Draw);
  }

  override OnOpen(costs: MedalCost[]): void {
    this._costs = costs;
    this._Draw();
  }

  override OnReOpen(costs: MedalCost[]): void {
    this.OnOpen(costs);
  }

  private _Draw(): void {
    const boxes = [this.ui.box_item0, this.ui.box_item1, this.ui.box_item2];
    const lacking = this._costs.filter(isLacking);
    // Closes by itself once nothing is lacking, and also when more items are lacking than there
    // are boxes. A single item is put at index 1, as [undefined, item], so `box_item1` shows it
    // and the outer two are hidden.
    if (lacking.length === 0 || lacking.length > boxes.length) this._OnCloseClick();
    else drawCostItems(boxes, lacking.length === 1 ? [undefined, ...lacking] : lacking);
  }

  private _OnCloseClick(): void {
    g_game.message.Send(EGameEvent.ResourceNotEnoughClose);
  }
}
