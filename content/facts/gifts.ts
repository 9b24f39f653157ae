/** The row of `bonus_list` that the sample gift code "ALLSTAR" grants. */
export const GIFT_CODE_BONUS = 1900;
