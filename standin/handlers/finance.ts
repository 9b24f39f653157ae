/*
 * Books wages, tax and ticket income for clubs with a user, and reports the totals at login and on
 * request. Days are settled one by one through timed events, while tickets are booked when a match
 * ends. The number of settled days links seeding and events: it says which day comes next, so none
 * is booked twice.
 */
import { range } from "../../content/tables/lib/tables";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import type { Feature } from "../feature";
import { arenaRecord } from "../finance/arena";
import { bookTickets, salaryFigures, settleDay, settlementTime } from "../finance/books";
import { followUpDebt } from "../finance/debt";
import { closeGate } from "../finance/tickets";
import { ledgerOf } from "../world/ledger";
import { sendMail } from "../world/mail";
import { finishedMatchesOf } from "../world/matches";
import { type ClubMoment, clubState, dayOfSeason, ownedClubs } from "../world/state";

/** The factor that lifts a squad's wages well into the luxury tax. */
const LAVISH_PAY = 2;

const accounts = clubState("accounts", (at) => {
  const today = dayOfSeason(at);
  // On day 5 before the settlement time this gives 4, so day 5 is still to come; from that time on
  // it gives 5.
  return { settledDays: settlementTime(at.world, today) <= at.now ? today : today - 1 };
});

/** Wages, tax and tickets. Only clubs with a user keep books. */
export const finance: Feature = {
  seedClub(at) {
    if (at.world.scenario.luxuryTax) {
      for (const player of at.club.players) player.salary = Math.round(LAVISH_PAY * player.salary);
    }
    const { settledDays } = accounts(at);
    if (at.club.established) writeUpSeason(at, settledDays);
  },

  due: (at) =>
    ownedClubs(at).map((own) => ({
      time: settlementTime(at.world, accounts(own).settledDays + 1),
      happen({ now }) {
        // Moves the next event on by a day, since `due` derives its time from this count.
        accounts(own).settledDays++;
        const evening = { ...own, now };
        for (const mail of [...settleDay(evening), ...followUpDebt(evening)]) {
          sendMail(evening, mail);
        }
      },
    })),

  onMatchEnd(at, match) {
    closeGate(at.world, match);
    for (const own of ownedClubs(at)) {
      for (const mail of bookTickets(own, match)) sendMail(own, mail);
    }
  },

  login: financial,
  commands: { [Command.GetFinancial]: (_, at) => financial(at) },
};

function financial(at: ClubMoment) {
  const Financial = {
    Arena: arenaRecord(at),
    EarningAndExpendArray: ledgerOf(at),
    Money: String(at.club.gold),
    ...salaryFigures(at.world, at.club),
  };
  return { Financial };
}

/**
 * Adds the season's bookings so far. They explain the gold that the club has when a user takes it
 * over, but don't change it.
 */
function writeUpSeason(at: ClubMoment, settledDays: number): void {
  const { world, club } = at;
  const { gold } = club;
  // Each booking runs at its own past time, and the mails it returns are dropped.
  for (const day of range(1, settledDays)) settleDay({ ...at, now: settlementTime(world, day) });
  for (const match of finishedMatchesOf(at, club.id)) {
    bookTickets({ ...at, now: match.played.end }, match);
  }
  // Undoes what the bookings did to the balance; their other effects stay.
  club.gold = gold;
}
