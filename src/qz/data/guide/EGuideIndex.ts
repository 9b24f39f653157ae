/** The ids of guides, and of the flags that the server keeps among the finished guides. */
export enum EGuideIndex {
  // Forced guides, which lead a new club through its first minutes, one after another
  WelcomeRename = 1,
  WelcomeTransferMarket = 2,
  WelcomeTraining = 3,
  WelcomeChallenge = 4,
  WelcomeAchievement = 5,
  WelcomeLeague = 6,

  // Feature guides and flags
  Finance = 65,
  TeamRoster = 66,
  TrainingUsually = 67,
  TrainingPeriodization = 68,
  LeagueRank = 69,
  TrainingCamp = 70,
  AppRate = 100,
  /** A flag: refresh the business activities without asking. */
  BusinessActivityTip = 200,
  BusinessActivity = 201,
  PickPlayer = 202,
  GoKoLp = 203,
  /** Flags for the chosen season gift, up to but not including the end. */
  SeasonGiftBagSelectIdStart = 225,
  SeasonGiftBagSelectIdEnd = 235,

  // Mission guides, which can be repeated
  ChangeTeamName = 401,
  ArenaUpgrade = 402,
  ExchangePlayer = 403,
  SetTactic = 404,
  BidTransferPlayer = 405,
  EnterMatchLiving = 406,
  EnterForum = 407,
  EnterFaq = 408,
  RenameArena = 409,
  ChangeLogo = 410,
  SetPlayTime = 411,
  AddFriend = 412,
  SendMessage = 413,
  CheckBadge = 414,
  LearnBadge = 415,
  UpgradeBadge = 416,
}

/** Guides with a lower id are forced. */
export const FORCED_GUIDE_LIMIT = 64;
