import { NetMessage } from "../../net/NetMessage";
import { message } from "../message";
import { int32, int64 } from "../schema";
import { C2SMessage, Mail, S2CMessage, S2SMessage } from "./envelope";

export class C2SRefreshMail extends message(C2SMessage, { TeamId: int64 }) {}

export class S2CRefreshMailResp extends message(S2CMessage, {
  /** More mails. Decoding the message appends them to the envelope's `MailArray`. */
  MailArray: [Mail],
}) {}

export class ReadMail extends message(NetMessage, { Id: int64 }) {}

export class C2SReadMail extends message(C2SMessage, {
  TeamId: int64,
  ReadMailArray: [ReadMail],
}) {}

export class S2CReadMailResp extends message(S2SMessage, { ReadMailArray: [ReadMail] }) {}

export class C2SGetMailBonus extends message(C2SMessage, { TeamId: int64, MailId: int64 }) {}

export class S2CGetMailBonusResp extends message(S2SMessage, {
  Mail,
  Money: int64,
  Diamond: int32,
  SkillMoney: int32,
  /** When the supporter membership ends, despite the name. */
  SecondTrainingCount: int32,
  BonusId: int32,
}) {}

/** Accepts the offer to skip a league level. */
export class C2SJumpLevelAgree extends message(C2SMessage, {
  TeamId: int64,
  MailId: int64,
  Agree: int32,
}) {}

export class S2CJumpLevelAgreeResp extends message(S2SMessage, { Mail }) {}
