import { ZdbData } from "../ZdbData";

/** A product of the shop. `USD`, despite its name, is the price in hundredths of a yuan. */
export class CZdbRecharge extends ZdbData {
  ID = 0;
  ShowID = 0;
  ProductID = "";
  RechargeType = 0;
  Key_Name = "";
  Icon = "";
  USD = 0;
  DiamondBasic = 0;
  DiamondGiving = 0;
  MoneyBasic = 0;
  MoneyGiving = 0;
  LimitTimes = 0;
  LimitCycle = 0;
  GiveTimes = 0;
  GiveCycle = 0;
  LimitDiamondBasic = 0;
  LimitDiamondGiving = 0;
  LimitMoneyBasic = 0;
  LimitMoneyGiving = 0;
  Valid = 0;
  OpenTimeShow = 0;
  CloseTimeShow = 0;
  OpenTime = 0;
  CloseTime = 0;
  Platform = 0;
  PriceLevel = 0;
  Para1 = 0;
  Para2 = 0;
  Para3 = 0;
  Para4 = 0;
  LogUSD = 0;
  Reward_inviter = 0;
  Refund_Type = 0;
  Refund_Count = 0;
  Refund_Mail = "";
  Refund_Mail_Title = "";
}

/** A gift bag on sale. */
export class CZdbRechargePackage extends ZdbData {
  Id = 0;
  Start_Time = 0;
  End_Time = 0;
  PositionComparison = "";
  PlayerLevel = 0;
  para1 = 0;
  discount = 0;
  desc = "";
  Item_title = "";
  Item_desc = "";
}

/** A player who comes in a gift bag. */
export class CZdbRechargePackagePlayer extends ZdbData {
  Id = 0;
  Type = 0;
  Player = 0;
  Key = "";
}

/** A rewarded advertisement. */
export class CZdbAdvertising extends ZdbData {
  ID = 0;
  ADType = 0;
  Bonus = 0;
  URL = "";
  CloseTime = 0;
  DayTimes = 0;
  Cooldown = 0;
}

/** How advertisement rewards scale with the league level. */
export class CZdbAdvertisingleaguepara extends ZdbData {
  ID = 0;
  DiamondPara = 0;
  MoneyPara = 0;
}
