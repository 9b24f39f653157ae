/*
 * Converts between messages and the frames that carry them. A frame starts with a 7-byte head: a
 * byte that tells whether the body is deflated, the command in two bytes and the body's length in
 * four, both little-endian. `readFrame` gives undefined for a malformed frame, and `readMessage`
 * then decodes the body into a message.
 */
import { deflateSync, inflateSync } from "node:zlib";
import { NetClientMessageBuffer } from "../src/net/NetClient";
import type { WireMessage } from "../src/proto/schema";

// Doesn't share code with the client's own framing, so that the tests reveal a fault in either.

const HEAD_LENGTH = 7;
const DEFLATE_FROM = 1024;
const MAX_BODY_LENGTH = 1 << 20;

export interface Frame {
  command: number;
  body: Uint8Array;
}

export function readFrame(bytes: Uint8Array): Frame | undefined {
  const frame = Buffer.from(bytes);
  // The length must match exactly, so a frame that is cut short or has bytes to spare is rejected.
  if (frame.length < HEAD_LENGTH || frame.readInt32LE(3) !== frame.length - HEAD_LENGTH) {
    return undefined;
  }
  const sent = frame.subarray(HEAD_LENGTH);
  try {
    // Inflating throws if the data is corrupt or would exceed the maximum, and the catch turns
    // that into undefined.
    const body = frame[0] === 0 ? sent : inflateSync(sent, { maxOutputLength: MAX_BODY_LENGTH });
    return { command: frame.readInt16LE(1), body: new Uint8Array(body) };
  } catch {
    return undefined;
  }
}

export function writeFrame(command: number, message: WireMessage): Uint8Array {
  const buffer = new NetClientMessageBuffer();
  message.Write(buffer);
  const length = buffer.getPos();
  // Writing leaves the position at the end, so it is rewound to read the same bytes back.
  buffer.setPos(0);
  const plain = buffer.readUint8Array(length);
  const deflates = length >= DEFLATE_FROM;
  const body = deflates ? deflateSync(plain) : plain;
  const head = Buffer.alloc(HEAD_LENGTH);
  head.writeInt8(Number(deflates), 0);
  head.writeInt16LE(command, 1);
  // This is the length as sent, after any deflating, which `readFrame` compares with the bytes it
  // gets.
  head.writeInt32LE(body.length, 3);
  return new Uint8Array(Buffer.concat([head, body]));
}

export function readMessage(message: WireMessage, body: Uint8Array): boolean {
  const buffer = new NetClientMessageBuffer();
  buffer.setup(body);
  return message.Read(buffer);
}
