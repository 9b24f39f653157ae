import { color } from "../../kit";

/** A currency's icon, which is drawn 64 wide, centred on x, y. */
export function placed(symbol: string, x: number, y: number, size: number, angle = 0): string {
  const transform = `translate(${x} ${y}) rotate(${angle}) scale(${size / 64}) translate(-32 -32)`;
  return `<g transform="${transform}">${symbol}</g>`;
}

export function sparkle(x: number, y: number, size: number): string {
  const star = "M0-10Q1.5-1.5 10 0 1.5 1.5 0 10-1.5 1.5-10 0-1.5-1.5 0-10z";
  return `<path d="${star}" transform="translate(${x} ${y}) scale(${size / 20})" fill="${color.gold}"/>`;
}

/** The shadow under a treasure, in a picture 192 wide and high. */
export const GROUND = `<ellipse cx="96" cy="168" rx="80" ry="12" fill="${color.head}" opacity=".12"/>`;
