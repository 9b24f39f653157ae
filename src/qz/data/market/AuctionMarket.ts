import { clock } from "../../../engine";
import type { DataManager } from "../../../game/DataManager";
import { g_game } from "../../../game/globals";
import { ZParameterIndex } from "../../../parameter_def";
import type { EnumCommandId } from "../../../proto/msgCommandId";
import {
  type BidHistory,
  type MyMarketList,
  PlayerSellInfo,
  type S2CMessage,
} from "../../../proto/msgprotoclass_qz";
import { ETransferMarketSortType, ETransferMarketFilterType as Flag } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { NO_CLUB } from "../club/noClub";
import type { CPlayerData } from "../players/CPlayerData";
import { type CMarketPlayerInfo, NEVER } from "./CMarketPlayerInfo";
import type { ListQuery, ListRules } from "./listRules";
import { _SerializeFrom, _SerializeTo } from "./storedTables";

/** The `PlayerId` of a sale that is over. Its `OriginalId` still names the player. */
const ENDED = "0";
/**
 * How many seconds a lot's data stay fresh: `underBid` if the club has bid on the lot, otherwise
 * `seconds`. In the last `nearEnd` seconds of an auction, every sync reloads them.
 */
const LASTS = {
  market: { nearEnd: 15, seconds: 60 },
  bidList: { nearEnd: 30, seconds: 30 },
  underBid: 3,
};

export interface BidReply {
  IsSuccess: number;
  PlayerSellInfo: PlayerSellInfo;
}

export function subjectOf({ PlayerId, OriginalId }: PlayerSellInfo): string {
  return PlayerId === ENDED ? OriginalId : PlayerId;
}

/** Newest first. If two bids have the same second, the higher one is the newer. */
function _SortByTimeStamp(a: BidHistory, b: BidHistory): number {
  return b.TimeStamp - a.TimeStamp || b.Price - a.Price;
}

/** The player market or the coach market, for screens that serve both. */
export type AnyMarket = Pick<AuctionMarket, keyof AuctionMarket>;

/**
 * Base of the player market and the coach market: the lots, their updates, and which of them the
 * user has marked.
 */
export abstract class AuctionMarket<Entry extends CMarketPlayerInfo = CMarketPlayerInfo> {
  protected abstract readonly _rules: ListRules<Entry>;
  protected abstract readonly _mark_key: string;
  protected abstract readonly _list_command:
    | EnumCommandId.RefreshMarketPlayerList
    | EnumCommandId.RefreshMarketTrainerList;

  protected _map_player_infos = new Map<string, Entry>();
  protected _map_mark = new Set<string>();
  private _is_syn_players = false;

  /** Reloads the whole market once no other request is unanswered, when passed to `moments.Poll`. */
  abstract readonly full_sync: DataManager;
  /** The full sync: reloads the whole market, without a waiting mask. */
  abstract SendSynOpenMarketInfo(done?: () => void): void;
  /** Calls `done` even if the bid came too late, but not if the server refuses the request. */
  abstract SendPlayerBid(id: string, price: number, done?: () => void): void;
  abstract SendAutoBid(id: string, moneyLimit: number, done?: () => void): void;
  /** Updates the auction of a player whom a window shows. Calls `done` even after a refusal. */
  abstract SendSynSale(player: CPlayerData, done: () => void): void;
  protected abstract _NewEntry(id: string): Entry;
  protected abstract _OnListSynced(sales: readonly PlayerSellInfo[], forBidList: boolean): void;

  /** Whether the server can bid on the club's behalf, up to a limit. */
  HasAutoBids(): boolean {
    return true;
  }

  InitLocalStorage(): void {
    this._map_mark = new Set(Object.keys(_SerializeFrom(this._mark_key, true)));
  }

  // The lots

  /**
   * The lots that match the query, in a new array. By default, the auctions that end soonest come
   * first.
   */
  ListSellPlayers(...query: ListQuery): Entry[] {
    return this._rules.SortAndFilterList(this._map_player_infos.values(), ...query);
  }

  ListByFlags(mask: number): Entry[] {
    return this.ListSellPlayers(ETransferMarketSortType.TimeUp, mask);
  }

  FindSellPlayer(id: string): Entry | undefined {
    return this._map_player_infos.get(id);
  }

  /** The entry of a lot. An unknown id gets an empty one, which list syncs then keep up to date. */
  GetSellPlayer(id: string): Entry {
    const entry = this.FindSellPlayer(id) ?? this._NewEntry(id);
    this._map_player_infos.set(id, entry);
    return entry;
  }

  // Marked lots

  GetMarkedCount(): number {
    return this._MarkedIds().length;
  }

  HasRoomForMark(): boolean {
    return this.GetMarkedCount() < g_game.GetParamVal(ZParameterIndex.TLP_MARKET_MAX_SIGN_NUM);
  }

  /** Returns whether the entry is marked afterwards. */
  MarkPlayer(id: string, mark: boolean): boolean {
    const entry = this.GetSellPlayer(id);
    if (!mark || this.HasRoomForMark()) entry.SetMark(mark);
    this._map_mark = new Set(this._StoreMarks());
    return entry.GetIsMarked();
  }

  // List syncs

  /**
   * Reloads the entries whose data are no longer fresh. Does nothing while another sync is in
   * flight: the screens call again every second.
   */
  SendSynPlayerMarketInfo(entries: readonly CMarketPlayerInfo[], forBidList: boolean): void {
    const old = entries.filter((entry) => isOld(entry, LASTS[forBidList ? "bidList" : "market"]));
    if (old.length === 0 || this._is_syn_players) return;
    this._is_syn_players = true;
    for (const entry of old) entry.asked_at = clock.now();
    g_game.net.SendHttpExNoMask(
      this._list_command,
      { PlayerList: { ObjN64Array: old.map((entry) => entry.playerId) } },
      ({ PlayerSellInfoArray: sales }) => {
        const listed = sales.map(subjectOf);
        // The reply may simply lack the lots whose auctions are over.
        const ended = old
          .filter((it) => it.GetSellLeftTime() < 0 && !listed.includes(it.playerId))
          .map((it) => new PlayerSellInfo({ PlayerId: ENDED, OriginalId: it.playerId }));
        this._HandleSynPlayerMarketInfo([...sales, ...ended], forBidList);
      },
      () => {
        this._is_syn_players = false;
      },
    );
  }

  // Bid replies

  /** Shows the error and reloads the lot, since another club may have raised the price. */
  OnRefused(id: string, refusal: S2CMessage): void {
    g_game.net.DefaultErrorFun(refusal);
    const entry = this.FindSellPlayer(id);
    if (!entry) return;
    entry.asked_at = NEVER;
    this.SendSynPlayerMarketInfo([entry], true);
  }

  HandleBidPlayer(reply: BidReply): void {
    this._TakeBid(reply);
    g_game.mgr_schedule.moments.Poll(this.full_sync);
    this._UpdateBidLog();
  }

  HandleAutoBidPlayer(reply: BidReply): void {
    const entry = this._TakeBid(reply);
    if (entry) entry.isAutoBid = entry.isAutoBidRefresh = true;
    g_game.mgr_schedule.moments.Poll(this.full_sync);
    this._UpdateBidLog();
  }

  /** Called after a bid or an automatic bid. */
  protected _UpdateBidLog(): void {}

  /** Updates the entries of known lots in place, so that references to them stay valid. */
  protected _ReadLots(lots: readonly MyMarketList[]): Map<string, Entry> {
    const entries = lots.map((lot) => {
      const entry = this.FindSellPlayer(lot.PlayerId) ?? this._NewEntry(lot.PlayerId);
      entry.UpdateFromMyMarketList(lot);
      entry.asked_at = clock.now();
      if (this._map_mark.has(lot.PlayerId)) entry.SetMark(true);
      return [lot.PlayerId, entry] as const;
    });
    return new Map(entries);
  }

  /** Saves which lots are marked, and returns their ids. */
  protected _StoreMarks(): string[] {
    const ids = this._MarkedIds();
    _SerializeTo(
      this._mark_key,
      ids.map((id) => [id, true]),
    );
    return ids;
  }

  protected _HandleSynPlayerMarketInfo(sales: readonly PlayerSellInfo[], forBidList = false): void {
    this._is_syn_players = false;
    for (const sale of sales) {
      const entry = this.FindSellPlayer(subjectOf(sale));
      if (!entry) continue;
      if (sale.PlayerId === ENDED) this._EndAuction(entry);
      else this._UpdateAuction(entry, sale);
    }
    this._OnListSynced(sales, forBidList);
  }

  private _UpdateAuction(entry: Entry, sale: PlayerSellInfo): void {
    const [newest] = sale.BidHistoryArray.toSorted(_SortByTimeStamp);
    entry.price = sale.CurrentPrice;
    entry.finishTime = sale.FinishTime;
    entry.bidTeamId = newest?.TeamId ?? NO_CLUB;
    if (entry.isAutoBid && entry.isAutoBidRefresh && sale.AutoBidInfo.MoneyLimit === 0) {
      entry.isAutoBidRefresh = false;
      this.SendSynOpenMarketInfo();
    }
    entry.UpdateSellInfo(sale);
    g_game.mgr_team_player_team_info.GetPlayerData(entry.playerId)?.UpdateSellInfo(sale);
  }

  private _EndAuction(entry: Entry): void {
    if (entry.IsLedBySelf()) g_game.mgr_currency.SendGetCurrency();
    if (entry.GetIsSelfPlayer()) g_game.message.Send(EGameEvent.GET_PLAYER_MANAGE_DATA);
    this._map_player_infos.delete(entry.playerId);
    // The seller may have withdrawn the player early. His window closes once no time is left.
    const sale = g_game.mgr_team_player_team_info.GetPlayerData(entry.playerId)?.sell_info;
    if (sale) sale.finish_time = Math.min(sale.finish_time, g_game.GetServerTime());
  }

  private _TakeBid({ IsSuccess, PlayerSellInfo: sale }: BidReply): Entry | undefined {
    if (IsSuccess === 0) return undefined;
    const entry = this.GetSellPlayer(subjectOf(sale));
    entry.isBid = true;
    this._UpdateAuction(entry, sale);
    return entry;
  }

  private _MarkedIds(): string[] {
    return this.ListByFlags(Flag.Marked | Flag.NotTimeOut).map((entry) => entry.playerId);
  }
}

function isOld(entry: CMarketPlayerInfo, { nearEnd, seconds }: typeof LASTS.market): boolean {
  const lasts = entry.GetIsBid() ? LASTS.underBid : seconds;
  // The device's clock can be set back, so `asked_at` can lie in the future.
  const age = Math.abs(clock.now() - entry.asked_at) / 1000;
  const left = entry.GetSellLeftTime();
  // The server may settle the auction late. The later it is, the longer the pauses.
  if (left < 0) return age >= -left / 5;
  return left < nearEnd || age >= lasts;
}
