import { type CommandId, newResponse, type ResponseOf } from "../proto/commands";
import { S2CMessage } from "../proto/msgprotoclass_qz";
import { readBody, readFrame, UNREADABLE_ENVELOPE } from "./frame";

/** The state codes that the transport knows. All others mean something only to the senders. */
export enum EStateCode {
  /** A fault on the server, or a request that could not be written. */
  Fault = -1,
  Success = 1,
  SessionInvalid = 5,
  SessionEnded = 12,
}

export type GameReply<C extends CommandId> =
  | {
      response: ResponseOf<C>;
      /**
       * The envelope's fields alone. `response` has them too, but some replies add mails of their
       * own to `response.MailArray`.
       */
      envelope: S2CMessage;
    }
  | { error: string; code?: EStateCode };

/** Reads the server's reply to the command. After any error, the session cannot go on. */
export function readReply<C extends CommandId>(
  command: C,
  data: Uint8Array | string | undefined,
): GameReply<C> {
  if (!data?.length) return { error: "no data!!!" };
  if (typeof data === "string") return { error: "data type error!!!" };
  const frame = readFrame(data);
  if ("error" in frame) return frame;

  const envelope = readBody(frame.body, new S2CMessage());
  if (!envelope) return { error: UNREADABLE_ENVELOPE };
  const code = envelope.State.Code;
  if (code === EStateCode.SessionInvalid || code === EStateCode.SessionEnded) {
    return { error: `_msg_base.State.Code == ${code}!!!`, code };
  }

  // A frame without a command holds the envelope alone.
  if (frame.command <= 0)
    return { envelope, response: Object.assign(newResponse(command), envelope) };
  const response = readBody(frame.body, newResponse(command));
  return response ? { envelope, response } : { error: "read msg error!!!" };
}
