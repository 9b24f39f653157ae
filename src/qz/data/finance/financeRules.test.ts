import { expect, it } from "vitest";
import { EEarningAndExpend as Entry } from "../../QGameEnum";
import { partyYield } from "./businessYield";
import { isBookedToday } from "./ledgerDay";
import { luxuryTax } from "./luxuryTax";

const DAY = 86_400;
const SETTLED = DAY - 5400;

it.each([
  ["below the taxed range", [0, 0, 50, 80], 90_000, { start: 102_000, rate: 0, tax: 0 }],
  ["at the last untaxed percentage", [0, 0, 50, 80], 102_999, { rate: 0, tax: 0 }],
  [
    "just over the last untaxed percentage, at the minimum tax",
    [0, 0, 50, 80],
    103_000,
    { excess: 1000, rate: 0.25, tax: 600 },
  ],
  ["beyond the table", [0, 0, 50, 80], 152_000, { rate: 0.4, tax: 20_000 }],
  ["taxed from the first row", [50, 80], 102_000, { start: 100_000, tax: 800 }],
  ["never taxed", [0, 0], 500_000, { start: 0, tax: 0 }],
])("calculates the luxury tax of wages %s", (_, percents, wages, expected) => {
  const rates = percents.map((Tax_rate, index) => ({ Id: index + 1, Tax_rate }));
  const level = { Tax_rate_para: 50, Minimun_tax: 600 };
  expect(luxuryTax({ wages, base: 100_000, rates, level })).toMatchObject(expected);
  expect(luxuryTax({ wages, base: 0, rates, level })).toMatchObject({ rate: 0, tax: 0 });
});

it.each([
  [Entry.TicketSell, 0, 100, true],
  [Entry.TicketSell, -1, 100, false],
  [Entry.TicketSell, 50, DAY - 1, true],
  [Entry.PlayerSalary, -5400, 100, true],
  [Entry.PlayerSalary, 50, SETTLED, true],
  [Entry.PlayerSalary, 50, SETTLED + 1, false],
  [Entry.LuxuryTax, SETTLED, SETTLED + 1, true],
])(
  "counts a ledger entry of type %i, booked at %i s, as today's at %i s: %s",
  (type, time, now, isToday) => {
    expect(isBookedToday(type, time, { start: 0, now })).toBe(isToday);
  },
);

it("pays a business activity for its players' total time, up to the time left that day", () => {
  const values: Record<number, number> = { 548: 10, 549: 400, 550: 2, 551: 10, 552: 5 };
  const terms = { parameter: (id: number) => values[id], payFactor: 2 };
  // 800 and 1000 seconds, at 330 and 730 a minute.
  expect(partyYield([40, 60], terms, 9999)).toEqual({ seconds: 1800, gold: 31_800 });
  expect(partyYield([40, 60], terms, 600)).toEqual({ seconds: 600, gold: 10_600 });
});
