/** The row of `bonus_list` behind the gift code that is told by its bonus. */
export const GIFT_CODE_BONUS = 1900;
