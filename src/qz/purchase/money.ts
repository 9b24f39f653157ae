export const FEN_PER_YUAN = 100;

/** The host platform's coins for one yuan. */
export const yuan2kolpCoin = 10;

export function kolpCoinsOf(fen: number): number {
  return Math.ceil((fen * yuan2kolpCoin) / FEN_PER_YUAN);
}

/** With two decimals, as in "6.00". */
export function yuanText(fen: number): string {
  return (fen / FEN_PER_YUAN).toFixed(2);
}

/** UC and YingYongBao take no fractions of a yuan. */
export function wholeYuanText(fen: number): string {
  return String(Math.floor(fen / FEN_PER_YUAN));
}
