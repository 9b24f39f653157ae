import { describe, expect, it } from "vitest";
import { ByteBuffer } from "../engine/ByteBuffer";
import { NetClientMessageBuffer } from "./NetClient";

function hexOf(write: (buffer: NetClientMessageBuffer) => void): string {
  const buffer = new NetClientMessageBuffer();
  write(buffer);
  return Buffer.from(buffer.buffer.bytes).toString("hex");
}

function over(hex: string): NetClientMessageBuffer {
  return new NetClientMessageBuffer(new ByteBuffer(Buffer.from(hex, "hex")));
}

describe("NetClientMessageBuffer", () => {
  it.each([
    ["an empty text", "", "000000000000"],
    ["an English text", "abc", "030000000000616263"],
    ["a Chinese text", "篮球", "060000000000e7afaee79083"],
    ["a text that begins with a byte order mark", "\ufeffa", "040000000000efbbbf61"],
  ])("writes %s and reads it back unchanged", (_, text, hex) => {
    expect(hexOf((buffer) => buffer.writeString(text))).toBe(hex);
    expect(over(hex).readString()).toBe(text);
  });

  it.each([
    ["-1", "ffffffffffffffff"],
    ["9007199254740993", "0100000000002000"],
    ["-9223372036854775808", "0000000000000080"],
  ])("writes the 64-bit integer %s and reads it back exactly", (decimal, hex) => {
    expect(hexOf((buffer) => buffer.writeInt64(decimal))).toBe(hex);
    expect(over(hex).readInt64()).toBe(decimal);
  });

  it("can read the same bytes as a signed or as an unsigned integer", () => {
    expect(hexOf((buffer) => buffer.writeInt32(-2))).toBe("feffffff");
    expect([over("feff").readInt16(), over("feff").readUint16()]).toEqual([-2, 65534]);
    expect(over("ffffffffffffffff").readUint64()).toBe("18446744073709551615");
  });

  it("reports a read past the end and keeps its position, and clears the error at the next successful read", () => {
    const result = { error: false };
    const buffer = over("010203");
    expect(buffer.readInt32(result)).toBe(0);
    expect(result.error).toBe(true);
    expect(buffer.getPos()).toBe(0);
    expect(buffer.readInt8(result)).toBe(1);
    expect(result.error).toBe(false);
    expect(() => buffer.readUint8Array(3)).toThrow(RangeError);
  });

  it("ignores the unused bytes in a text's header, and reports an error if the text is shorter than the header says", () => {
    expect(over("0100deadbeef61").readString()).toBe("a");
    const result = { error: false };
    const buffer = over("05000000000061");
    expect(buffer.readString(result)).toBe("");
    expect(result.error).toBe(true);
    expect(buffer.getPos()).toBe(6);
  });

  it("refuses a text whose length in bytes does not fit into 16 bits", () => {
    const buffer = new NetClientMessageBuffer();
    expect(() => buffer.writeString("球".repeat(21_846))).toThrow(RangeError);
    expect(buffer.buffer.length).toBe(0);
    buffer.writeString("球".repeat(21_845));
    buffer.setPos(0);
    expect(buffer.readString()).toHaveLength(21_845);
  });
});
