import { inflateSync } from "node:zlib";
import { describe, expect, it } from "vitest";
import { EnumCommandId } from "../proto/msgCommandId";
import { ObjStr, S2CMessage, S2CRefreshMailResp } from "../proto/msgprotoclass_qz";
import { writeFrame } from "./frame";
import { readReply } from "./gameReply";

const STRING_HEADER = 6;

describe("frames", () => {
  it("are compressed if their body has 1024 bytes or more", () => {
    const frame = (length: number) =>
      Buffer.from(writeFrame(308, new ObjStr({ Value: "a".repeat(length - STRING_HEADER) })));
    expect(frame(1023).toString("hex", 0, 7)).toBe("003401ff030000");
    expect(frame(1024)[0]).toBe(1);
    expect(inflateSync(frame(1024).subarray(7))).toHaveLength(1024);
  });

  const envelopeOnly = writeFrame(33, new S2CMessage({ State: { Code: 1 } }));

  it.each([
    [new Uint8Array(0), "no data!!!"],
    [envelopeOnly.subarray(0, 6), "msg min len error!!!"],
    [Uint8Array.of(...envelopeOnly, 0), "msg body len error!!!"],
    [envelopeOnly.with(0, 1), "read msg base error!!!"],
    [writeFrame(33, new ObjStr()), "read msg base error!!!"],
    [envelopeOnly, "read msg error!!!"],
  ])("that are faulty are refused with the reason (case %#)", (bytes, error) => {
    expect(readReply(EnumCommandId.RefreshMail, bytes)).toEqual({ error });
  });

  it("keep the mails of a response apart from those of its envelope", () => {
    const bytes = writeFrame(33, new S2CRefreshMailResp({ MailArray: [{ Id: "1" }] }));
    expect(readReply(EnumCommandId.RefreshMail, bytes)).toMatchObject({
      envelope: { MailArray: [] },
      response: { MailArray: [{ Id: "1" }] },
    });
  });
});
