/*
 * Compares the replacement methods with the runtime's own. For the array methods, the native
 * results are worked out while the table is built; each replacement then runs inside `without`,
 * where the native method is gone, and must give an equal result. The 64-bit integer methods are
 * compared byte by byte on two buffers, with the native ones left in place.
 */
import { expect, it } from "vitest";
import { required } from "../../../tests/support/required";
import { MISSING_METHODS as ours } from "./missingMethods";

const LIST = [3, 10, 2];
const isLarge = (value: unknown) => Number(value) > 2;

/**
 * Runs a replacement without the browser's own method, as in an old browser. The run fails if the
 * replacement relies on the method that it replaces.
 */
function without<Result>(owner: object, name: string, run: () => Result): Result {
  // Keeps the whole descriptor, not just the function, so that the method comes back with the same
  // flags, such as not being enumerable.
  const native = required(Object.getOwnPropertyDescriptor(owner, name));
  Reflect.deleteProperty(owner, name);
  try {
    return run();
  } finally {
    // Runs even if the replacement throws; otherwise all later code would have to do without the
    // method.
    Object.defineProperty(owner, name, native);
  }
}

it.each<[name: string, args: string, native: unknown, run: () => unknown]>([
  ["at", "0", LIST.at(0), () => ours.at.call(LIST, 0)],
  ["at", "-1", LIST.at(-1), () => ours.at.call(LIST, -1)],
  ["at", "3", LIST.at(3), () => ours.at.call(LIST, 3)],
  ["findLast", "(it) => it > 2", LIST.findLast(isLarge), () => ours.findLast.call(LIST, isLarge)],
  [
    "findLastIndex",
    "() => false",
    LIST.findLastIndex(() => false),
    () => ours.findLastIndex.call(LIST, () => 0),
  ],
  ["toReversed", "", LIST.toReversed(), () => ours.toReversed.call(LIST)],
  ["toSorted", "", LIST.toSorted(), () => ours.toSorted.call(LIST)],
  ["with", "-1, 7", LIST.with(-1, 7), () => ours.with.call(LIST, -1, 7)],
])(
  "the polyfill returns the same as the browser's own method for [3, 10, 2].%s(%s)",
  (name, _, native, run) => {
    expect(without(Array.prototype, name, run)).toEqual(native);
    // The rows share one array, so a replacement that sorted or reversed it in place would also
    // spoil the rows after it.
    expect(LIST).toEqual([3, 10, 2]);
  },
);

it("the polyfill of hasOwn() distinguishes an object's own properties from those of its class", () => {
  // An array holds "length" itself but inherits "map" from `Array.prototype`.
  const answers = ["length", "map"].map((name) =>
    without(Object, "hasOwn", () => ours.hasOwn(LIST, name)),
  );
  expect(answers).toEqual([true, false]);
});

it.each([true, false])(
  "the polyfills for 64-bit integers read and write the same bytes as the browser (little-endian: %s)",
  (little) => {
    const [mine, native] = [new DataView(new ArrayBuffer(8)), new DataView(new ArrayBuffer(8))];
    for (const value of [0n, -1n, 0x0123456789abcdefn, -(2n ** 63n), 2n ** 64n - 1n]) {
      ours.setBigInt64.call(mine, 0, value, little);
      native.setBigInt64(0, value, little);
      expect(new Uint8Array(mine.buffer)).toEqual(new Uint8Array(native.buffer));
      // Reads the bytes that the native setter wrote, so a mistake in the replacement's setter
      // cannot hide the same mistake in its getter.
      expect(ours.getBigInt64.call(native, 0, little)).toBe(native.getBigInt64(0, little));
      expect(ours.getBigUint64.call(native, 0, little)).toBe(native.getBigUint64(0, little));
    }
  },
);
