import { NetMessage } from "../../net/NetMessage";
import { message } from "../message";
import { int32, int64, text } from "../schema";
import { ArrayN32, ArrayN64, ArrayStr } from "./wrappers";

/** The envelope of every request. The transport fills it in just before sending the request. */
export class C2SMessage extends message(NetMessage, {
  Command: int32,
  RoleId: text,
  Session: text,
  DeviceId: text,
  Sign: text,
}) {}

export class C2SDefault extends message(C2SMessage, {}) {}

export class State extends message(NetMessage, {
  /** 1 is success; 5 and 12 end the session. */
  Code: int32,
  /** For the log only. */
  Msg: text,
}) {}

export class Mail extends message(NetMessage, {
  Id: int64,
  /** `EMailType`. */
  Type: int32,
  /** `ENewsType`, which gives the three parameter lists their meaning. */
  SubType: int32,
  TimeStamp: int32,
  IsRead: int32,
  ArrayN64,
  ArrayStr,
  ArrayN32,
  IsDisplay: int32,
  /**
   * Whether the mail has a bonus, collected or not. Also set for some cup news, to show a button.
   */
  IsCanExecute: int32,
  /** Whether the bonus has been collected. */
  IsExecute: int32,
}) {}

/** The envelope of every response. */
export class S2CMessage extends message(NetMessage, {
  State,
  Session: text,
  /** Heartbeat interval in seconds; 0 or less leaves it as it is. */
  HeartJump: int32,
  /** New mail, which any response may bring. */
  MailArray: [Mail],
}) {}

export const S2SMessage = S2CMessage;
export type S2SMessage = S2CMessage;
export const S2SDefault = S2CMessage;
export type S2SDefault = S2CMessage;

export class S2CDefault extends message(S2CMessage, {}) {}
