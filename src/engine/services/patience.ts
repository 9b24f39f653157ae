import { clock, LONGEST_FRAME_MS } from "../clock";

/**
 * Calls `onEnd` after this many milliseconds, unless `end` is called before. The wait starts again
 * with `renew` and after the device has slept: an answer may have come meanwhile, and is only seen
 * once the device is awake.
 *
 * If `afterSleep` is given, the wait goes on after a sleep instead, and at most `afterSleep` of it is
 * left if the sleep was longer than that. The wait then also passes while the page is in the
 * background, where each frame may take over a second.
 */
export function patience(ms: number, onEnd: () => void, afterSleep?: number) {
  const owner = {};
  let waited = 0;
  let lastFrame = 0;
  const renew = () => {
    waited = 0;
  };
  const end = () => clock.clearAll(owner);
  clock.frameLoop(1, owner, () => {
    const frame = clock.delta;
    if (frame <= LONGEST_FRAME_MS) waited += frame;
    else if (afterSleep === undefined) renew();
    else {
      // A frame that is suddenly far longer than the one before was mostly sleep, and doesn't count.
      if (frame < 2 * lastFrame) waited += Math.min(lastFrame, LONGEST_FRAME_MS);
      if (frame > afterSleep) waited = Math.max(waited, ms - afterSleep);
    }
    lastFrame = frame;
    if (waited < ms) return;
    end();
    onEnd();
  });
  return { renew, end };
}
