/*
 * Draws a heap of three equal symbols with sparkles, once for skill tokens and once for energy.
 */
import { art, picture } from "../define";
import { energy, skillToken } from "./currencies";
import { GROUND, placed, sparkle } from "./lib/treasure";

const SIZE = 192;

function heap(symbol: string) {
  // Later entries cover earlier ones, so the large upright symbol stands in front of the two that
  // lean outwards.
  const body = [
    GROUND,
    placed(symbol, 44, 128, 80, -16),
    placed(symbol, 148, 128, 80, 16),
    placed(symbol, 96, 104, 136),
    sparkle(28, 56, 28),
    sparkle(160, 32, 36),
    sparkle(178, 66, 16),
  ];
  return picture(SIZE, SIZE, body.join(""));
}

export default art({
  "ui/honor_01.png": heap(skillToken),
  "ui/challenge/energy_01.png": heap(energy),
});
