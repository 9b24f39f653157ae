/*
 * Reads attribute changes from a medal's table row and books them on a player's attributes, then
 * works out the ratings that depend on these.
 */
import { deriveRatings, POTENTIAL_OF } from "../../content/facts/ratings";
import { EPlayerAttr as Attr } from "../../src/qz/QGameEnum";
import { columnNumbers } from "../../src/zdb/ZdbData";
import { MAX_ATTRIBUTE } from "../world/players";
import type { Player } from "../world/types";

export type Effects = [attribute: Attr, hundredths: number][];

type EffectColumns = Record<`AddAttributeID${1 | 2 | 3 | 4}${"" | "Para"}`, number>;

const POTENTIALS: Attr[] = Object.values(POTENTIAL_OF);

/** An aura's row names a special skill and no amount, so it changes no attribute. */
export function effectsOf(row: EffectColumns): Effects {
  return columnNumbers(4)
    .map((n): Effects[number] => [row[`AddAttributeID${n}`], row[`AddAttributeID${n}Para`]])
    .filter(([, amount]) => amount !== 0);
}

/** A `sign` of -1 takes the effects away. */
export function applyEffects({ attributes }: Player, effects: Effects, sign = 1): void {
  for (const [attribute, amount] of effects) {
    // With 30 left below the maximum, an effect of 50 adds only 30, and the share below counts the
    // 30.
    const change = Math.min(sign * amount, MAX_ATTRIBUTE - attributes[attribute]);
    attributes[attribute] += change;
    if (POTENTIALS.includes(attribute)) {
      // Truncating treats both signs alike: a gain and an equal loss move this by the same whole
      // amount.
      attributes[Attr.Spare20] += Math.trunc(change / POTENTIALS.length);
    }
  }
  deriveRatings(attributes);
}
