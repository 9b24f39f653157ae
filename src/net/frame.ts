import { unzlibSync, zlibSync } from "fflate";
import { ByteBuffer } from "../engine/ByteBuffer";
import type { C2SMessage } from "../proto/msgprotoclass_qz";
import type { WireMessage } from "../proto/schema";
import { env } from "../utils/env";
import { md5Hex } from "./digest";
import { NetClientMessageBuffer } from "./NetClient";

/** The size of a header: a flag for a deflated body, the command and the body's length. */
const HEADER_BYTES = 7;
const DEFLATE_FROM_BYTES = 1024;

export const UNREADABLE_ENVELOPE = "read msg base error!!!";

export type Frame = { command: number; body: Uint8Array };

/** The value for a request's `Sign`. Of the envelope's fields, it covers only the command. */
export function signatureOf(request: C2SMessage): string {
  return md5Hex(`${request.Command}${request.sign()}${env.signConstant}`);
}

/** Writes the frame of a request or of a reply. Throws when the message cannot be written. */
export function writeFrame(command: number, message: WireMessage): Uint8Array {
  const scratch = new NetClientMessageBuffer();
  message.Write(scratch);
  const deflated = scratch.buffer.length >= DEFLATE_FROM_BYTES;
  const body = deflated ? zlibSync(scratch.buffer.bytes) : scratch.buffer.bytes;

  const frame = new ByteBuffer();
  frame.writeInt8(deflated ? 1 : 0);
  frame.writeInt16(command);
  frame.writeInt32(body.length);
  frame.writeBytes(body);
  return frame.bytes;
}

/** The frame with its body inflated, or what is wrong with it. */
export function readFrame(bytes: Uint8Array): Frame | { error: string } {
  if (bytes.length < HEADER_BYTES) return { error: "msg min len error!!!" };
  const header = new ByteBuffer(bytes);
  const deflated = header.readInt8() !== 0;
  const command = header.readInt16();
  if (header.readInt32() !== header.bytesAvailable) return { error: "msg body len error!!!" };

  const body = bytes.subarray(HEADER_BYTES);
  try {
    return { command, body: deflated ? unzlibSync(body) : body };
  } catch {
    return { error: UNREADABLE_ENVELOPE };
  }
}

/** Reads from the start of a body. Undefined when the body is too short for the message. */
export function readBody<M extends WireMessage>(body: Uint8Array, message: M): M | undefined {
  return message.Read(new NetClientMessageBuffer(new ByteBuffer(body))) ? message : undefined;
}
