/*
 * Builds the table by which the mail window picks the object for a row, using the mail's type as
 * the key. One object serves all rows of its type, so it must not keep anything about a single
 * mail between calls. A type that is missing from the table gets the window's default item, whose
 * rows have no tap handlers.
 */
import { EMailType } from "../QGameEnum";
import type { CMailBaseItem } from "./CMailBaseItem";
import { CMailAnnouncementItem } from "./rows/CMailAnnouncementItem";
import { CMailBankruptcyItem } from "./rows/CMailBankruptcyItem";
import { CMailBetItem } from "./rows/CMailBetItem";
import { CMailBounsPackItem } from "./rows/CMailBounsPackItem";
import { CMailCupItem } from "./rows/CMailCupItem";
import { CMailDraftItem } from "./rows/CMailDraftItem";
import { CMailFinancialItem } from "./rows/CMailFinancialItem";
import { CMailFriendlyMatchItem } from "./rows/CMailFriendlyMatchItem";
import { CMailGMCommandItem } from "./rows/CMailGMCommandItem";
import { CMailInjureItem } from "./rows/CMailInjureItem";
import { CMailLeagueItem } from "./rows/CMailLeagueItem";
import { CMailRechargeItem } from "./rows/CMailRechargeItem";
import { CMailRegularSeasonItem } from "./rows/CMailRegularSeasonItem";
import { CMailSocialItem } from "./rows/CMailSocialItem";
import { CMailTransferItem } from "./rows/CMailTransferItem";
import { CMailUnionItem } from "./rows/CMailUnionItem";

/** For each type of mail, the object that draws its rows and handles their taps. */
export function makeMailItems(): Map<EMailType, CMailBaseItem> {
  // Each call creates new objects, so two callers would share no state. A type belongs here once:
  // if a key were repeated, the later entry would silently replace the earlier one.
  return new Map<EMailType, CMailBaseItem>([
    [EMailType.Transfer, new CMailTransferItem()],
    [EMailType.Injure, new CMailInjureItem()],
    [EMailType.Cup, new CMailCupItem()],
    [EMailType.RegularSeason, new CMailRegularSeasonItem()],
    [EMailType.League, new CMailLeagueItem()],
    [EMailType.FriendlyMatch, new CMailFriendlyMatchItem()],
    [EMailType.Recharge, new CMailRechargeItem()],
    [EMailType.BonusPack, new CMailBounsPackItem()],
    [EMailType.Announcement, new CMailAnnouncementItem()],
    [EMailType.Draft, new CMailDraftItem()],
    [EMailType.Bankruptcy, new CMailBankruptcyItem()],
    [EMailType.GMCommand, new CMailGMCommandItem()],
    [EMailType.Financial, new CMailFinancialItem()],
    [EMailType.Social, new CMailSocialItem()],
    [EMailType.Bet, new CMailBetItem()],
    [EMailType.Union, new CMailUnionItem()],
  ]);
}
