/*
 * Carries the requests and replies of the player and coach markets: selling, bidding, automatic
 * bids, undoing a sale, releasing a player and refreshing the lists. The classes hold data only;
 * each is built by giving `message` a base class and a map of field names to types. A shorthand
 * entry such as `PlayerSellInfo` is field name and type at once, so renaming that import renames
 * the field. The maps are evaluated while the module loads, so a record must stand above its
 * users: `RoleAttr` and `PlayerSkill` before `MyMarketList`.
 */
import { NetMessage } from "../../net/NetMessage";
import { message } from "../message";
import { int32, int64, text } from "../schema";
import { Item } from "./commonRecords";
import { DraftInfo } from "./draft";
import { C2SMessage, S2CMessage, S2SMessage } from "./envelope";
import { BidHistory, PlayerList, PlayerSellInfo, ProtoPlayer, ProtoRoster } from "./playerRecords";
import { S2CGetRosterResp } from "./roster";
import { ObjN32, ObjN64 } from "./wrappers";

/**
 * One `IsRookie` covers the whole batch of ids, so a request cannot mix rookies with other
 * players.
 */
export class C2SSellPlayer extends message(C2SMessage, {
  /** Player ids. */
  ObjN64Array: [ObjN64],
  IsRookie: int32,
}) {}

export class S2CSellPlayerResp extends message(S2CMessage, {
  PlayerSellInfoArray: [PlayerSellInfo],
  ProtoRoster,
}) {}

export class C2SBidPlayer extends message(C2SMessage, { PlayerId: int64, Price: int32 }) {}

export class S2CBidPlayerResp extends message(S2CMessage, {
  IsSuccess: int32,
  Money: int64,
  PlayerSellInfo,
}) {}

export class C2SAutoBidPlayer extends message(C2SMessage, {
  PlayerId: int64,
  BidTimesLimit: int32,
  MoneyLimit: int32,
}) {}

/**
 * Unlike `S2CAutoBidTrainerResp`, this reply has an `Item`, so one handler for both must not count
 * on that field.
 */
export class S2CAutoBidPlayerResp extends message(S2CMessage, {
  IsSuccess: int32,
  Money: int64,
  Diamond: int32,
  PlayerSellInfo,
  Item,
}) {}

export class C2SOpenMarket extends message(C2SMessage, { TeamId: int64 }) {}

/** Ratings at PG, SG, SF, PF and C. */
export class RoleAttr extends message(NetMessage, { ObjN32Array: [ObjN32] }) {}

/** The medal in each slot. */
export class PlayerSkill extends message(NetMessage, { ObjN32Array: [ObjN32] }) {}

/** One entry of the player or coach market. `Overrall` and `Potential` are whole points. */
export class MyMarketList extends message(NetMessage, {
  TeamId: int64,
  PlayerId: int64,
  RoleAttr,
  Age: int32,
  Overrall: int32,
  Potential: int32,
  Price: int32,
  FinishTime: int32,
  Country: int32,
  Name: text,
  /** The club whose bid leads. */
  BidTeamId: int64,
  IsAutoBid: int32,
  IsBid: int32,
  PlayerSkill,
  /** The values that the filter compares, except the age. */
  ObjN32Array: [ObjN32],
  TrainerType: int32,
  TrainerLevel: int32,
  Salary: int32,
}) {}

export class S2COpenMarketResp extends message(S2CMessage, {
  MyMarketListArray: [MyMarketList],
  DraftInfo,
  /** The open rookie camps, as rows of the campus table. */
  ObjN32Array: [ObjN32],
  LastCampusType: int32,
}) {}

export class C2SRefreshMarketPlayerList extends message(C2SMessage, { PlayerList }) {}

/**
 * Brings the auction state only, not whole `MyMarketList` rows. Match entries to rows by
 * `OriginalId`: `PlayerId` is "0" after an auction, so several ended auctions would share one key.
 */
export class S2CRefreshMarketPlayerListResp extends message(S2CMessage, {
  PlayerSellInfoArray: [PlayerSellInfo],
}) {}

export class C2SFirePlayer extends message(C2SMessage, {
  PlayerId: int64,
  /** Whether the league pays for the released player. */
  IsSystemRecovery: int32,
}) {}

/**
 * Nests a whole reply message, so a field added to `S2CGetRosterResp` changes this message too.
 */
export class S2CFirePlayerResp extends message(S2SMessage, {
  S2CGetRosterResp,
  AddMoney: int32,
  Money: int64,
}) {}

export class C2SReportPlayerTrading extends message(C2SMessage, { PlayerId: int64 }) {}

export class S2CReportPlayerTradingResp extends message(S2SMessage, { NextReportTime: int32 }) {}

export class C2SUndoSell extends message(C2SMessage, { PlayerId: int64 }) {}

export class S2CUndoSellResp extends message(S2SMessage, { ProtoPlayer, Diamond: int32 }) {}

export class C2SGetGuidancePlayerList extends message(C2SMessage, { TeamId: int64 }) {}

export class S2CGetGuidancePlayerListResp extends message(S2CMessage, {
  ProtoPlayerArray: [ProtoPlayer],
  BidHistoryArray: [BidHistory],
}) {}

/**
 * The place counts from 1, so the third offer is sent as 3 although an array holds it at index 2.
 */
export class C2SGetGuidancePlayer extends message(C2SMessage, {
  /** The offer's place in the list, from 1. */
  Id: int32,
}) {}

export class S2CGetGuidancePlayerResp extends message(S2CMessage, { ProtoPlayer, Money: int64 }) {}

export class C2SOpenTrainerMarket extends message(C2SMessage, { TeamId: int64 }) {}

export class S2COpenTrainerMarketResp extends message(S2CMessage, {
  MyMarketListArray: [MyMarketList],
}) {}

export class C2SRefreshMarketTrainerList extends message(C2SMessage, { PlayerList }) {}

export class S2CRefreshMarketTrainerListResp extends message(S2CMessage, {
  PlayerSellInfoArray: [PlayerSellInfo],
}) {}

/**
 * The coach's id is called `TrainerId` here, but the `PlayerSellInfo` in the reply has it as
 * `PlayerId`.
 */
export class C2SBidTrainer extends message(C2SMessage, { TrainerId: int64, Price: int32 }) {}

export class S2CBidTrainerResp extends message(S2CMessage, {
  IsSuccess: int32,
  Money: int64,
  PlayerSellInfo,
}) {}

export class C2SAutoBidTrainer extends message(C2SMessage, {
  TrainerId: int64,
  BidTimesLimit: int32,
  MoneyLimit: int32,
}) {}

export class S2CAutoBidTrainerResp extends message(S2CMessage, {
  IsSuccess: int32,
  Money: int64,
  Diamond: int32,
  PlayerSellInfo,
}) {}

export class C2SRefreshMarket extends message(C2SMessage, { TeamId: int64 }) {}

/**
 * `Money` is int32 here and int64 in the bid replies, so code that stores either one must allow
 * for both types.
 */
export class S2CRefreshMarketResp extends message(S2CMessage, {
  LastRefreshTime: int64,
  Money: int32,
  Diamond: int32,
  MyMarketList,
}) {}

export class PlayerInMarket extends message(NetMessage, { ProtoPlayer, PlayerSellInfo }) {}

export class MarketPlayerList extends message(NetMessage, {
  PlayerInMarketArray: [PlayerInMarket],
}) {}
