import { g_game } from "../../../game/globals";
import { EParameter } from "../../../parameter_def";
import { EnumCommandId } from "../../../proto/msgCommandId";
import {
  BidHistory,
  PlayerDetail,
  type ProtoPlayer,
  type S2CGetGuidancePlayerListResp,
  type S2CGetGuidancePlayerResp,
  type S2CMessage,
} from "../../../proto/msgprotoclass_qz";
import { DAnHourTime } from "../../common/durations";
import { EGameEvent } from "../../QGameEvent";
import { readPlayer } from "../players/CPlayerData";
import type { AuctionMarket } from "./AuctionMarket";
import { CMarketPlayerInfo, PRACTICE_PRICE } from "./CMarketPlayerInfo";
import { EMarketError } from "./EMarketError";
import { marketRules } from "./rules";
import { _SerializeFrom, _SerializeTo } from "./storedTables";
import { presentNewPlayer } from "./transferMail";

/** Listed with a running clock, waiting to be listed, or over. */
export type LotState = "open" | "waitting" | "close";

/** How many bids a lot holds when it is the club's turn. */
export enum EFakeBidTurn {
  Opening = 0,
  Winning = 2,
}

/** When the client contacts the server about a won auction. */
export interface WinTiming {
  /** How long before the auction's end the client requests the player. */
  secondsEarly: number;
  /** How long after the server's final answer the client loads the real market. */
  syncDelayMs: number;
}

/** A won auction whose player the server has not handed over yet. */
interface PendingWin {
  /** The row of `guidance_player`. */
  number: number;
  price: number;
  finishTime: number;
}

const WINS_KEY = "_first_market_wins";
const OVER_KEY = "_first_market_over";
const ANY_WIN: PendingWin = { number: 0, price: 0, finishTime: 0 };
/** The timing of wins that were still pending when the game was last closed. */
const RESUMED_WIN: WinTiming = { secondsEarly: 0, syncDelayMs: 1000 };
/** How long to wait before requesting a refused player again. */
const RETRY_MS = 30_000;
/** For how many seconds after an auction's end its player is requested again. */
const PATIENCE = DAnHourTime;
const RIVAL_RAISE = 1.01;
const OPEN_AT_ONCE = 4;
const RIVALS = 5;
const MS_PER_SECOND = 1000;

/**
 * The scripted market that a new club sees first. In each auction, a rival outbids the club's first
 * bid, and the club's second bid wins. All of this runs on the client: the server only supplies the
 * players and the rivals.
 */
export class CFirstMarket {
  private _fake_market_finish_time = 0;
  /** The latest end of the auctions in which the club has bid. The market stays open until then. */
  private _last_contested_end = 0;
  private readonly _map_visible = new Map<string, LotState>();
  private readonly _map_fake_player_detail = new Map<string, PlayerDetail>();
  private _arr_fake_bid_history: BidHistory[] = [];
  /**
   * The pending wins by player id. Kept on the device, as the server does not know of the auctions.
   */
  private _wins: Record<string, PendingWin> = {};

  constructor(private readonly _market: AuctionMarket) {}

  /** When this market closes, and the real one opens; 0 if unknown. */
  get finish_time(): number {
    return this._fake_market_finish_time;
  }

  /**
   * Continues with the wins that were still pending when the game was last closed. After an earlier
   * win, this market stays closed, even if the club has sold the player.
   */
  ResumeWins(): void {
    if (g_game.mgr_version_data.GetSeasonKeyValue(OVER_KEY)) this._Close();
    this._wins = _SerializeFrom(WINS_KEY, ANY_WIN);
    for (const [id, win] of Object.entries(this._wins)) this._AwaitWin(id, win, RESUMED_WIN);
  }

  GetVisible(id: string): LotState | undefined {
    return this._map_visible.get(id);
  }

  GetGuideFakePlayerDetail(id: string): PlayerDetail | undefined {
    return this._map_fake_player_detail.get(id);
  }

  /** The guide's sham lot: one of the club's own players. */
  GetWelcomeFakeMarketPlayer(): CMarketPlayerInfo[] {
    const record = g_game.mgr_roster.GetLastPlayerInRoster()?.player_msg;
    return record ? [CreatFakeMarketPlayerInfo(record)] : [];
  }

  /** Updates the clock and state of every lot, and returns the entries. */
  HandleGetGuidePlayerList(reply: S2CGetGuidancePlayerListResp): CMarketPlayerInfo[] {
    const players = reply.ProtoPlayerArray;
    const hasWon = players.some((it) => g_game.mgr_roster.FindPlayerData(it.PlayerId));
    // The mission that closes this market may still be open: not every player counts towards it.
    if (hasWon || players.length === 0) this._Close();
    let open = 0;
    const entries = players.map((record, place) => {
      record.IsInSell = 1;
      const known = this._market.FindSellPlayer(record.PlayerId);
      const entry = known ?? CreatFakeMarketPlayerInfo(record, place + 1);
      const resumed = known ? undefined : this._wins[record.PlayerId];
      if (resumed) {
        entry.finishTime = resumed.finishTime;
        this._map_visible.set(entry.playerId, "open");
      }
      const wasListed = known !== undefined || resumed !== undefined;
      const isOpen = this._MoveOn(entry, wasListed, open < OPEN_AT_ONCE) === "open";
      if (isOpen) open++;
      this._UpdateDetail(entry, record, isOpen);
      if (resumed) this._AddOwnBid(entry, resumed.price);
      return entry;
    });
    this._arr_fake_bid_history = reply.BidHistoryArray;
    const startsOver = open < OPEN_AT_ONCE && !this._fake_market_finish_time;
    if (startsOver)
      for (const id of this._map_visible.keys()) this._map_visible.set(id, "waitting");
    return entries;
  }

  /**
   * Whether the squad has room for one more player, if the club wins every auction that it leads.
   */
  CheckFakeBidNumber(): boolean {
    const led = [...this._map_fake_player_detail.keys()].filter((id) =>
      [EFakeBidTurn.Opening + 1, EFakeBidTurn.Winning + 1].includes(this.CountBids(id) ?? 0),
    );
    const arena = g_game.zdb.arena.GetData(g_game.mgr_team_finance.Stadium.level);
    const room =
      (arena?.NumberOfTeam ?? 0) + g_game.GetParamVal(EParameter.FirstMarketExtraPlayers);
    return g_game.mgr_roster.GetAllPlayerMap().size + led.length < room;
  }

  /** How many bids the lot has. Undefined for a player who isn't in this market. */
  CountBids(id: string): number | undefined {
    return this.GetGuideFakePlayerDetail(id)?.PlayerSellInfo.BidHistoryArray.length;
  }

  /** Bids for the club, or returns the reason why it can't. */
  Bid(
    id: string,
    price: number,
    timing: WinTiming,
    onOutbid?: () => void,
    onWon?: () => void,
  ): EMarketError | undefined {
    const turn = this.CountBids(id);
    if (turn !== EFakeBidTurn.Opening && turn !== EFakeBidTurn.Winning)
      return EMarketError.AlreadyLeading;
    if (!this.CheckFakeBidNumber()) return EMarketError.SquadFull;
    if (turn === EFakeBidTurn.Opening) this.PlaceOpeningBid(id, price, onOutbid);
    else this.PlaceWinningBid(id, price, timing, onWon);
    return undefined;
  }

  // Each lot has its own timers, which keep running when a screen closes.

  PlaceOpeningBid(id: string, price: number, onOutbid?: () => void): void {
    const lot = this._market.GetSellPlayer(id);
    const wait = g_game.zdb.guidance_player.GetData(lot.zdb_id)?.BidTime ?? 0;
    this._PutOffEnd(lot);
    this.FakeBid(id, price);
    g_game.timer.Once(wait * MS_PER_SECOND, {}, () => {
      // Needed again, as the device may have slept past the end.
      this._PutOffEnd(lot);
      this.AIBid(id, price);
      onOutbid?.();
    });
  }

  PlaceWinningBid(id: string, price: number, timing: WinTiming, onWon?: () => void): void {
    const number = this._market.GetSellPlayer(id).zdb_id;
    const detail = this.FakeBid(id, price);
    if (!detail) return;
    const win = { number, price, finishTime: detail.PlayerSellInfo.FinishTime };
    this._wins[id] = win;
    this._StoreWins();
    this._AwaitWin(id, win, timing, onWon);
  }

  FakeBid(id: string, price: number): PlayerDetail | undefined {
    g_game.message.Send(EGameEvent.TaskBidPlayer);
    const lot = this._market.GetSellPlayer(id);
    this._AddOwnBid(lot, price);
    return this.GetGuideFakePlayerDetail(id);
  }

  AIBid(id: string, clubPrice: number): void {
    const rivals = this._arr_fake_bid_history.slice(0, RIVALS);
    const rival = rivals[Math.floor(Math.random() * rivals.length)];
    const answer = { Price: RIVAL_RAISE * clubPrice, TimeStamp: g_game.GetServerTime() };
    this._AddBid(this._market.FindSellPlayer(id), new BidHistory({ ...rival, ...answer }));
  }

  SetFakeMarketFinishTime(time: number): void {
    if (time <= this._fake_market_finish_time) return;
    this._fake_market_finish_time = time;
    for (const [id, state] of this._map_visible) {
      if (state !== "open") this._map_visible.set(id, "close");
    }
  }

  /** Asks the server to hand over the won player, who is in row `number` of `guidance_player`. */
  SendGetGuidancePlayer(
    number: number,
    done?: () => void,
    onFailure?: (code: number, reply: S2CMessage) => void,
  ): void {
    const onSuccess = (reply: S2CGetGuidancePlayerResp) =>
      this._HandleGetGuidancePlayer(reply, done);
    g_game.net.SendHttpExNoMask(
      EnumCommandId.GetGuidancePlayer,
      { Id: number },
      onSuccess,
      onFailure,
    );
  }

  private _Close(): void {
    this.SetFakeMarketFinishTime(g_game.GetServerTime() - 1);
  }

  private _AwaitWin(id: string, win: PendingWin, timing: WinTiming, onWon?: () => void): void {
    this.SetFakeMarketFinishTime(Math.max(win.finishTime, this._last_contested_end));
    const wait = Math.max(0, win.finishTime - timing.secondsEarly - g_game.GetServerTime());
    const { timer, net } = g_game;
    const settle = () => {
      delete this._wins[id];
      this._StoreWins();
      timer.Once(timing.syncDelayMs, win, () => this._market.SendSynOpenMarketInfo());
    };
    const onSigned = () => {
      onWon?.();
      g_game.mgr_version_data.SaveSeasonKeyValue(OVER_KEY, "1");
      settle();
    };
    const isHandedOver = (code: number) =>
      code === EMarketError.NotOnSale || g_game.mgr_roster.FindPlayerData(id) !== undefined;
    const onRefused = (code: number) => {
      if (isHandedOver(code) || g_game.GetServerTime() > win.finishTime + PATIENCE) {
        // If the player is already in the club, the answer to an earlier request was lost, and he
        // still has to be presented.
        settle();
        presentNewPlayer(id);
      } else timer.Once(RETRY_MS, win, () => ask(onRefused));
    };
    const onFirstRefusal = (code: number, reply: S2CMessage) => {
      // Shown although no tap caused this request: the user has bid, and expects a result.
      if (!isHandedOver(code)) net.DefaultErrorFun(reply);
      onRefused(code);
    };
    const ask = (onFailure: typeof onFirstRefusal) =>
      this.SendGetGuidancePlayer(win.number, onSigned, onFailure);
    timer.Once(wait * MS_PER_SECOND, win, () => ask(onFirstRefusal));
  }

  private _StoreWins(): void {
    _SerializeTo(WINS_KEY, Object.entries(this._wins));
  }

  private _HandleGetGuidancePlayer(reply: S2CGetGuidancePlayerResp, done?: () => void): void {
    g_game.mgr_currency.UpdateCurrency(reply.Money);
    done?.();
    g_game.mgr_player_tip.SendPlayerInfo(readPlayer(reply.ProtoPlayer), true);
  }

  private _MoveOn(entry: CMarketPlayerInfo, wasListed: boolean, hasRoom: boolean) {
    let state = this._map_visible.get(entry.playerId);
    if (state === "waitting") entry.RestartPracticeClock();
    if (state === "open" && (!wasListed || entry.GetSellLeftTime() < 0)) state = "close";
    if ((!state || state === "waitting") && !this._fake_market_finish_time) {
      state = hasRoom ? "open" : "waitting";
    }
    if (state) this._map_visible.set(entry.playerId, state);
    return state;
  }

  private _UpdateDetail(entry: CMarketPlayerInfo, record: ProtoPlayer, isOpen: boolean): void {
    const known = this.GetGuideFakePlayerDetail(entry.playerId)?.PlayerSellInfo;
    if (known) {
      if (isOpen) known.FinishTime = entry.finishTime;
      entry.price = known.BidHistoryArray.at(-1)?.Price ?? entry.price;
      if (entry.sell_info) entry.sell_info.finish_time = entry.finishTime;
      return;
    }
    const PlayerSellInfo = {
      IsInSell: 1,
      CurrentPrice: PRACTICE_PRICE,
      FinishTime: entry.finishTime,
    };
    const detail = new PlayerDetail({ ProtoPlayer: record, PlayerSellInfo });
    entry.UpdateSellInfo(detail.PlayerSellInfo);
    this._map_fake_player_detail.set(entry.playerId, detail);
  }

  /**
   * Puts off the auction's end if too little time is left for another bid, as the real market does.
   * Keeps this market open until then.
   */
  private _PutOffEnd(lot: CMarketPlayerInfo): void {
    const earliest = g_game.GetServerTime() + (marketRules()?.PerBidAddTime ?? 0);
    lot.finishTime = Math.max(lot.finishTime, earliest);
    const sale = this.GetGuideFakePlayerDetail(lot.playerId)?.PlayerSellInfo;
    if (sale) sale.FinishTime = lot.finishTime;
    this._last_contested_end = Math.max(this._last_contested_end, lot.finishTime);
    if (this._fake_market_finish_time) this.SetFakeMarketFinishTime(this._last_contested_end);
  }

  private _AddOwnBid(entry: CMarketPlayerInfo, price: number): void {
    this._AddBid(entry, ownBid(price));
    entry.isBid = true;
  }

  private _AddBid(entry: CMarketPlayerInfo | undefined, bid: BidHistory): void {
    const sale = entry && this.GetGuideFakePlayerDetail(entry.playerId)?.PlayerSellInfo;
    if (!sale) return;
    sale.CurrentPrice = entry.price = bid.Price;
    sale.BidHistoryArray.push(bid);
    entry.bidTeamId = bid.TeamId;
    entry.UpdateSellInfo(sale);
  }
}

/** Creates a bid by the club for a simulated auction, of which the server knows nothing. */
export function ownBid(Price: number): BidHistory {
  const { role_id, roleName, logo, country } = g_game.mgr_role_info;
  const club = { TeamId: role_id, TeamName: roleName, TeamIcon: logo, Country: country };
  return new BidHistory({ ...club, Price, TimeStamp: g_game.GetServerTime() });
}

function CreatFakeMarketPlayerInfo(record: ProtoPlayer, zdbId?: number): CMarketPlayerInfo {
  const entry = new CMarketPlayerInfo();
  entry.UpdateFromRosterPlayer(record, zdbId);
  return entry;
}
