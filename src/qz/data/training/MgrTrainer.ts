import { Application } from "../../../game/Application";
import type { DataManager, DataRequest } from "../../../game/DataManager";
import { g_game } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import { PlayerSellInfo, type S2CGetTrainerDetailResp } from "../../../proto/msgprotoclass_qz";
import type { ETrainerType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { NO_CLUB } from "../club/noClub";
import { type BidReply, subjectOf } from "../market/AuctionMarket";
import { EMarketError } from "../market/EMarketError";
import { CTrainer } from "./CTrainer";

const ALL_OF_THE_CLUB = "0";

/** Every coach seen so far, and which of them make up the club's staff. */
export class MgrTrainer implements DataManager<EnumCommandId.GetTrainerDetail> {
  private readonly _trainers = new Map<string, CTrainer>();
  private readonly _staff = new Map<ETrainerType, CTrainer>();

  InitFromMessage(reply: S2CGetTrainerDetailResp): void {
    this.UpdateFromMessage(reply);
  }

  ReqData(): DataRequest<EnumCommandId.GetTrainerDetail> {
    return {
      sendCmd: EnumCommandId.GetTrainerDetail,
      sendMsg: { TeamId: g_game.mgr_role_info.role_id, ObjN64Array: [ALL_OF_THE_CLUB] },
    };
  }

  /** The reply lists the whole staff, so any coach missing from it has left. */
  UpdateFromMessage(reply: S2CGetTrainerDetailResp): void {
    this._staff.clear();
    this.HandleGetTrainerList(undefined, reply);
  }

  TryGetTrainer(trainerId: string): CTrainer | undefined {
    return this._trainers.get(trainerId);
  }

  /**
   * Passes the coach to `done`. Also returns him if no request was needed. If a request fails,
   * `done` isn't called.
   */
  GetOrSendGetTrainer(
    trainerId: string,
    teamId: string,
    done: (coach: CTrainer | undefined) => void,
    force = false,
  ): CTrainer | undefined {
    const cached = force ? undefined : this.TryGetTrainer(trainerId);
    if (cached) done(cached);
    else this.SendGetTrainer(trainerId, teamId, () => done(this.TryGetTrainer(trainerId)));
    return cached;
  }

  /** Fetches a coach. If the server refuses, the user sees no message. */
  SendGetTrainer(trainerId: string, TeamId: string, done?: () => void, failed?: () => void): void {
    g_game.net.SendHttpEx(
      EnumCommandId.GetTrainerDetail,
      { TeamId, ObjN64Array: [trainerId] },
      (reply) => this.HandleGetTrainerList(done, reply),
      () => failed?.(),
    );
  }

  HandleGetTrainerList(done: (() => void) | undefined, reply: S2CGetTrainerDetailResp): void {
    for (const detail of reply.PlayerDetailArray) {
      const id = detail.ProtoPlayer.PlayerId;
      const coach = this._trainers.get(id) ?? new CTrainer();
      coach.HandlePlayerDetail(detail);
      coach.HandleProtoPlayer(detail.ProtoPlayer);
      this._trainers.set(id, coach);
      this._NotePost(coach);
    }
    done?.();
  }

  GetTrainersListInSelfTeam(): ReadonlyMap<ETrainerType, CTrainer> {
    return this._staff;
  }

  GetTrainerByTypeInSelfTeam(kind: ETrainerType): CTrainer | undefined {
    return this.GetTrainersListInSelfTeam().get(kind);
  }

  // Coaches on sale

  /**
   * Fetches a coach from the market. If the reply lacks him, passes undefined to `done`, even if he
   * was known before.
   */
  SendGetMarketTrainer(id: string, done: (coach: CTrainer | undefined) => void): void {
    const request = { TeamId: NO_CLUB, ObjN64Array: [id] };
    g_game.net.SendHttpEx(EnumCommandId.GetTrainerDetail, request, (reply) => {
      this.HandleGetTrainerList(undefined, reply);
      done(reply.PlayerDetailArray.length > 0 ? this.TryGetTrainer(id) : undefined);
    });
  }

  /** Fetches the state of a coach's auction. If the server refuses, the user sees no message. */
  SendGetSingleSellInfo(
    id: string,
    done?: () => void,
    failed?: () => void,
    noMask?: "noMask",
  ): void {
    g_game.net.SendHttpExNoMaskIf(
      noMask,
      EnumCommandId.RefreshMarketTrainerList,
      { PlayerList: { ObjN64Array: [id] } },
      ({ PlayerSellInfoArray: sales }) => {
        const coach = this.TryGetTrainer(id);
        const isOver = coach && coach.GetFinishTime() <= g_game.GetServerTime();
        if (isOver && sales.length === 0) coach.UpdateSellInfo(new PlayerSellInfo());
        this.HandleGetSingleSellInfo(sales);
      },
      () => failed?.(),
      done,
    );
  }

  HandleGetSingleSellInfo(sales: readonly PlayerSellInfo[]): void {
    if (sales.length !== 1) return;
    const leader = this._TakeSale(sales[0]).sell_info?.top_bid?.team_id;
    if (leader) g_game.mgr_trainer_market.GetSellPlayer(subjectOf(sales[0])).bidTeamId = leader;
  }

  SendBidTrainer(TrainerId: string, Price: number, done?: () => void): void {
    const market = g_game.mgr_trainer_market;
    g_game.net.SendHttpEx(
      EnumCommandId.BidTrainer,
      { TrainerId, Price },
      (reply) => {
        this._HandleBid(reply);
        market.HandleBidPlayer(reply);
        g_game.message.Send(EGameEvent.MarketRefreshTrainer);
      },
      (_code, reply) => market.OnRefused(TrainerId, reply),
      done,
    );
  }

  SendAutoBidTrainer(TrainerId: string, MoneyLimit: number, done?: () => void): void {
    const request = { TrainerId, MoneyLimit, BidTimesLimit: 0 };
    g_game.net.SendHttpEx(EnumCommandId.AutoBidTrainer, request, (reply) => {
      this._HandleBid(reply);
      g_game.mgr_trainer_market.HandleAutoBidPlayer(reply);
      g_game.message.Send(EGameEvent.MarketRefreshTrainer);
      done?.();
    });
  }

  private _HandleBid(reply: BidReply & { Money: string; Diamond?: number }): void {
    if (reply.IsSuccess === 0) {
      Application.MessageBoxOk("", g_game.tools.GetErrorDecByCode(EMarketError.Ended));
      return;
    }
    g_game.mgr_currency.UpdateCurrency(reply.Money, reply.Diamond);
    this._TakeSale(reply.PlayerSellInfo);
  }

  /** Updates the staff. The club has one coach of each kind, so a new one replaces the last. */
  private _NotePost(coach: CTrainer): void {
    const kind = coach.GetTrainerType();
    if (kind === 0) return;
    if (coach.GetIsSelfPlayer()) this._staff.set(kind, coach);
    else if (this._staff.get(kind) === coach) this._staff.delete(kind);
  }

  private _TakeSale(sale: PlayerSellInfo): CTrainer {
    const coach = this._trainers.get(subjectOf(sale)) ?? new CTrainer();
    this._trainers.set(subjectOf(sale), coach);
    coach.UpdateSellInfo(sale);
    return coach;
  }
}
