import type { ENewsType } from "../../src/qz/QGameEnum";
import { type ClubMoment, newId } from "./state";
import type { MailFields, StoredMail } from "./types";

const SUB_TYPES_PER_TYPE = 1000;

/** Puts a mail in the club's box. The next reply also delivers it as new mail. */
export function sendMail({ world, club, now }: ClubMoment, fields: MailFields): StoredMail {
  const mail = { Id: newId(world), TimeStamp: now, IsDisplay: 1, ...fields };
  club.mails.push(mail);
  club.newMailIds.push(mail.Id);
  return mail;
}

export function takeNewMail({ club }: ClubMoment): StoredMail[] {
  const ids = club.newMailIds.splice(0);
  return club.mails.filter((mail) => ids.includes(mail.Id));
}

/** The kind and the three parameter lists of a mail. */
export function mailOf(
  SubType: ENewsType,
  { numbers, texts, ids }: { numbers?: number[]; texts?: string[]; ids?: string[] } = {},
): MailFields {
  return {
    Type: Math.floor(SubType / SUB_TYPES_PER_TYPE),
    SubType,
    ArrayN32: { ObjN32Array: numbers ?? [] },
    ArrayStr: { ObjStrArray: texts ?? [] },
    ArrayN64: { ObjN64Array: ids ?? [] },
  };
}
