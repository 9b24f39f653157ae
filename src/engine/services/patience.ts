import { clock, LONGEST_FRAME_MS, LONGEST_STANDSTILL_MS } from "../clock";
import { clamp } from "../display/geometry";

/**
 * Calls `onEnd` after this many milliseconds, unless `end` is called before. The wait starts again
 * with `renew` and after a long sleep of the device. A short sleep doesn't count, and leaves a moment
 * for an answer that has come meanwhile: it is only seen once the device is awake.
 */
export function patience(ms: number, onEnd: () => void) {
  const owner = {};
  let waited = 0;
  const renew = () => {
    waited = 0;
  };
  const end = () => clock.clearAll(owner);
  clock.frameLoop(1, owner, () => {
    if (clock.delta > LONGEST_STANDSTILL_MS) renew();
    else if (clock.delta > LONGEST_FRAME_MS) waited = clamp(ms - LONGEST_FRAME_MS, 0, waited);
    else waited += clock.delta;
    if (waited < ms) return;
    end();
    onEnd();
  });
  return { renew, end };
}
