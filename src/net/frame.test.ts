/*
 * Checks frames from `writeFrame` through to `readReply`: when a body is compressed, which error
 * each kind of damage gives, and how the shared fields stay apart from a reply's own.
 */
import { inflateSync } from "node:zlib";
import { describe, expect, it } from "vitest";
import { EnumCommandId } from "../proto/msgCommandId";
import { ObjStr, S2CMessage, S2CRefreshMailResp } from "../proto/msgprotoclass_qz";
import { writeFrame } from "./frame";
import { readReply } from "./gameReply";

/**
 * The bytes that an `ObjStr` body has besides its text: 1023 - 6 = 1017 letters make a body of
 * 1023 bytes.
 */
const STRING_HEADER = 6;

describe("message frames", () => {
  it("are compressed if their body has 1024 bytes or more", () => {
    const frame = (length: number) =>
      Buffer.from(writeFrame(308, new ObjStr({ Value: "a".repeat(length - STRING_HEADER) })));
    // The header has 7 bytes: flag 00, command 308 = 0x0134 as 34 01, then body length 1023 =
    // 0x03ff as ff 03 00 00, low byte first.
    expect(frame(1023).toString("hex", 0, 7)).toBe("003401ff030000");
    expect(frame(1024)[0]).toBe(1);
    expect(inflateSync(frame(1024).subarray(7))).toHaveLength(1024);
  });

  // Valid as a shared envelope, but without the mail reply's own fields. Several cases below cut,
  // extend or re-flag it.
  const envelopeOnly = writeFrame(33, new S2CMessage({ State: { Code: 1 } }));

  it.each([
    ["they are empty", new Uint8Array(0), "no data!!!"],
    ["their header is truncated", envelopeOnly.subarray(0, 6), "msg min len error!!!"],
    [
      "their body is longer than their header says",
      Uint8Array.of(...envelopeOnly, 0),
      "msg body len error!!!",
    ],
    [
      "their body is marked as compressed but is not",
      envelopeOnly.with(0, 1),
      "read msg base error!!!",
    ],
    [
      "they lack the fields that all replies share",
      writeFrame(33, new ObjStr()),
      "read msg base error!!!",
    ],
    ["they lack the fields of the expected reply", envelopeOnly, "read msg error!!!"],
  ])("are refused with an error if %s", (_, bytes, error) => {
    expect(readReply(EnumCommandId.RefreshMail, bytes)).toEqual({ error });
  });

  it("keep requested mails separate from the new mails that any reply may contain", () => {
    // Both parts have a `MailArray`; the mail put in the reply must not show up in the envelope's.
    const bytes = writeFrame(33, new S2CRefreshMailResp({ MailArray: [{ Id: "1" }] }));
    expect(readReply(EnumCommandId.RefreshMail, bytes)).toMatchObject({
      envelope: { MailArray: [] },
      response: { MailArray: [{ Id: "1" }] },
    });
  });
});
