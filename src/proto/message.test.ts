/*
 * Runs the exported message classes through writing, reading, signing and type checking, with no
 * network involved. The round trip and the random-byte test take their classes from the module's
 * exports, so a new message is covered as soon as it is exported. The remaining tests pin exact
 * bytes, signing texts and error texts, which a round trip cannot do: writer and reader share one
 * field list and would agree on a wrong one. The check flag is static state shared between tests
 * and is reset after each.
 */
import fc from "fast-check";
import { afterEach, describe, expect, it } from "vitest";
import { sampleMessage } from "../../tests/support/sampleMessage";
import { ByteBuffer } from "../engine/ByteBuffer";
import { NetClientMessageBuffer } from "../net/NetClient";
import { valuesOf } from "./message";
import * as m from "./msgprotoclass_qz";
import type { Field, MessageClass, WireMessage } from "./schema";

/**
 * The Set keeps a class that is exported under two names from being tested twice. Each runtime
 * export must be constructible as a message, since the tests call `new` on it.
 */
const everyClass: MessageClass[] = [...new Set(Object.values(m))];

function bytesOf(message: WireMessage): Buffer {
  const buffer = new NetClientMessageBuffer();
  message.Write(buffer);
  return Buffer.from(buffer.buffer.bytes);
}

/**
 * False means that the bytes ran out. The message then keeps what was read up to that point.
 */
function read(message: WireMessage, bytes: Uint8Array): boolean {
  return message.Read(new NetClientMessageBuffer(new ByteBuffer(bytes)));
}

/**
 * The spaces only group the digits for the reader. They have to go, as `Buffer.from` stops at the
 * first character that is not hexadecimal.
 */
const hex = (spaced: string) => Buffer.from(spaced.replaceAll(" ", ""), "hex");

afterEach(() => {
  m.C2SMessage.CheckMessageType = false;
});

describe("every message", () => {
  it("can be written and read back unchanged, and reports a failure when its bytes are truncated", () => {
    for (const type of everyClass) {
      const original = sampleMessage(type);
      const bytes = bytesOf(original);
      const copy = new type();
      expect(read(copy, bytes), type.name).toBe(true);
      // The strict comparison covers classes too, so list elements, which the reader builds
      // without a constructor, must still have the declared prototype.
      expect(copy, type.name).toStrictEqual(original);
      copy.checkType();
      // With no tags or lengths in the format, a cut at any place leaves some field short. For 28
      // bytes, the cuts are at 0, 14 and 27.
      for (const length of [0, bytes.length >> 1, bytes.length - 1]) {
        expect(read(new type(), bytes.subarray(0, length)), type.name).toBe(false);
      }
    }
  });

  it("never throws while reading random bytes", () => {
    // The extra zeros make small list counts likely. Four evenly random bytes would nearly always
    // give a negative or huge count, and few runs would get past the first list.
    const bytes = fc.array(fc.oneof(fc.constant(0), fc.nat(255)), { size: "large" });
    fc.assert(
      fc.property(fc.constantFrom(...everyClass), bytes, (type, junk) => {
        read(new type(), Uint8Array.from(junk));
      }),
      { numRuns: 2000 },
    );
  });
});

const kindOf = ({ kind, type }: Field) =>
  kind === "ARRAY" ? `[${type.name}]` : (type?.name ?? kind);

describe("the wire format", () => {
  // The stand-in shares the declarations, so no other test notices a field in the wrong place.
  it("of every message is that of the real server, as listed in wireFormat.txt", async () => {
    // The fields stay in wire order, inherited ones first; only the finished lines are sorted, so
    // moving a class within the module changes nothing. `C2SBet` ends in `BetCount N32, MyBet
    // MyBet`.
    const lines = everyClass.map(({ name, fields }) => {
      return `${name}: ${fields.map((field) => `${field.name} ${kindOf(field)}`).join(", ")}\n`;
    });
    await expect(
      lines.sort().join(""),
      "If the real server has changed too, update the list by `npx vitest run src/proto -u`",
    ).toMatchFileSnapshot("wireFormat.txt");
  });

  it("begins with the fields that all requests share, and puts a count before each list", () => {
    const bet = new m.C2SBet({
      Command: 95,
      RoleId: "7",
      BetCount: 3,
      MyBet: { ObjN32Array: [1, -2] },
    });
    // Command 95 is 5f with the lowest byte first. An unset text takes six zero bytes; "7" takes
    // seven, the last being its character code 37.
    const envelope = "5f000000 010000000000 37 000000000000 000000000000 000000000000";
    // After the envelope come BetCount 3, the count 2, then 1 and -2. The record `MyBet` adds no
    // bytes of its own around its list.
    expect(bytesOf(bet)).toEqual(hex(`${envelope} 03000000 02000000 01000000 feffffff`));
  });

  // The lengths show that nothing is skipped when unset: the 28 bytes of `C2SDefault` are four for
  // the command and six for each of four empty texts.
  it.each([
    ["Mail", m.Mail, 48],
    ["C2SDefault", m.C2SDefault, 28],
    ["S2CMessage", m.S2CMessage, 24],
  ])("writes a new %s as zeros only", (_, type, length) => {
    expect(bytesOf(new type())).toEqual(Buffer.alloc(length));
  });

  // A count of -1 reads as an empty list and succeeds. In the third row the count promises five
  // values, but the third has one byte of four, so it is dropped and 1 and 2 stay.
  it.each([
    ["a negative count", "ffffffff", true, []],
    ["extra bytes at the end", "01000000 05000000 99", true, [5]],
    ["a third value that is cut off", "05000000 01000000 02000000 03", false, [1, 2]],
    ["a count that is much too large", "ffffff7f 01000000", false, [1]],
  ])("reads only the complete values from a faulty list with %s", (_, bytes, complete, values) => {
    // The 9 is there before reading and must survive, because the reader appends to a list instead
    // of replacing it.
    const list = new m.ArrayN32({ ObjN32Array: [9] });
    expect(read(list, hex(bytes))).toBe(complete);
    expect(valuesOf(list.ObjN32Array)).toEqual([9, ...values]);
  });

  it("merges the two mail lists of a reply when reading it, and writes each mail only once", () => {
    const mail = (Id: string) => new m.Mail({ Id });
    const envelope = bytesOf(new m.S2CMessage({ MailArray: [mail("1")] }));
    const reply = new m.S2CRefreshMailResp();
    // The envelope brings its own list with mail 1. The four bytes after it are the count of the
    // list that the reply declares again, which holds mail 2.
    read(reply, Buffer.concat([envelope, hex("01000000"), bytesOf(mail("2"))]));
    reply.addMail(mail("3"));
    expect(reply.MailArray.map(({ Id }) => Id)).toEqual(["1", "2", "3"]);
    // Bytes 20 to 23 are the count of the envelope's list, now 0, and bytes 24 to 27 that of the
    // second list, which carries all three mails.
    expect(bytesOf(reply).subarray(20, 28)).toEqual(hex("00000000 03000000"));
  });
});

describe("the text to sign", () => {
  it.each([
    ["C2SDefault", new m.C2SDefault({ Command: 100, Session: "s" }), ""],
    ["S2CMessage", new m.S2CMessage(), "State=Session=HeartJump=0Mail="],
    [
      "C2SSetGuide",
      new m.C2SSetGuide({ TeamId: "42", Guide: { ObjN32Array: [1] } }),
      "TeamId=42Guide=",
    ],
    ["PlayerSummaryData", new m.PlayerSummaryData({ Id: "1", Type: 2 }), "ObjN32=Face=Type=2"],
    ["S2CRefreshMailResp", new m.S2CRefreshMailResp(), "Mail="],
  ])(
    "for %s leaves out inherited fields and the contents of records and lists",
    (_, message, text) => {
      expect(message.sign()).toBe(text);
    },
  );
});

describe("the type check", () => {
  // `Object.assign` goes around the constructor, which would turn both values into the declared
  // classes and leave the check nothing to refuse.
  const lookalike = Object.assign(new m.C2SBet(), { MyBet: new m.Face() });
  const plainElement = Object.assign(new m.C2SSellPlayer(), { ObjN64Array: [{ Value: "1" }] });

  // The numbers lie one past the signed limits, 2147483647 and 9223372036854775807. A bad value
  // inside a record is reported by its innermost field, hence `Value` for the NaN, while a record
  // of the wrong class is reported by the field that holds it.
  it.each([
    [
      "an integer beyond 32 bits",
      new m.C2SDefault({ Command: 2 ** 31 }),
      "Write Command type N32 error:2147483648",
    ],
    [
      "a fraction in an integer field",
      new m.C2SBet({ BetCount: 1.5 }),
      "Write BetCount type N32 error:1.5",
    ],
    [
      "NaN in a list of integers",
      new m.C2SBet({ MyBet: { ObjN32Array: [Number.NaN] } }),
      "Write Value type N32 error:NaN",
    ],
    ["a hexadecimal id", new m.C2SOpenBet({ TeamId: "0x10" }), "Write TeamId type N64 error:0x10"],
    [
      "an id beyond 64 bits",
      new m.C2SOpenBet({ TeamId: "9223372036854775808" }),
      "Write TeamId type N64 error:",
    ],
    ["a record of the wrong type", lookalike, "Write MyBet type STRUCT error:"],
    ["a plain object in a list of records", plainElement, "Write ObjN64Array type ARRAY error:"],
  ])("refuses a request with %s before writing its first byte", (_, request, error) => {
    // Set on the base class, the flag reaches each request through static inheritance.
    m.C2SMessage.CheckMessageType = true;
    const buffer = new NetClientMessageBuffer();
    expect(() => request.Write(buffer)).toThrow(error);
    expect(buffer.buffer.length).toBe(0);
  });

  it("accepts an empty id, and leaves responses unchecked", () => {
    m.C2SMessage.CheckMessageType = true;
    expect(() => bytesOf(new m.C2SOpenBet())).not.toThrow();
    // Responses extend `S2CMessage`, which the flag on `C2SMessage` does not touch, so a number
    // that a request would be refused for is written.
    expect(() => bytesOf(new m.S2CBetResp({ BetCount: 2 ** 31 }))).not.toThrow();
  });
});
