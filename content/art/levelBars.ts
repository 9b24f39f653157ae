import { art, picture } from "../define";
import { color } from "../kit/theme";

/** From poor to excellent: the fills of attribute and morale bars. */
const LEVELS = [color.loss, color.accent, color.gold, color.gain, color.action];
const sizeGrid = [7, 8, 7, 8] as const;

export default art(
  Object.fromEntries(
    LEVELS.map((fill, index) => [
      `ui/basic/${11 + index}progress.png`,
      picture(24, 16, `<rect width="24" height="16" rx="7" fill="${fill}"/>`, { sizeGrid }),
    ]),
  ),
);
