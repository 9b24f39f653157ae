import { icon, type Picture, picture } from "../../define";
import { dot } from "./shapes";

/** A symbol on a disc, in a square of `size`. */
export function symbolOnDisc(symbol: string, ground: string, size: number, ink?: string): string {
  const inset = size * 0.2;
  const mark = icon(symbol, { x: inset, y: inset, size: size - 2 * inset, color: ink });
  return dot(size / 2, size / 2, size / 2, ground) + mark;
}

export function roundel(symbol: string, ground: string, size: number, ink?: string): Picture {
  return picture(size, size, symbolOnDisc(symbol, ground, size, ink));
}

/** A rounded rectangle that stretches without bending its corners. */
export function plate(fill: string, width: number, height: number, corner: number): Picture {
  const body = `<rect width="${width}" height="${height}" rx="${corner}" fill="${fill}"/>`;
  return picture(width, height, body, { sizeGrid: [corner, corner, corner, corner] });
}
