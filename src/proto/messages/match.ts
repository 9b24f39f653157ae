import { NetMessage } from "../../net/NetMessage";
import { message } from "../message";
import { int8, int32, int64, text } from "../schema";
import { Sender } from "./commonRecords";
import { C2SMessage, S2CMessage } from "./envelope";
import { AwayBoxScoreAllInfo, HomeBoxScoreAllInfo, TicketsSaleReport } from "./matchRecords";
import { ProtoAwayTeamInfo, ProtoHomeTeamInfo } from "./playerRecords";
import { ObjN32 } from "./wrappers";

export class C2SH5GetVideo extends message(C2SMessage, { MatchId: int64 }) {}

/** Where to fetch a match record. */
export class VideoUnit extends message(NetMessage, {
  Path: int32,
  MatchId: int64,
  /** Format version of the record file. */
  Version: int32,
}) {}

export class S2CH5GetVideoResp extends message(S2CMessage, { VideoUnit }) {}

export class C2SH5GetMatchBoxScore extends message(C2SMessage, {
  MatchId: int64,
  /** 1 for a finished match, 0 for a challenge whose result may not be ready yet. */
  Type: int8,
}) {}

/** A match's result. The device stores results in this form too, so the layout must not change. */
export class VideoMatchResult extends message(NetMessage, {
  MatchId: int64,
  BeginTime: int64,
  HomeBoxScoreAllInfo,
  AwayBoxScoreAllInfo,
  TicketsSaleReportArray: [TicketsSaleReport],
}) {}

export class S2CH5GetMatchBoxScoreResp extends message(S2CMessage, {
  VideoMatchResultArray: [VideoMatchResult],
}) {}

/** A user's comment that flies over the match, or a message on a union's board. */
export class Barrage extends message(NetMessage, {
  Id: int64,
  Sender,
  Content: text,
  SendTime: int64,
}) {}

export class C2SSendBarrage extends message(C2SMessage, { MatchId: int64, Barrage }) {}

export class S2CSendBarrageResp extends message(S2CMessage, { Barrage }) {}

export class C2SGetAllBarrage extends message(C2SMessage, { MatchId: int64 }) {}

export class S2CGetAllBarrageResp extends message(S2CMessage, {
  MatchId: int64,
  BarrageArray: [Barrage],
}) {}

export class C2SReportBarrage extends message(C2SMessage, { MatchId: int64, Barrage }) {}

export class S2CReportBarrageResp extends message(S2CMessage, { NextTime: int64 }) {}

export class S2CGetBoxScoreResp extends message(S2CMessage, {
  MatchId: text,
  HomeBoxScoreAllInfo,
  AwayBoxScoreAllInfo,
  TicketsSaleReport,
}) {}

export class C2SLive extends message(C2SMessage, { MatchId: text, SubPlatform: int32 }) {}

export class S2CLiveResp extends message(S2CMessage, {
  MatchId: text,
  StartTime: int32,
  IsOver: int32,
  ProtoHomeTeamInfo,
  ProtoAwayTeamInfo,
  RandomSeed: int32,
  ObjN32Array: [ObjN32],
  HomeArenaLevel: int32,
  MatchType: int32,
  Round: int32,
  ArenaStyle: int32,
}) {}

export class C2SGetBoxScore extends message(C2SMessage, { MatchId: text }) {}

export class C2SH5Live extends message(C2SMessage, { MatchId: int64 }) {}

export class S2CH5LiveResp extends message(S2CMessage, {
  MatchId: int64,
  StartTime: int32,
  IsOver: int32,
  HomeArenaLevel: int32,
  MatchType: int32,
  Round: int32,
  ArenaStyle: int32,
  Path: int32,
}) {}

export class C2SMatchInfoLog extends message(C2SMessage, { Info: text }) {}
