import { ByteBuffer } from "../engine/ByteBuffer";

/** Pass this to a read to learn whether bytes were missing. Every read overwrites `error`. */
export interface ReadResult {
  error: boolean;
}

/** A 16-bit byte count and a spare 32-bit word. */
const STRING_HEADER_BYTES = 6;
const MAX_STRING_BYTES = 0xffff;

const encoder = new TextEncoder();

/**
 * Reads and writes the basic types of the game protocol. Reading a number or a text never throws:
 * if bytes are missing, it returns 0 or "" and sets `result.error`. 64-bit integers are decimal
 * texts.
 */
export class NetClientMessageBuffer {
  constructor(readonly buffer = new ByteBuffer()) {}

  /** Empties the buffer; given bytes are copied in, ready to be read. */
  setup(bytes?: Uint8Array | ArrayBuffer): void {
    this.buffer.clear();
    if (bytes) this.buffer.writeBytes(ArrayBuffer.isView(bytes) ? bytes : new Uint8Array(bytes));
    this.buffer.pos = 0;
  }

  getPos(): number {
    return this.buffer.pos;
  }

  setPos(pos: number): void {
    this.buffer.pos = pos;
  }

  availableLength(): number {
    return this.buffer.bytesAvailable;
  }

  readInt8(result?: ReadResult): number {
    return this.has(1, result) ? this.buffer.readInt8() : 0;
  }

  readInt16(result?: ReadResult): number {
    return this.has(2, result) ? this.buffer.readInt16() : 0;
  }

  readInt32(result?: ReadResult): number {
    return this.has(4, result) ? this.buffer.readInt32() : 0;
  }

  readUint8(result?: ReadResult): number {
    return this.has(1, result) ? this.buffer.readUint8() : 0;
  }

  readUint16(result?: ReadResult): number {
    return this.has(2, result) ? this.buffer.readUint16() : 0;
  }

  readUint32(result?: ReadResult): number {
    return this.has(4, result) ? this.buffer.readUint32() : 0;
  }

  readFloat32(result?: ReadResult): number {
    return this.has(4, result) ? this.buffer.readFloat32() : 0;
  }

  readFloat64(result?: ReadResult): number {
    return this.has(8, result) ? this.buffer.readFloat64() : 0;
  }

  readInt64(result?: ReadResult): string {
    return this.has(8, result) ? this.buffer.readBigInt64().toString() : "0";
  }

  readUint64(result?: ReadResult): string {
    return this.has(8, result) ? this.buffer.readBigUint64().toString() : "0";
  }

  readString(result?: ReadResult): string {
    if (!this.has(STRING_HEADER_BYTES, result)) return "";
    const count = this.buffer.readUint16();
    this.buffer.readUint32();
    return this.has(count, result) ? this.buffer.readUTFBytes(count) : "";
  }

  /** Throws when fewer than `count` bytes remain. */
  readUint8Array(count: number): Uint8Array<ArrayBuffer> {
    return this.buffer.readBytes(count);
  }

  readArrayBuffer(count: number): ArrayBuffer {
    return this.readUint8Array(count).buffer;
  }

  writeInt8(value: number): void {
    this.buffer.writeInt8(value);
  }

  writeInt16(value: number): void {
    this.buffer.writeInt16(value);
  }

  writeInt32(value: number): void {
    this.buffer.writeInt32(value);
  }

  writeUint8(value: number): void {
    this.buffer.writeUint8(value);
  }

  writeUint16(value: number): void {
    this.buffer.writeUint16(value);
  }

  writeUint32(value: number): void {
    this.buffer.writeUint32(value);
  }

  writeFloat32(value: number): void {
    this.buffer.writeFloat32(value);
  }

  writeFloat64(value: number): void {
    this.buffer.writeFloat64(value);
  }

  writeInt64(decimal: string): void {
    this.buffer.writeBigInt64(BigInt(decimal));
  }

  writeUint64(decimal: string): void {
    this.buffer.writeBigUint64(BigInt(decimal));
  }

  /** Throws, with nothing written, when the text is too long for its 16-bit count. */
  writeString(text: string): void {
    const bytes = encoder.encode(text);
    if (bytes.length > MAX_STRING_BYTES) {
      throw new RangeError(`A text of ${bytes.length} bytes does not fit in a message`);
    }
    this.buffer.writeUint16(bytes.length);
    this.buffer.writeUint32(0);
    this.buffer.writeBytes(bytes);
  }

  writeUint8Array(bytes: Uint8Array): void {
    this.buffer.writeBytes(bytes);
  }

  writeArrayBuffer(bytes: ArrayBuffer): void {
    this.buffer.writeBytes(new Uint8Array(bytes));
  }

  private has(count: number, result: ReadResult | undefined): boolean {
    const enough = this.buffer.bytesAvailable >= count;
    if (result) result.error = !enough;
    return enough;
  }
}
