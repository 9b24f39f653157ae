/*
 * Declares the messages for league tables, player rankings, schedules, cup standings and season
 * awards. TeamRank rows serve both the league and the national cup, and LeagueHistoryPersonRank is
 * shared by the league overview and the history query. Ids are int64 in some messages and text in
 * others, so check the field's type before comparing or reusing one. Nested records have to be
 * declared first, because the field maps are evaluated at load time.
 */
import { NetMessage } from "../../net/NetMessage";
import { message } from "../message";
import { int8, int32, int64, text } from "../schema";
import { C2SMessage, S2CMessage } from "./envelope";
import { S2CGetBoxScoreResp } from "./match";
import { ChampionTeam, MatchInfo, MatchRecord, PlayerSummary, TeamBoxScore } from "./matchRecords";
import { Face } from "./playerRecords";
import { ObjN32, ObjN64 } from "./wrappers";

export class MatchIds extends message(NetMessage, { ObjN64Array: [ObjN64] }) {}

export class C2SRefreshMatchInfo extends message(C2SMessage, { TeamId: int64, MatchIds }) {}

export class S2CRefreshMatchInfoResp extends message(S2CMessage, { MatchInfoArray: [MatchInfo] }) {}

export class C2SGetLeagueOverview extends message(C2SMessage, { TeamId: int64, LeagueId: int64 }) {}

/**
 * In UpDown a smaller number is the better news: 1 means the club rose and 3 that it fell, so it
 * is not a signed change of rank.
 */
export class TeamRank extends message(NetMessage, {
  TeamId: int64,
  Name: text,
  Icon: int32,
  Rank: int32,
  /** The club's zone in the league table, from 1 to 4; 0 for none. */
  Status: int32,
  /** 1 up, 2 unchanged, 3 down. */
  UpDown: int32,
  Win: int32,
  Lost: int32,
  Odds: int32,
  TeamBoxScore,
}) {}

/**
 * Ids and Score are text here, unlike in PersonData. Convert Score before sorting, since as
 * strings "9.5" comes after "10.2".
 */
export class PlayerRankData extends message(NetMessage, {
  Id: text,
  Name: text,
  TeamId: text,
  TeamName: text,
  Score: text,
  Face,
}) {}

export class PlayerRank extends message(NetMessage, {
  /** `ELeaguePlayerRankType`. */
  Type: int32,
  PlayerRankDataArray: [PlayerRankData],
}) {}

/**
 * Score carries two implied decimals, so 2750 stands for 27.5.
 */
export class PersonData extends message(NetMessage, {
  PlayerId: int64,
  Name: text,
  Face,
  /** Games played. */
  PlayTimes: int32,
  /** The statistic × 100. */
  Score: int32,
  TwoDoubleTimes: int32,
  ThreeDoubleTimes: int32,
  TeamId: int64,
  TeamName: text,
}) {}

export class PersonRanks extends message(NetMessage, {
  /** Row of the league_history_condition table. */
  Type: int32,
  PersonDataArray: [PersonData],
}) {}

export class PersonRankForMatch extends message(NetMessage, {
  Type: int32,
  PersonRanksArray: [PersonRanks],
}) {}

/** The winner of a season award. */
export class PlayerSummaryData extends message(PlayerSummary, {
  /** League ranks in points, rebounds and assists. */
  ObjN32Array: [ObjN32],
  Face,
  /** `EPlayerSummaryDataType`. */
  Type: int32,
}) {}

/**
 * A whole box-score response is nested as a field, so its class must be loaded from the match
 * module before this line runs.
 */
export class ChampionMatch extends message(NetMessage, {
  HomeId: int64,
  AwayId: int64,
  HomeScore: int32,
  AwayScore: int32,
  HomeName: text,
  AwayName: text,
  HomeLogo: int32,
  AwayLogo: int32,
  HomeRank: int32,
  AwayRank: int32,
  S2CGetBoxScoreResp,
}) {}

export class SeasonReward extends message(NetMessage, {
  ChampionTeam,
  PlayerSummaryDataArray: [PlayerSummaryData],
  SeasonIndex: int32,
  ChampionMatchArray: [ChampionMatch],
}) {}

/**
 * The order of PersonRankForMatchArray carries meaning: index 0 is the regular season and index 1
 * the play-offs.
 */
export class LeagueHistoryPersonRank extends message(NetMessage, {
  /** Regular season, then play-offs. */
  PersonRankForMatchArray: [PersonRankForMatch],
  SeasonRewardArray: [SeasonReward],
}) {}

export class S2CGetLeagueOverviewResp extends message(S2CMessage, {
  LeagueId: int64,
  LeagueName: text,
  IsGoldLeague: int8,
  TeamRankArray: [TeamRank],
  PlayerRankArray: [PlayerRank],
  LeagueHistoryPersonRank,
}) {}

export class C2SGetLeaguePlayerHistoryRank extends message(C2SMessage, {
  /** `EHistoryLeagueScope`. */
  Scope: int32,
  /** Depends on the scope: 0, a league level, or the id of the user's league. */
  Condtion: int64,
  LeagueId: int64,
}) {}

/**
 * Scope and Condtion repeat the request's fields. Both are needed to tell answers apart, because
 * the meaning of Condtion depends on Scope.
 */
export class S2CGetLeaguePlayerHistoryRankResp extends message(S2CMessage, {
  Scope: int32,
  Condtion: int64,
  LeagueId: int64,
  LeagueHistoryPersonRank,
}) {}

export class C2SGetNationalCupInfo extends message(C2SMessage, { CupId: int64 }) {}

export class S2CGetNationalCupInfoResp extends message(S2CMessage, {
  CupId: int64,
  TeamRankArray: [TeamRank],
}) {}

export class C2SGetPlayerTeamId extends message(C2SMessage, { PlayerId: int64 }) {}

export class S2CGetPlayerTeamIdResp extends message(S2CMessage, {
  PlayerId: int64,
  TeamId: int64,
}) {}

export class C2SSeasonReward extends message(C2SMessage, {
  TeamId: int64,
  LeagueId: int64,
  SeasonId: int64,
}) {}

export class S2CSeasonRewardResp extends message(S2CMessage, { SeasonReward }) {}

/**
 * It has the same fields as S2CAllScheduleResp but is a separate class, so a field added to one
 * does not appear in the other.
 */
export class S2CMyScheduleResp extends message(S2CMessage, {
  MatchRecordArray: [MatchRecord],
  MatchInfoArray: [MatchInfo],
}) {}

export class S2CAllScheduleResp extends message(S2CMessage, {
  MatchRecordArray: [MatchRecord],
  MatchInfoArray: [MatchInfo],
}) {}

/**
 * Both ids are text, while C2SGetLeagueOverview takes the same two as int64.
 */
export class C2SGetLeagueRank extends message(C2SMessage, { TeamId: text, LeagueId: text }) {}

export class C2SGetPlayerRank extends message(C2SMessage, { TeamId: text, LeagueId: text }) {}

export class TeamRanks extends message(NetMessage, { TeamRankArray: [TeamRank] }) {}

/**
 * The rows are one level deeper than in S2CGetLeagueOverviewResp: read TeamRanks.TeamRankArray,
 * not TeamRankArray.
 */
export class S2CGetLeagueRankResp extends message(S2CMessage, {
  LeagueId: text,
  LeagueName: text,
  TeamRanks,
}) {}

export class S2CGetPlayerRankResp extends message(S2CMessage, {
  LeagueId: text,
  PlayerRankArray: [PlayerRank],
}) {}
