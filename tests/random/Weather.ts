import { clock } from "../../src/engine";
import { EStateCode } from "../../src/net/gameReply";
import type { Fault } from "../../standin";
import type { Random } from "../../standin/random";
import type { Line, Passage } from "../headless/HeadlessBackend";

/** For each request or download, the chance that it fails and the chance that it is slow. */
const CLIMATES = {
  fair: { failure: 0, delay: 0 },
  slow: { failure: 0.02, delay: 0.7 },
  patchy: { failure: 0.08, delay: 0.3 },
  stormy: { failure: 0.35, delay: 0.5 },
};

export type Climate = keyof typeof CLIMATES;

const SOME_REFUSAL = 1212;
const MOST_REFUSED = 2;
const LONGEST_DELAY_MS = 4000;
const LONGEST_GAP_MS = 60_000;

/** Refusals leave the session alive, so they are the commonest: the other faults soon end it. */
const FAULTS: [Fault, weight: number][] = [
  [{ code: SOME_REFUSAL }, 8],
  [{ code: EStateCode.Fault }, 3],
  [{ code: EStateCode.SessionEnded }, 0.5],
  ["timeout", 2],
  ["unreachable", 3],
  ["cut", 1],
  ["lost", 3],
  ["late", 3],
  ["doubled", 4],
];

/** The state of the connection and of the servers. */
export class Weather implements Line {
  private climate: Climate = "fair";
  /** How many requests and downloads have been made to fail. */
  failures = 0;

  private isFailureOwed = false;
  /** Until `end`, nothing passes. */
  private gap: { end: number; passage: Passage } = { end: 0, passage: "fails" };
  /** What the server refuses in any weather. */
  private readonly refused = new Set<number>();

  constructor(private readonly random: Random) {}

  /**
   * Starts with a bad connection, and a first transfer that surely fails, so that every run has a
   * failure.
   */
  beginBadly(): void {
    this.climate = "patchy";
    this.isFailureOwed = true;
  }

  change(): Climate {
    this.climate = this.random.pick<Climate>(["fair", "slow", "patchy", "patchy", "stormy"]);
    return this.climate;
  }

  /**
   * Cuts the connection, as in a lift or a tunnel, from now on or from when the phone wakes.
   * Returns for how many milliseconds.
   */
  loseLine(from = clock.now()): number {
    const ms = Math.ceil(this.random.next() ** 2 * LONGEST_GAP_MS);
    this.gap = { end: from + ms, passage: this.random.pick(["fails", "hangs"]) };
    return ms;
  }

  async whileFair(act: () => Promise<void>): Promise<void> {
    const { climate } = this;
    this.climate = "fair";
    this.gap.end = 0;
    await act();
    this.climate = climate;
  }

  /**
   * The server always refuses a few of the commands that a guide sends, and the guide must not
   * insist.
   */
  fault(command: number | undefined, isGuided: boolean): Fault | undefined {
    if (command && isGuided && this.refused.size < MOST_REFUSED && this.random.chance(0.03))
      this.refused.add(command);
    if (command && this.refused.has(command)) return { code: SOME_REFUSAL };
    return this.fails() ? this.random.weighted(FAULTS, ([, weight]) => weight)[0] : undefined;
  }

  delayMs(): number {
    const isSlow = this.random.chance(CLIMATES[this.climate].delay);
    return isSlow ? Math.ceil(this.random.next() ** 3 * LONGEST_DELAY_MS) : 0;
  }

  passage(isDownload: boolean): Passage {
    if (clock.now() < this.gap.end) {
      this.failures++;
      return this.gap.passage;
    }
    return isDownload && this.fails() ? "fails" : "passes";
  }

  private fails(): boolean {
    if (this.climate === "fair") return false;
    if (!this.isFailureOwed && !this.random.chance(CLIMATES[this.climate].failure)) return false;
    this.isFailureOwed = false;
    this.failures++;
    return true;
  }
}
