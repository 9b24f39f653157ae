/*
 * The controller opens the growth fund scene through a wait on the recharge manager, and the scene
 * draws everything from the fund data held by the activity manager. Buying and claiming only send
 * requests; the screen changes when ACTIVITY_REFRESH or ActivityGrowthGetAward arrives. The first
 * rebuilds the button and the list, the second refreshes the rows in place and shows the diamonds.
 */
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import type { CGrowthFundAward } from "../data/activities/CGrowthFundData";
import { EGameEvent } from "../QGameEvent";

type LevelCell = Cell<"scene/activity_growthfund", "lst_player">;

/** The last row of the list, which has no award. */
const FOOTER = undefined;

/** Sells the growth fund, and pays it out level by level. */
export class UIActivityGrowthFund extends UIController {
  readonly name = "UIActivityGrowthFund";

  Initialize(): void {
    this.AddSceneEx("scene/activity_growthfund.scene", UIActivityGrowthFundScene);
    this.OnWaitOpen(EGameEvent.ActivityGrowthFundOpen, g_game, g_game.RequestGameData, [
      g_game.mgr_recharge,
    ]);
    this.On(EGameEvent.ActivityGrowthFundClose, this.Close);
  }
}

class UIActivityGrowthFundScene extends UIScene<Layout<"scene/activity_growthfund">> {
  private readonly _fund = g_game.mgr_activity.growth_fund_data;

  override OnInitialize(): void {
    const { btn_close, btn_ok, lst_player } = this.ui;
    this.SetCloseFun(btn_close, this, () =>
      g_game.message.Send(EGameEvent.ActivityGrowthFundClose),
    );
    UIScene.EasySetNormalClick(btn_ok, this, () =>
      g_game.mgr_recharge.SendBuyProduct(this._fund.GetProduct()),
    );
    this.ListUpdateCallback(lst_player, this._DrawLevel);
    this.On(EGameEvent.ActivityGrowthGetAward, this._OnAward);
    this.On(EGameEvent.ACTIVITY_REFRESH, this._Draw);
  }

  override OnOpen(): void {
    this._Draw();
  }

  private _Draw(): void {
    const { btn_ok, lb_received, lst_player } = this.ui;
    const { _fund: fund } = this;
    const price = fund.GetProduct()?.GetPriceLocalString() ?? "";
    btn_ok.label = `${price} ${TR("Activity_growth_funds_buy1")}`;
    btn_ok.visible = !fund.is_recharge;
    lb_received.visible = fund.is_recharge;
    // The footer must be added after the filter, which would drop it along with the empty entries.
    // Three awards thus give four rows.
    lst_player.array = [...fund.arr_award.filter(Boolean), FOOTER];
  }

  private _DrawLevel(cell: LevelCell, _index: number, award: CGrowthFundAward | undefined): void {
    const isReceived = award?.had_get_award ?? false;
    // Received wins over claimable, so at most one of `lb_received`, `box_receive` and
    // `box_reward` is visible. An award with neither flag set shows `box_reward`.
    const isClaimable = !isReceived && (award?.count_get_award ?? false);
    cell.box_level.visible = award !== FOOTER;
    cell.lb_received.visible = isReceived;
    cell.box_receive.visible = isClaimable;
    cell.box_reward.visible = award !== FOOTER && !isReceived && !isClaimable;
    cell.lb_note.text = award ? "" : TR("Activity_growth_funds_button_tip");
    cell.lb_name.text = award ? TR(`Activity_growth_funds_button${award.league_level}`) : "";
    // The footer needs nothing more: its level, receive and reward boxes are hidden above.
    if (!award) return;

    cell.lb_level.text = g_game.tools.GetLeagueLevelShow(award.league_level);
    for (const box of [cell.box_receive, cell.box_reward]) {
      box.lb_val.text = g_game.tools.FormatNumber(award.diamond);
    }
    UIScene.EasySetNormalClick(cell.box_receive, this, () =>
      this._fund.SendGetActivityBonus(award.league_level),
    );
  }

  private _OnAward({ diamond }: CGrowthFundAward): void {
    // The rows read the flags from the award objects again, so a refresh is enough and the array
    // stays as it is.
    this.ui.lst_player.refresh();
    g_game.MessageBoxAward({ diamond });
  }
}
