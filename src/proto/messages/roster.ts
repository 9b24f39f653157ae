/*
 * Loads and saves lineups, heals injuries and fetches season figures for a club's players. A
 * lineup exists at two levels: the club's own, and one for a single match, where `IsSetRoster`
 * tells whether that match has its own.
 */
import { NetMessage } from "../../net/NetMessage";
import { message } from "../message";
import { int8, int32, int64, text } from "../schema";
import { C2SMessage, S2CMessage } from "./envelope";
import { PlayerTrainingTime, ProtoPlayer, ProtoRoster, RookieForSign } from "./playerRecords";
import { ObjN32 } from "./wrappers";

/**
 * `TeamId` is text here but int64 in `C2SGetTeamPlayerSeasonOverview`; both ends must agree on the
 * type, so do not change it on one side.
 */
export class C2SGetRoster extends message(C2SMessage, { TeamId: text }) {}

export class S2CGetRosterResp extends message(S2CMessage, {
  ProtoPlayerArray: [ProtoPlayer],
  ProtoRoster,
  RookieForSignArray: [RookieForSign],
  PlayerTrainingTimeArray: [PlayerTrainingTime],
}) {}

/**
 * Bench places and minutes are paired with the starters by index, so reorder those arrays
 * together.
 */
export class C2SSetRoster extends message(C2SMessage, { ProtoRoster, NextMatchId: int64 }) {}

export class S2CSetRosterResp extends message(S2CMessage, { ProtoRoster }) {}

export class C2SRecovery extends message(C2SMessage, {
  PlayerId: int64,
  /** Days of injury to heal at once. */
  Days: int32,
}) {}

export class S2CRecoveryResp extends message(S2CMessage, { Diamond: int32, ProtoPlayer }) {}

export class C2SGetMatchRoster extends message(C2SMessage, { MatchId: int64 }) {}

export class S2CGetMatchRosterResp extends message(S2CMessage, {
  MatchId: int64,
  /** Whether the match has a lineup of its own. */
  IsSetRoster: int8,
  ProtoRoster,
  ProtoPlayerArray: [ProtoPlayer],
  PlayerTrainingTimeArray: [PlayerTrainingTime],
}) {}

export class C2SSetMatchRoster extends message(C2SMessage, { MatchId: int64, ProtoRoster }) {}

/**
 * Returns no lineup, unlike `S2CSetRosterResp`, so the sender must keep the one it sent.
 */
export class S2CSetMatchRosterResp extends message(S2CMessage, {
  MatchId: int64,
  /** Whether the match has a lineup of its own. */
  IsSetRoster: int8,
}) {}

export class C2SGetTeamPlayerSeasonOverview extends message(C2SMessage, { TeamId: int64 }) {}

/**
 * The points are a total: 240 in 12 games is 20 a game. Check for 0 games before dividing.
 */
export class PlayerSeasonOverview extends message(NetMessage, {
  Id: int64,
  Name: text,
  /** Ratings, indexed by `EPlayerPos`. */
  ObjN32Array: [ObjN32],
  TotalScore: int32,
  TotalPlayTimes: int32,
  Overrall: int32,
}) {}

export class S2CGetTeamPlayerSeasonOverviewResp extends message(S2CMessage, {
  TeamId: int64,
  PlayerSeasonOverviewArray: [PlayerSeasonOverview],
}) {}
