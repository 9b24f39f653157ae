import type { Sprite } from "../../engine";
import { UIFinder } from "../../utils/UIFinder";

/** A star mask has one bit for each condition of its stage that has been met. */
const STAR_BITS = [0b001, 0b010, 0b100];
export const STARS_PER_STAGE = STAR_BITS.length;

export function countStars(mask: number): number {
  return STAR_BITS.filter((bit) => mask & bit).length;
}

/**
 * Lights the three controls named `prefix`, a number from `first` on, and `suffix`. They are the
 * container's named children, or its fields when `byField` is set.
 */
export function SetChallengeStar(
  container: object,
  mask: number,
  prefix: string,
  first: number,
  suffix: string,
  byField: boolean,
): void {
  for (const [index, bit] of STAR_BITS.entries()) {
    const name = `${prefix}${first + index}${suffix}`;
    const star = byField
      ? (container as Record<string, Sprite | undefined>)[name]
      : UIFinder.GetSprite(container as Sprite, name);
    if (star) star.skin = mask & bit ? "ui/basic/icon_star.png" : "ui/basic/icon_star_0.png";
  }
}
