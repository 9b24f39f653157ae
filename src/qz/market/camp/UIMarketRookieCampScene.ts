/*
 * Runs the tab that lists the waiting rookies above the box for drawing new ones. The sort heads
 * and the filter announce changes by events, upon which _List rebuilds the rows from the camps'
 * data. Drawing rookies goes through CampBuyBox, which calls back with the new ones so that they
 * can be listed and scrolled to. A countdown updates only the times, without rebuilding the list.
 */
import { g_game, TR } from "../../../game/globals";
import { UIScene } from "../../../game/manager/UIManager";
import type { Cell, Layout } from "../../../ui";
import type { CMarketPlayerInfo } from "../../data/market/CMarketPlayerInfo";
import { promptCampusUp } from "../../prompt/marketPrompts";
import { PromptGroup } from "../../prompt/PromptGroup";
import {
  EPlayerTab,
  ETransferMarketFilterType as Flag,
  ETransferMarketSortType as Sort,
} from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { drawFace } from "../../tools/avatars";
import { drawFlag } from "../../tools/flags";
import { CMarketSortHeadMgr } from "../CMarketSortHead";
import { CMarketPlayerFilterHelper } from "../filters";
import type { MarketTab } from "../MarketTab";
import { drawTimeLeft } from "../rows";
import { CampBuyBox } from "./CampBuyBox";

type RookieCell = Cell<"scene/market_tap03", "lst_player">;

const WAITING = Flag.Mine | Flag.NotSell;
/** Above this number of rookies, the tab points out the button that sells or releases many. */
const FEW_ROOKIES = 4;

/** The rookies who wait to be signed and, below them, the camp at which the club can draw more. */
export class UIMarketRookieCampScene
  extends UIScene<Layout<"scene/market_tap03">>
  implements MarketTab
{
  private readonly _heads = new CMarketSortHeadMgr(EGameEvent.MarketCampRefresh, { forgets: true });
  /**
   * Created in OnInitialize along with the buy box, which is why both are optional and used with a
   * guard.
   */
  private _filter?: CMarketPlayerFilterHelper;
  private _buy_box?: CampBuyBox;
  /**
   * The rows as last listed, in the list's order. RefreshTime finds a rookie's cell by his index
   * here, so this must change together with the list's array.
   */
  private _rookies: CMarketPlayerInfo[] = [];
  /** Drawn since the user last opened the filter, and listed even if they don't fit it. */
  private _drawn: CMarketPlayerInfo[] = [];

  override OnInitialize(): void {
    const { ui, _heads: heads } = this;
    const { MarketRefreshCamp, MarketCampSetFilterAttr } = EGameEvent;
    heads.AddSortHead(ui.box_title_age, Sort.AgeUp, "common_player_age");
    heads.AddSortHead(ui.box_title_star, Sort.PotentialDown, "common_player_quality", true);
    heads.AddSortHead(ui.box_title_price, Sort.PriceDown, "common_player_salary", true);
    heads.AddSortHead(ui.box_title_time, Sort.TimeUp, "transfer_title_bid_deadline");
    heads.InitSelect(Sort.TimeUp);
    this._filter = new CMarketPlayerFilterHelper(ui, MarketRefreshCamp, MarketCampSetFilterAttr);
    this._buy_box = new CampBuyBox(ui, (drawn) => this._ShowDrawn(drawn));
    new PromptGroup().AddToCorner(promptCampusUp, ui.box_buy);

    this.ListUpdateCallback(ui.lst_player, this._DrawRow);
    UIScene.EasySetNormalClick(ui.btn_filter, this, this._OpenFilter);
    UIScene.EasySetNormalClick(ui.btn_sell_all, this, () =>
      g_game.message.Send(EGameEvent.UIMarketRookieCampSellOpen),
    );
    // A changed filter affects the rows alone, while the two events below also redraw the buy box.
    this.On(MarketRefreshCamp, this._List);
    this.On(EGameEvent.MarketCampRefresh, this.RefreshUI);
    this.On(EGameEvent.MarketRefresh, this.RefreshUI);
  }

  override OnOpen(): void {
    // The heads and the filter come first, because the listing in RefreshUI reads the sort and the
    // filter from them.
    this._heads.Refresh();
    this._filter?.Refresh();
    this.RefreshUI();
    this.StartCountdown(this.RefreshTime);
  }

  override OnClose(): void {
    // Closes an open info box, which also ends its dismissal.
    this._buy_box?.ShowInfo(undefined);
  }

  RefreshUI(): void {
    this._List();
    this._buy_box?.Refresh();
  }

  RefreshTime(): void {
    for (const [index, rookie] of this._rookies.entries()) {
      const cell = this.ui.lst_player.getCell(index) as RookieCell | undefined;
      // A row may have no cell at the moment, and is then skipped.
      if (cell) drawTimeLeft(cell.lb_time, rookie);
    }
    this._buy_box?.RefreshTime();
  }

  OnAttrValueUpdate(value: number): void {
    this._filter?.AttrValueUpdate(value);
  }

  Clear(): void {
    this._drawn = [];
    this._filter?.Clear();
    this._filter?.ChangeFilterState(false);
  }

  private _OpenFilter(): void {
    // From here on, the rookies drawn earlier have to fit the filter like the others.
    this._drawn = [];
    this._filter?.ChangeFilterState(true);
  }

  /** Lists the new rookies, and scrolls to the first of them. */
  private _ShowDrawn(drawn: CMarketPlayerInfo[]): void {
    // Added before the listing, or a filter that doesn't fit them would leave them out.
    this._drawn.push(...drawn);
    this._List();
    // Searched only after _List has rebuilt the rows. The result is the first new rookie in the
    // current sort order, not the first one drawn, and -1 means that none is listed.
    const first = this._rookies.findIndex((rookie) => drawn.includes(rookie));
    if (first >= 0) this.ui.lst_player.scrollTo(first);
  }

  private _List(): void {
    if (!this._filter) return;
    const { lst_player, lb_content, img_sellall } = this.ui;
    const sort = this._heads.CurrentSort;
    const mask = WAITING | this._filter.GetPosFilter();
    const { arr_type, arr_value } = this._filter.GetAttrFilterTypeAndValueArray();
    const { camps } = g_game.mgr_market;
    // The same sort is used for both calls, but only the second applies the position and attribute
    // filters.
    const waiting = camps.ListTrainingPlayers(sort, WAITING);
    const fitting = camps.ListTrainingPlayers(sort, mask, arr_type, arr_value);
    // Starts from the waiting rookies, which keeps their order and drops drawn ones who no longer
    // wait. If A, B, C and D wait, A and C fit, and D was just drawn, the list shows A, C and D.
    this._rookies = waiting.filter((it) => fitting.includes(it) || this._drawn.includes(it));
    lst_player.array = this._rookies;
    // Tells two kinds of empty list apart: rookies wait but none fits the filter, or none waits at
    // all.
    lb_content.text = TR(waiting.length > 0 ? "Draft_no_match_campus" : "Draft_no_report_campus");
    lb_content.visible = this._rookies.length === 0;
    // Four listed rookies don't show the mark, five do. Those hidden by the filter aren't counted.
    img_sellall.visible = this._rookies.length > FEW_ROOKIES;
  }

  private _DrawRow(cell: RookieCell, _index: number, rookie: CMarketPlayerInfo): void {
    const { tools } = g_game;
    drawFace(cell.box_face, rookie.playerFace);
    tools.DrawPlayerAdvantageByPos(rookie.pos1, rookie.pos2, cell.lb_pos1, cell.lb_pos2);
    tools.DrawPlayerStarByValue(rookie.overall, rookie.potential, cell.lst_star);
    drawFlag(rookie.playerNational, cell.spt_country, cell.lb_name);
    drawTimeLeft(cell.lb_time, rookie);
    cell.lb_name.text = rookie.playerName;
    cell.lb_overall.text = String(rookie.overall);
    // Rounded down, so an age of 19.8 is shown as 19.
    cell.lb_age.text = String(Math.floor(rookie.playerAge));
    cell.lb_num.text = g_game.tools.FormatNumber(rookie.playerSalary);
    UIScene.EasySetNormalClick(cell.btn_player, this, openContract, [rookie.playerId]);
  }
}

function openContract(id: string): void {
  // Looked up by id at the tap, as the rookie may have left the camp since the row was drawn. In
  // that case nothing opens.
  const rookie = g_game.mgr_market.camps.GetListTrainingPlayer(id);
  if (rookie) g_game.message.Send(EGameEvent.TeamPlayersOpen, [rookie], 0, EPlayerTab.Contract, 1);
}
