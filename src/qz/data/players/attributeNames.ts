/*
 * Builds, once at load, the table that turns an attribute into the key of its translated name.
 * Basic attributes get their keys from the enum's member names, while the overall ratings and the
 * spare slots are listed by hand.
 */
import { GenSerialArr } from "../../common/values";
import { EPlayerAttr } from "../../QGameEnum";

/**
 * Depends on the enum's numeric order. Renaming a member in this run changes its key too, as
 * `Speed` becomes "Ability_Speed" through the enum's reverse mapping.
 */
const BASIC_ATTRIBUTES = GenSerialArr(EPlayerAttr.Speed, EPlayerAttr.Transition);

/** The language key of every attribute that a medal can raise or ask for. */
export const EPlayerAttributeIdForStrKey: ReadonlyMap<EPlayerAttr, string> = new Map([
  ...BASIC_ATTRIBUTES.map((id) => [id, `Ability_${EPlayerAttr[id]}`] as const),
  [EPlayerAttr.InsideScoring, "common_ability_overall_Inside_Scoring"],
  [EPlayerAttr.OutsideScoring, "common_ability_overall_Outside_Scoring"],
  [EPlayerAttr.OffensiveFundamental, "common_ability_overall_Offensive_Fundamental"],
  [EPlayerAttr.Playmaking, "common_ability_overall_playmaking"],
  [EPlayerAttr.InsideDefense, "common_ability_overall_Inside_Defense"],
  [EPlayerAttr.OutsideDefense, "common_ability_overall_Outside_Defense"],
  [EPlayerAttr.DefensiveFundamental, "common_ability_overall_Defensive_Fundamental"],
  [EPlayerAttr.Rebounding2, "common_ability_overall_rebounding"],
  [EPlayerAttr.Physical, "common_ability_overall_athletics"],
  [EPlayerAttr.Spare1, "Honorskill_Honorname34"],
  [EPlayerAttr.Spare2, "Honorskill_Honorname32"],
  [EPlayerAttr.Spare3, "Honorskill_Honorname36"],
  [EPlayerAttr.Spare4, "Honorskill_Honorname35"],
  [EPlayerAttr.Spare5, "Honorskill_Honorname33"],
  [EPlayerAttr.Spare6, "Honorskill_Honorname37"],
]);
