/*
 * Declares the messages for chapter battles, chapter energy and matches against another club. Two
 * of the start replies hand out a `RandomSeed`, which the client returns with its box scores in
 * `C2SFinishChapterBattle`; `S2CH5StartChapterBattleNewResp` has no seed and brings the match and
 * its outcome at once. Records must stand above the messages that use them, because the field
 * tables are evaluated while the module loads.
 */
import { NetMessage } from "../../net/NetMessage";
import { message } from "../message";
import { int32, int64 } from "../schema";
import { Advertising, Bonus, Currency, HaveMaterialList } from "./commonRecords";
import { C2SMessage, S2CMessage } from "./envelope";
import { VideoMatchResult, VideoUnit } from "./match";
import { AwayBoxScoreAllInfo, HomeBoxScoreAllInfo } from "./matchRecords";
import { PlayerList, ProtoPlayer, ProtoRoster, ProtoTeamInfo } from "./playerRecords";
import { ObjN32 } from "./wrappers";

export class C2SGetChapterFinishInfo extends message(C2SMessage, { TeamId: int64 }) {}

export class ChapterList extends message(NetMessage, { ObjN32Array: [ObjN32] }) {}

/**
 * Pairs with `ChapterList` by index, so the two must be filled, sorted and cut together: the mask
 * at index 2 belongs to the stage id at index 2.
 */
export class ChapterBonusList extends message(NetMessage, { ObjN32Array: [ObjN32] }) {}

export class ChapterFinishInfo extends message(NetMessage, {
  LastPlayTime: int32,
  TodayPlayTimes: int32,
  /** Stage ids. `ChapterBonusList` holds their star masks in the same order. */
  ChapterList,
  ChapterBonusList,
}) {}

/** The chapter energy, without the points that come back after `LastRestorePhysicalTime`. */
export class PhysicalInfo extends message(NetMessage, {
  Physical: int32,
  LastRestorePhysicalTime: int64,
}) {}

export class S2CGetChapterFinishInfoResp extends message(S2CMessage, {
  ChapterFinishInfo,
  PhysicalInfo,
}) {}

/**
 * Unlike the other two start requests, it sends a roster along with the stage.
 */
export class C2SH5StartChapterBattleNew extends message(C2SMessage, {
  ChapterId: int32,
  ProtoRoster,
}) {}

export class S2CH5StartChapterBattleResp extends message(S2CMessage, {
  ChapterId: int32,
  /** Sent back unchanged in `C2SFinishChapterBattle`. */
  RandomSeed: int32,
  LastPlayTime: int32,
  TodayPlayTimes: int32,
  PhysicalInfo,
  VideoUnit,
}) {}

export class HomeAddPointType extends message(NetMessage, { ObjN32Array: [ObjN32] }) {}

/**
 * Same layout as `HomeAddPointType`. On the wire only the position tells the two apart, so
 * swapping them in a message would go unnoticed by the reader.
 */
export class AwayAddPointType extends message(NetMessage, { ObjN32Array: [ObjN32] }) {}

export class C2SFinishChapterBattle extends message(C2SMessage, {
  ChapterId: int32,
  RandomSeed: int32,
  HomeBoxScoreAllInfo,
  AwayBoxScoreAllInfo,
  HomeAddPointType,
  AwayAddPointType,
}) {}

/**
 * `BonusArray` and `HaveMaterialList` come last, after the fields for the stage, the balances and
 * the energy. `Money` is an int64 held as text, whereas `Diamond` and `SkillMoney` are numbers.
 */
export class S2CFinishChapterBattleResp extends message(S2CMessage, {
  ChapterId: int32,
  /** The star mask of this battle. */
  ChapterStar: int32,
  /** The mask of all stars that the stage has earned so far. */
  HistoryMaxStar: int32,
  Money: int64,
  Diamond: int32,
  SkillMoney: int32,
  PhysicalInfo,
  BonusArray: [Bonus],
  HaveMaterialList,
}) {}

/**
 * Both numbers enter the signing text in this order: stage 12 swept 3 times gives
 * `ChapterId=12SweepNum=3`.
 */
export class C2SChapterSweep extends message(C2SMessage, { ChapterId: int32, SweepNum: int32 }) {}

export class S2CChapterSweepResp extends message(S2CMessage, {
  ChapterId: int32,
  SweepNum: int32,
  Money: int64,
  Diamond: int32,
  SkillMoney: int32,
  PhysicalInfo,
  TodayPlayTimes: int32,
  BonusArray: [Bonus],
  HaveMaterialList,
}) {}

export class C2SOpenPhysicalExchange extends message(C2SMessage, { TeamId: int64 }) {}

export class S2COpenPhysicalExchangeResp extends message(S2CMessage, { TodayBuyTimes: int32 }) {}

export class C2SPhysicalExchange extends message(C2SMessage, { TeamId: int64 }) {}

export class S2CPhysicalExchangeResp extends message(S2CMessage, {
  PhysicalInfo,
  Money: int64,
  TodayBuyTimes: int32,
}) {}

export class C2SGetChallengeInfo extends message(C2SMessage, {
  /** The opposing club. */
  Id: int64,
  DefensiveChoice: int32,
}) {}

/**
 * The list also gives the class a method `addProtoTeamInfo`, named after the field without its
 * `Array` ending.
 */
export class S2CGetChallengeInfoResp extends message(S2CMessage, {
  ProtoTeamInfoArray: [ProtoTeamInfo],
}) {}

export class C2SH5GetChallengeInfo extends message(C2SMessage, {
  /** The opposing club. */
  Id: int64,
  ProtoRosterArray: [ProtoRoster],
}) {}

export class S2CH5GetChallengeInfoResp extends message(S2CMessage, { VideoUnit }) {}

/**
 * Fields that do not apply are still written and signed with their defaults. With only Type set to
 * 1, the text is `Type=1ExchangeId=0ADId=0TeamId=PlayerList=`.
 */
export class C2SAddPhysical extends message(C2SMessage, {
  Type: int32,
  ExchangeId: int32,
  ADId: int32,
  TeamId: int64,
  PlayerList,
}) {}

/**
 * The format cannot leave a record out: `Currency` and `Advertising` are present even when unset,
 * with default values, so presence alone says nothing.
 */
export class S2CAddPhysicalResp extends message(S2CMessage, {
  Currency,
  Advertising,
  ProtoPlayerArray: [ProtoPlayer],
}) {}

export class C2SStartChapterBattle extends message(C2SMessage, { ChapterId: int32 }) {}

/**
 * Begins with the same four fields as `S2CH5StartChapterBattleResp` but then differs, so neither
 * class can read the other's bytes.
 */
export class S2CStartChapterBattleResp extends message(S2CMessage, {
  ChapterId: int32,
  RandomSeed: int32,
  LastPlayTime: int32,
  TodayPlayTimes: int32,
  HomeType: int32,
  ProtoTeamInfo,
  PhysicalInfo,
}) {}

export class C2SH5StartChapterBattle extends message(C2SMessage, { ChapterId: int32 }) {}

/**
 * Repeats the fields of `S2CFinishChapterBattleResp` without the stage id and the energy. It
 * extends `NetMessage`, so no envelope is written for it inside a reply.
 */
export class H5ChapterFinish extends message(NetMessage, {
  ChapterStar: int32,
  HistoryMaxStar: int32,
  Money: int64,
  Diamond: int32,
  SkillMoney: int32,
  BonusArray: [Bonus],
  HaveMaterialList,
}) {}

/**
 * The outcome is a list, so it can be empty, which a record could not show. Here `PhysicalInfo`
 * comes before the play times, not after them as in the other start replies.
 */
export class S2CH5StartChapterBattleNewResp extends message(S2CMessage, {
  VideoMatchResult,
  ChapterId: int32,
  PhysicalInfo,
  LastPlayTime: int32,
  TodayPlayTimes: int32,
  H5ChapterFinishArray: [H5ChapterFinish],
}) {}
