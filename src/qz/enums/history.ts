/** Which games the league history covers, and whether it shows totals or averages. */
export enum EHistoryMatch {
  RegularTotal = 1,
  RegularAverage = 2,
  PlayoffsTotal = 3,
  PlayoffsAverage = 4,
}

/** Which record the league history shows. `APTS` to `ABLK` are the averages of `PTS` to `BLK`. */
export enum EHistoryProject {
  PTS = 1,
  REB = 2,
  AST = 3,
  STL = 4,
  BLK = 5,
  TwoDoubleTimes = 6,
  ThreeDoubleTimes = 7,
  TotalMax = 8,
  FG = 9,
  F3PG = 10,
  APTS = 11,
  AREB = 12,
  AAST = 13,
  ASTL = 14,
  ABLK = 15,
  AverageEnd = 16,
  SeasonReward = 17,
}

/** Which league the history shows. */
export enum EHistoryLeague {
  AllHistory = 1,
  MyLeague = 2,
  /** League level 1. Add 1 for each further level. */
  LeagueLv1 = 3,
}

/** Scope of a request for the league's player history. */
export enum EHistoryLeagueScope {
  AllLeague = 1,
  OtherLeague = 2,
  MyLeague = 3,
}

/** Kind of a trophy. Those with a name ending in 1 are for winning the competition. */
export enum ETeamHistoryCupType {
  LeagueRankHistory1 = 1,
  LeagueRankHistory2 = 2,
  CupRankHistory1 = 5,
  CupRankHistory2 = 6,
  PlayoffRankHistory1 = 7,
  PlayoffRankHistory2 = 8,
  NationCupRankHistory1 = 9,
  NationCupRankHistory2 = 10,
}

export enum TeamHistoryTab {
  Overview = 0,
  DataRecord = 1,
  HallOfFame = 2,
}

export enum ETeamHistoryTransferType {
  Buy = 1,
  Sale = 2,
}

export enum EGloryType {
  FinalMVP = 2,
  RegularMVP = 1,
  ScoringLeader = 4,
  HustleRebounder = 6,
  AssistLeader = 5,
  PickPockets = 7,
  BlockLeader = 8,
  BestMan = 3,
}
