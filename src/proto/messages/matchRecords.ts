import { NetMessage } from "../../net/NetMessage";
import { message } from "../message";
import { int8, int32, int64, text } from "../schema";
import { ProtoRoster } from "./playerRecords";
import { AddPointType, EveryQuarter, ObjN32, Rating, Scores } from "./wrappers";

export class BoxScorePlayer extends message(NetMessage, {
  /** The player's id, or the club's in a line of totals. */
  RoleID: int64,
  Name: text,
  /** `EPostion`; 0 when he did not play. */
  Role: int32,
  Number: int32,
  /** Decimal texts, indexed by `EBoxScoreType`. */
  ScoresArray: [Scores],
}) {}

export class EveryPlayer extends message(NetMessage, { BoxScorePlayerArray: [BoxScorePlayer] }) {}

export class BoxScoreTeam extends message(NetMessage, {
  EveryPlayer,
  /** The club's totals. */
  BoxScorePlayer,
}) {}

export class QuarterScore extends message(NetMessage, {
  /** Four quarters, then the overtimes. */
  EveryQuarterArray: [EveryQuarter],
  Total: int32,
}) {}

/** One side of a finished match. */
export class BoxScoreAllInfo extends message(NetMessage, {
  BoxScoreTeam,
  QuarterScore,
  ProtoRoster,
  /** Points of eight kinds that overlap, such as threes and points by the bench. */
  AddPointTypeArray: [AddPointType],
  Jersey: int32,
}) {}

export const HomeBoxScoreAllInfo = BoxScoreAllInfo;
export type HomeBoxScoreAllInfo = BoxScoreAllInfo;
export const AwayBoxScoreAllInfo = BoxScoreAllInfo;
export type AwayBoxScoreAllInfo = BoxScoreAllInfo;

export class TeamBoxScore extends message(NetMessage, {
  /** Games played. */
  MatchTimes: int32,
  /** Totals, indexed by `EBoxScoreType`. */
  ObjN32Array: [ObjN32],
}) {}

/** A player's season totals. */
export class PlayerSummary extends message(NetMessage, {
  Id: text,
  TeamId: text,
  TeamName: text,
  /** Games played. */
  PlayTimes: int32,
  BenchTimes: int32,
  Position: int32,
  BoxScorePlayer,
}) {}

/** A club's identity. The "player" in this name is the user. */
export class PlayerInfo extends message(NetMessage, {
  Logo: int32,
  Name: text,
  /** The club's id. */
  RoleId: int64,
  LeagueLevel: int32,
  ArenaStyle: int32,
  Jersey: int32,
}) {}

export const AwayPlayerInfo = PlayerInfo;
export type AwayPlayerInfo = PlayerInfo;
export const HomePlayerInfo = PlayerInfo;
export type HomePlayerInfo = PlayerInfo;
export const ChampionTeam = PlayerInfo;
export type ChampionTeam = PlayerInfo;

/** A club's standing. */
export class PlayerRecord extends message(NetMessage, {
  Rank: int32,
  WinCount: int32,
  LoseCount: int32,
}) {}

export const AwayPlayerRecord = PlayerRecord;
export type AwayPlayerRecord = PlayerRecord;
export const HomePlayerRecord = PlayerRecord;
export type HomePlayerRecord = PlayerRecord;

export class TypeList extends message(NetMessage, { ObjN32Array: [ObjN32] }) {}

export class CountList extends message(NetMessage, { ObjN32Array: [ObjN32] }) {}

/** Seat counts, paired by index with their kinds. */
export class Seats extends message(NetMessage, { TypeList, CountList }) {}

export const CurSeats = Seats;
export type CurSeats = Seats;
export const ExpandSeats = Seats;
export type ExpandSeats = Seats;
export const SeatsHave = Seats;
export type SeatsHave = Seats;
export const SeatsSell = Seats;
export type SeatsSell = Seats;

export class TicketsSaleReport extends message(NetMessage, {
  MatchType: int32,
  RivalId: int64,
  RivalName: text,
  MatchTime: int32,
  TotalSellCount: int32,
  SeatsHave,
  SeatsSell,
  ArenaName: text,
  Money: int32,
  MatchId: int64,
}) {}

export class MatchInfo extends message(NetMessage, {
  MatchId: int64,
  /** `EMatchType`. */
  Type: int32,
  /** League matchday, or the round of a cup or of the play-offs. */
  Round: int32,
  IsFinish: int8,
  StartTimeStamp: int32,
  FinishTime: int32,
  HomePlayerInfo,
  HomePlayerRecord,
  AwayPlayerInfo,
  AwayPlayerRecord,
  IsReorganized: int8,
  HomeScore: int32,
  AwayScore: int32,
  TicketsSaleReport,
  /** Whether a replay is available. */
  IsWatch: int8,
}) {}

export class MatchRecord extends message(NetMessage, {
  MatchInfo,
  HomeScore: int32,
  AwayScore: int32,
}) {}

export class TeamRating extends message(NetMessage, { RatingArray: [Rating] }) {}
