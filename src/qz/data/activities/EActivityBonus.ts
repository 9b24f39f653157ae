/** The kinds of activity bonus that can be claimed. */
export enum EActivityBonus {
  LoginDay = 1,
  GrowthFund = 2,
}
