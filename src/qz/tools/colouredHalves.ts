/**
 * A shape and its two colours. The value of a club's logo, jersey or court packs two of these in 16
 * bits each: from the top, the colours (4 bits each, stored minus 1) and the shape (8 bits).
 */
export type Half = readonly [shape: number, color1: number, color2: number];

const pack = ([shape, color1, color2]: Half) => ((color1 - 1) << 12) | ((color2 - 1) << 8) | shape;

const unpack = (bits: number): Half => [
  bits & 0xff,
  ((bits >> 12) & 0xf) + 1,
  ((bits >> 8) & 0xf) + 1,
];

/** Returns a signed number, as the server sends and expects it. */
export function packHalves(high: Half, low: Half): number {
  return (pack(high) << 16) | pack(low);
}

export function unpackHalves(value: number | string): [high: Half, low: Half] {
  const bits = Number(value);
  return [unpack(bits >> 16), unpack(bits)];
}
