import { art, picture } from "../define";
import { color } from "../kit";
import { coin, diamond, energy, skillToken } from "./currencies";

const SIZE = 192;

/** A currency's icon, which is drawn 64 wide, centred on x, y. */
function placed(symbol: string, x: number, y: number, size: number, angle = 0): string {
  const transform = `translate(${x} ${y}) rotate(${angle}) scale(${size / 64}) translate(-32 -32)`;
  return `<g transform="${transform}">${symbol}</g>`;
}

function sparkle(x: number, y: number, size: number): string {
  const star = "M0-10Q1.5-1.5 10 0 1.5 1.5 0 10-1.5 1.5-10 0-1.5-1.5 0-10z";
  return `<path d="${star}" transform="translate(${x} ${y}) scale(${size / 20})" fill="${color.gold}"/>`;
}

function heap(symbol: string) {
  const body = [
    `<ellipse cx="96" cy="168" rx="80" ry="12" fill="${color.head}" opacity=".12"/>`,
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
  "ui/recharge/gold_05.png": heap(coin),
  "ui/recharge/diamond_05.png": heap(diamond),
  "ui/honor_01.png": heap(skillToken),
  "ui/challenge/energy_01.png": heap(energy),
});
