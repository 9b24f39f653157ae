import { clamp, clock } from "../../engine";
import { FRAMES_PER_SECOND } from "./record/format";

/** A longer gap is a pause of the page rather than a slow picture, and is not made up for. */
const MOST_AT_ONCE = 10;

/**
 * A timer runs at most once per picture drawn. This counts the ticks that it owes, so that a match
 * keeps its pace on a device that draws fewer than 30 pictures a second.
 */
export class FramePacer {
  private readonly _start = clock.now();
  private _counted = 0;

  /** The ticks that have fallen due since the last call. */
  TakeDue(): number {
    const elapsed = Math.round(((clock.now() - this._start) * FRAMES_PER_SECOND) / 1000);
    const due = elapsed - this._counted;
    this._counted = elapsed;
    return clamp(due, 0, MOST_AT_ONCE);
  }
}
