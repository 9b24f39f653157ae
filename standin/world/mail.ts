import { type ClubMoment, newId } from "./state";
import type { MailFields, StoredMail } from "./types";

/** Puts a mail in the club's box; it also rides on the next reply as new mail. */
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
