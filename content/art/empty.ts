import { art, icon, picture } from "../define";
import { color, EMPTY_PICTURE_SIZE, EMPTY_SUBJECTS, emptyPicturePath } from "../kit";
import { dot, faded } from "./lib/shapes";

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

export default art(
  Object.fromEntries(EMPTY_SUBJECTS.map((it) => [emptyPicturePath(it), emblem(it)])),
);
