/** Kind of a day in the betting calendar: the day plan's `Gaming` column. */
export enum EBetDayType {
  Rest = 0,
  LeagueGuessing = 1,
  CupGuessing = 2,
  Live = 3,
  Settlement = 4,
  /** The client's own value for the day before the season. */
  ZeroDay = 5,
}

/** The side a bet is placed on. */
export enum EBetMatchSelectTeam {
  NoSelect = 0,
  Home = 1,
  Away = 2,
}

export enum EBetRankTab {
  BounsRank = 0,
  AccuracyRateRank = 1,
  HistoryRank = 2,
}

/** Which ranking a prize mail is for. */
export enum EBetRankRewardType {
  Bouns = 1,
  AccuracyRate = 2,
  Reward = 3,
}
