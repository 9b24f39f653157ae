/*
 * Checks the luxury tax, the daily accounts and the yield of business activities with numbers
 * small enough to work out by hand. The rules are plain functions that get all their input as
 * arguments, so no game state has to be set up.
 */
import { expect, it } from "vitest";
import { DAY } from "../../../../content/facts/season";
import { EEarningAndExpend as Entry } from "../../QGameEnum";
import { partyYield } from "./businessYield";
import { isBookedToday } from "./ledgerDay";
import { luxuryTax } from "./luxuryTax";

/**
 * The second of today's settlement if the day begins at 0. The lead is written out, not imported,
 * so that a change of `SETTLEMENT_LEAD` makes these tests fail.
 */
const SETTLED = DAY - 5400;

// Each row holds a title, the tax rates for 1, 2, 3... percent over the base, the wages and the
// expected fields. With `[0, 0, 50, 80]` the first two percent are free, so the tax starts at
// 102,000.
it.each([
  [
    "is 0 for wages below its threshold",
    [0, 0, 50, 80],
    90_000,
    { start: 102_000, rate: 0, tax: 0 },
  ],
  ["is 0 for wages only just above its threshold", [0, 0, 50, 80], 102_999, { rate: 0, tax: 0 }],
  [
    "is raised to the minimum tax if the tax rate gives less",
    [0, 0, 50, 80],
    103_000,
    { excess: 1000, rate: 0.25, tax: 600 },
  ],
  [
    "uses the table's last rate for wages beyond the table",
    [0, 0, 50, 80],
    152_000,
    { rate: 0.4, tax: 20_000 },
  ],
  [
    "is due on everything above the base wages if the table taxes even the first percent",
    [50, 80],
    102_000,
    { start: 100_000, tax: 800 },
  ],
  ["is 0 if all rates are 0", [0, 0], 500_000, { start: 0, tax: 0 }],
])("the luxury tax %s", (_, percents, wages, expected) => {
  const rates = percents.map((Tax_rate, index) => ({ Id: index + 1, Tax_rate }));
  // The parameter of 50 halves the table's rates: 80 becomes 0.4, and 50,000 of excess cost
  // 20,000. For wages of 103,000, 1000 * 0.25 is just 250, so the minimum of 600 applies.
  const level = { Tax_rate_para: 50, Minimun_tax: 600 };
  expect(luxuryTax({ wages, base: 100_000, rates, level })).toMatchObject(expected);
  // Without base wages no percentage can be formed, so nothing is due whatever the wages are.
  expect(luxuryTax({ wages, base: 0, rates, level })).toMatchObject({ rate: 0, tax: 0 });
});

// The two numbers are the entry's time and the current time. For types settled daily, the window
// opens at -5400 and moves on by a day only when the current time is past `SETTLED`, not at that
// very second.
it.each([
  ["include ticket sales booked as the day begins", Entry.TicketSell, 0, 100, true],
  ["leave out ticket sales booked a second before the day", Entry.TicketSell, -1, 100, false],
  ["still include the day's ticket sales in its last second", Entry.TicketSell, 50, DAY - 1, true],
  ["include salaries settled at the end of the day before", Entry.PlayerSalary, -5400, 100, true],
  [
    "include salaries booked before today's settlement until it takes place",
    Entry.PlayerSalary,
    50,
    SETTLED,
    true,
  ],
  [
    "leave out salaries booked before today's settlement once it has taken place",
    Entry.PlayerSalary,
    50,
    SETTLED + 1,
    false,
  ],
  [
    "include the luxury tax of a settlement that has just taken place",
    Entry.LuxuryTax,
    SETTLED,
    SETTLED + 1,
    true,
  ],
])("today's accounts %s", (_, type, time, now, isToday) => {
  expect(isBookedToday(type, time, { start: 0, now })).toBe(isToday);
});

it("a business activity pays for its players' total time, up to the business time left that day", () => {
  const values: Record<number, number> = { 548: 10, 549: 400, 550: 2, 551: 10, 552: 5 };
  const terms = { parameter: (id: number) => values[id], payFactor: 2 };
  // A player's time is 10 * rating + 400 seconds, and his gold 2 * (rating ** 2 / 10 + 5) a minute.
  // That is 800 seconds and 330 gold for a rating of 40, and 1000 and 730 for a rating of 60.
  expect(partyYield([40, 60], terms, 9999)).toEqual({ seconds: 1800, gold: 31_800 });
  // Both players together earn 1060 a minute, and each is paid for the group's whole time. Here
  // that is cut from 1800 to 600 seconds, so ten minutes bring 10,600.
  expect(partyYield([40, 60], terms, 600)).toEqual({ seconds: 600, gold: 10_600 });
});
