import { clock } from "../clock";

const SHORTEST_PAUSE_MS = 500;
const LONGEST_PAUSE_MS = 15_000;

const pausing = new Set<Persistence>();

/**
 * Tries again what the line has failed, after pauses that grow with the time that this has gone on.
 * They vary, so that the players whom a server has lost do not all come back in the same moment.
 */
export class Persistence {
  private since?: number;
  private hasEnded = false;

  constructor(private readonly attempt: () => void) {}

  static reset(): void {
    pausing.clear();
  }

  /** The device tells that its line is back. */
  static hurryAll(): void {
    for (const it of [...pausing]) it.hurry();
  }

  /** Plans the next attempt, unless this has gone on for longer than `patienceMs`. */
  tryAgain(patienceMs = Infinity, leastPauseMs = SHORTEST_PAUSE_MS): boolean {
    this.since ??= clock.awake;
    const past = clock.awake - this.since;
    if (past >= patienceMs) return false;
    const pause = Math.min(past / 4, LONGEST_PAUSE_MS) * (0.75 + Math.random() / 2);
    this.plan(Math.max(pause, leastPauseMs));
    return true;
  }

  /** Somebody has begun to wait, so that the pauses begin anew. */
  hurry(pauseMs = 0): void {
    this.since = undefined;
    this.plan(pauseMs);
  }

  /** For good: what comes late does not set it going again. */
  end(): void {
    this.hasEnded = true;
    pausing.delete(this);
    clock.clearAll(this);
  }

  private plan(pauseMs: number): void {
    if (this.hasEnded) return;
    pausing.add(this);
    clock.once(pauseMs, this, this.go);
  }

  private go(): void {
    pausing.delete(this);
    this.attempt();
  }
}
