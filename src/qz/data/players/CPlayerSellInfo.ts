/*
 * Holds the state of a player's auction, copied from server messages: the sale itself, its bids
 * and the automatic bid. Each update overwrites the previous state in the same object, and
 * comparing the two reveals when an automatic bid has ended.
 */
import { g_game } from "../../../game/globals";
import type { AutoBidInfo, BidHistory, PlayerSellInfo } from "../../../proto/msgprotoclass_qz";

export class CPlayerBidHistory {
  team_id = "0";
  team_name = "";
  team_icon = 0;
  price = 0;
  time_stamp = 0;
  country = 0;

  /**
   * Returns the object itself so that it can be created and filled in one expression.
   */
  UpdateFromMsg(bid: BidHistory): this {
    this.team_id = bid.TeamId;
    this.team_name = bid.TeamName;
    this.team_icon = bid.TeamIcon;
    this.price = bid.Price;
    this.time_stamp = bid.TimeStamp;
    this.country = bid.Country;
    return this;
  }
}

export class CAutoBidInfo {
  is_auto_bid = false;
  bid_times_limit = 0;
  bid_times = 0;
  money_limit = 0;

  UpdateFromMsg(info: AutoBidInfo): void {
    this.is_auto_bid = info.IsAutoBid === 1;
    this.bid_times_limit = info.BidTimesLimit;
    this.bid_times = info.BidTimes;
    this.money_limit = info.MoneyLimit;
  }
}

/** The state of a player's auction. */
export class CPlayerSellInfo {
  in_sell = false;
  current_price = 0;
  /**
   * In seconds of server time.
   */
  finish_time = 0;
  /** The highest bid first. */
  arr_bid_history: CPlayerBidHistory[] = [];
  readonly auto_bid_info = new CAutoBidInfo();
  is_rookie = false;
  player_id = "";
  orginal_id = "";

  /**
   * Undefined while there are no bids.
   */
  get top_bid(): CPlayerBidHistory | undefined {
    return this.arr_bid_history[0];
  }

  UpdateFromMsg(sale: PlayerSellInfo): void {
    this.in_sell = sale.IsInSell === 1;
    this.current_price = sale.CurrentPrice;
    this.finish_time = sale.FinishTime;
    // `map` makes a new array, so the sort leaves the message's own order alone. Bids of equal
    // price stay in the order received.
    this.arr_bid_history = sale.BidHistoryArray.map((bid) =>
      new CPlayerBidHistory().UpdateFromMsg(bid),
    ).sort((a, b) => b.price - a.price);
    // Must be read before the update below, which overwrites the flag in the same object.
    const hadAutoBid = this.auto_bid_info.is_auto_bid;
    this.auto_bid_info.UpdateFromMsg(sale.AutoBidInfo);
    // The server gives back the gold of an automatic bid only when that ends.
    if (hadAutoBid && !this.auto_bid_info.is_auto_bid) g_game.mgr_currency.SendGetCurrency();
    this.is_rookie = sale.IsRookie === 1;
    this.player_id = sale.PlayerId;
    this.orginal_id = sale.OriginalId;
  }
}
