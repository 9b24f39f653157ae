/*
 * Describes the ways to the mailbox and to the league reward, which a message opens from the
 * mailbox with a mail that is already there.
 */
import { g_game } from "../../../src/game/globals";
import { EMailTabType, ENewsType } from "../../../src/qz/QGameEnum";
import { EGameEvent } from "../../../src/qz/QGameEvent";
import { beyond, fromFold, HOME, type ScreenEntries } from "../screenEntry";

const mailbox = fromFold(HOME, 3, "mailbox/btn_close");

/** No tap leads there unless the club has finished first or second. */
function presentLastSeason(): void {
  // Searches the league mails for the first that reports a regular season's rank. Without one,
  // nothing opens.
  const mail = g_game.mgr_mail_box
    .GetMailsByTabType(EMailTabType.LeagueMails)
    .find(({ mail_sub_type }) => mail_sub_type === ENewsType.RegularSeason_Rank);
  if (mail) g_game.message.Send(EGameEvent.MailGetLeagueRewardOpen, mail);
}

export default {
  UIMailMain: mailbox,
  UIGetLeagueReward: beyond(mailbox, presentLastSeason, "mailbox_getawards/btn_close"),
} satisfies ScreenEntries;
