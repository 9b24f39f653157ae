import type { List } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import type { CMarketPlayerInfo } from "../data/market/CMarketPlayerInfo";
import { ETransferMarketSortType } from "../QGameEnum";
import { CMarketSortHeadMgr, type PlainEvent } from "./CMarketSortHead";
import type { CMarketPlayerPosFilter } from "./filters";
import { drawTimeLeft, type LotCell } from "./rows";

type PageControls = Pick<
  Layout<"scene/market_tap01">,
  "btn_filter" | "btn_up" | "btn_down" | "btn_top" | "lb_player_count" | "lb_no_player_tips"
> & { lst_player: List };

enum EMarketPageMove {
  Up = 0,
  Down = 1,
  Top = 2,
}

const FAST_MS = 1000;
const SLOW_MS = 60_000;

/** A tab of auctions: its list with sortable columns, the filter, the paging and two timers. */
export abstract class CMarketNormalHelper<
  Controls extends PageControls,
  Entry extends CMarketPlayerInfo,
> {
  abstract readonly filter_helper: CMarketPlayerPosFilter;
  protected readonly sort_helper: CMarketSortHeadMgr;
  protected arr_player: Entry[] = [];
  private _is_close = true;

  constructor(
    protected readonly ui: Controls,
    refreshEvent: PlainEvent,
  ) {
    this.sort_helper = new CMarketSortHeadMgr(refreshEvent);
    UIScene.EasySetNormalClick(ui.btn_filter, this, () =>
      this.filter_helper.ChangeFilterState(true),
    );
    UIScene.EasySetNormalClick(ui.btn_top, this, this._Move, [EMarketPageMove.Top]);
    UIScene.EasySetNormalClick(ui.btn_up, this, this._Move, [EMarketPageMove.Up]);
    UIScene.EasySetNormalClick(ui.btn_down, this, this._Move, [EMarketPageMove.Down]);
  }

  protected abstract _ListEntries(): Entry[];
  protected abstract _RefreshCountLabel(): void;
  protected abstract _RefreshOtherBtn(): void;
  /** Brings the lots up to date. */
  protected abstract _FastTimer(): void;

  OnOpen(isBack: boolean): void {
    if (!isBack) this.filter_helper.ChangeFilterState(false);
    this.sort_helper.Refresh();
    this.filter_helper.Refresh();
  }

  /** Keeps the scroll position. */
  Refresh(): void {
    this.ui.lst_player.array = this.arr_player = this._ListEntries();
    this._RefreshCountLabel();
    this._RefreshOtherBtn();
  }

  StartTimer(): void {
    if (!this._is_close) return;
    this._is_close = false;
    g_game.timer.Loop(FAST_MS, this, this._OnSecond);
    g_game.timer.Loop(SLOW_MS, this, this.Refresh);
    this._OnSecond();
  }

  StopTimer(): void {
    this._is_close = true;
    g_game.timer.ClearAll(this);
  }

  Clear(): void {
    this.filter_helper.Clear();
    this.sort_helper.Reset(ETransferMarketSortType.TimeUp);
    this.ui.lst_player.scrollTo(0);
    this.StopTimer();
  }

  /** Says that the market is closed, for players and coaches alike: both markets close together. */
  protected _DrawClosed(isEmpty: boolean): void {
    const { lb_player_count: count, lb_no_player_tips: note } = this.ui;
    count.text = TR("transfer_tips_market_closed");
    note.text = TR("main_nomatch_tips_seasonend", g_game.mgr_market.GetCloseTime());
    note.visible = isEmpty;
  }

  private _Move(move: EMarketPageMove): void {
    const { scrollBar, height } = this.ui.lst_player;
    scrollBar.stopScroll();
    if (move === EMarketPageMove.Top) scrollBar.value = 0;
    else scrollBar.value += move === EMarketPageMove.Up ? -height : height;
  }

  /**
   * Redraws the time left, as nothing else in a row changes by itself. Also updates the buttons
   * that open the club's own lists, as a list may become empty when an auction ends.
   */
  private _OnSecond(): void {
    for (const cell of this.ui.lst_player.cells) {
      if (cell.visible) drawTimeLeft((cell as LotCell).lb_time, cell.dataSource as Entry);
    }
    this._RefreshOtherBtn();
    this._FastTimer();
  }
}
