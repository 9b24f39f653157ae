/** The parsed value, or undefined for anything that is not JSON. */
export function JsonParseSafe(text: string | null | undefined): unknown {
  if (!text) return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

export function FindInArray<T>(list: readonly T[], test: (item: T) => boolean): T | undefined {
  return list.find(test);
}

/** The first match `v` with its index `k`. */
export function FindInArrayEx<T>(
  list: readonly T[],
  test: (item: T) => boolean,
): { k: number; v: T } | { k: undefined; v: undefined } {
  const k = list.findIndex(test);
  return k < 0 ? { k: undefined, v: undefined } : { k, v: list[k] };
}

/** Always gives a new list, even without a test. */
export function FilterArray<T>(list: readonly T[], test?: (item: T) => boolean): T[] {
  return test ? list.filter(test) : [...list];
}

/** Removes the last occurrence of an item in place, or all of them. */
export function RemoveArray<T>(list: T[], item: T, onlyOne = true): void {
  for (let index = list.length - 1; index >= 0; index--) {
    if (list[index] !== item) continue;
    list.splice(index, 1);
    if (onlyOne) return;
  }
}

export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === "object" && value !== null;
}

/**
 * Matches each string as a whole, each number and each keyword. The closing quote is optional, as
 * reading a truncated text could otherwise take minutes.
 */
const JSON_TOKENS = /"[^"\\]*(?:\\.[^"\\]*)*"?|[-+.\w]+/g;
const LONG_INTEGER = /^\d{16,}$/;

/**
 * Reads a JSON object or list. Anything else gives undefined. Whole numbers of 16 or more digits
 * are read as strings: they are ids, which JavaScript would round.
 */
export function parseJsonObject(
  text: string | null | undefined,
): Record<string, unknown> | undefined {
  const value = JsonParseSafe(
    String(text).replace(JSON_TOKENS, (token) => (LONG_INTEGER.test(token) ? `"${token}"` : token)),
  );
  return isRecord(value) ? value : undefined;
}
