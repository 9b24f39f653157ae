import { TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import { EColorType } from "../../utils/EColorType";
import { CMarketPlayerBidHelper } from "../market/CMarketPlayerBidHelper";
import { EPlayerTab } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { type EContractOperation, OPERATIONS, operationsFor } from "./contractOperations";
import { retirementText } from "./history/careerTexts";
import { EPageSet, PlayerPageScene } from "./PlayerPageScene";

type OperationCell = Cell<"scene/basketballer_tap04", "lst_operate">;

/** What the club may do with a player, his auction while he is on sale, or the day he retired. */
export class UITeamPlayersContractScene extends PlayerPageScene<
  Layout<"scene/basketballer_tap04">
> {
  private _bid_helper?: CMarketPlayerBidHelper;

  override OnInitialize(): void {
    this._bid_helper = new CMarketPlayerBidHelper(this.ui);
    this.ListUpdateCallback(this.ui.lst_operate, this._DrawOperation);
    this.On(EGameEvent.TeamPlayerBidRefresh, () => this._bid_helper?.RefreshBidInfo());
    this.On(EGameEvent.TeamPlayerChangeTab, this._FollowAuction);
  }

  /** Stops following the auction while covered, as the auction's end would close the window. */
  override OnClose(): void {
    this._bid_helper?.StopTimer();
  }

  Clear(): void {
    this._bid_helper?.Clear();
  }

  RefreshUI(): void {
    const { ui, player } = this;
    const isRetired = player?.isRetired ?? false;
    // Another club's player is shown here only for his auction. Its end closes the window.
    const isAtAuction = !isRetired && (player?.IsInSell() || player?.GetIsSelfPlayer() === false);
    if (!isAtAuction) this.Clear();
    if (!player) return;
    ui.box_retired.visible = isRetired;
    ui.box_bid.visible = isAtAuction;
    ui.box_btn_list.visible = !isRetired && !isAtAuction;
    if (isRetired) {
      ui.lb_retired.text = retirementText(player);
    } else if (isAtAuction) {
      this._bid_helper?.Show(player);
      this._FollowAuction();
    } else {
      ui.lst_operate.array = operationsFor(player);
    }
  }

  /** Follows only the shown player's auction, not those of the neighbours that can slide in. */
  private _FollowAuction(tab = this.source.GetCurTabIndex()): void {
    const isShown = this.index === EPageSet.Shown && tab === EPlayerTab.Contract;
    if (isShown) this._bid_helper?.StartTimer();
    else this._bid_helper?.StopTimer();
  }

  private _DrawOperation(cell: OperationCell, _index: number, kind: EContractOperation): void {
    const { player } = this;
    if (!player) return;
    const { buttonKey, picture, isLoss, check, press } = OPERATIONS[kind];
    const { allowed, text } = check(player);
    const tint = isLoss ? EColorType.white_red_color : EColorType.white_bule_light_color;
    cell.gray = !allowed;
    cell.img_picture.skin = picture;
    cell.lb_desc.text = text;
    cell.img_operate.skin = isLoss ? "ui/basic/itembg_4_r.png" : "ui/basic/itembg_4_b.png";
    cell.lb_operate.text = TR(buttonKey);
    cell.lb_operate.color = (allowed ? tint : EColorType.White).hexColorStr();
    UIScene.EasySetNormalClick(cell.btn_operate, this, () => press(player));
  }
}
