import { ZdbData } from "../ZdbData";

/** A stadium level; the last row is the top level. */
export class CZdbArena extends ZdbData {
  Id = 0;
  LeagueLevel = 0;
  LevelUpCost = 0;
  LevelUpSecond = 0;
  Seat1Type = 0;
  NumberOfSeat = 0;
  Standard_Audience = 0;
  Notify_para1 = 0;
  Commercial_Bonus = 0;
  Commercial_Speed = 0;
  Commercial_Refresh = 0;
  NumberOfTeam = 0;
}

/** The cost of building one type of seat. */
export class CZdbArenaSeatbuild extends ZdbData {
  Id = 0;
  BuildCost = 0;
  LanguageKey = "";
  BuildTimeCost = 0;
  Ratio = 0;
}

/** Seat numbers and price ranges of the six seat types. */
export class CZdbArenaTicketset extends ZdbData {
  Id = 0;
  Seat1Type = 0;
  StandardNumberOfSeat1 = 0;
  MinPriceOfSeat1 = 0;
  RecPriceOfSeat1 = 0;
  MaxPriceOfSeat1 = 0;
  Seat2Type = 0;
  StandardNumberOfSeat2 = 0;
  MinPriceOfSeat2 = 0;
  RecPriceOfSeat2 = 0;
  MaxPriceOfSeat2 = 0;
  Seat3Type = 0;
  StandardNumberOfSeat3 = 0;
  MinPriceOfSeat3 = 0;
  RecPriceOfSeat3 = 0;
  MaxPriceOfSeat3 = 0;
  Seat4Type = 0;
  StandardNumberOfSeat4 = 0;
  MinPriceOfSeat4 = 0;
  RecPriceOfSeat4 = 0;
  MaxPriceOfSeat4 = 0;
  Seat5Type = 0;
  StandardNumberOfSeat5 = 0;
  MinPriceOfSeat5 = 0;
  RecPriceOfSeat5 = 0;
  MaxPriceOfSeat5 = 0;
  Seat6Type = 0;
  StandardNumberOfSeat6 = 0;
  MinPriceOfSeat6 = 0;
  RecPriceOfSeat6 = 0;
  MaxPriceOfSeat6 = 0;
  TStandardNumberOfSeat = 0;
}

/** The merchandise factor of a league level. */
export class CZdbBasemerchandising extends ZdbData {
  Id = 0;
  LeagueLevelPara = 0;
}

/** The standard crowd and ticket price of a league level. */
export class CZdbBaseticket extends ZdbData {
  Id = 0;
  IntensityStandard = 0;
  TStandardNumberOfSeat = 0;
  Standard_ticket_price = 0;
}

/** A business activity and its reward. */
export class CZdbCommercialBonus extends ZdbData {
  ID = 0;
  Serial = 0;
  Chance = 0;
  BonusId = 0;
  Para1 = 0;
  Para2 = 0;
  Para3 = 0;
  Para4 = 0;
  Para5 = 0;
  Key1 = "";
  Key2 = "";
  Key3 = "";
  ShowBonusId = 0;
}

/** A level of business activities. */
export class CZdbCommercialLevel extends ZdbData {
  ID = 0;
  Number = 0;
  Star = 0;
  Times = 0;
  Desc = "";
}

/** What a sponsor contract pays at a league level. */
export class CZdbSponsorshipamount extends ZdbData {
  Id = 0;
  ContractID = 0;
  LeagueLevel = 0;
  Bonus = 0;
}

/** A sponsor contract. */
export class CZdbSponsorshipconfig extends ZdbData {
  Id = 0;
  ContractName = "";
  ShowID = 0;
  ContractType = 0;
  Recommended = 0;
  BonusType = 0;
  ContractIcon = "";
  LastingDays = 0;
  Accumulated = 0;
  ContractDescription = "";
  ContractIntroduction = "";
  BonusIconPath = "";
}

/** A league level's usual wages, luxury tax factor and least luxury tax. */
export class CZdbLuxuryTaxLevel extends ZdbData {
  Id = 0;
  Tax_rate_para = 0;
  Salary_level = 0;
  Minimun_tax = 0;
}

/**
 * The luxury tax rate in percent for wages that are `Id` percent above the base, before the league
 * level's factor is applied. The last row also covers all higher wages.
 */
export class CZdbLuxuryTaxRate extends ZdbData {
  Id = 0;
  Tax_rate = 0;
}

/** A band of stadium occupancy, in thousandths. */
export class CZdbOccupancy extends ZdbData {
  Id = 0;
  Occupancymin = 0;
  Occupancymax = 0;
  Icon = 0;
  Color1 = "";
  Color2 = "";
}

/** The home advantage in hundredths of a percent at the stadium level `Id`. */
export class CZdbTeamRatingHomeDisplay extends ZdbData {
  Id = 0;
  Effect = 0;
}

/** An offer to trade diamonds for another currency. */
export class CZdbDiamondexchange extends ZdbData {
  ID = 0;
  ExchangeType = 0;
  Bonus = 0;
  Cost = 0;
}
