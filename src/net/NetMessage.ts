import type { NetClientMessageBuffer } from "./NetClient";

const NOT_IMPLEMENTED = "not implement!";

function isIntegerIn(value: unknown, min: number, max: number): boolean {
  return typeof value === "number" && Number.isInteger(value) && value >= min && value <= max;
}

/** The empty text passes too: it is the default of a 64-bit field and goes out as 0. */
function isDecimalIn(value: unknown, min: bigint, max: bigint): boolean {
  if (typeof value !== "string" || !/^(-?\d+)?$/.test(value)) return false;
  const integer = BigInt(value);
  return integer >= min && integer <= max;
}

/** The base class of all messages, with the checks of the wire types. */
export class NetMessage {
  /** If true, `Write` checks the fields first. Subclasses inherit the value unless they set it. */
  static CheckMessageType = false;

  static CheckInt8(value: unknown): boolean {
    return isIntegerIn(value, -0x80, 0x7f);
  }

  static CheckInt16(value: unknown): boolean {
    return isIntegerIn(value, -0x8000, 0x7fff);
  }

  static CheckInt32(value: unknown): boolean {
    return isIntegerIn(value, -0x8000_0000, 0x7fff_ffff);
  }

  static CheckInt64(value: unknown): boolean {
    return isDecimalIn(value, -(2n ** 63n), 2n ** 63n - 1n);
  }

  static CheckUint8(value: unknown): boolean {
    return isIntegerIn(value, 0, 0xff);
  }

  static CheckUint16(value: unknown): boolean {
    return isIntegerIn(value, 0, 0xffff);
  }

  static CheckUint32(value: unknown): boolean {
    return isIntegerIn(value, 0, 0xffff_ffff);
  }

  static CheckUint64(value: unknown): boolean {
    return isDecimalIn(value, 0n, 2n ** 64n - 1n);
  }

  static CheckFloat32(value: unknown): boolean {
    return typeof value === "number";
  }

  static CheckFloat64(value: unknown): boolean {
    return typeof value === "number";
  }

  Write(_buffer: NetClientMessageBuffer): boolean {
    throw new Error(NOT_IMPLEMENTED);
  }

  /** Reads the fields. Returns false as soon as bytes are missing. */
  Read(_buffer: NetClientMessageBuffer): boolean {
    throw new Error(NOT_IMPLEMENTED);
  }

  WriteJson(): string {
    throw new Error(NOT_IMPLEMENTED);
  }

  ReadJson(_value: unknown): void {
    throw new Error(NOT_IMPLEMENTED);
  }
}
