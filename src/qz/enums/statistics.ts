/** Index into the statistics that a replay keeps per player and team; `Count` is their length. */
export enum EPlayerData {
  FramePlayed = 1,
  FGM = 2,
  FGA = 3,
  F3PM = 4,
  F3PA = 5,
  FTM = 6,
  FTA = 7,
  OREB = 8,
  DREB = 9,
  AST = 10,
  TOV = 11,
  STL = 12,
  BLK = 13,
  PF = 14,
  PTS = 15,
  /** This value and the next four: the frames played at each position. */
  PGFrame = 16,
  SGFrame = 17,
  SFFrame = 18,
  PFFrame = 19,
  CFrame = 20,
  /** Plus-minus. */
  PosAndNegValue = 21,
  Count = 22,
}

/** The columns of a box score: those of `EPlayerData`, with the same numbers, and derived ones. */
export enum EBoxScoreType {
  FramePlayed = 1,
  FGM = 2,
  FGA = 3,
  F3PM = 4,
  F3PA = 5,
  FTM = 6,
  FTA = 7,
  OREB = 8,
  DREB = 9,
  AST = 10,
  TOV = 11,
  STL = 12,
  BLK = 13,
  PF = 14,
  PTS = 15,
  PGFrame = 16,
  SGFrame = 17,
  SFFrame = 18,
  PFFrame = 19,
  CFrame = 20,
  PosAndNegValue = 21,
  Min = 51,
  FG = 52,
  F3PG = 53,
  FT = 54,
  REB = 55,
}

/** The league's player rankings. */
export enum ELeaguePlayerRankType {
  MVP = 1,
  PTS = 2,
  AST = 3,
  REB = 4,
  STL = 5,
  BLK = 6,
}

/** The season awards in the server's player summary. */
export enum EPlayerSummaryDataType {
  RegularMVP = 1,
  FinalMVP = 2,
  SixthMan = 3,
  TopScorer = 4,
  TopAssists = 5,
  TopRebounder = 6,
  TopSteals = 7,
  TopBlocks = 8,
  BestRosterPG = 9,
  BestRosterSG = 10,
  BestRosterSF = 11,
  BestRosterPF = 12,
  BestRosterC = 13,
}
