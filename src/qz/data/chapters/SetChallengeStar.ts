import { Sprite } from "../../../engine";
import { STAR_BITS } from "./challengeStars";

/**
 * Lights the stars that are in the mask, and dims the others. The three controls are named
 * `prefix`, a number from `first` on, and `suffix`. They are the container's named children, or its
 * fields when `byField` is set.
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
    const star: unknown = byField
      ? Reflect.get(container, name)
      : container instanceof Sprite && container.getChildByName(name);
    if (!(star instanceof Sprite)) continue;
    star.skin = mask & bit ? "ui/basic/icon_star.png" : "ui/basic/icon_star_0.png";
  }
}
