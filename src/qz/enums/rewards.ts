/** Kind of a reward item, and the money type of a ledger entry. */
export enum EBonusType {
  None = 0,
  Gold = 1,
  Diamond = 2,
  SkillMoney = 3,
  /** Membership, counted in days. */
  Supporter = 4,
  Player = 5,
  ExpMedal = 6,
  /** Energy for chapter challenges. */
  Physical = 7,
}

export enum EActivitySevenDayLoginAwardType {
  Money = 1,
  Diamond = 2,
  SkillMoney = 3,
  SupporterDay = 4,
  ProtoPlayer = 5,
}

/** Where an awarded player was placed. */
export enum EGetPlayerIn {
  InSquad = 1,
  InTrainingCamp = 2,
}
