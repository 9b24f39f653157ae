/*
 * Declares the messages for a club's past: trophies, records, the transfer log and the hall of
 * fame. S2CTeamHistoryResp is the main answer and combines the overview, the player records and
 * the hall's entries, and C2SGetHallPlayer then fetches details for chosen player ids. TeamHistory
 * comes from the club module and is read while this module loads, so an import back from there
 * could hit a class that is not yet initialised.
 */
import { NetMessage } from "../../net/NetMessage";
import { message } from "../message";
import { int8, int32, int64, text } from "../schema";
import { TeamHistory } from "./club";
import { C2SMessage, S2CMessage } from "./envelope";
import { Face, PlayerHistory, PlayerTotalData } from "./playerRecords";
import { PlayerStatInSeason } from "./players";
import { ObjN32, ObjN64 } from "./wrappers";

export class C2STeamHistory extends message(C2SMessage, { TeamId: int64 }) {}

/**
 * No rate is sent, so it has to be computed: 30 wins and 10 losses give 30 / 40 = 75%. Guard
 * against both counts being 0.
 */
export class HistoryWinRate extends message(NetMessage, {
  /** `EMatchType`. */
  Type: int32,
  WinTimes: int32,
  LoseTimes: int32,
}) {}

export class HighestRecord extends message(NetMessage, {
  MaxLeagueLevel: int32,
  MaxLeagueRank: int32,
  MaxIsGoldLeague: int8,
  MaxWinningStreak: int32,
  /** The largest winning margin. */
  MaxWinPoints: int32,
}) {}

export class TransferRecord extends message(NetMessage, {
  /** 1 for the most expensive purchase, 2 for the most expensive sale. */
  Type: int32,
  MaxMoney: int32,
  TeamId: int64,
  TeamName: text,
  PlayerId: int64,
  PlayerName: text,
}) {}

export class HistoryOverview extends message(NetMessage, {
  TeamHistoryArray: [TeamHistory],
  HistoryWinRateArray: [HistoryWinRate],
  HighestRecord,
  TransferRecordArray: [TransferRecord],
}) {}

export class PlayerHistoryRecord extends message(NetMessage, {
  PlayerId: int64,
  PlayerName: text,
  Record: int32,
  Times: int32,
}) {}

/**
 * Type decides how Record is to be read: type 6 is still a club total, type 7 a best from one
 * match.
 */
export class PlayerHistoryRecords extends message(NetMessage, {
  /** 1 to 6 are club totals, higher values single-match bests. */
  Type: int32,
  PlayerHistoryRecordArray: [PlayerHistoryRecord],
}) {}

/** A feat that counts towards the hall of fame. `Times` is the number in its text. */
export class HallNeedShow extends message(NetMessage, {
  Type: int32,
  Times: int32,
  Score: int32,
}) {}

export class HallofFame extends message(NetMessage, {
  /** `EFamePlayerType`. */
  Type: int32,
  PlayerId: int64,
  PlayerName: text,
  JoinSeasonIndex: int32,
  Face,
  RetireTime: int64,
  HallNeedShowArray: [HallNeedShow],
}) {}

export class S2CTeamHistoryResp extends message(S2CMessage, {
  HistoryOverview,
  PlayerHistoryRecordsArray: [PlayerHistoryRecords],
  HallofFameArray: [HallofFame],
  HallofFameMaxCount: int32,
  TeamId: int64,
}) {}

export class C2SJoinHall extends message(C2SMessage, { PlayerId: int64 }) {}

/**
 * The field is spelled PlayerID here but PlayerId in the request, and property names are
 * case-sensitive.
 */
export class S2CJoinHallResp extends message(S2CMessage, { PlayerID: int64 }) {}

export class C2SGetHallPlayer extends message(C2SMessage, {
  TeamId: int64,
  ObjN64Array: [ObjN64],
}) {}

/**
 * The position in ObjN32Array identifies the attribute, so the list must not be sorted or filtered
 * before lookup. A value of 7250 stands for 72.5.
 */
export class HallPlayerDetial extends message(NetMessage, {
  PlayerId: int64,
  PlayerTotalData,
  /** Attributes × 100, indexed by `EPlayerAttr`. */
  ObjN32Array: [ObjN32],
  PlayerName: text,
  Height: int32,
  Age: int32,
  /** Body-mass index × 100. */
  BMI: int32,
  Number: int32,
  Country: int32,
  Face,
  RetireTime: int64,
  PlayerHistory,
  PlayerStatInSeasonArray: [PlayerStatInSeason],
}) {}

export class S2CGetHallPlayerResp extends message(S2CMessage, {
  TeamName: text,
  HallPlayerDetialArray: [HallPlayerDetial],
}) {}

export class C2STransferLog extends message(C2SMessage, { TeamId: int64 }) {}

export class TransferLog extends message(NetMessage, {
  Id: int64,
  Season: int32,
  Time: int64,
  /** `ETeamHistoryTransferType`. */
  Type: int32,
  PlayerId: int64,
  PlayerName: text,
  TeamId: int64,
  TeamName: text,
  /** The fee. */
  Money: int64,
}) {}

/**
 * This is the answer to C2STransferLog, despite lacking the Resp ending. TransferLog without a
 * prefix is a single row.
 */
export class S2CTransferLog extends message(S2CMessage, { TransferLogArray: [TransferLog] }) {}

export class C2SLeaveHall extends message(C2SMessage, { PlayerId: int64 }) {}

export class PlayerHistoryAttribute extends message(NetMessage, { Type: int32, Value: int32 }) {}
