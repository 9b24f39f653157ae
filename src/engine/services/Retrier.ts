import { clock } from "../clock";

const SHORTEST_PAUSE_MS = 500;
const LONGEST_PAUSE_MS = 15_000;

/** Those that make another attempt when `hurryAll` is called. */
const waiting = new Set<Retrier>();

/**
 * Retries after network failures, with pauses that grow over time. The pauses also vary at random,
 * so that after a server failure the users don't all come back at the same moment.
 */
export class Retrier {
  private since?: number;
  private hasEnded = false;

  constructor(private readonly attempt: () => void) {}

  static reset(): void {
    waiting.clear();
  }

  /**
   * Makes all planned attempts now, and those that `repeatWhenOnline` has asked for. Call this when
   * the device is online again or has slept, or when the user asks to reconnect.
   */
  static hurryAll(): void {
    for (const it of [...waiting]) it.hurry();
  }

  /** Plans the next attempt. Returns false instead if the retries have lasted `patienceMs`. */
  tryAgain(patienceMs = Infinity): boolean {
    this.since ??= clock.awake;
    const past = clock.awake - this.since;
    if (past >= patienceMs) return false;
    const pause = Math.min(past / 4, LONGEST_PAUSE_MS) * (0.75 + Math.random() / 2);
    this.plan(Math.max(pause, SHORTEST_PAUSE_MS));
    return true;
  }

  /** Makes the next attempt now. Pauses start short again. */
  hurry(): void {
    this.since = undefined;
    this.plan(0);
  }

  /** Has `hurryAll` make another attempt even while one is under way. */
  repeatWhenOnline(): void {
    waiting.add(this);
  }

  /** Ends the retries for good, even if `tryAgain` or `hurry` is called later. */
  end(): void {
    this.hasEnded = true;
    waiting.delete(this);
    clock.clearAll(this);
  }

  private plan(pauseMs: number): void {
    if (this.hasEnded) return;
    waiting.add(this);
    clock.once(pauseMs, this, this.go);
  }

  private go(): void {
    waiting.delete(this);
    this.attempt();
  }
}
