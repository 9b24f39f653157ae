/** What a claim of an activity's bonus is for. */
export enum EActivityBonus {
  LoginDay = 1,
  GrowthFund = 2,
}
