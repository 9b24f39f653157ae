/*
 * Draws round emblems and one half court as placeholder pictures, keyed by paths that the kit
 * supplies. The emblems come from a map over the kit's subjects, so a new subject gets its picture
 * without a change here. The half court takes its geometry from the floors and uses it as a mask
 * over a gradient.
 */
import { art, icon, picture } from "../define";
import {
  color,
  EMPTY_PICTURE_SIZE,
  EMPTY_SUBJECTS,
  emptyPicturePath,
  HALF_COURT_PICTURE,
} from "../kit";
import { BASKET_X, COURT, fromBehindBasket, LANE, MARKINGS } from "./identity/floors";
import { verticalGradient } from "./lib/gradient";
import { circlePath, dot, faded, fill, line } from "./lib/shapes";

const MIDDLE = EMPTY_PICTURE_SIZE / 2;
const INSET = 32;

/** The disc is translucent, so that it suits white and the pale grounds alike. */
const emblem = (subject: string) =>
  picture(
    EMPTY_PICTURE_SIZE,
    EMPTY_PICTURE_SIZE,
    faded(0.2, dot(MIDDLE, MIDDLE, MIDDLE, color.mutedOnNavy)) +
      icon(subject, {
        x: INSET,
        y: INSET,
        size: EMPTY_PICTURE_SIZE - 2 * INSET,
        color: color.mutedOnNavy,
      }),
  );

/** Fades out upwards, and ends just inside the sidelines. */
function halfCourt() {
  const { width, height } = HALF_COURT_PICTURE;
  const middle = COURT.height / 2;
  const lane = fill(`M0 ${middle - LANE.width / 2}h${LANE.length}v${LANE.width}H0Z`, "#444");
  const basket = line(`M40 ${middle - 30}v60`, 4) + line(circlePath(BASKET_X, middle, 10), 3);
  // A mask lets paint through by brightness: the white lines show the gradient in full, the #444
  // lane just faintly. At a scale of 1.28 the basket, 54 from the baseline, lands about 69 above
  // the picture's foot.
  const lines = fromBehindBasket(width, height, 1.28, lane + MARKINGS + basket);
  return picture(
    width,
    height,
    `${verticalGradient("rise", `${color.mutedOnNavy}00`, `${color.mutedOnNavy}90`)}
     <mask id="lines">${lines}</mask>
     <rect width="${width}" height="${height}" fill="url(#rise)" mask="url(#lines)"/>`,
    { density: 1 },
  );
}

export default art({
  ...Object.fromEntries(EMPTY_SUBJECTS.map((it) => [emptyPicturePath(it), emblem(it)])),
  [HALF_COURT_PICTURE.skin]: halfCourt(),
});
