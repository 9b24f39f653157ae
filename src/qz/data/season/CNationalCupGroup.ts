/*
 * Links a knockout match to the matches that feed it, and derives its answers from their state at
 * the time of asking.
 */
import { EMatchState } from "../../QGameEnum";
import type { CMatch } from "./CMatch";

/** A knockout match, with the two earlier matches whose winners play in it. */
export class CNationalCupGroup {
  constructor(
    public now: CMatch,
    public prev_away?: CMatch,
    public prev_home?: CMatch,
  ) {}

  get in_match(): boolean {
    const matches = [this.now, this.prev_away, this.prev_home];
    return matches.some((match) => match?.match_stage === EMatchState.Matching);
  }

  /**
   * Looks at the earlier matches only, so without them it is false even if the user's club plays
   * in `now`.
   */
  get is_self(): boolean {
    return Boolean(this.prev_away?.is_self_match || this.prev_home?.is_self_match);
  }

  InitGroup(now: CMatch, previousAway?: CMatch, previousHome?: CMatch): void {
    this.now = now;
    this.prev_away = previousAway;
    this.prev_home = previousHome;
  }
}
