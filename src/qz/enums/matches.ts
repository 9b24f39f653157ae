// biome-ignore-all lint/suspicious/noDuplicateEnumValues: three names of `EMatchType` are aliases

/** Kind of a match. Those above `CHALLENGE` are calendar entries that the client makes itself. */
export enum EMatchType {
  // These share their values with kinds below. They come first, so that `EMatchType[value]` gives
  // the kind's name.
  MAIN_COUNT = 4,
  COUNT = 7,
  NO_CHALLENGE = 21,

  LEAGUE = 1,
  CUP = 2,
  PLAY_OFFS = 3,
  FRIEND = 4,
  /** Relegation play-off. */
  KNOCKOUT = 5,
  SYSTEM_FRIEND = 6,
  CUP_FRIENDLY = 7,
  COUNTRY_CUP_GROUP = 8,
  COUNTRY_CUP_KNOCKOUT = 9,
  FREE_CUP = 10,
  CHALLENGE = 20,
  /** The next friendly match can't be arranged yet. */
  FRIENDLY_MATCH_CHECK = 21,
  TRAINING_DAY = 22,
  /** A friendly match can be arranged now, but none is. */
  FRIENDLY_MATCH_NO_SET = 23,
  CUP_PRODUCE_PREVIEW = 24,
}

/**
 * Stage of a scheduled match. `Prepare` lasts until the start and, if a team is still unknown then,
 * beyond it.
 */
export enum EMatchState {
  Prepare = -1,
  Matching = 0,
  Finish = 1,
}

/** Where a replay was opened: among the matches to bet on, or anywhere else. */
export enum EMatchVideoPlayType {
  BetMatch = 1,
  NormalMatch = 2,
}

/** Row ids of the `competition` table. */
export enum EScheduleCenterType {
  League = 1,
  Cup = 2,
  NationCup = 3,
}

/** Scope of the running national cup. */
export enum ENationalCupType {
  National = 1,
  Continent = 2,
  Global = 3,
}

export enum ENationalMatchTab {
  Schedule = 0,
  Knock = 1,
  Rank = 2,
}

/** The tab that the league window is opened on. */
export enum ELeagueEventTab {
  LeagueRank = 0,
  LeagueSchedule = 1,
  LeagueData = 2,
  LeagueHistory = 3,
}

/** Indexes of the league window's tab bar. */
export enum ELeagueTip {
  Rank = 0,
  Schedule = 1,
  PlayerRank = 2,
  History = 3,
}

export enum ESeasonMatchType {
  Normal = 0,
  Cup = 1,
  PlayOff = 2,
  Friend = 3,
}
