import { EPlayerAttr, EPlayerPos, EPostion } from "../../QGameEnum";

/** Attributes, and the medal ids stored among them, are multiplied by this. */
export const HUNDREDTHS = 100;

/** How many of its best players count towards a club's strength and its radar chart. */
export const MAX_ATTR_CALC_PLAYER_NUM = 8;

/** The attributes that store the skill-medal slots 1 to 4, in this order. */
export const EAbilityIdxBySlotId: readonly EPlayerAttr[] = [
  EPlayerAttr.Spare7,
  EPlayerAttr.Spare8,
  EPlayerAttr.Spare9,
  EPlayerAttr.Spare21,
];

/** The attributes that store a player's six attribute medals, in the order of places 1 to 6. */
export const EAbilityIdxBySixAttributeSlotId: readonly EPlayerAttr[] = [
  EPlayerAttr.Spare23,
  EPlayerAttr.Spare24,
  EPlayerAttr.Spare25,
  EPlayerAttr.Spare26,
  EPlayerAttr.Spare27,
  EPlayerAttr.Spare28,
];

/** The values of a medal slot that holds no medal. */
export const EMPTY_SLOT = 0;
export const LOCKED_SLOT = 1;

export function isMedal(slotValue: number): boolean {
  return slotValue > LOCKED_SLOT;
}

/** Each position rating with its position, from point guard to centre. */
export const POSITION_OF_ABILITY: ReadonlyMap<EPlayerAttr, EPostion> = new Map([
  [EPlayerAttr.AbilityPG, EPostion.PG],
  [EPlayerAttr.AbilitySG, EPostion.SG],
  [EPlayerAttr.AbilitySF, EPostion.SF],
  [EPlayerAttr.AbilityPF, EPostion.PF],
  [EPlayerAttr.AbilityC, EPostion.C],
]);

export const POSITION_OF_PLAYER_POS: Readonly<Record<EPlayerPos, EPostion>> = {
  [EPlayerPos.PG]: EPostion.PG,
  [EPlayerPos.SG]: EPostion.SG,
  [EPlayerPos.SF]: EPostion.SF,
  [EPlayerPos.PF]: EPostion.PF,
  [EPlayerPos.C]: EPostion.C,
};
