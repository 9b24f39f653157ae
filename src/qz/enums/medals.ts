export enum EMedalType {
  BasicMedal = 1,
  /** One of the six attribute medals. */
  SAMedal = 2,
  MainMedal = 3,
}

/** Group of the medal catalogue; those up to `Potential` hold the main medals. */
export enum EMedalsAscriptionType {
  Attack = 1,
  Defense = 2,
  Physical = 3,
  Potential = 4,
  Fundamental = 5,
  SixAttribute = 6,
}

/** State of a player's medal slot: locked, unlocked but empty, or holding a learned medal. */
export enum ESkillItemStatus {
  locking = 1,
  HasBeenUnlocked = 2,
  HasBeenLearning = 3,
}

/** Kind of a medal upgrade's cost item: the currencies, then the experience-medal materials. */
export enum ECurrencyType {
  MONEY = 1,
  DIAMOND = 2,
  SKILL_MONEY = 3,
  EXP_MEDAL = 4,
}

/** Tabs of the medal catalogue. */
export enum EMeadalIllustrationsTab {
  AtkSkills = 1,
  DefSkills = 2,
  PhySkills = 3,
  PotSkills = 4,
}

/** The catalogue opens for browsing, or to fill one slot of one player. */
export enum EMeadalIllustrationsOpenType {
  Show = 1,
  Unlock = 2,
}

/** Mode of the medal details window. */
export enum EMeadalIllustrationsItemDetailsOpenType {
  Show = 1,
  Learned = 2,
  NoUnlock = 3,
}

/** Mode of the medal upgrade window. */
export enum EMeadalIllustrationsItemUpgradeOpenType {
  Normal = 1,
  Special = 2,
  Potential = 3,
}
