import { ZdbData } from "../ZdbData";

/** An entry of the activity hub. */
export class CZdbActivity extends ZdbData {
  Id = 0;
  Open = 0;
  ShowID = 0;
  ActivityKeyID = 0;
  ActivityClientType = 0;
  Tips = 0;
  BannerPath = "";
  UIPath = "";
}

/** The gifts of one login day; type 0 leaves a slot empty. */
export class CZdbActivityLogin extends ZdbData {
  Id = 0;
  Type1 = 0;
  Number1 = 0;
  Path1 = "";
  Type2 = 0;
  Number2 = 0;
  Path2 = "";
  Type3 = 0;
  Number3 = 0;
  Path3 = "";
}

/** A payout of the growth fund. */
export class CZdbActivityGrowthFund extends ZdbData {
  Id = 0;
  GrowthFundId = 0;
  LeagueLevel = 0;
  Diamond = 0;
  Judge = 0;
}

/** A trophy of the club history. */
export class CZdbAchievement extends ZdbData {
  Id = 0;
  Type = 0;
  Para1 = 0;
  Client_Key = "";
  Icon = "";
  RL = 0;
}

/** A mission: one for new users, a daily one or one of growth. */
export class CZdbMission extends ZdbData {
  Id = 0;
  Name = "";
  Explain = "";
  Num = 0;
  Type = 0;
  Money = 0;
  Diamond = 0;
  Front = 0;
  Show = 0;
  Parameter = 0;
  Daily = 0;
  IsGrowth = 0;
  Serial = 0;
  Parameter1 = 0;
  BonusId = 0;
}

/** A step of an achievement. */
export class CZdbMissionAchievement extends ZdbData {
  Id = 0;
  Name = "";
  Explain = "";
  Num = 0;
  Type = 0;
  Group = 0;
  Parameter = 0;
  Money = 0;
  Diamond = 0;
  Front = 0;
  Info = 0;
  Show = 0;
  Algo = 0;
  Progress = 0;
  Unlock_condition = 0;
  Unlock_para = 0;
}

/** A season target. */
export class CZdbMissionSeason extends ZdbData {
  Id = 0;
  Name = "";
  Explain = "";
  Num = 0;
  Type = 0;
  MoneyBase = 0;
  DiamondBase = 0;
  Show = 0;
  Parameter = 0;
  Group = 0;
  Reset = 0;
  Progress = 0;
  SkillBase = 0;
  Unlock_condition = 0;
  Unlock_para = 0;
  Parameter2 = 0;
}

/** The reward of a stage of growth missions. */
export class CZdbMissionGrowth extends ZdbData {
  ID = 0;
  Serial = 0;
  chance = 0;
  bonus_id = 0;
  Para1 = 0;
  Para2 = 0;
  Para3 = 0;
  Para4 = 0;
  Para5 = 0;
  Para6 = 0;
}

/** Up to five rewards; `Type` is an `EBonusType`, and 0 leaves a slot empty. */
export class CZdbBonusList extends ZdbData {
  ID = 0;
  Type1 = 0;
  Tid1 = 0;
  Number1 = 0;
  Type2 = 0;
  Tid2 = 0;
  Number2 = 0;
  Type3 = 0;
  Tid3 = 0;
  Number3 = 0;
  Type4 = 0;
  Tid4 = 0;
  Number4 = 0;
  Type5 = 0;
  Tid5 = 0;
  Number5 = 0;
  Desc = "";
}

/** The factors by which a league level multiplies the rewards of season targets. */
export class CZdbRankingAward extends ZdbData {
  Id = 0;
  RankingMoney = 0;
  RankingDiamond = 0;
  Age = 0;
  Ability = 0;
  RankingSkill = 0;
}

/** The text of the mail about a bet's winnings, by the number of right picks. */
export class CZdbGaming extends ZdbData {
  Id = 0;
  Games = 0;
  Games1 = 0;
  Percentage = 0;
  Email = "";
}

/** The prize of a range of betting ranks. */
export class CZdbGamingRewards extends ZdbData {
  Id = 0;
  Rank1 = 0;
  Rank2 = 0;
  Diamonds = 0;
}
