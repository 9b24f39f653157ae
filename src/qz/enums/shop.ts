/** The kind of a product. */
export enum ERechargeType {
  Gold = 1,
  Diamond = 2,
  Exchange = 3,
  TrainingCount = 4,
  SkillMoney = 5,
  NoviceGift = 6,
  SEASONAL_OUTSTANDING_PLAYER = 7,
  SEASONAL_POTENTIAL_PLAYER = 8,
  SUPPORTER = 9,
  FUND = 10,
}
