/** The states of the game, in the order in which a start passes through them. */
export enum EGameState {
  Launch = 0,
  Login = 1,
  Enter = 2,
  Main = 3,
}

/** The home screen's reminders: row ids of the `newreminder` table. */
export enum ERemind {
  NewFriend = 1,
  NewNews = 2,
  NewTraining = 3,
  NewFriendlyMatch = 4,
  NewDraft = 5,
  NewGuessing = 6,
  NewTransferMarketTraining = 7,
}

/** Colours for labels and rich texts. */
export enum EColor {
  Blue = "#035CFF",
  Dark = "#000000",
  Red = "#FF1A3A",
  White = "#FFFFFF",
  LeagueRankPositive = "#4FB035",
  LeagueRankNegative = "#F15A5A",
  LeaguePlayerRankMoreMyTeam = "#1B87E1",
  LeaguePlayerRankMoreOtherTeam = "#444445",
  LeaguePlayerRankMoreOtherScore = "#4c4c4c",
  VideoNormalPlayerLableColor = "#4F4F50",
  VideoInjuryPlayerLabelColor = "#FF0202",
}

export enum ELoginResult {
  OK = 0,
  Cancel = 1,
  Error = 2,
}
