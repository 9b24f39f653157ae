import { sounds } from "../define";
import { glide, normalize, render, sine, strike } from "./lib/synth";

/** A soft wooden tick, quiet enough to be heard a thousand times. */
function click(): Float32Array {
  const tick = render(0.09, (time) => {
    const body = glide(980, 640, 0.012, time) * strike(time, 0.016, 0.001);
    return body + 0.25 * sine(1900, time) * strike(time, 0.005, 0.001);
  });
  return normalize(tick, 0.5);
}

export default sounds({ "sound/button": click });
