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

const BIDS = { titleKey: "transfer_tab_my_bid", flag: Flag.Bid, slowMs: 30_000 };
const MARKS = { titleKey: "transfer_mybiaoji", flag: Flag.Marked, slowMs: 30_000 };
const LISTS = {
  [Kind.MyPlayer]: { titleKey: "transfer_tab_my_player", flag: Flag.Mine, slowMs: 60_000 },
  [Kind.MyMark]: MARKS,
  [Kind.MyBid]: BIDS,
  [Kind.MyMarkTrainer]: MARKS,
  [Kind.MyBidTrainer]: BIDS,
};
/** Lots that end within this many seconds are synced every second, like those with a bid. */
const NEAR_END = 30;

/** The club's bids, the players whom it watches, or those whom it is selling. */
export class UIMarketBidList extends UIController<[kind: Kind]> {
  readonly name = "UIMarketBidList";

  Initialize(): void {
    this.AddSceneEx("scene/market_tap01_bidlist.scene", UIMarketBidListScene);
    this.On(EGameEvent.MarketOpenBidList, this.Open, true);
    this.On(EGameEvent.MarketCloseBidList, this.Close);
  }
}

/** The club's bids on coaches, or the coaches whom it watches. */
export class UIMarketBidTrainerList extends UIController<[kind: Kind]> {
  readonly name = "UIMarketBidTrainerList";

  Initialize(): void {
    this.AddSceneEx("scene/market_tap02_bidlist.scene", UIMarketBidTrainerListScene);
    this.On(EGameEvent.MarketOpenTrainerBidList, this.Open, true);
    this.On(EGameEvent.MarketCloseBidList, this.Close);
  }
}

abstract class BidListScene<Window extends PlayerList | CoachList> extends UIScene<Window> {
  protected abstract readonly _lst_helper: { type: Kind };
  protected abstract readonly _mgr_market: AnyMarket;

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
    lst_player.scrollTo(0);
    this.StartCountdown(this._FastTimer);
    g_game.timer.Loop(LISTS[kind].slowMs, this, this._SlowTimer);
  }

  protected _ListEntries(): CMarketPlayerInfo[] {
    return this._mgr_market.ListByFlags(LISTS[this._type].flag | Flag.NotTimeOut);
  }

  protected _Sync(within?: number): void {
    const { flag } = LISTS[this._type];
    if (flag === Flag.Bid) this._mgr_market.SendSynMarketBidPlayers();
    else if (flag === Flag.Marked) this._mgr_market.SendSynMarketMarkPlayers(within);
    else this._mgr_market.SendSynMarketSellPlayers(within);
  }

  protected _SlowTimer(): void {
    this._Sync();
  }

  /** No sync follows a lot that ended while the device slept, so the clock must take it off. */
  private _FastTimer(): void {
    this._Sync(NEAR_END);
    this._RefreshPlayerList();
  }

  private _RefreshPlayerList(): void {
    this.ui.lst_player.array = this._ListEntries();
    this.ui.rlb_gold.text = g_game.tools.FormatNumber(g_game.mgr_currency.gold);
  }
}

class UIMarketBidListScene extends BidListScene<PlayerList> {
  protected readonly _lst_helper = new CMarketBidListPlayerHelper();
  protected readonly _mgr_market = g_game.mgr_market;

  override OnInitialize(): void {
    super.OnInitialize();
    this.ListUpdateCallback(
      this.ui.lst_player,
      (cell: Cell<"scene/market_tap01_bidlist", "lst_player">, _index, entry: CMarketPlayerInfo) =>
        this._lst_helper.UpdateCellFromData(cell, entry),
    );
  }

  /** An auction that has just ended is in the history too, and shows once. */
  protected override _ListEntries(): CMarketPlayerInfo[] {
    const lots = super._ListEntries();
    if (this._type !== Kind.MyBid) return lots;
    const ended = this._mgr_market.bided.GetVisibleTblBided();
    const byId = new Map([...lots, ...ended].map((entry) => [entry.playerId, entry]));
    return [...byId.values()].sort((a, b) => a.finishTime - b.finishTime);
  }

  /** The server knows nothing of the first market's lots. */
  protected override _Sync(within?: number): void {
    const isReal = this._type === Kind.MyPlayer || this._mgr_market.CheckOpenReallyTransferMarket();
    if (isReal) super._Sync(within);
  }

  protected override _SlowTimer(): void {
    super._SlowTimer();
    const isReal = this._mgr_market.CheckOpenReallyTransferMarket();
    if (isReal && this._type === Kind.MyBid) this._CheckNewPlayerInBidedList();
  }

  private _CheckNewPlayerInBidedList(): void {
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
