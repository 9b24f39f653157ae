// Finds mails in the mail window. Nothing here needs Node.

import { List } from "../../src/engine";
import { g_game } from "../../src/game/globals";
import type { CMail } from "../../src/qz/data/mail/CMail";
import { ENewsType } from "../../src/qz/QGameEnum";
import { find } from "../harness/controls";
import type { Hands } from "./screenEntry";

export const MAIL_LIST = "mailbox/lst_mail";

/**
 * Turns to the tab that lists the kind. Returns the path of its first row, or of the given mail's.
 */
export async function turnTo(hands: Hands, kind: ENewsType, id?: string): Promise<string> {
  const tab = g_game.zdb.notice_notification.GetData(kind)?.Type ?? 0;
  await hands.tap(`mailbox/tab_fun/item${tab - 1}`);
  const list = find(MAIL_LIST);
  const mails = list instanceof List ? (list.array as CMail[]) : [];
  const index = mails.findIndex((mail) => (id ? mail.mail_id === id : mail.mail_sub_type === kind));
  if (index < 0) throw new Error(`No ${ENewsType[kind]} mail is listed`);
  return `${MAIL_LIST}/#${index}`;
}
