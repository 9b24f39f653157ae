// Loaded before everything else: methods that the code calls, and that the oldest browsers lack.
// The build fails on most other methods that those browsers lack.

type Test<Item> = (item: Item, index: number, list: ArrayLike<Item>) => unknown;

const lists = {
  at<Item>(this: ArrayLike<Item>, index: number): Item | undefined {
    // With three items, -1 reads index 2. An index out of range, such as -4, becomes -1 and reads
    // a property that doesn't exist, which gives undefined.
    return this[index < 0 ? this.length + index : index];
  },
  findLastIndex<Item>(this: ArrayLike<Item>, test: Test<Item>): number {
    let index = this.length - 1;
    // Ends at -1 if no item passes, and at once for an empty list.
    while (index >= 0 && !test(this[index], index, this)) index--;
    return index;
  },
  findLast<Item>(this: ArrayLike<Item>, test: Test<Item>): Item | undefined {
    // Without a match this reads index -1, which gives undefined.
    return this[lists.findLastIndex.call<ArrayLike<Item>, [Test<Item>], number>(this, test)];
  },
};

const arrays = {
  toReversed<Item>(this: Item[]): Item[] {
    // `reverse` works in place, so it gets a copy.
    return [...this].reverse();
  },
  toSorted<Item>(this: Item[], order?: (a: Item, b: Item) => number): Item[] {
    return [...this].sort(order);
  },
  with<Item>(this: Item[], index: number, item: Item): Item[] {
    const copy = [...this];
    copy[index < 0 ? copy.length + index : index] = item;
    return copy;
  },
};

const objects = {
  hasOwn(object: object, name: PropertyKey): boolean {
    // A property that holds undefined still has a descriptor and so counts as own.
    return Object.getOwnPropertyDescriptor(object, name) !== undefined;
  },
};

const views = {
  getBigUint64(this: DataView, at: number, little?: boolean): bigint {
    // Little-endian puts the low half first: at offset 0, low is at 0 and high at 4. Without
    // `little`, it is the other way round, as in the native methods.
    const [low, high] = little ? [at, at + 4] : [at + 4, at];
    // The halves become bigints before the shift, since shifting a number keeps only 32 bits.
    return (BigInt(this.getUint32(high, little)) << 32n) | BigInt(this.getUint32(low, little));
  },
  getBigInt64(this: DataView, at: number, little?: boolean): bigint {
    // Reads the same 64 bits as signed: 2n ** 64n - 1n becomes -1n.
    return BigInt.asIntN(64, views.getBigUint64.call(this, at, little));
  },
  setBigUint64(this: DataView, at: number, value: bigint, little?: boolean): void {
    const [low, high] = little ? [at, at + 4] : [at + 4, at];
    // Cut to 32 bits first, since a number cannot hold all 64 exactly. For -1n, both halves become
    // 0xffffffff.
    this.setUint32(low, Number(BigInt.asUintN(32, value)), little);
    this.setUint32(high, Number(BigInt.asUintN(32, value >> 32n)), little);
  },
  setBigInt64(this: DataView, at: number, value: bigint, little?: boolean): void {
    views.setBigUint64.call(this, at, value, little);
  },
};

const canvases = {
  /** Needs the radii of all four corners, none larger than fits. */
  roundRect(
    this: CanvasPath,
    ...[x, y, width, height, radii]: [number, number, number, number, readonly number[]]
  ): void {
    const [topLeft = 0, topRight = 0, bottomRight = 0, bottomLeft = 0] = radii;
    const [right, bottom] = [x + width, y + height];
    // Starts just after the top left corner. Each `arcTo` draws the straight edge up to its corner
    // and then the curve, so the last one ends back here.
    this.moveTo(x + topLeft, y);
    this.arcTo(right, y, right, bottom, topRight);
    this.arcTo(right, bottom, x, bottom, bottomRight);
    this.arcTo(x, bottom, x, y, bottomLeft);
    this.arcTo(x, y, right, y, topLeft);
    this.closePath();
  },
};

export const MISSING_METHODS = { ...lists, ...arrays, ...objects, ...views, ...canvases };

function supply(owner: object, methods: Record<string, unknown>): void {
  for (const [name, value] of Object.entries(methods)) {
    // A method that the owner has or inherits stays as it is.
    if (name in owner) continue;
    // Properties defined this way are not enumerable, so a `for...in` loop over an array doesn't
    // list them.
    Object.defineProperty(owner, name, { value, writable: true, configurable: true });
  }
}

supply(Array.prototype, { ...lists, ...arrays });
// The prototype that all typed arrays share. It doesn't get `arrays`, whose methods return plain
// arrays.
supply(Object.getPrototypeOf(Uint8Array.prototype), lists);
supply(String.prototype, { at: lists.at });
supply(Object, objects);
supply(DataView.prototype, views);
// Outside a page, as in a worker, naming the canvas class could throw.
if (typeof document === "object") supply(CanvasRenderingContext2D.prototype, canvases);
