import { clock } from "../clock";

const SHORTEST_PAUSE_MS = 500;
const LONGEST_PAUSE_MS = 30_000;

/**
 * Tries again what the line has failed, after pauses that grow with the time that this has gone on.
 * They vary, so that the players whom a server has lost do not all come back in the same moment.
 */
export class Persistence {
  private since?: number;

  constructor(private attempt: () => void) {}

  /** Plans the next attempt, unless this has gone on for longer than `patienceMs`. */
  tryAgain(patienceMs = Infinity, leastPauseMs = SHORTEST_PAUSE_MS): boolean {
    this.since ??= clock.awake;
    const past = clock.awake - this.since;
    if (past >= patienceMs) return false;
    const pause = Math.min(past / 4, LONGEST_PAUSE_MS) * (0.75 + Math.random() / 2);
    clock.once(Math.max(pause, leastPauseMs), this, this.attempt);
    return true;
  }

  /** Somebody has begun to wait, so that the pauses begin anew. */
  hurry(pauseMs = 0): void {
    this.since = undefined;
    clock.once(pauseMs, this, this.attempt);
  }

  /** For good: whoever hurries it from now on is too late. */
  end(): void {
    this.attempt = () => {};
    clock.clearAll(this);
  }
}
