/*
 * Pairs requests between servers with their replies: the two ends in the name swap places, so
 * `G2MBidPlayer` is answered by `M2GBidPlayerResp`. The classes here extend `S2CMessage`, so they
 * share its inherited fields with the replies to clients.
 */
import { message } from "../message";
import { int32, int64, text } from "../schema";
import { MyBet } from "./betting";
import { S2CMessage } from "./envelope";
import { ObjN64 } from "./wrappers";

export class G2MGetSubMarketId extends message(S2CMessage, { PlayerCount: int32 }) {}

export class M2GGetSubMarketIdResp extends message(S2CMessage, {
  PlayerCount: int32,
  MarketId: int32,
  SubMarketUrl: text,
  ObjN64Array: [ObjN64],
}) {}

export class G2MNotifyAddPlayer extends message(S2CMessage, { ObjN64Array: [ObjN64] }) {}

export class M2GNotifyAddPlayerResp extends message(S2CMessage, { ObjN64Array: [ObjN64] }) {}

export class G2LBetMatch extends message(S2CMessage, {
  TeamId: int64,
  Name: text,
  Icon: int32,
  Country: int32,
  BetNumber: int32,
  MyBet,
  Version: int32,
}) {}

export class L2GBetMatchResp extends message(S2CMessage, { IsSuccess: int32 }) {}

/**
 * Brings the club's name, icon and country along with its id, which are the details that a
 * `BidHistory` entry shows. `TimeStamp` is int64 here but int32 in that record.
 */
export class G2MBidPlayer extends message(S2CMessage, {
  PlayerId: int64,
  TeamId: int64,
  TeamName: text,
  TeamIcon: int32,
  Price: int32,
  TimeStamp: int64,
  Version: int32,
  Country: int32,
}) {}

/**
 * Names neither player nor club, so these fields alone do not tell which bid is being answered.
 */
export class M2GBidPlayerResp extends message(S2CMessage, { IsSuccess: int32 }) {}

export class G2MUndoSell extends message(S2CMessage, { PlayerId: int64 }) {}

export class M2GUndoSellResp extends message(S2CMessage, { IsSuccess: int32 }) {}

/**
 * `MaxPrice` and `MaxBidTimes` stand beside the client request's `MoneyLimit` and `BidTimesLimit`;
 * the names differ, so copying fields by name would lose both.
 */
export class G2MAutoBidPlayer extends message(S2CMessage, {
  PlayerId: int64,
  TeamId: int64,
  TeamName: text,
  TeamIcon: int32,
  MaxPrice: int32,
  MaxBidTimes: int32,
  TimeStamp: int64,
  LockMoneyTotal: int32,
  Version: int32,
  Country: int32,
}) {}

export class M2GAutoBidPlayerResp extends message(S2CMessage, { IsSuccess: int32 }) {}

export class G2LGetMatchId extends message(S2CMessage, { ServerId: int32, ServerClass: int32 }) {}

export class L2GGetMatchIdResp extends message(S2CMessage, {
  ServerId: int32,
  ServerClass: int32,
  MatchId: int64,
}) {}

export class G2LGCNewPlayer extends message(S2CMessage, { Command: int32, RoleId: int64 }) {}

export class LGC2GNewPlayerResp extends message(S2CMessage, { RoleId: int64 }) {}
