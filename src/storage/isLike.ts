import { isRecord } from "../utils/common_func";

/** The key under which `mapOf` keeps the example of the map's values. */
const EACH = Symbol("each");

/** An example for `isLike`: a map with any keys, whose values all have the form of `value`. */
export function mapOf<Value>(value: Value): Record<string, Value> {
  return { [EACH]: value } as unknown as Record<string, Value>;
}

/**
 * Whether a stored value has the form of an example: at least its members, of the same types. Every
 * item of a list must be like the example's first, if it has one.
 */
export function isLike<Value>(value: unknown, example: Value): value is Value {
  if (!isRecord(example)) return typeof value === typeof example;
  if (!isRecord(value)) return false;
  if (Array.isArray(example))
    return (
      Array.isArray(value) && value.every((it) => example.length === 0 || isLike(it, example[0]))
    );
  if (EACH in example) return Object.values(value).every((it) => isLike(it, example[EACH]));
  return Object.entries(example).every(([key, member]) => isLike(value[key], member));
}
