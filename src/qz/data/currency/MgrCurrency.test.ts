/*
 * Checks which balance changes MgrCurrency announces, and with which old and new amounts.
 */
import { expect, it } from "vitest";
import { startUiBench } from "../../../../tests/support/uiBench";
import { EGameEvent } from "../../QGameEvent";
import { MgrCurrency } from "./MgrCurrency";

// An undefined balance is kept as it was. The text "10" is turned into a number before the
// comparison, so it equals the 10 already held.
it.each<[string, Parameters<MgrCurrency["UpdateCurrency"]>, string[]]>([
  ["only the diamond balance announces its change", [undefined, 5], ["DiamondUpdate 20 5"]],
  ["the gold balance to 0 announces its change", [0], ["GoldUpdate 10 0"]],
  ["the same balances again, even as a text, announces nothing", ["10", 20, 30], []],
  [
    "three new balances announces each change",
    ["5000000000", 2, 3],
    ["GoldUpdate 10 5000000000", "DiamondUpdate 20 2", "SkillMoneyUpdate 30 3"],
  ],
])("setting %s", (_, balances, expected) => {
  // The starting balances are set before the listeners are added, which keeps their own
  // announcements out of the log.
  const { game, log } = startUiBench();
  const currency = new MgrCurrency();
  currency.UpdateCurrency(10, 20, 30);
  for (const name of ["GoldUpdate", "DiamondUpdate", "SkillMoneyUpdate"] as const) {
    game.message.On(EGameEvent[name], log, (old, now) => log.push(`${name} ${old} ${now}`));
  }
  currency.UpdateCurrency(...balances);
  expect(log).toEqual(expected);
});
