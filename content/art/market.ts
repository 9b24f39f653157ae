/*
 * Draws the pictures of the transfer market: numbered coach roundels made from the list of
 * specialities, a shirt in two layers of equal size, and one roundel for each action, coloured by
 * its kind.
 */
import { art, picture } from "../define";
import { color } from "../kit/theme";
import { roundel } from "./lib/plates";
import { clipped, faded, fill, line } from "./lib/shapes";
import { SHIRT, TRIM } from "./lib/shirt";
import { SPECIALITIES } from "./lib/specialities";

/**
 * Coach files count from 1 in the order of SPECIALITIES, so moving an entry there changes which
 * picture a number shows. The trim is clipped to the shirt's outline, which leaves just the inner
 * half of the 6-pixel line.
 */
export default art({
  ...Object.fromEntries(
    SPECIALITIES.map(([name, ground], index) => [
      `ui/market/coach_${index + 1}.png`,
      roundel(name, ground, 64),
    ]),
  ),
  "ui/market/shirt.png": picture(96, 96, fill(SHIRT)),
  "ui/market/shirt_trim.png": picture(
    96,
    96,
    clipped("shirt", SHIRT, faded(0.16, fill(SHIRT)) + TRIM + line(SHIRT, 6)),
  ),
  "ui/market/sell.png": roundel("gavel", color.action, 112),
  "ui/market/sign.png": roundel("signature", color.gain, 112),
  "ui/market/dismiss.png": roundel("door-open", color.loss, 112),
  "ui/market/release.png": roundel("hand-waving", color.accent, 112),
  "ui/market/report.png": roundel("flag", color.loss, 112),
});
