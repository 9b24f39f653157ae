import { clamp, recent, type Sprite } from "../../engine";
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import { confirmWageCap } from "../data/finance/wageWarning";
import type { AnyMarket } from "../data/market/AuctionMarket";
import { EMarketError } from "../data/market/EMarketError";
import {
  checkBidGold,
  FIRST_BID_STEP,
  raisedPrice,
  ShowMarketErrorBox,
} from "../data/market/rules";
import type { CPlayerData } from "../data/players/CPlayerData";
import type { BidRefreshEvent } from "../events/payloads/market";
import { ESellPriceOpenType } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { type BidPanelControls, BidPanelView } from "./BidPanelView";
import type { PlainEvent } from "./CMarketSortHead";

const LOOP_MS = 1000;
/**
 * How often to poll a running auction, in seconds: every `pause`, and in the last `closingTime`
 * every `closingPause`.
 */
const POLL = { pause: 5, closingPause: 2, closingTime: 90 };

/** Bids on one player or coach. It keeps the auction up to date while its timer runs. */
export abstract class CMarketBaseBidHelper<Subject extends CPlayerData> {
  protected abstract readonly mgr_market: AnyMarket;
  protected abstract readonly _refresh_evt: BidRefreshEvent;
  protected abstract readonly _close_evt: PlainEvent;
  /** The row of `transfers_set_add_money` that says how much the next bid adds to the price. */
  protected _bid_current_add_lv = FIRST_BID_STEP;
  private player?: Subject;
  private _last_bid_price?: number;
  /** The next bid, as shown. A tap bids this amount, even if other bids have come in since. */
  private _offer = 0;
  private _is_running = false;
  private _is_awaiting_reply = false;
  private _bid_last_syn_time = 0;
  private readonly _view: BidPanelView;
  private readonly _bid_button: Sprite;

  constructor(ui: BidPanelControls) {
    this._view = new BidPanelView(ui);
    this._bid_button = ui.btn_bid;
    const bind = (button: Sprite, act: (player: Subject) => void) =>
      UIScene.EasySetNormalClick(button, this, () => this.player && act(this.player));
    bind(ui.btn_add, () => this._ChangeStep(1));
    bind(ui.btn_less, () => this._ChangeStep(-1));
    bind(ui.btn_bid, (player) => this._OnBidBtnClick(player));
    bind(ui.btn_auto_bid, (player) => this._OnAutoBidBtnClick(player));
    bind(ui.btn_sign, (player) => this._OnMarkBtnClick(player));
    bind(ui.btn_report, (player) => this._OnBidReportBtnClick(player));
  }

  /**
   * Returns whether to go on at once. If not, a box either forbids the bid, or warns of it and runs
   * `action` on OK.
   */
  protected abstract _CheckPlayerTips(player: Subject, action: () => void): boolean;
  /** Called only for a bid that has passed `_CheckBid`. */
  protected abstract _SendBid(player: Subject, amount: number): void;
  /** Runs every second, to poll and to notice the end of the auction. */
  protected abstract _CheckBidFinishTime(player: Subject, secondsLeft: number): void;
  protected abstract _OnBidReportBtnClick(player: Subject): void;

  /** Shows a player or coach, and resets the panel if it showed another one. */
  Show(player: Subject): void {
    if (player !== this.player) this.Clear();
    this.player = player;
    this.RefreshBidInfo();
  }

  StartTimer(): void {
    if (!this.player) return;
    this._is_running = true;
    g_game.timer.Loop(LOOP_MS, this, this._OnSecond);
  }

  StopTimer(): void {
    this._is_running = this._is_awaiting_reply = false;
    g_game.timer.ClearAll(this);
  }

  Clear(): void {
    this.StopTimer();
    this.player = this._last_bid_price = undefined;
    this._bid_current_add_lv = FIRST_BID_STEP;
    this._bid_last_syn_time = 0;
  }

  RefreshBidInfo(): void {
    const { player } = this;
    if (!player) return;
    const highest = player.sell_info?.top_bid?.price;
    if (highest !== this._last_bid_price) {
      this._last_bid_price = highest;
      this._bid_current_add_lv = FIRST_BID_STEP;
      recent.note(this._bid_button);
    }
    const price = player.sell_info?.current_price ?? 0;
    this._offer = raisedPrice(price, this._bid_current_add_lv) ?? 0;
    this._view.DrawSale(player, this._offer, this.mgr_market.HasAutoBids());
    this._view.DrawMark(
      this.mgr_market.GetSellPlayer(player.playerId),
      this.mgr_market.GetMarkedCount(),
    );
    this._RefreshFinishTime(player);
  }

  protected _RefreshFinishTime(player: Subject): void {
    this._view.DrawTime(secondsLeftOf(player));
  }

  /** Closes the window if the panel still runs for this player: a reply or timer may be late. */
  protected _CloseOn(player: Subject): void {
    if (!this._is_running || this.player?.playerId !== player.playerId) return;
    g_game.ui_array.CloseOverlays();
    g_game.message.Send(this._close_evt);
  }

  protected _OnBidAnswered(): void {
    this._bid_current_add_lv = FIRST_BID_STEP;
    this.RefreshBidInfo();
  }

  /**
   * Sends the request, unless the last one was too recent or has no reply yet. `request` must call
   * `answered` when its reply has come.
   */
  protected _Poll(secondsLeft: number, request: (answered: () => void) => void): void {
    const now = g_game.GetServerTime();
    const isTooSoon = now - this._bid_last_syn_time < pollPause(secondsLeft);
    // Once a reply has ended the auction, the next poll closes the window.
    if (this._is_awaiting_reply || (isTooSoon && this.player?.IsInSell())) return;
    this._is_awaiting_reply = true;
    this._bid_last_syn_time = now;
    request(() => {
      this._is_awaiting_reply = false;
      this.RefreshBidInfo();
    });
  }

  private _OnSecond(): void {
    const { player } = this;
    if (!player) return;
    this._RefreshFinishTime(player);
    this._CheckBidFinishTime(player, secondsLeftOf(player));
  }

  private _ChangeStep(by: number): void {
    const steps = g_game.zdb.transfers_set_add_money.rows.length;
    this._bid_current_add_lv = clamp(this._bid_current_add_lv + by, FIRST_BID_STEP, steps);
    this.RefreshBidInfo();
  }

  /** Shows at most one of two warnings before the action: confirming the first skips the second. */
  private _AfterWarnings(player: Subject, action: () => void): void {
    if (!this._CheckPlayerTips(player, action)) return;
    confirmWageCap(player.playerId, player.playerSalary, action);
  }

  private _OnBidBtnClick(player: Subject): void {
    const amount = this._offer;
    this._AfterWarnings(player, () => {
      if (!this._CheckBid(player, amount)) return;
      this._SendBid(player, amount);
      // Polls again at once, so that the user can see why a bid was refused.
      this._bid_last_syn_time = 0;
    });
  }

  /** Whether the club may bid. If not, a box says why. */
  protected _CheckBid(player: Subject, amount: number): boolean {
    const error = bidError(player, amount);
    if (error && error !== EMarketError.LacksGold) ShowMarketErrorBox(error);
    return !error;
  }

  private _OnAutoBidBtnClick(player: Subject): void {
    const keypad = { type: ESellPriceOpenType.AutoBid, event: this._refresh_evt, player } as const;
    const open = () => g_game.message.Send(EGameEvent.TeamPlayerSellPriceOpen, keypad);
    if (this.mgr_market.GetSellPlayer(player.playerId).isAutoBid) open();
    else this._AfterWarnings(player, open);
  }

  private _OnMarkBtnClick({ playerId }: Subject): void {
    const market = this.mgr_market;
    const wasMarked = market.GetSellPlayer(playerId).GetIsMarked();
    if (!wasMarked && !market.HasRoomForMark()) {
      Application.MessageBoxOk("Oops!", TR("transfer_bjym"));
      return;
    }
    const isMarked = market.MarkPlayer(playerId, !wasMarked);
    Application.MessageBoxOk("", TR(isMarked ? "transfer_bjcg" : "transfer_quxiaobjcg"));
    this.RefreshBidInfo();
  }
}

function pollPause(secondsLeft: number): number {
  // The server may settle the auction late. The later it is, the longer the pauses.
  if (secondsLeft < 0) return -secondsLeft / 5;
  return secondsLeft > POLL.closingTime ? POLL.pause : POLL.closingPause;
}

function secondsLeftOf(player: CPlayerData): number {
  return player.GetFinishTime() - g_game.GetServerTime();
}

function bidError(player: CPlayerData, amount: number): EMarketError | undefined {
  const highest = player.sell_info?.top_bid;
  if (highest?.team_id === g_game.mgr_role_info.role_id) return EMarketError.AlreadyLeading;
  if (!player.sell_info?.in_sell) return EMarketError.NotOnSale;
  if (player.GetIsSelfPlayer()) return EMarketError.OwnPlayer;
  if (amount < (highest?.price ?? 0)) return EMarketError.BidTooLow;
  if (!checkBidGold(amount)) return EMarketError.LacksGold;
  return secondsLeftOf(player) < 0 ? EMarketError.Ended : undefined;
}
