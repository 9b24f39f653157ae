import { EPlayerAttr } from "../../QGameEnum";
import { HUNDREDTHS } from "../players/attributes";

/** The values by which a list of players can be filtered, in the order of `arr_potential`. */
export enum EMarketAttrFilter {
  InsideAtk,
  OutsideAtk,
  PlayMaking,
  InsideDef,
  OutsideDef,
  Rebounding,
  Speed,
  Power,
  Dunk,
  Age,
}

const GROUP_POTENTIALS = [
  EPlayerAttr.Spare1,
  EPlayerAttr.Spare2,
  EPlayerAttr.Spare3,
  EPlayerAttr.Spare4,
  EPlayerAttr.Spare5,
  EPlayerAttr.Spare6,
];
const PHYSIQUE = [EPlayerAttr.Speed, EPlayerAttr.Strength, EPlayerAttr.Dunk];

/** Whether the limit is a maximum. All others are minimums. */
export function isMaximum(kind: EMarketAttrFilter): boolean {
  return kind === EMarketAttrFilter.Age;
}

/**
 * The player's values in the order of `EMarketAttrFilter`. `attributes` are in hundredths of a
 * point.
 */
export function filterValuesOf(attributes: readonly number[], age: number): number[] {
  const points = (attribute: EPlayerAttr) => (attributes[attribute] ?? 0) / HUNDREDTHS;
  return [...GROUP_POTENTIALS.map(points).map(Math.floor), ...PHYSIQUE.map(points), age];
}

export function GetAttributeValuesFilterFunc(
  kinds: readonly EMarketAttrFilter[],
  limits: readonly number[],
): (entry: { arr_potential: readonly number[] }) => boolean {
  return ({ arr_potential: values }) =>
    kinds.every((kind, index) =>
      isMaximum(kind) ? values[kind] <= limits[index] : values[kind] >= limits[index],
    );
}
