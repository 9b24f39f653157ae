/** Kind of a ledger entry. `Earning` and `Expend` head their groups and hold no entries. */
export enum EEarningAndExpend {
  Earning = 0,
  TicketSell = 1,
  Sponsorship = 2,
  TouramentBonus = 3,
  TransferEarn = 4,
  CommoditySales = 5,
  OtherEarning = 6,
  LuxuryShare = 7,
  BusinessActivities = 8,
  Expend = 100,
  PlayerSalary = 101,
  LuxuryTax = 102,
  StaffSalary = 103,
  ScoutSalary = 104,
  TransferExpend = 105,
  ArenaBuild = 106,
  OtherExpend = 107,
}

export enum FinancialTab {
  Overview = 0,
  BusinessActivity = 1,
  Stadium = 2,
}

/** The setting that a `SupporterSettings` request changes. */
export enum SupporterSettingsType {
  Arena = 1,
  Jersey = 2,
  JerseyNumber = 3,
}
