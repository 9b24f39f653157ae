import type { DataManager, DataRequest } from "../../../game/DataManager";
import { g_game } from "../../../game/globals";
import { ZParameterIndex } from "../../../parameter_def";
import { valuesOf } from "../../../proto/message";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type {
  PlayerSellInfo,
  S2CGetGuidancePlayerListResp,
  S2COpenMarketResp,
  S2CUserLoginResp,
} from "../../../proto/msgprotoclass_qz";
import { sumOf } from "../../../utils/numbers";
import { hasCome } from "../../common/durations";
import { EGrowthTaskSerial, ETaskState, ETransferMarketFilterType as Flag } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import type { CPlayerData } from "../players/CPlayerData";
import { AuctionMarket } from "./AuctionMarket";
import { CBidedPlayers } from "./CBidedPlayers";
import { CFirstMarket } from "./CFirstMarket";
import { CMarketPlayerInfo } from "./CMarketPlayerInfo";
import { CRookieCamps } from "./CRookieCamps";
import { CRookieDraft } from "./CRookieDraft";
import { PLAYER_RULES } from "./listRules";

/** The player market's lists, kept in step with the server. `MgrMarket` adds what the club does. */
export abstract class PlayerAuctions
  extends AuctionMarket
  implements DataManager<EnumCommandId.OpenMarket>
{
  readonly bided = new CBidedPlayers(this);
  readonly first_market = new CFirstMarket(this);
  readonly camps = new CRookieCamps();
  readonly draft = new CRookieDraft();
  /**
   * Reloads the market in the background. Unlike `UpdateFromMessage`, it keeps the camp that the
   * user has chosen.
   */
  readonly full_sync: DataManager<EnumCommandId.OpenMarket> = {
    ReqData: () => this.ReqData(),
    UpdateFromMessage: (reply) => this._HandleSynOpenMarketInfo(reply),
  };

  protected readonly _rules = PLAYER_RULES;
  protected readonly _mark_key = "_mark_key";
  protected readonly _list_command = EnumCommandId.RefreshMarketPlayerList;
  /** The player whose sale is being withdrawn, whom the next full sync may still list. */
  protected _undo_sell_player_id?: string;

  private _market_close_time = 0;
  /** The real market's lots, kept apart while a new club still sees the scripted first market. */
  private _realy_market_player_infos?: Map<string, CMarketPlayerInfo>;
  private _is_syn_first_market = false;

  InitFromMessage(reply: S2CUserLoginResp): void {
    this._market_close_time = reply.MarketCloseTime;
    this.camps.UpdateCounters(reply);
  }

  override InitLocalStorage(): void {
    super.InitLocalStorage();
    this.bided.InitLocalStorage();
  }

  ReqData(): DataRequest<EnumCommandId.OpenMarket> {
    return { sendCmd: EnumCommandId.OpenMarket, sendMsg: { TeamId: g_game.mgr_role_info.role_id } };
  }

  /** Updates the market, and selects the camp of the club's last draw. */
  UpdateFromMessage(reply: S2COpenMarketResp): void {
    this.camps.last_campus_id = reply.LastCampusType;
    this._HandleSynOpenMarketInfo(reply);
  }

  IsOpen(): boolean {
    return !hasCome(this._market_close_time + 1);
  }

  /** When the market opens again, with the next season. */
  GetCloseTime(): string {
    return g_game.tools.ConvertTimeDesc(g_game.mgr_role_info.curSessionFinishTime);
  }

  HavePlayerInTransferMarket(): boolean {
    return [Flag.Bid, Flag.NotTimeOut].some((flag) => this.ListByFlags(flag).length > 0);
  }

  /** False while a new club still sees the first market. */
  CheckOpenReallyTransferMarket(): boolean {
    const { finish_time } = this.first_market;
    if (finish_time) return g_game.GetServerTime() > finish_time;
    const [signing] = g_game.mgr_task.GetGrowthTaskArrayByGroupSerial(EGrowthTaskSerial.GetPlayer);
    if (signing && signing.state !== ETaskState.NotFinish) return true;
    return g_game.mgr_role_info.create_time < g_game.GetParamVal(ZParameterIndex.TLP_544);
  }

  /** Whether the real market is open, and none of the first market's lots are listed any more. */
  ListsRealLots(): boolean {
    return this.CheckOpenReallyTransferMarket() && !this._realy_market_player_infos;
  }

  /** False in the first market, as the server doesn't know its lots. */
  override HasAutoBids(): boolean {
    return this.CheckOpenReallyTransferMarket();
  }

  /**
   * The wages that the club takes on if it wins all auctions that it leads, apart from this player's.
   */
  GetBidSalary(exceptId: string): number {
    const led = this.ListByFlags(Flag.Bid | Flag.NotTimeOut).filter(
      (entry) => entry.IsLedBySelf() && entry.playerId !== exceptId,
    );
    return sumOf(led, (entry) => entry.playerSalary);
  }

  SendSynOpenMarketInfo(done?: () => void, failed?: () => void): void {
    const { sendCmd, sendMsg } = this.ReqData();
    g_game.net.SendHttpExNoMask(
      sendCmd,
      sendMsg,
      (reply) => this._HandleSynOpenMarketInfo(reply),
      failed,
      done,
    );
  }

  SendGetSingleMarketPlayerInfo(
    id: string,
    done?: () => void,
    noMask?: "noMask",
    failed?: () => void,
  ): void {
    g_game.net.SendHttpExNoMaskIf(
      noMask,
      EnumCommandId.RefreshMarketPlayerList,
      { PlayerList: { ObjN64Array: [id] } },
      (reply) => this._HandleSynPlayerMarketInfo(reply.PlayerSellInfoArray),
      failed,
      done,
    );
  }

  SendSynSale(player: CPlayerData, done: () => void): void {
    const onReply = () => {
      this.TakeFreshSale(player);
      done();
    };
    this.SendGetSingleMarketPlayerInfo(player.playerId, onReply, undefined, done);
  }

  /**
   * Copies the latest auction data to the player whom a window shows. The window may hold an older
   * copy of him, which replies don't update.
   */
  TakeFreshSale(player: CPlayerData): void {
    const fresh =
      g_game.mgr_team_player_team_info.GetPlayerData(player.playerId) ??
      this.FindSellPlayer(player.playerId);
    player.sell_info = fresh?.sell_info ?? player.sell_info;
  }

  /**
   * Makes a full sync and then, if the first market is still open, loads its lots. Does nothing
   * while an earlier call is still running.
   */
  SendSynFirstMarket(done: () => void): void {
    if (this._is_syn_first_market) return;
    this._is_syn_first_market = true;
    const finish = () => {
      this._is_syn_first_market = false;
      done();
    };
    const fail = () => {
      this._is_syn_first_market = false;
    };
    this.SendSynOpenMarketInfo(() => {
      if (this.CheckOpenReallyTransferMarket()) finish();
      else this.SendGetGuidePlayerList(finish, fail);
    }, fail);
  }

  protected _NewEntry(id: string): CMarketPlayerInfo {
    return new CMarketPlayerInfo(id);
  }

  protected _OnListSynced(sales: readonly PlayerSellInfo[], forBidList: boolean): void {
    for (const sale of sales) this.bided.SetFinishTime(sale.PlayerId, sale.FinishTime);
    this.bided.RefreshTblBided();
    const { MarketRefreshBidList, MarketRefreshAuction } = EGameEvent;
    g_game.message.Send(forBidList ? MarketRefreshBidList : MarketRefreshAuction);
  }

  /** Records the bid at once, as the auction may end before the market is reloaded. */
  protected override _UpdateBidLog(): void {
    const running = this.ListByFlags(Flag.Bid | Flag.NotTimeOut);
    for (const entry of running) this.bided.AddTblBided(entry);
    this.bided.RefreshTblBided();
  }

  private _HandleSynOpenMarketInfo(reply: S2COpenMarketResp): void {
    this.draft.UpdateDraftInfo(reply.DraftInfo);
    this.camps.RefreshCampusVisible(valuesOf(reply.ObjN32Array));
    const lots = reply.MyMarketListArray.filter((it) => it.PlayerId !== this._undo_sell_player_id);
    this._undo_sell_player_id = undefined;
    const entries = this._ReadLots(lots);
    if (!this.CheckOpenReallyTransferMarket()) {
      this._realy_market_player_infos = entries;
      return;
    }
    this._realy_market_player_infos = undefined;
    // Records the club's bids, as some may have been made on another device.
    for (const entry of entries.values()) if (entry.GetIsBid()) this.bided.AddTblBided(entry);
    this._ShowLots(entries);
    g_game.message.Send(EGameEvent.MarketRefresh);
  }

  /** When the auction of one of the club's players ends; undefined if it isn't loaded. */
  GetSaleEnd(id: string): number | undefined {
    return (this._realy_market_player_infos?.get(id) ?? this.FindSellPlayer(id))?.finishTime;
  }

  private SendGetGuidePlayerList(done: () => void, failed: () => void): void {
    g_game.net.SendHttpExNoMask(
      EnumCommandId.GetGuidancePlayerList,
      { TeamId: g_game.mgr_role_info.role_id },
      (reply) => this._HandleGetGuidePlayerList(reply),
      failed,
      done,
    );
  }

  /** The club's own players on sale stay listed beside the scripted lots. */
  private _HandleGetGuidePlayerList(reply: S2CGetGuidancePlayerListResp): void {
    const scripted = this.first_market.HandleGetGuidePlayerList(reply);
    for (const entry of scripted) if (this._map_mark.has(entry.playerId)) entry.SetMark(true);
    const real = [...(this._realy_market_player_infos?.values() ?? [])];
    const entries = this.CheckOpenReallyTransferMarket()
      ? real
      : [...scripted, ...real.filter((it) => it.GetIsSelfPlayer())];
    this._ShowLots(new Map(entries.map((entry) => [entry.playerId, entry])));
  }

  private _ShowLots(entries: Map<string, CMarketPlayerInfo>): void {
    this._map_player_infos = entries;
    this._StoreMarks();
    this.bided.RefreshTblBided();
  }
}
