import { clamp, clock } from "../../engine";
import { FRAMES_PER_SECOND } from "./record/format";

/**
 * The most ticks to catch up on at once. A longer gap counts as a pause of the page, not as a slow
 * device.
 */
const MOST_AT_ONCE = 10;

/**
 * Keeps a match at its pace on a device with fewer than 30 screen updates a second: counts the
 * ticks that are due each time a timer runs.
 */
export class FramePacer {
  private readonly _start = clock.now();
  private _counted = 0;

  /** The ticks that have fallen due since the last call, but at most `MOST_AT_ONCE`. */
  TakeDue(): number {
    const elapsed = Math.round(((clock.now() - this._start) * FRAMES_PER_SECOND) / 1000);
    const due = elapsed - this._counted;
    this._counted = elapsed;
    return clamp(due, 0, MOST_AT_ONCE);
  }
}
