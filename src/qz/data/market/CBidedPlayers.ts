import { g_game } from "../../../game/globals";
import { EParameter } from "../../../parameter_def";
import { EnumCommandId } from "../../../proto/msgCommandId";
import { QGameChannel } from "../../QGameChannel";
import type { AuctionMarket } from "./AuctionMarket";
import { CMarketPlayerInfo } from "./CMarketPlayerInfo";
import { _SerializeFrom, _SerializeTo } from "./storedTables";

const BIDED_KEY = "_bided_key";

/** The auctions that the club bid in, kept on the device for a while after they end. */
export class CBidedPlayers {
  private _map_player_bided = new Map<string, CMarketPlayerInfo>();
  private _bided_limit_num = 0;

  constructor(private readonly _market: AuctionMarket) {}

  InitLocalStorage(): void {
    const limit = g_game.GetParamVal(EParameter.BidHistorySize);
    // On the host platform, the storage may be sent to the server as one string, so it has to stay
    // small.
    this._bided_limit_num = QGameChannel.IsKolpWeb() ? Math.floor(limit / 2) : limit;
    const example = new CMarketPlayerInfo().GetSaveData();
    const saved = Object.values(_SerializeFrom(BIDED_KEY, example));
    this._Keep(saved.map((data) => new CMarketPlayerInfo().UpdateFromObjectData(data)));
  }

  GetBidedPlayer(id: string): CMarketPlayerInfo | undefined {
    return this._map_player_bided.get(id);
  }

  GetTblBided(): ReadonlyMap<string, CMarketPlayerInfo> {
    return this._map_player_bided;
  }

  GetSendBidListId(): string[] {
    return [...this._map_player_bided.keys()];
  }

  /** The auctions that are over, the earliest first. */
  GetVisibleTblBided(): CMarketPlayerInfo[] {
    const isOver = (entry?: CMarketPlayerInfo) => !entry || entry.GetSellLeftTime() <= 0;
    return this._ByFinishTime().filter(
      (record) => isOver(record) && isOver(this._market.FindSellPlayer(record.playerId)),
    );
  }

  AddTblBided(entry: CMarketPlayerInfo): void {
    const record = this.GetBidedPlayer(entry.playerId) ?? new CMarketPlayerInfo();
    this._map_player_bided.set(entry.playerId, record.UpdateFromMarketPlayerInfo(entry));
  }

  /** Updates the end of an auction, which late bids put off. */
  SetFinishTime(id: string, finishTime: number): void {
    const record = this.GetBidedPlayer(id);
    if (record) record.finishTime = finishTime;
  }

  RemoveBided(id: string): void {
    this._map_player_bided.delete(id);
    this.RefreshTblBided();
  }

  /** Drops the records that are too old or too many, and stores the rest. */
  RefreshTblBided(): void {
    const keepTime = g_game.GetParamVal(EParameter.EndedBidKeepTime);
    const recent = this._ByFinishTime().filter((record) => -record.GetSellLeftTime() <= keepTime);
    const kept = recent.slice(Math.max(0, recent.length - this._bided_limit_num));
    this._Keep(kept);
    _SerializeTo(
      BIDED_KEY,
      kept.map((record) => [record.playerId, record.GetSaveData()]),
    );
  }

  /** Finds out which club the player has gone to. */
  SendGetCurTeam(id: string, done?: () => void): void {
    g_game.net.SendHttpEx(EnumCommandId.GetPlayerTeamId, { PlayerId: id }, ({ TeamId }) => {
      const record = this.GetBidedPlayer(id);
      if (record) record.new_team_id = TeamId;
      done?.();
    });
  }

  private _ByFinishTime(): CMarketPlayerInfo[] {
    return [...this._map_player_bided.values()].sort((a, b) => a.finishTime - b.finishTime);
  }

  private _Keep(records: readonly CMarketPlayerInfo[]): void {
    this._map_player_bided = new Map(records.map((record) => [record.playerId, record]));
  }
}
