import { ZdbData } from "../ZdbData";

/** The rules of the transfer market, all in row 1. */
export class CZdbTransfers extends ZdbData {
  Id = 0;
  Name = "";
  MarketCloseTime = 0;
  ListNum = 0;
  OfferListNum = 0;
  RefreshTime = 0;
  ManualRefreshConsumeType = 0;
  ManualRefreshConsume = 0;
  PlayerLimit = 0;
  InitialTime = 0;
  SellMoney = 0;
  PerBidAddTime = 0;
  AutoBidTimesMin = 0;
  AutoBidTimesMax = 0;
  AutoBidMoneyMin = 0;
  AutoBidMoneyMax = 0;
  AutoBidAddCD = 0;
  ResellCD = 0;
  PerBidMoney = 0;
  AutoBidItemType = 0;
  AutoBidItemCount = 0;
  AutoBidBeginTime = 0;
}

/** The gold that a club of the league level `Id` must have beyond its bid. */
export class CZdbTransfersRankingMoney extends ZdbData {
  Id = 0;
  money = 0;
}

/** A raise in percent of the current price; the first row is the standard one. */
export class CZdbTransfersSetAddMoney extends ZdbData {
  Id = 0;
  SetAddMoney = 0;
}

/**
 * The price of a player, by his potential or, if higher, his overall rating. If `SystemRecovery` is
 * 1, the league buys him at that price; otherwise his auction starts at it.
 */
export class CZdbTransfersSystemrecovery extends ZdbData {
  Id = 0;
  PotentialMin = 0;
  PotentialMax = 0;
  SystemRecovery = 0;
  RecoveryPrice = 0;
}

/** The sales tax by seconds spent at the club. */
export class CZdbTransfersTax extends ZdbData {
  Id = 0;
  TimeMin = 0;
  TimeMax = 0;
  Tax = 0;
}

/** A rookie camp and its prices. */
export class CZdbCampus extends ZdbData {
  Id = 0;
  RookieLevel = 0;
  LevelName = "";
  LevelDesc = "";
  Price_1 = 0;
  Price_10 = 0;
  potential_min = 0;
  potential_max = 0;
  first_pick = 0;
  pic_path = "";
  VisibleType = 0;
  VisibleCondition = 0;
  inVisibleCondition = 0;
  cyclic_order = 0;
  activity_key1 = "";
  activity_key2 = "";
  icon_path = "";
  discount = 0;
  discount_start = 0;
  discount_end = 0;
  potential = 0;
  progress = 0;
  potential5 = 0;
  potential10 = 0;
}

/** The price of the n-th scouting at a league level. */
export class CZdbScoutDiamond extends ZdbData {
  Id = 0;
  Leaguelvl = 0;
  ScoutNum = 0;
  Type = 0;
  Diamond = 0;
}

/** A player on offer in the simulated first market. */
export class CZdbGuidancePlayer extends ZdbData {
  Id = 0;
  PlayerId = 0;
  CountryId = 0;
  Flag = "";
  TeamName = "";
  TeamCountry = 0;
  Price = 0;
  Time = 0;
  BidTime = 0;
}
