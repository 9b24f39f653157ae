import { ENewsType } from "../../src/qz/QGameEnum";
import { mailOf } from "../world/mail";
import type { MailFields } from "../world/types";

const NO_END = 0;

/** `kind` is the row of the gift's title and of its text. */
export function giftMail(now: number, kind: number, gold: number, diamonds: number): MailFields {
  const numbers = [kind, kind, kind, NO_END, gold, diamonds, 0, 0, 0];
  return { ...mailOf(ENewsType.BonusPack_Platform, { numbers }), TimeStamp: now, IsCanExecute: 1 };
}
