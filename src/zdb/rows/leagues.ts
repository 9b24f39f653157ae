import { ZdbData } from "../ZdbData";

/** The daily timetable that all leagues share. */
export class CZdbLeague extends ZdbData {
  Id = 0;
  Name = "";
  AITotalTeam = 0;
  Player = 0;
  LeagueBeginTime = 0;
  LeagueEndTime = 0;
  LeagueMaintainceTime = 0;
  EditEndTime = 0;
  TimeDifference = 0;
  LeagueSettleTime = 0;
  LeagueEndDay = 0;
}

/** A league level; `Id` is the level. */
export class CZdbLeagueList extends ZdbData {
  Id = 0;
  Name = "";
  Desc = "";
  Path = "";
  AttributeMax = 0;
  MergeCup = 0;
  TeamAttributeMax = 0;
  PotentialMax = 0;
  OverallForSkipping = 0;
  SCLevelMin = 0;
  SCLevelMax = 0;
  OverallMin = 0;
  OverallMax = 0;
  TrainingMax = 0;
}

/** The format of a range of league levels, with promotion and relegation. */
export class CZdbLeagueType extends ZdbData {
  Id = 0;
  Name = "";
  LevelMin = 0;
  LevelMax = 0;
  TeamCount = 0;
  PlayOffType = 0;
  PlayOffStart = 0;
  LevelMaxUp = 0;
  UpGradeCondition = 0;
  Symbol2 = 0;
  Value2 = 0;
  PlayOffTeam = 0;
  RelegationTeam = 0;
  StayTeam = 0;
  DownTeam = 0;
}

/** An award that a player can win in a season, such as most valuable player or the cup. */
export class CZdbLeagueReward extends ZdbData {
  Id = 0;
  Name = "";
  Time = 0;
  Position = 0;
  Condition = 0;
  Symbol = 0;
  Value = 0;
  Rank = 0;
  Desc = "";
  Key = "";
  Display = 0;
  Key1 = "";
}

/** A record list of the league history: the best players in a statistic, such as total points. */
export class CZdbLeagueHistoryCondition extends ZdbData {
  Id = 0;
  Data = 0;
  Number = 0;
  Type = 0;
  Key = "";
  Desc = "";
  Condition = 0;
  Para1 = 0;
  Para2 = 0;
  Para3 = 0;
  Para4 = 0;
  Para5 = 0;
  Para6 = 0;
}

/** The minimum for entering a record list. The first matching row applies. */
export class CZdbLeagueHistoryPara extends ZdbData {
  Id = 0;
  ConditionId = 0;
  PlayerType = 0;
  GameType = 0;
  LeagueType = 0;
  Para = 0;
}

/** A match day of a league of sixteen. */
export class CZdbLeagueSchedule extends ZdbData {
  Id = 0;
  GameType = 0;
  Round = 0;
  Desc = "";
  Team1 = 0;
  Team2 = 0;
  Team3 = 0;
  Team4 = 0;
  Team5 = 0;
  Team6 = 0;
  Team7 = 0;
  Team8 = 0;
  Team9 = 0;
  Team10 = 0;
  Team11 = 0;
  Team12 = 0;
  Team13 = 0;
  Team14 = 0;
  Team15 = 0;
  Team16 = 0;
  CloseDay = 0;
  DraftDay = 0;
}

/** A day of the season. The table has as many rows as a season has days. */
export class CZdbLeagueScheduleG1 extends ZdbData {
  Id = 0;
  GameType = 0;
  Round = 0;
  Desc = "";
  Team1 = 0;
  Team2 = 0;
  Team3 = 0;
  Team4 = 0;
  Team5 = 0;
  Team6 = 0;
  Team7 = 0;
  Team8 = 0;
  Team9 = 0;
  Team10 = 0;
  CloseDay = 0;
  DraftDay = 0;
  Recoverday = 0;
  Recovertime = 0;
  TimeTransfer = 0;
  Gaming = 0;
}

/**
 * A day of the season. If it has a friendly, clubs can arrange it from `scrimmage_start` on, and it
 * begins at `scrimmage_end`. Both are seconds from the season's start.
 */
export class CZdbLeagueScheduleG2 extends ZdbData {
  Id = 0;
  GameType = 0;
  Round = 0;
  Desc = "";
  scrimmage_start = 0;
  scrimmage_end = 0;
}

/** An entry of the competition centre. */
export class CZdbCompetition extends ZdbData {
  Id = 0;
  Dscb = "";
  Order = 0;
  Switch = 0;
  Tips = 0;
}

/** A pairing in the national cup's bracket. */
export class CZdbCupNationalPlayoff extends ZdbData {
  Id = 0;
  Round = 0;
  Group = 0;
  Winnerid = 0;
  Home = 0;
  Road = 0;
  Date = 0;
}

/** The lowest value at which the match news mentions a statistic. */
export class CZdbGameNews extends ZdbData {
  ID = 0;
  Box_score_type = 0;
  Weight = 0;
  Power = 0;
  Display_min = 0;
  desc = "";
}

/** A price step of the day's energy purchases, good for `Times` purchases. */
export class CZdbStaminaCoin extends ZdbData {
  Id = 0;
  Supporter = 0;
  Times = 0;
  AddStamina = 0;
  Price = 0;
  Rebate = 0;
}
