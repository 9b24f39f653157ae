/** Red, green and blue. As a factor, 255 leaves a channel as it is, and more brightens it. */
export type Rgb = readonly [number, number, number];

export const WHITE: Rgb = [255, 255, 255];

/** Reads "#RGB", "#RRGGBB" or "#RRGGBBAA". */
export function parseColor(color: string): { rgb: Rgb; alpha: number } {
  const digits = color.slice(1);
  const hex = digits.length === 3 ? digits.replace(/./g, "$&$&") : digits;
  const byte = (index: number) => Number.parseInt(hex.slice(index * 2, index * 2 + 2), 16) || 0;
  return { rgb: [byte(0), byte(1), byte(2)], alpha: hex.length === 8 ? byte(3) / 255 : 1 };
}

export function multiply(a: Rgb, b: Rgb): Rgb {
  return [(a[0] * b[0]) / 255, (a[1] * b[1]) / 255, (a[2] * b[2]) / 255];
}

export function sameRgb(a: Rgb, b: Rgb): boolean {
  return a[0] === b[0] && a[1] === b[1] && a[2] === b[2];
}

/** As 0xRRGGBB, each channel cut off at 255. */
export function packRgb(rgb: Rgb): number {
  return rgb.reduce((packed, channel) => packed * 256 + Math.min(255, Math.round(channel)), 0);
}
