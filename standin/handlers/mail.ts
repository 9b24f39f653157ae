/*
 * Keeps a club's mailbox: it fills it at login, adds mails as days pass, and lets the owner read
 * them, collect prizes and answer a level-skip offer. The commands that change a mail find it by
 * id in the club's own list and edit the stored object in place, so its flags and numbers are the
 * only record of what was done. Collecting goes through two checks, the payment and the marking,
 * in that order.
 */
import { DAY, SEASON_DAYS } from "../../content/facts/season";
import { valuesOf } from "../../src/proto/message";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { Mail } from "../../src/proto/msgprotoclass_qz";
import { EBonusType, EEarningAndExpend, EMailType, ENewsType } from "../../src/qz/QGameEnum";
import { type Feature, refuse, SERVER_FAILURE } from "../feature";
import { pastMail } from "../mail/pastMail";
import { currency } from "../messages/clubs";
import { mailOf, sendMail } from "../world/mail";
import { grant, grantBonus, grantGold } from "../world/rewards";
import { type ClubMoment, clubState, newId, ownedClubs } from "../world/state";
import type { StoredMail } from "../world/types";

const NOTHING_TO_COLLECT = 3501;
const { Gold, Diamond, SkillMoney, Supporter } = EBonusType;
/**
 * These are positions in a mail's list of numbers, like the keys of PRIZES, so they must match the
 * order in which the sender fills that list.
 */
const GIFT_END_INDEX = 3;
const GIFT_BONUS_INDEX = 8;
const SKIP_ACCEPTED_INDEX = 2;
const REMINDER_DAYS = 2;

/** What a mail pays: the bonus type of each amount, by its index among the mail's numbers. */
const PRIZES: Partial<Record<ENewsType, Record<number, EBonusType>>> = {
  [ENewsType.BonusPack_Platform]: { 4: Gold, 5: Diamond, 6: SkillMoney, 7: Supporter },
  [ENewsType.BonusPack_CeShiFu]: { 0: Diamond, 1: Gold, 2: Supporter },
  [ENewsType.InvitionBonus]: { 2: Diamond },
  [ENewsType.FriendlyMatch_AppearanceAward]: { 0: Gold },
  [ENewsType.RegularSeason_Rank]: { 1: Gold, 2: Diamond },
  [ENewsType.Bet_Rank_Reward]: { 2: Diamond },
  [ENewsType.Cup_Win]: { 1: Gold, 2: Diamond },
  [ENewsType.Cup_Lose]: { 1: Gold, 2: Diamond },
  [ENewsType.Cup_Nation_Win]: { 1: Gold, 2: Diamond },
  [ENewsType.Cup_Nation_Lose]: { 1: Gold, 2: Diamond },
};

/** These mails have their gold as the first id, since a pool can be too large for 32 bits. */
const GOLD_IN_ID = [ENewsType.Bet_Reward, ENewsType.Bet_RDistribute_Remaining_Bonus];

/** The ledger lists the gold from these mails as prize money. */
const COMPETITION_MAIL = [
  EMailType.Cup,
  EMailType.RegularSeason,
  EMailType.League,
  EMailType.FriendlyMatch,
];

/** Fills the mailbox at the club's first login. */
const deliverPastMail = clubState("pastMail", (at) => {
  // The spread comes last, so a past mail that brings its own Id, IsDisplay or IsRead overrides
  // these defaults.
  for (const mail of pastMail(at)) {
    at.club.mails.push({ Id: newId(at.world), IsDisplay: 1, IsRead: 1, ...mail });
  }
  return true;
});

export const mailbox: Feature = {
  // Delivery has to come before the list is returned, or the first login would show the mailbox
  // without its past mails.
  login(at) {
    deliverPastMail(at);
    return { MailArray: at.club.mails };
  },

  // Reminds supporters on the day before their last, and tells everybody on the season's last day
  // that this world ends. A membership that outlasts the season needs no reminder.
  onNewDay(at, day) {
    // The farewell does not end the turn of a club, so on the last day it can still be followed by
    // a reminder.
    for (const own of ownedClubs(at)) {
      if (day === SEASON_DAYS) {
        const texts = ["season_farewell_title", "season_farewell"];
        sendMail(own, mailOf(ENewsType.GMCommand_AddCurrency, { numbers: [1, 1], texts }));
      }
      const { supporterUntil } = own.club;
      const left = supporterUntil - at.now;
      // Rounding up makes anything above one day and up to two days count as 2. With 1.5 days left
      // the reminder goes out; with exactly one day left, or a membership already over, it does
      // not.
      if (Math.ceil(left / DAY) !== REMINDER_DAYS || supporterUntil > at.world.season.end) continue;
      sendMail(own, mailOf(ENewsType.Bet_Supporter_expire, { ids: [String(left)] }));
    }
  },

  commands: {
    [Command.RefreshMail]: (_, { club }) => ({ MailArray: club.mails }),

    [Command.ReadMail]: ({ ReadMailArray }, at) => {
      // The map looks up all the ids before the loop marks the first mail, so one unknown id
      // refuses the request with no mail changed.
      for (const mail of ReadMailArray.map(({ Id }) => ownMail(at, Id))) mail.IsRead = 1;
      return { ReadMailArray };
    },

    [Command.GetMailBonus]: ({ MailId }, at) => {
      const mail = ownMail(at, MailId);
      // IsCanExecute says that the mail has something to collect, and IsExecute that it has been
      // collected. Both are tested before paying, so a prize cannot be collected twice.
      if (mail.IsCanExecute !== 1 || mail.IsExecute === 1) refuse(NOTHING_TO_COLLECT);
      if (hasLapsed(at, mail)) refuse(NOTHING_TO_COLLECT);
      payPrizes(at, mail);
      // Set after the payment, so a mail whose payment throws stays collectable.
      mail.IsExecute = 1;
      // The reply carries the end of the supporter membership in the field SecondTrainingCount.
      const { skillMoney: SkillMoney, supporterUntil: SecondTrainingCount } = at.club;
      return { Mail: mail, ...currency(at.club), SkillMoney, SecondTrainingCount };
    },

    // The skip is only noted: it would apply from the next season, which this world never reaches.
    [Command.JumpLevelAgree]: ({ MailId, Agree }, at) => {
      const mail = ownMail(at, MailId);
      if (mail.SubType !== ENewsType.League_LevelSkip) refuse(SERVER_FAILURE, "not an offer");
      // The method with copies the numbers and replaces index 2, so [7, 8, 0] with Agree 1 becomes
      // [7, 8, 1]. It throws a RangeError if the mail has fewer than three numbers.
      mail.ArrayN32 = { ObjN32Array: numbersOf(mail).with(SKIP_ACCEPTED_INDEX, Agree) };
      return { Mail: mail };
    },
  },
};

function ownMail({ club }: ClubMoment, id: string): StoredMail {
  return club.mails.find((mail) => mail.Id === id) ?? refuse(SERVER_FAILURE, "no such mail");
}

function numbersOf(mail: StoredMail): number[] {
  return valuesOf(new Mail(mail).ArrayN32.ObjN32Array);
}

/**
 * Only platform gifts can lapse. An end of 0, or a list too short to hold one, means no end, and a
 * gift whose end equals the current time has already lapsed.
 */
function hasLapsed({ now }: ClubMoment, mail: StoredMail): boolean {
  const end = numbersOf(mail)[GIFT_END_INDEX];
  return mail.SubType === ENewsType.BonusPack_Platform && end > 0 && end <= now;
}

function payPrizes(at: ClubMoment, mail: StoredMail): void {
  const numbers = numbersOf(mail);
  // A bonus id takes the place of the separate amounts: the gift is paid through grantBonus alone
  // and the PRIZES entry for platform gifts is not used.
  if (mail.SubType === ENewsType.BonusPack_Platform && numbers[GIFT_BONUS_INDEX]) {
    grantBonus(at, numbers[GIFT_BONUS_INDEX]);
    return;
  }
  if (GOLD_IN_ID.includes(mail.SubType ?? 0)) {
    // The 64-bit value is converted to a number for the ledger, and a mail without any id pays 0.
    grantGold(at, Number(new Mail(mail).ArrayN64.ObjN64Array[0]?.Value ?? 0));
    return;
  }
  const bookedAs = COMPETITION_MAIL.includes(mail.Type ?? 0)
    ? EEarningAndExpend.TouramentBonus
    : EEarningAndExpend.OtherEarning;
  for (const [index, amount] of numbers.entries()) {
    // Numbers without an entry are not prizes and are skipped. A RegularSeason_Rank mail with [3,
    // 5000, 20] pays 5000 gold and 20 diamonds, while the 3 at index 0 pays nothing. A subtype
    // missing from PRIZES pays nothing at all.
    const type = PRIZES[mail.SubType as ENewsType]?.[index];
    // Gold goes through grantGold because only that call takes the ledger heading chosen above.
    if (type === Gold) grantGold(at, amount, bookedAs);
    else if (type && amount > 0) grant(at, type, amount);
  }
}
