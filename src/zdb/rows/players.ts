import { ZdbData } from "../ZdbData";

/** How the skill `SkillID` is calculated from up to ten others. */
export class CZdbPlayerConstant extends ZdbData {
  Id = 0;
  Desc = "";
  SkillID = 0;
  Dividend = 0;
  Skill1 = 0;
  Weight1 = 0;
  Skill2 = 0;
  Weight2 = 0;
  Skill3 = 0;
  Weight3 = 0;
  Skill4 = 0;
  Weight4 = 0;
  Skill5 = 0;
  Weight5 = 0;
  Skill6 = 0;
  Weight6 = 0;
  Skill7 = 0;
  Weight7 = 0;
  Skill8 = 0;
  Weight8 = 0;
  Skill9 = 0;
  Weight9 = 0;
  Skill10 = 0;
  Weight10 = 0;
}

/** How a player's ability at a position is calculated from up to ten skills. */
export class CZdbCalPlayerConstant extends CZdbPlayerConstant {}

/** A node of the attribute tree on the player and training screens. */
export class CZdbAttributeDisplay extends ZdbData {
  Id = 0;
  AbilityID = 0;
  IndexName = "";
  Parent = 0;
  "Right/left" = 0;
  UnlockLevel = 0;
  IsParent = 0;
  ParentLine = 0;
  PotentialID = 0;
}

/** The colours of one band of attribute values. */
export class CZdbAttributeDisplayColor extends ZdbData {
  AttributeLevel = 0;
  AttributeMin = 0;
  AttributeMax = 0;
  ColorLeft = "";
  ColorRight = "";
}

/** The attribute ceiling of a league level. */
export class CZdbAttributeLimitLeague extends ZdbData {
  Id = 0;
  Limit = 0;
}

/** An attribute that a scouting report can reveal. */
export class CZdbScoutAttribute extends ZdbData {
  Id = 0;
  AbilityID = 0;
  key = "";
  Attribute = "";
  Parent = 0;
  Pair = 0;
  "Right/left" = 0;
}

/** A feat that counts towards the hall of fame. */
export class CZdbPlayerHistoryCondition extends ZdbData {
  Id = 0;
  Condition_type = 0;
  Condition = 0;
  Symbol1 = 0;
  Condition_para = 0;
  Condition_weight = 0;
  Key = "";
  Desc = "";
}

/** The career outlook of a player whose age is `Id`. */
export class CZdbPlayerHistoryOutlook extends ZdbData {
  Id = 0;
  key = "";
}

/** The skill money paid for releasing an unsigned rookie, by band of potential. */
export class CZdbDeparturePlayer extends ZdbData {
  Id = 0;
  SpareMin = 0;
  SpareMax = 0;
  GetHonor = 0;
}

/** A kind of injury and how long it keeps a player out. */
export class CZdbInjury extends ZdbData {
  Id = 0;
  Name = "";
  MinInjuryDay = 0;
  MaxInjuryDay = 0;
  Substitution = 0;
  Enter = 0;
  Influence = 0;
  Severity = 0;
}

/** The price of healing days of an injury: one in the first row, two in the second, and so on. */
export class CZdbInjuryRecover extends ZdbData {
  Id = 0;
  Diamond = 0;
}

/** A material. Ids run from 1 without gaps. */
export class CZdbItem extends ZdbData {
  ID = 0;
  Type1 = 0;
  Icon = 0;
  Name = "";
  Usage1 = "";
  Usage2 = "";
}
