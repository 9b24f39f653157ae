// Keeps a leading byte-order mark, as it belongs to the text.
const decoder = new TextDecoder("utf-8", { ignoreBOM: true });

/** Up to this many bytes, building plain ASCII by hand is quicker than calling the decoder. */
const SHORT_TEXT = 12;
const FIRST_NON_ASCII = 0x80;
const MIN_CAPACITY = 64;

/**
 * A growable little-endian block of bytes with one position for reading and writing. A read past
 * the end throws a `RangeError` and leaves the position alone.
 */
export class ByteBuffer {
  pos = 0;
  private data: Uint8Array;
  private view: DataView;
  private size: number;

  /** Given bytes are shared, not copied. */
  constructor(source: Uint8Array | ArrayBuffer = new Uint8Array(0)) {
    this.data = ArrayBuffer.isView(source) ? source : new Uint8Array(source);
    this.view = new DataView(this.data.buffer, this.data.byteOffset, this.data.byteLength);
    this.size = this.data.length;
  }

  get length(): number {
    return this.size;
  }

  get bytesAvailable(): number {
    return this.size - this.pos;
  }

  /** A view of the content, valid until the next write. */
  get bytes(): Uint8Array {
    return this.data.subarray(0, this.size);
  }

  clear(): void {
    this.pos = 0;
    this.size = 0;
  }

  readInt8(): number {
    return this.view.getInt8(this.take(1));
  }

  readUint8(): number {
    return this.view.getUint8(this.take(1));
  }

  readInt16(): number {
    return this.view.getInt16(this.take(2), true);
  }

  readUint16(): number {
    return this.view.getUint16(this.take(2), true);
  }

  readInt32(): number {
    return this.view.getInt32(this.take(4), true);
  }

  readUint32(): number {
    return this.view.getUint32(this.take(4), true);
  }

  readBigInt64(): bigint {
    return this.view.getBigInt64(this.take(8), true);
  }

  readBigUint64(): bigint {
    return this.view.getBigUint64(this.take(8), true);
  }

  readFloat32(): number {
    return this.view.getFloat32(this.take(4), true);
  }

  readFloat64(): number {
    return this.view.getFloat64(this.take(8), true);
  }

  /** A copy of the next `count` bytes. */
  readBytes(count: number): Uint8Array<ArrayBuffer> {
    const start = this.take(count);
    return new Uint8Array(this.data.subarray(start, start + count));
  }

  /** The next `count` bytes as UTF-8 text. */
  readUTFBytes(count: number): string {
    const start = this.take(count);
    return this.text(start, start + count);
  }

  /** The next `count` bytes as UTF-8 text, without the NUL bytes that pad its end. */
  readPaddedText(count: number): string {
    const start = this.take(count);
    let end = start + count;
    while (end > start && this.data[end - 1] === 0) end--;
    return this.text(start, end);
  }

  writeInt8(value: number): void {
    const at = this.reserve(1);
    this.view.setInt8(at, value);
  }

  writeUint8(value: number): void {
    const at = this.reserve(1);
    this.view.setUint8(at, value);
  }

  writeInt16(value: number): void {
    const at = this.reserve(2);
    this.view.setInt16(at, value, true);
  }

  writeUint16(value: number): void {
    const at = this.reserve(2);
    this.view.setUint16(at, value, true);
  }

  writeInt32(value: number): void {
    const at = this.reserve(4);
    this.view.setInt32(at, value, true);
  }

  writeUint32(value: number): void {
    const at = this.reserve(4);
    this.view.setUint32(at, value, true);
  }

  writeBigInt64(value: bigint): void {
    const at = this.reserve(8);
    this.view.setBigInt64(at, value, true);
  }

  writeBigUint64(value: bigint): void {
    const at = this.reserve(8);
    this.view.setBigUint64(at, value, true);
  }

  writeFloat32(value: number): void {
    const at = this.reserve(4);
    this.view.setFloat32(at, value, true);
  }

  writeFloat64(value: number): void {
    const at = this.reserve(8);
    this.view.setFloat64(at, value, true);
  }

  writeBytes(bytes: Uint8Array): void {
    const at = this.reserve(bytes.length);
    this.data.set(bytes, at);
  }

  private text(start: number, end: number): string {
    const ascii = end - start <= SHORT_TEXT ? this.ascii(start, end) : undefined;
    return ascii ?? decoder.decode(this.data.subarray(start, end));
  }

  private ascii(start: number, end: number): string | undefined {
    let text = "";
    for (let at = start; at < end; at++) {
      const byte = this.data[at];
      if (byte >= FIRST_NON_ASCII) return undefined;
      text += String.fromCharCode(byte);
    }
    return text;
  }

  private take(count: number): number {
    const start = this.pos;
    if (count < 0 || start + count > this.size) {
      throw new RangeError(`Cannot read ${count} bytes at ${start} of ${this.size}`);
    }
    this.pos = start + count;
    return start;
  }

  /**
   * Makes room for the next `count` bytes, and returns where they start. Call this before using
   * `data` or `view`, as it may replace them.
   */
  private reserve(count: number): number {
    const start = this.pos;
    const end = start + count;
    if (end > this.data.length) {
      const grown = new Uint8Array(Math.max(end, this.data.length * 2, MIN_CAPACITY));
      grown.set(this.bytes);
      this.data = grown;
      this.view = new DataView(grown.buffer);
    }
    this.pos = end;
    this.size = Math.max(this.size, end);
    return start;
  }
}
