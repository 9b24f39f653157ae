/** A star mask has one bit for each condition of its stage that has been met. */
export const STAR_BITS = [0b001, 0b010, 0b100];
export const STARS_PER_STAGE = STAR_BITS.length;

export function countStars(mask: number): number {
  return STAR_BITS.filter((bit) => mask & bit).length;
}
