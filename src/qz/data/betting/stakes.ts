import type { CZdbGamingRewards } from "../../../zdb/rows";

export interface Purse {
  gold: number;
  /** How much gold one unit of a stake is. */
  unit: number;
  /** The units that are staked already. */
  held: number;
  dailyMost: number;
}

/**
 * The least and the most units that today's whole stake can have, including what is staked already.
 * The most is never below the least.
 */
export function stakeBounds({ gold, unit, held, dailyMost }: Purse): [least: number, most: number] {
  const least = Math.max(1, held);
  const affordable = unit > 0 ? held + Math.floor(gold / unit) : dailyMost;
  return [least, Math.max(least, Math.min(dailyMost, affordable))];
}

/** The diamonds for a place in a season's ranking. The last row also pays every place beyond it. */
export function rankReward(
  rows: readonly Pick<CZdbGamingRewards, "Rank2" | "Diamonds">[],
  place: number,
): number {
  if (place === 0) return 0;
  return (rows.find(({ Rank2 }) => place <= Rank2) ?? rows.at(-1))?.Diamonds ?? 0;
}
