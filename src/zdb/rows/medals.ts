import { ZdbData } from "../ZdbData";

/** One level of a skill medal. */
export class CZdbHonorskill extends ZdbData {
  Id = 0;
  InHonorType = 0;
  SkillLV = 0;
  FrontSkillID = 0;
  AddAttributeID1 = 0;
  AddAttributeID1Para = 0;
  AddAttributeID1Max = 0;
  AddAttributeID2 = 0;
  AddAttributeID2Para = 0;
  AddAttributeID2Max = 0;
  AddAttributeID3 = 0;
  AddAttributeID3Para = 0;
  AddAttributeID3Max = 0;
  AddAttributeID4 = 0;
  AddAttributeID4Para = 0;
  AddAttributeID4Max = 0;
  AddBMI = 0;
  AddBMIMin = 0;
  AddBMIMax = 0;
  SkillIcon = "";
  SkillKey = "";
  SkillDetailsKey = "";
  SkillType = 0;
  SkillAttributesKey = "";
  SkillFrameType = "";
  AbleSlot = 0;
  SkillRestrictType = 0;
  SkillRestrictAmount = 0;
}

/** What a skill medal of level `Id` costs in each of the first three slots, and its colour. */
export class CZdbHonorskilllevelup extends ZdbData {
  Id = 0;
  SkillSlot1CostType1 = 0;
  SkillSlot2CostType1 = 0;
  SkillSlot3CostType1 = 0;
  SkillSlot1CostType2 = 0;
  SkillSlot2CostType2 = 0;
  SkillSlot3CostType2 = 0;
  SkillSlot1Cost1 = 0;
  SkillSlot2Cost1 = 0;
  SkillSlot3Cost1 = 0;
  SkillSlot1Cost2 = 0;
  SkillSlot2Cost2 = 0;
  SkillSlot3Cost2 = 0;
  SkillLevelColor = "";
  ForgetDiamondCost = 0;
}

/** A special skill that a medal grants in matches. */
export class CZdbHonorskillspec extends ZdbData {
  Id = 0;
  SpecialSkillID = 0;
  SpecialSkillNameKey = "";
  IsAura = 0;
}

/** One level of one of the six attribute medals. */
export class CZdbHonorskillFundamental extends ZdbData {
  Id = 0;
  Place = 0;
  SkillLV = 0;
  FrontSkillID = 0;
  AddAttributeID1 = 0;
  AddAttributeID1Para = 0;
  AddAttributeID2 = 0;
  AddAttributeID2Para = 0;
  AddAttributeID3 = 0;
  AddAttributeID3Para = 0;
  AddAttributeID4 = 0;
  AddAttributeID4Para = 0;
  CostType1 = 0;
  CostSubType1 = 0;
  CostNum1 = 0;
  CostType2 = 0;
  CostSubType2 = 0;
  CostNum2 = 0;
  CostType3 = 0;
  CostSubType3 = 0;
  CostNum3 = 0;
  SkillIcon = "";
  SkillKey = "";
  SkillDetailsKey = "";
}

/** The look and bonus of one basic medal level. */
export class CZdbHonorskillFundamentallevelup extends ZdbData {
  ID = 0;
  Level = 0;
  UpgradeLevel = 0;
  AttributePlus = 0;
  SkillIcon = "";
  SkillKey = "";
  SkillDetailsKey = "";
  SkillLevelColor = "";
}

/** The base price of a potential medal. */
export class CZdbHonorskillPotentialcost extends ZdbData {
  Id = 0;
  CostType1 = 0;
  CostTid1 = 0;
  CostNum1 = 0;
  CostType2 = 0;
  CostTid2 = 0;
  CostNum2 = 0;
  CostType3 = 0;
  CostTid3 = 0;
  CostNum3 = 0;
}

/**
 * The price of a potential medal in percent of its base price, for a player with `Id` points in the
 * attribute that the medal raises.
 */
export class CZdbHonorskillPotentialpara extends ZdbData {
  Id = 0;
  Para = 0;
}

/** A medal slot and what opens it. */
export class CZdbHonorslot extends ZdbData {
  Id = 0;
  UnlockType1 = 0;
  UnlockPara1 = 0;
  UnlockType2 = 0;
  UnlockPara2 = 0;
  SlotKey = "";
  UnlockLevel = 0;
  IsForget = 0;
}
