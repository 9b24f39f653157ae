import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import type { AnyMarket } from "../data/market/AuctionMarket";
import type { CMarketPlayerInfo } from "../data/market/CMarketPlayerInfo";
import type { CMarketTrainer } from "../data/market/CMarketTrainer";
import { ETransferMarketFilterType as Flag, EMarketBidListOpenType as Kind } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { CMarketBidListPlayerHelper, CMarketBidListTrainerHelper } from "./bidListRows";

type PlayerList = Layout<"scene/market_tap01_bidlist">;
type CoachList = Layout<"scene/market_tap02_bidlist">;

const BIDS = { titleKey: "transfer_tab_my_bid", flag: Flag.Bid };
const MARKS = { titleKey: "transfer_mybiaoji", flag: Flag.Marked };
const LISTS = {
  [Kind.MyPlayer]: { titleKey: "transfer_tab_my_player", flag: Flag.Mine },
  [Kind.MyMark]: MARKS,
  [Kind.MyBid]: BIDS,
  [Kind.MyMarkTrainer]: MARKS,
  [Kind.MyBidTrainer]: BIDS,
};
const WIN_CHECK_MS = 30_000;

/** The club's bids, the players whom it watches, or those whom it is selling. */
export class UIMarketBidList extends UIController<[kind: Kind]> {
  readonly name = "UIMarketBidList";

  Initialize(): void {
    this.AddSceneEx("scene/market_tap01_bidlist.scene", UIMarketBidListScene);
    this.On(EGameEvent.MarketOpenBidList, this.Open);
    this.On(EGameEvent.MarketCloseBidList, this.Close);
  }
}

/** The club's bids on coaches, or the coaches whom it watches. */
export class UIMarketBidTrainerList extends UIController<[kind: Kind]> {
  readonly name = "UIMarketBidTrainerList";

  Initialize(): void {
    this.AddSceneEx("scene/market_tap02_bidlist.scene", UIMarketBidTrainerListScene);
    this.On(EGameEvent.MarketOpenTrainerBidList, this.Open);
    this.On(EGameEvent.MarketCloseBidList, this.Close);
  }
}

abstract class BidListScene<Window extends PlayerList | CoachList> extends UIScene<Window> {
  protected abstract readonly _lst_helper: { type: Kind };
  protected abstract readonly _mgr_market: AnyMarket;
  /**
   * The rows by id. While the list is open, they keep their order, so that none moves under the
   * user's finger, and stay until he removes them.
   */
  private _rows = new Map<string, CMarketPlayerInfo>();

  protected get _type(): Kind {
    return this._lst_helper.type;
  }

  override OnInitialize(): void {
    this.SetCloseFun(this.ui.btn_ok, this, () =>
      g_game.message.Send(EGameEvent.MarketCloseBidList),
    );
    this.On(EGameEvent.MarketRefreshBidList, this._RefreshPlayerList);
  }

  override OnOpen(kind: Kind): void {
    const { lb_title, box_info, lst_player } = this.ui;
    this._lst_helper.type = kind;
    lb_title.text = TR(LISTS[kind].titleKey);
    box_info.visible = LISTS[kind] === BIDS;
    lst_player.height = box_info.y - lst_player.y + (box_info.visible ? 0 : box_info.height);
    if (!this._open_from_stack) this._rows = new Map();
    this.StartCountdown(this._FastTimer);
  }

  protected _ListEntries(): CMarketPlayerInfo[] {
    return this._mgr_market.ListByFlags(LISTS[this._type].flag | Flag.NotTimeOut);
  }

  protected _Sync(): void {
    const lots = [...this._rows.keys()].flatMap((id) => this._mgr_market.FindSellPlayer(id) ?? []);
    this._mgr_market.SendSynPlayerMarketInfo(lots, true);
  }

  protected _TakeOff(id: string): void {
    this._rows.delete(id);
    this._RefreshPlayerList();
  }

  private _FastTimer(): void {
    this._RefreshPlayerList();
    this._Sync();
  }

  private _RefreshPlayerList(): void {
    if (LISTS[this._type] === MARKS) this._DropUnmarked();
    for (const entry of this._ListEntries()) this._rows.set(entry.playerId, entry);
    this._EndWithdrawn();
    this.ui.lst_player.array = [...this._rows.values()];
    this.ui.rlb_gold.text = g_game.tools.FormatNumber(g_game.mgr_currency.gold);
  }

  /** Ends the countdown of players who are no longer in the market, as sellers can withdraw them. */
  private _EndWithdrawn(): void {
    const now = g_game.GetServerTime();
    // The market may hold an empty entry instead, which the player's window has created.
    for (const [id, entry] of this._rows)
      if (this._mgr_market.FindSellPlayer(id) !== entry)
        entry.finishTime = Math.min(entry.finishTime, now);
  }

  /** Removes the rows of players or coaches whom the user has stopped watching. */
  private _DropUnmarked(): void {
    for (const [id, entry] of this._rows) if (!entry.KeepsMark()) this._rows.delete(id);
  }
}

class UIMarketBidListScene extends BidListScene<PlayerList> {
  protected readonly _lst_helper = new CMarketBidListPlayerHelper((id) => this._TakeOff(id));
  protected readonly _mgr_market = g_game.mgr_market;

  override OnInitialize(): void {
    super.OnInitialize();
    this.ListUpdateCallback(
      this.ui.lst_player,
      (cell: Cell<"scene/market_tap01_bidlist", "lst_player">, _index, entry: CMarketPlayerInfo) =>
        this._lst_helper.UpdateCellFromData(cell, entry),
    );
  }

  override OnOpen(kind: Kind): void {
    super.OnOpen(kind);
    if (kind === Kind.MyBid) g_game.timer.Loop(WIN_CHECK_MS, this, this._CheckNewPlayerInBidedList);
  }

  /**
   * Adds the ended auctions to the list of the club's bids. They come from the history that is kept
   * on the device.
   */
  protected override _ListEntries(): CMarketPlayerInfo[] {
    const lots = super._ListEntries();
    if (this._type !== Kind.MyBid) return lots;
    const running = lots.filter((lot) => lot.GetSellLeftTime() > 0);
    return [...this._mgr_market.bided.GetVisibleTblBided(), ...running];
  }

  /** Skips the scripted auctions that a new club sees first: the server does not know of them. */
  protected override _Sync(): void {
    const isReal = this._type === Kind.MyPlayer || this._mgr_market.CheckOpenReallyTransferMarket();
    if (isReal) super._Sync();
  }

  private _CheckNewPlayerInBidedList(): void {
    if (!this._mgr_market.CheckOpenReallyTransferMarket()) return;
    const hasWon = super
      ._ListEntries()
      .some((lot) => lot.GetSellLeftTime() <= 0 && lot.IsLedBySelf());
    if (hasWon) g_game.mgr_roster.SendGetRosterCheckNewPlayer();
  }
}

class UIMarketBidTrainerListScene extends BidListScene<CoachList> {
  protected readonly _lst_helper = new CMarketBidListTrainerHelper();
  protected readonly _mgr_market = g_game.mgr_trainer_market;

  override OnInitialize(): void {
    super.OnInitialize();
    this.ListUpdateCallback(
      this.ui.lst_player,
      (cell: Cell<"scene/market_tap02_bidlist", "lst_player">, _index, coach: CMarketTrainer) =>
        this._lst_helper.UpdateCellFromData(cell, coach),
    );
  }
}
