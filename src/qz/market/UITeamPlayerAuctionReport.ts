/*
 * Runs the small window in which a user reports an auction. The controller opens and closes the
 * scene through two game events, and OnOpen hands the player's id and the bid flag to it. A
 * countdown keeps redrawing the waiting time, which is worked out from a next_report_time held in
 * the shared role data, so the wait outlasts the window.
 */
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import { ZParameterIndex } from "../../parameter_def";
import type { Layout } from "../../ui";
import { SECONDS_PER_MINUTE } from "../common/durations";
import { EGameEvent } from "../QGameEvent";

const DEFAULT_PAUSE = 600;

/** Reports a suspicious auction, at most once in a while. */
export class UITeamPlayerAuctionReport extends UIController<[playerId: string, hasBid: boolean]> {
  readonly name = "UITeamPlayerAuctionReport";
  override readonly use_stack = false;

  Initialize(): void {
    const file = "scene/basketballer_tap04_bidlist_transaction.scene";
    this.AddSceneEx(file, UITeamPlayerAuctionReportScene);
    this.On(EGameEvent.TeamPlayerReportOpen, this.Open);
    this.On(EGameEvent.TeamPlayerReportClose, this.Close);
  }
}

class UITeamPlayerAuctionReportScene extends UIScene<
  Layout<"scene/basketballer_tap04_bidlist_transaction">
> {
  private _has_bid = false;

  override OnInitialize(): void {
    this.SetCloseFun(this.ui.btn_cancel, this, () =>
      g_game.message.Send(EGameEvent.TeamPlayerReportClose),
    );
  }

  override OnOpen(playerId: string, hasBid: boolean): void {
    // Stored before the countdown starts, because _RefreshWait reads it to decide whether the
    // button works.
    this._has_bid = hasBid;
    UIScene.EasySetNormalClick(this.ui.btn_confirm, this, this._Report, [playerId]);
    this.StartCountdown(this._RefreshWait);
  }

  private _RefreshWait(): void {
    const { rlb_tip, btn_confirm } = this.ui;
    const wait = g_game.mgr_role_info.next_report_time - g_game.GetServerTime();
    btn_confirm.disabled = wait > 0 || !this._has_bid;
    rlb_tip.visible = wait > 0;
    // The old text may stay in the label, as the line above has already hidden it.
    if (wait <= 0) return;
    const parts = [wait / SECONDS_PER_MINUTE, wait % SECONDS_PER_MINUTE];
    rlb_tip.text = g_game.tools.FormatTime("Report_tips1", undefined, ...parts);
  }

  private _Report(playerId: string): void {
    const thank = () => {
      this._RefreshWait();
      Application.MessageBoxOk("", TR("Report_tips3"));
    };
    // In this branch next_report_time isn't touched here, and the thanks wait until
    // SendMarketReport calls back.
    if (g_game.mgr_market.CheckOpenReallyTransferMarket()) {
      g_game.mgr_market.SendMarketReport(playerId, thank);
      return;
    }
    // The server doesn't know the first market's auctions, so no report is sent about them.
    const pause = g_game.GetParamVal(ZParameterIndex.TLP_MARKET_REPORT_INTERVAL) || DEFAULT_PAUSE;
    // Moves the shared time first, so that the redraw inside thank() already disables the button.
    // A parameter of 0 counts as unset and gives the default pause.
    g_game.mgr_role_info.next_report_time = g_game.GetServerTime() + pause;
    thank();
  }
}
