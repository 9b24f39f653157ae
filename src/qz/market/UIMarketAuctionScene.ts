/*
 * Lists the players on auction in one tab of the market's window. The scene builds the list
 * helper, fills the cells and passes events on, while the helper picks the entries, writes the
 * count and switches the buttons. MarketRefresh and MarketRefreshAuction both end in the helper's
 * Refresh. What the list holds depends on how far the club has come: sham lots in the welcome
 * guide, then the open lots of the first market, then the real market. The helper exists only
 * after OnInitialize, so earlier calls from the window do nothing.
 */
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import { EGuideIndex } from "../data/guide/EGuideIndex";
import type { CMarketPlayerInfo } from "../data/market/CMarketPlayerInfo";
import {
  ETransferMarketFilterType as Flag,
  EMarketBidListOpenType as Kind,
  ETransferMarketSortType as Sort,
} from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { CMarketNormalHelper } from "./CMarketNormalHelper";
import { CMarketPlayerFilterHelper } from "./filters";
import { LotsTabScene } from "./LotsTabScene";
import { CMarketAuctionPlayerHelper } from "./rows";

type Page = Layout<"scene/market_tap01">;

/** The step of the welcome guide that leads out of the market, once its sham auction is won. */
const LEAVING_STEP = 4;

/** The players on sale. */
export class UIMarketAuctionScene extends LotsTabScene<Page, CMarketAuctionListHelper> {
  override OnInitialize(): void {
    const rows = new CMarketAuctionPlayerHelper();
    this._page = new CMarketAuctionListHelper(this.ui);
    this.ListUpdateCallback(
      this.ui.lst_player,
      (cell: Cell<"scene/market_tap01", "lst_player">, _index, entry: CMarketPlayerInfo) =>
        rows.UpdateCellFromData(cell, entry),
    );
    this.On(EGameEvent.MarketRefresh, this.RefreshPlayerList);
    this.On(EGameEvent.MarketRefreshAuction, this.RefreshPlayerList);
  }

  RefreshPlayerList(): void {
    this._page?.Refresh();
  }

  /**
   * UIMarketMain calls this even while the tab's scene isn't loaded. The value is then dropped, as
   * there is no filter yet to take it.
   */
  OnAttrValueUpdate(value: number): void {
    this._page?.filter_helper.AttrValueUpdate(value);
  }
}

class CMarketAuctionListHelper extends CMarketNormalHelper<Page, CMarketPlayerInfo> {
  /**
   * Field initializers run after super() has returned, so `this.ui` is set here, but the base
   * constructor can't use this filter yet.
   */
  readonly filter_helper = new CMarketPlayerFilterHelper(this.ui, EGameEvent.MarketRefreshAuction);

  constructor(ui: Page) {
    super(ui, EGameEvent.MarketRefreshAuction);
    const heads = this.sort_helper;
    heads.AddSortHead(ui.box_title_time, Sort.TimeUp, "transfer_title_bid_deadline");
    heads.AddSortHead(ui.box_title_offer, Sort.PriceDown, "transfer_title_current_bid", true);
    heads.AddSortHead(ui.box_title_star, Sort.PotentialDown, "common_player_quality", true);
    heads.AddSortHead(ui.box_title_age, Sort.AgeUp, "common_player_age");
    heads.InitSelect(Sort.TimeUp);
    UIScene.EasySetNormalClick(ui.btn_my_bid, this, _OnListBtnClick, [Kind.MyBid]);
    UIScene.EasySetNormalClick(ui.btn_my_sign, this, _OnListBtnClick, [Kind.MyMark]);
    UIScene.EasySetNormalClick(ui.btn_my_player, this, _OnListBtnClick, [Kind.MyPlayer]);
  }

  protected _ListEntries(): CMarketPlayerInfo[] {
    const market = g_game.mgr_market;
    const { first_market } = market;
    const { mgr_guide } = g_game;
    const guide = EGuideIndex.WelcomeTransferMarket;
    // Until step 4 starts, the sham lots replace the whole list, and neither the sorting nor the
    // filter touches them. At step 3 the guide has started but step 4 hasn't, so they are shown;
    // from step 4 on, the code goes on to the market's own lots.
    if (mgr_guide.IsStarted(guide) && !mgr_guide.IsStarted(guide, LEAVING_STEP)) {
      return first_market.GetWelcomeFakeMarketPlayer();
    }
    const mask = Flag.Other | Flag.NotTimeOut | this.filter_helper.GetPosFilter();
    const { arr_type, arr_value } = this.filter_helper.GetAttrFilterTypeAndValueArray();
    const lots = market.ListSellPlayers(this.sort_helper.CurrentSort, mask, arr_type, arr_value);
    if (market.CheckOpenReallyTransferMarket()) return lots;
    // Before the real market opens, a lot is listed only if the first market calls it "open".
    return lots.filter((lot) => first_market.GetVisible(lot.playerId) === "open");
  }

  protected _RefreshCountLabel(): void {
    const { lb_player_count: count, lb_no_player_tips: note } = this.ui;
    const market = g_game.mgr_market;
    // Asks about the market as a whole, not about the filtered list. With 12 lots of which the
    // filter passes none, this is true, the count reads 0 and the note says that nothing matches.
    const hasLots = market.HavePlayerInTransferMarket();
    if (!market.IsOpen()) {
      this._DrawClosed(!hasLots);
      return;
    }
    count.text = TR("transfer_player_number", this.arr_player.length);
    // The first market's lots arrive only a moment after the window has opened. Until then, an
    // empty list doesn't mean that all are sold.
    const isKnown = hasLots || market.CheckOpenReallyTransferMarket();
    note.text = TR(hasLots ? "transfer_no_match" : "transfer_sold_out");
    note.visible = isKnown && this.arr_player.length === 0;
  }

  protected _RefreshOtherBtn(): void {
    const { ui } = this;
    const market = g_game.mgr_market;
    const hasAny = (mask: number) => market.ListByFlags(mask).length > 0;
    // In the real market, ended auctions count too, also those from the history, because the list
    // of bids shows that history. Before that, only running bids enable the button.
    const hasBids = market.CheckOpenReallyTransferMarket()
      ? hasAny(Flag.Bid) || market.bided.GetVisibleTblBided().length > 0
      : hasAny(Flag.Bid | Flag.NotTimeOut);
    ui.btn_my_bid.disabled = !hasBids;
    ui.btn_my_sign.disabled = !hasAny(Flag.Marked | Flag.NotTimeOut);
    ui.btn_my_player.disabled = !hasAny(Flag.Mine);
  }

  protected _FastTimer(): void {
    const market = g_game.mgr_market;
    // Passes no sorting or filter, so lots that the user has filtered out are kept up to date as
    // well. The first market has its own request, whose callback redraws the tab through
    // MarketRefreshAuction.
    if (market.ListsRealLots()) market.SendSynPlayerMarketInfo(market.ListSellPlayers(), false);
    else market.SendSynFirstMarket(refreshAuction);
  }
}

/**
 * The kind travels with the event to UIMarketBidList, which chooses its title and its filter by
 * it.
 */
function _OnListBtnClick(kind: Kind): void {
  g_game.message.Send(EGameEvent.MarketOpenBidList, kind);
}

function refreshAuction(): void {
  g_game.message.Send(EGameEvent.MarketRefreshAuction);
}
