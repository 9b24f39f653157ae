/** A union's rule for joining. */
export enum EUnionLimitType {
  LeagueLevel = 1,
  None = 2,
  OnlyInvite = 3,
}

/** The parts of a union's logo. */
export enum EUnionLogoItemType {
  Back = 1,
  BackColor1 = 2,
  BackColor2 = 3,
  Fore = 4,
  ForeColor1 = 5,
  ForeColor2 = 6,
}
