/** The club's energy as last reported by the server, and the rules by which it recovers. */
export interface Energy {
  points: number;
  /** Server seconds. */
  restoredAt: number;
  cap: number;
  /** Seconds for each point. */
  interval: number;
}

/** Energy recovers over time, up to the cap. Energy bought beyond the cap stays. */
export function energyAt(now: number, { points, restoredAt, cap, interval }: Energy): number {
  const restored = interval > 0 ? Math.floor(Math.max(0, now - restoredAt) / interval) : 0;
  return Math.max(0, points, Math.min(cap, points + restored));
}

/** 0 if no further point will come. */
export function secondsToNextPoint(now: number, energy: Energy): number {
  const { restoredAt, cap, interval } = energy;
  if (interval <= 0 || energyAt(now, energy) >= cap) return 0;
  return interval - (Math.max(0, now - restoredAt) % interval);
}
