// How a row of `playerview` describes a player.

import { CZdbPlayerview } from "../../../zdb/rows";
import { EPlayerAttr } from "../../QGameEnum";
import { FACE_NUMBERS } from "../../tools/avatars";
import { EAbilityIdxBySlotId, HUNDREDTHS, LOCKED_SLOT } from "../players/attributes";

type Column = keyof CZdbPlayerview;

const COLUMNS = Object.keys(new CZdbPlayerview()) as Column[];
const PAIRED = COLUMNS.slice(COLUMNS.indexOf("SpeedID"));

/** The last columns come in pairs: an attribute's number, then its value. */
export const ATTRIBUTE_COLUMNS = PAIRED.flatMap((attribute, index) =>
  index % 2 === 0 ? { attribute, value: PAIRED[index + 1] } : [],
);

export function viewedFace({ Portrait }: CZdbPlayerview): number[] {
  const numbers = Portrait.split(",");
  return Array.from({ length: FACE_NUMBERS }, (_, index) => Number(numbers[index]) || 0);
}

/** The attributes, in hundredths of a point. Those that the row does not name are one point. */
export function viewedAttributes(row: CZdbPlayerview): number[] {
  const attributes = new Array<number>(EPlayerAttr.End).fill(HUNDREDTHS);
  for (const { attribute, value } of ATTRIBUTE_COLUMNS) {
    attributes[Number(row[attribute])] = Number(row[value]);
  }
  for (const slot of EAbilityIdxBySlotId) attributes[slot] = LOCKED_SLOT * HUNDREDTHS;
  return attributes;
}
