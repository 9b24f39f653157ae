/** The whole, in percent. */
export const PERCENT = 100;
export const PER_MILLE = 1000;

const WESTERN_UNITS = { base: 1000, signs: "KMBT" };
const CHINESE_UNITS = { base: 10000, signs: "万亿兆京垓秭" };
const PACKED_BITS = 32;

let wantsChineseUnits = () => false;

/**
 * Called by the game object at start-up. `condition` tells when `ConvertUnit` uses Chinese units,
 * which count in ten-thousands.
 */
export function setChineseUnitsWhen(condition: () => boolean): void {
  wantsChineseUnits = condition;
}

/** A large number in short: 1500 is "1.50K", and 2000 is "2K". */
export function ConvertUnit(value: number): string {
  const { base, signs } = wantsChineseUnits() ? CHINESE_UNITS : WESTERN_UNITS;
  const sign = value < 0 ? "-" : "";
  const size = Math.abs(Math.floor(value));
  if (size < base) return `${sign}${size}`;

  let power = 1;
  while (power < signs.length && size >= base ** (power + 1)) power++;
  const hundredths = Math.round((PERCENT * size) / base ** power);
  const digits = (hundredths / PERCENT).toFixed(2).replace(/\.00$/, "");
  return `${sign}${digits}${signs[power - 1]}`;
}

/**
 * Packs pairs of (value, width in bits) into a signed 32-bit number, the first pair highest.
 * Values count from 1, so a field holds 1 to 2^width.
 */
export function SerializationInt(...valuesAndWidths: number[]): number {
  let packed = 0;
  let usedBits = 0;
  for (let index = 0; index + 1 < valuesAndWidths.length; index += 2) {
    const [value, width] = valuesAndWidths.slice(index, index + 2);
    if (value > 2 ** width) console.error(`SerializationInt: ${value} exceeds ${width} bits`);
    usedBits += width;
    packed |= (value - 1) << (PACKED_BITS - usedBits);
  }
  if (usedBits > PACKED_BITS) console.error(`SerializationInt: ${usedBits} bits do not fit`);
  return packed;
}

/** The reverse of `SerializationInt`. */
export function DeserializationInt(packed: number, ...widths: number[]): number[] {
  let usedBits = 0;
  const values = widths.map((width) => {
    usedBits += width;
    return 1 + ((packed >>> (PACKED_BITS - usedBits)) % 2 ** width);
  });
  if (usedBits > PACKED_BITS) console.error(`DeserializationInt: ${usedBits} bits do not fit`);
  return values;
}

/** The middle one of three numbers, in whatever order they come. */
export function Median(a: number, b: number, c: number): number {
  return Math.max(Math.min(a, b), Math.min(Math.max(a, b), c));
}

/** A quotient that is 0, not NaN or infinite, when there is nothing to divide by. */
export function ratio(part: number, whole: number): number {
  return whole === 0 ? 0 : part / whole;
}

/** Random digits for a code that the user types to confirm; not fit for secrets. */
export function GetRandomNumber(length: number): string {
  return Array.from({ length }, () => Math.round(9 * Math.random())).join("");
}

/** "mm:ss", with minutes running past 60; empty from -1 down. */
export function SecToTime(seconds: number): string {
  if (seconds <= -1) return "";
  const whole = Math.max(0, Math.floor(seconds));
  return [Math.floor(whole / 60), whole % 60].map((part) => `${part}`.padStart(2, "0")).join(":");
}

/** Adds up numbers, or what `amountOf` makes of each item. */
export function sumOf(values: readonly number[]): number;
export function sumOf<Item>(items: readonly Item[], amountOf: (item: Item) => number): number;
export function sumOf(items: readonly unknown[], amountOf: (item: unknown) => number = Number) {
  return items.reduce<number>((sum, item) => sum + amountOf(item), 0);
}
