import { line, mirrored } from "./shapes";

/** The outline of a jersey, in a square of 96. */
export const SHIRT = "M25 4L36 3Q38 20 48 20T60 3L71 4Q70 30 82 37V89Q48 96 14 89V37Q26 30 25 4Z";

/** The bands at the jersey's neck and arms, to be clipped to `SHIRT`. */
export const TRIM = line("M36 3Q38 20 48 20T60 3", 8) + mirrored(48, line("M25 4Q26 30 14 37", 7));
