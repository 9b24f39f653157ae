/*
 * Numbers the reasons for refusing a medal request, and finds the one that fits a currency the
 * club lacks.
 */
import { ECurrencyType } from "../../src/qz/QGameEnum";

export enum MedalError {
  NoSuchSlot = 6902,
  SlotNotLocked = 6903,
  PreviousSlotEmpty = 6904,
  BasicMedalTooLow = 6905,
  WrongSlot = 7002,
  LacksGold = 7003,
  LacksDiamonds = 7004,
  LacksSkillMoney = 7005,
  LacksMaterial = 7006,
  SameMedalTwice = 7007,
  NotTheNextLevel = 7008,
  AttributeAtMaximum = 7009,
  LacksPotential = 7010,
  CannotForget = 7011,
}

export function lackOf(currency: ECurrencyType): MedalError {
  // A price in a further currency needs an entry here, or the lookup yields undefined.
  return {
    [ECurrencyType.MONEY]: MedalError.LacksGold,
    [ECurrencyType.DIAMOND]: MedalError.LacksDiamonds,
    [ECurrencyType.SKILL_MONEY]: MedalError.LacksSkillMoney,
    [ECurrencyType.EXP_MEDAL]: MedalError.LacksMaterial,
  }[currency];
}
