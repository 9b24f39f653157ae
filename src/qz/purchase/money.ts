export const FEN_PER_YUAN = 100;

/** The host platform's coins for one yuan. */
export const yuan2kolpCoin = 10;

export function kolpCoinsOf(fen: number): number {
  return Math.ceil((fen * yuan2kolpCoin) / FEN_PER_YUAN);
}

/** Turns 600 into "6.00". */
export function yuanText(fen: number): string {
  return (fen / FEN_PER_YUAN).toFixed(2);
}

/** Turns 650 into "6", for UC and YingYongBao, which take no fractions of a yuan. */
export function wholeYuanText(fen: number): string {
  return String(Math.floor(fen / FEN_PER_YUAN));
}
