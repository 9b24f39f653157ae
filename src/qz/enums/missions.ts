export enum ETaskState {
  NotFinish = 1,
  /** Done, with the reward still to be claimed. */
  GetBonus = 2,
  /** The reward has been claimed. */
  Finish = 3,
}

/** The table that a task comes from. Ids are unique only within a table. */
export enum ETaskDataType {
  Mission = 1,
  Season = 2,
  Achievement = 3,
}

/** The list in which a task stands. */
export enum ETaskType {
  /** The missions for new users. */
  NewPlayer = 1,
  Growth = 2,
  Daily = 3,
  Season = 4,
  Achievement = 5,
}

/** The series of growth missions. */
export enum EGrowthTaskSerial {
  Checkpoints = 1,
  GetPlayer = 2,
  CommercialActivities = 3,
  Overall = 4,
  BidPrice = 5,
}

/** The missions that the client knows by name, as ids of the mission table. */
export enum EQuest {
  ChangeTeamName = 1,
  SignSponsorship = 2,
  ArenaUpgrade = 3,
  ExchangePlayer = 4,
  SetTactic = 5,
  BidTransferPlayer = 6,
  FinishUsualTraining = 7,
  EnterMatchLiving = 8,
  EnterForum = 9,
  DailyTraining = 11,
  ChallengePVP = 12,
  Challenge = 13,
  Tactic = 14,
  ScoutRookie = 15,
  SkillMoney = 16,
  RenameArena = 17,
  ChangeLogo = 18,
  SetPlayTime = 19,
  AddFriend = 20,
  SendMessage = 21,
  CheckBadge = 22,
  LearnBadge = 23,
  UpgradeBadge = 24,
  ArrangeFriendlyMatch = 26,
  ReachThreeDouble = 27,
  ReachPTS50 = 28,
  ReachREB30 = 29,
  ReachAST20 = 30,
  ReachSTL10 = 31,
  ReachBLK10 = 32,
  ReachMiss30 = 33,
  ReachTOV10 = 34,
  FriendShare = 35,
}

/** The tabs of the missions window. */
export enum ETaskTab {
  Mission = 0,
  Achievement = 1,
}

/** The features that a new club has to unlock, as ids of the unlock table. */
export enum EUnlockFunction {
  Finance = 9,
  League = 10,
  MatchCentre = 11,
  DraftTab = 12,
  CycleTrainingTab = 13,
  Schedule = 14,
  HomeMatches = 15,
  Union = 16,
}

/** The kind of condition in an unlock row. */
export enum EUnlockCondition {
  Mission = 3,
  Stage = 4,
}
