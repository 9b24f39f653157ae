import { NetMessage } from "../../net/NetMessage";
import { message } from "../message";
import { int8, int32, int64, text } from "../schema";
import { AllPlayers, BenchPlayers, ObjN32, ObjN64, StaminaPer, StartPlayers } from "./wrappers";

/** The nine numbers that describe an avatar. */
export class Face extends message(NetMessage, { ObjN32Array: [ObjN32] }) {}

/** How a career began. */
export class PlayerBornInfo extends message(NetMessage, {
  Type: int32,
  LeagueLevel: int32,
  SeasonIndex: int32,
  DraftOrder: int32,
  TeamCountry: int32,
  TeamName: text,
  TeamId: int64,
  TeamIcon: int32,
}) {}

export class PlayerFirstMatch extends message(NetMessage, {
  /** 0 before the debut. */
  Time: int32,
  HomeName: text,
  HomeId: int64,
  AwayName: text,
  AwayId: int64,
  Score: int32,
  Reb: int32,
  Steal: int32,
  Assist: int32,
  Block: int32,
}) {}

export class PlayerTotalData extends message(NetMessage, {
  TotalScore: int32,
  TotalReb: int32,
  TotalSteal: int32,
  TotalAssist: int32,
  TotalBlock: int32,
  /** Games played. */
  TotalTimes: int32,
}) {}

export class PlayerMaxRecord extends message(NetMessage, {
  /** `EBoxScoreType`. */
  Type: int32,
  MatchTime: int32,
  /** The best value; 0 for none. */
  Number: int32,
  HomeName: text,
  HomeId: int64,
  AwayName: text,
  AwayId: int64,
}) {}

export class Honor extends message(NetMessage, {
  /** The season's awards, as rows of the league_reward table. */
  ObjN32Array: [ObjN32],
  SeasonIndex: int32,
  LeagueLevel: int32,
  TeamId: int64,
}) {}

export class Transfer extends message(NetMessage, {
  SeasonIndex: int32,
  Time: int32,
  FromTeamId: int64,
  FromTeamName: text,
  FromTeamIcon: int32,
  ToTeamId: int64,
  ToTeamName: text,
  ToTeamIcon: int32,
  Price: int32,
}) {}

export class PlayerHistory extends message(NetMessage, {
  PlayerBornInfo,
  PlayerFirstMatch,
  PlayerTotalData,
  /** Single-match bests: points, rebounds, assists, steals, blocks. */
  PlayerMaxRecordArray: [PlayerMaxRecord],
  HonorArray: [Honor],
  TransferArray: [Transfer],
}) {}

/** A player or a coach. */
export class ProtoPlayer extends message(NetMessage, {
  PlayerId: int64,
  Name: text,
  TeamId: int64,
  TeamName: text,
  Face,
  Age: int32,
  /** Row of the country table. */
  National: int32,
  Height: int32,
  /** Body-mass index × 100. */
  BMI: int32,
  /** Row of the injury table; 0 when fit. */
  Injure: int32,
  /** When the injury heals. */
  InjureTime: int32,
  /** Jersey number; 10000 for none. */
  Number: int32,
  PreferredZone: text,
  MainHand: int32,
  /** Attributes × 100, indexed by `EPlayerAttr`. */
  ObjN32Array: [ObjN32],
  LastDailyTrainingRestoreTime: int32,
  DailyTrainingPhysical: int32,
  LastDailyTrainingType: int32,
  JoinTime: int32,
  IsInSell: int32,
  Salary: int32,
  Star: int32,
  /** The player's form, from 1 to 5. */
  Status: int32,
  LastAgeAddTime: int32,
  IsDraft: int32,
  PlayerHistory,
  CouldEnterHallOfFame: int8,
  /** `ETrainerType`; 0 for a player. */
  TrainerType: int32,
  TrainerLevel: int32,
  /** "0" for anybody but a retired player. */
  RetireTime: int64,
}) {}

export class PlayerList extends message(NetMessage, { ObjN64Array: [ObjN64] }) {}

export const PaintProtector = PlayerList;
export type PaintProtector = PlayerList;
export const PerimeterDefender = PlayerList;
export type PerimeterDefender = PlayerList;
export const PaintAttacker = PlayerList;
export type PaintAttacker = PlayerList;
export const PerimeterAttacker = PlayerList;
export type PerimeterAttacker = PlayerList;
export const KeyPlayerList = PlayerList;
export type KeyPlayerList = PlayerList;
export const MyPlayerList = PlayerList;
export type MyPlayerList = PlayerList;

/** Four opponents, paired by index with their defenders. */
export class KeyDefence extends message(NetMessage, { KeyPlayerList, MyPlayerList }) {}

/** A lineup with its tactics. */
export class ProtoRoster extends message(NetMessage, {
  AllPlayersArray: [AllPlayers],
  /** PG, SG, SF, PF, C; "0" is an empty place. */
  StartPlayersArray: [StartPlayers],
  /** Each relieves the starter at the same index. */
  BenchPlayersArray: [BenchPlayers],
  /** `ETacticType`, as is `TacDef`. */
  TacOff: int32,
  TacDef: int32,
  /** Row of the pickroll_set table. */
  PickRoll: int32,
  /** Each starter's minutes, 1 to 48. */
  StaminaPerArray: [StaminaPer],
  IgnoreFoul: int32,
  IgnoreGarbageTime: int32,
  /** `EDefensiveInstensity`. */
  MoraleLevel: int32,
  CurMorale: int32,
  /** 1 if the key-defence groups apply. */
  DefenceType: int8,
  KeyDefenceArray: [KeyDefence],
  PaintAttacker,
  PerimeterAttacker,
}) {}

export class ProtoTeamInfo extends message(NetMessage, {
  TeamId: int64,
  Name: text,
  Logo: int32,
  IsAI: int32,
  ProtoPlayerArray: [ProtoPlayer],
  ProtoRoster,
  LeagueLevel: int32,
  ChemicalReaction: int32,
  Jersey: int32,
}) {}

export const ProtoAwayTeamInfo = ProtoTeamInfo;
export type ProtoAwayTeamInfo = ProtoTeamInfo;
export const ProtoHomeTeamInfo = ProtoTeamInfo;
export type ProtoHomeTeamInfo = ProtoTeamInfo;

export class PlayerTrainingTime extends message(NetMessage, {
  Id: int64,
  /** Playing time in match frames, the unit of `TrainingFrame` too. */
  TotalFrame: int32,
  TrainingFrame: int32,
}) {}

export class RookieForSign extends message(NetMessage, { ExpiredTime: int32, ProtoPlayer }) {}

export class BidHistory extends message(NetMessage, {
  TeamId: int64,
  TeamName: text,
  TeamIcon: int32,
  Price: int32,
  TimeStamp: int32,
  Country: int32,
}) {}

export class AutoBidInfo extends message(NetMessage, {
  IsAutoBid: int32,
  BidTimesLimit: int32,
  BidTimes: int32,
  MoneyLimit: int32,
}) {}

export class PlayerSellInfo extends message(NetMessage, {
  IsInSell: int32,
  CurrentPrice: int32,
  FinishTime: int32,
  BidHistoryArray: [BidHistory],
  AutoBidInfo,
  IsRookie: int32,
  PlayerId: int64,
  /** The player's id, even after the auction, when `PlayerId` is "0". */
  OriginalId: int64,
}) {}
