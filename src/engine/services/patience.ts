import { clock, LONGEST_FRAME_MS } from "../clock";

/**
 * Calls `onEnd` after this many milliseconds, unless `end` is called before. The wait starts again
 * with `renew` and after the device has slept: an answer may have come meanwhile, and is only seen
 * once the device is awake.
 */
export function patience(ms: number, onEnd: () => void) {
  const owner = {};
  let waited = 0;
  const renew = () => {
    waited = 0;
  };
  const end = () => clock.clearAll(owner);
  clock.frameLoop(1, owner, () => {
    if (clock.delta > LONGEST_FRAME_MS) renew();
    else waited += clock.delta;
    if (waited < ms) return;
    end();
    onEnd();
  });
  return { renew, end };
}
