/*
 * Shows one of three boxes for the page's player: retirement, auction or the list of operations.
 * `RefreshUI` picks the box, and the bid helper runs the auction panel, whose timer is started
 * only for the shown page. The rows of the list take their look, their check and their action from
 * the `OPERATIONS` table.
 */
import { TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import { EColorType } from "../../utils/EColorType";
import { CMarketPlayerBidHelper } from "../market/CMarketPlayerBidHelper";
import { EGameEvent } from "../QGameEvent";
import { type EContractOperation, OPERATIONS, operationsFor } from "./contractOperations";
import { retirementDate } from "./history/careerTexts";
import { EPageSet, PlayerPageScene } from "./PlayerPageScene";

type OperationCell = Cell<"scene/basketballer_tap04", "lst_operate">;

/** What the club may do with a player, his auction while he is on sale, or the day he retired. */
export class UITeamPlayersContractScene extends PlayerPageScene<
  Layout<"scene/basketballer_tap04">
> {
  /**
   * Created in `OnInitialize`, as it needs the scene's controls; until then the optional calls on
   * it do nothing.
   */
  private _bid_helper?: CMarketPlayerBidHelper;

  override OnInitialize(): void {
    this._bid_helper = new CMarketPlayerBidHelper(this.ui);
    this.ListUpdateCallback(this.ui.lst_operate, this._DrawOperation);
    this.On(EGameEvent.TeamPlayerBidRefresh, () => this._bid_helper?.RefreshBidInfo());
  }

  /** A covered window could not be closed at the auction's end, so its panel rests meanwhile. */
  override OnClose(): void {
    // Stops the timer only. The auction itself is dropped by `Clear`.
    this._bid_helper?.StopTimer();
  }

  Clear(): void {
    this._bid_helper?.Clear();
  }

  RefreshUI(): void {
    const { ui, player } = this;
    // Retirement wins over a sale: a retired player is never treated as on sale, whatever
    // `IsInSell` says.
    const isRetired = player !== undefined && (player.IsFame() || player.isTrainer);
    const isOnSale = !isRetired && player?.IsInSell() === true;
    // Comes before the check for a missing player, so that the former player's auction is dropped
    // even when the page has become empty. The boxes then keep their last visibility.
    if (!isOnSale) this.Clear();
    if (!player) return;
    ui.box_retired.visible = isRetired;
    ui.box_bid.visible = isOnSale;
    ui.box_btn_list.visible = !isRetired && !isOnSale;
    if (isRetired) {
      const key = player.IsCandidate()
        ? "Hall_of_fame_retired_time"
        : "Player_history_hall_of_fame";
      ui.lb_retired.text = TR(key, retirementDate(player));
    } else if (isOnSale) {
      this._bid_helper?.Show(player);
      // The neighbours are drawn so as to slide in, but only the shown auction is followed.
      if (this.index === EPageSet.Shown) this._bid_helper?.StartTimer();
    } else {
      ui.lst_operate.array = operationsFor(player);
    }
  }

  private _DrawOperation(cell: OperationCell, _index: number, kind: EContractOperation): void {
    const { player } = this;
    if (!player) return;
    const { buttonKey, picture, isLoss, check, press } = OPERATIONS[kind];
    // The check runs each time the row is drawn, so its text and state are as fresh as the last
    // refresh of the list.
    const { allowed, text } = check(player);
    const tint = isLoss ? EColorType.white_red_color : EColorType.white_bule_light_color;
    cell.gray = !allowed;
    cell.img_picture.skin = picture;
    cell.lb_desc.text = text;
    cell.img_operate.skin = isLoss ? "ui/basic/itembg_4_r.png" : "ui/basic/itembg_4_b.png";
    cell.lb_operate.text = TR(buttonKey);
    // The red or blue tint is only for a permitted operation; a refused one gets white text in a
    // grey cell.
    cell.lb_operate.color = (allowed ? tint : EColorType.White).hexColorStr();
    // The handler keeps the player the row was drawn for, even if the page moves on to another. It
    // is set for refused operations too, as `allowed` only changes the look here.
    UIScene.EasySetNormalClick(cell.btn_operate, this, () => press(player));
  }
}
