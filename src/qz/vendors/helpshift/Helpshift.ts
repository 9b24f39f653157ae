export enum EFAQSection {
  CONTACT_US = -1,
  NEWS = 31,
  LEAGUE_SCHEDULE = 32,
  RULES = 33,
  STATICS = 34,
  FINANCE = 35,
  TRAINING = 36,
  TRADE = 39,
  TEAM_MANAGEMENT = 40,
  ACCOUNT_AND_SETTINGS = 41,
  STRATEGY = 42,
  QUEST_AND_ACHIEVEMENT = 44,
  PVE_CHALLENGE = 56,
  SCHEDULESALL = 69,
  GUESSING = 70,
  PLAYER_DETAIL = 101,
  ACTIVITY = 102,
}

/** The help desk. This client has it switched off, so the help buttons stay hidden. */
export class Helpshift {
  static IsEnabled(): boolean {
    return false;
  }

  static ShowFAQs(_section?: EFAQSection): void {}
}
