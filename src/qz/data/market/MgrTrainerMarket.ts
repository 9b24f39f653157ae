import { Application } from "../../../game/Application";
import type { DataRequest } from "../../../game/DataManager";
import { g_game, TR } from "../../../game/globals";
import { ZParameterIndex } from "../../../parameter_def";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type { S2COpenTrainerMarketResp } from "../../../proto/msgprotoclass_qz";
import { confirmThen } from "../../common/confirmThen";
import { type ETrainerType, ETrainerMarketFilterType as Flag } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import type { CPlayerData } from "../players/CPlayerData";
import type { CTrainer } from "../training/CTrainer";
import { AuctionMarket } from "./AuctionMarket";
import { CMarketTrainer } from "./CMarketTrainer";
import { COACH_RULES } from "./listRules";
import { _SerializeTo } from "./storedTables";

/** The coach market. Its stored bid history stays empty, and its bids go through `MgrTrainer`. */
export class MgrTrainerMarket extends AuctionMarket<CMarketTrainer> {
  readonly full_sync = {
    ReqData: (): DataRequest<EnumCommandId.OpenTrainerMarket> => ({
      sendCmd: EnumCommandId.OpenTrainerMarket,
      sendMsg: { TeamId: g_game.mgr_role_info.role_id },
    }),
    UpdateFromMessage: (reply: S2COpenTrainerMarketResp) => {
      this._map_player_infos = this._ReadLots(reply.MyMarketListArray);
      this._map_mark = new Set(this._StoreMarks());
      this.is_known = true;
    },
  };

  protected readonly _rules = COACH_RULES;
  protected readonly _mark_key = "_trainer_mark_key";
  private readonly _bided_key = "_trainer_bided_key";
  protected readonly _list_command = EnumCommandId.RefreshMarketTrainerList;

  /**
   * Whether the lots have been loaded. Until then, an empty list doesn't mean that there are none.
   */
  is_known = false;

  /** Reloads the lots, but sends no event: the caller has to redraw in `done`. */
  SendSynOpenMarketInfo(done?: () => void, failed?: () => void): void {
    const { sendCmd, sendMsg } = this.full_sync.ReqData();
    g_game.net.SendHttpExNoMask(sendCmd, sendMsg, this.full_sync.UpdateFromMessage, failed, done);
  }

  SendPlayerBid(id: string, price: number, done?: () => void): void {
    g_game.mgr_trainer.SendBidTrainer(id, price, done);
  }

  SendAutoBid(id: string, moneyLimit: number, done?: () => void): void {
    g_game.mgr_trainer.SendAutoBidTrainer(id, moneyLimit, done);
  }

  SendSynSale(coach: CPlayerData, done: () => void): void {
    g_game.mgr_trainer.SendGetSingleSellInfo(coach.playerId, done, done);
  }

  /** The coaches whom the club will win unless it is outbid. */
  GetTrainersOnTheHorizon(): CMarketTrainer[] {
    return this.ListByFlags(Flag.Bid | Flag.NotTimeOut).filter(
      (coach) => (coach.isAutoBid || coach.IsLedBySelf()) && coach.GetSellLeftTime() > 0,
    );
  }

  /**
   * Call before every bid or automatic bid. Returns true if the bid can be made at once. Otherwise
   * a box either forbids the bid, or warns of it and calls `goAhead` on OK.
   */
  CheckBidTrainer(coach: CTrainer | CMarketTrainer, goAhead: () => void): boolean {
    const isAllowed =
      coach instanceof CMarketTrainer
        ? this.CheckBidMarketTrainerLevel(coach)
        : this.CheckBidTrainerLevel(coach);
    if (isAllowed) return this.CheckTrainerBidTime(coach.playerId, goAhead);
    Application.MessageBoxOk("Oops!", TR("trainer_tip"));
    return false;
  }

  CheckBidTrainerLevel(coach: CTrainer): boolean {
    return this._CheckBidTrainer(coach.playerId, coach.GetTrainerType(), coach.GetTrainerLevel());
  }

  CheckBidMarketTrainerLevel(coach: CMarketTrainer): boolean {
    return this._CheckBidTrainer(coach.playerId, coach.trainer_type, coach.trainer_level);
  }

  /**
   * Returns true if the bid can be made at once. If it is the club's first, and long before the
   * end, returns false and asks the user to confirm: OK calls `goAhead`.
   */
  CheckTrainerBidTime(id: string, goAhead = () => {}): boolean {
    const coach = this.GetSellPlayer(id);
    const warningTime = g_game.GetParamVal(ZParameterIndex.TLP_TRAINER_WARN_TIME);
    if (coach.isBid || coach.GetSellLeftTime() <= warningTime) return true;
    confirmThen(TR("trainer_timetip"), goAhead);
    return false;
  }

  protected _NewEntry(id: string): CMarketTrainer {
    return new CMarketTrainer(id);
  }

  protected _OnListSynced(): void {
    _SerializeTo(this._bided_key, []);
    g_game.message.Send(EGameEvent.MarketRefreshTrainer);
  }

  /** The club can bid for one coach of each kind at a time, and for none worse than its own. */
  private _CheckBidTrainer(id: string, kind: ETrainerType | 0, level: number): boolean {
    const employed = kind ? g_game.mgr_trainer.GetTrainerByTypeInSelfTeam(kind) : undefined;
    if (employed && employed.GetTrainerLevel() > level) return false;
    const others = this.GetTrainersOnTheHorizon().filter((coach) => coach.playerId !== id);
    return !others.some((coach) => coach.trainer_type === kind);
  }
}
