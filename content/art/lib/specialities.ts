import { color } from "../../kit/theme";

/** The symbol and the colour of each speciality, in the order of `ETrainerType`. */
export const SPECIALITIES = [
  ["crosshair", color.accent],
  ["basketball", "#D9483F"],
  ["hand-palm", color.action],
  ["shield", "#2B55A8"],
  ["strategy", "#8A55D6"],
  ["arrow-fat-lines-up", "#14968F"],
];
