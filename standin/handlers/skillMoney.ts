/*
 * Sells a fixed amount of skill money for gold at a price that rises with the day's exchanges.
 * Opening the exchange only quotes the price; exchanging charges, grants and counts, in that
 * order.
 */
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { EBonusType } from "../../src/qz/QGameEnum";
import type { Feature } from "../feature";
import { charge, inGold } from "../world/prices";
import { grant } from "../world/rewards";
import { type ClubMoment, dailyCount } from "../world/state";

const LACKS_GOLD = 7101;
const SKILL_MONEY = 500;
const FULL_PRICE = 50_000;
/** Percent off the first exchanges of a day. */
const DISCOUNTS = [50, 30, 20];

const todaysExchanges = dailyCount("skillMoney");

function price(at: ClubMoment): number {
  // The day's count selects the discount: 25,000, 35,000 and 40,000 gold for the first three, then
  // no entry and the full 50,000.
  return (FULL_PRICE * (100 - (DISCOUNTS[todaysExchanges(at).count] ?? 0))) / 100;
}

export const skillMoney: Feature = {
  commands: {
    [Command.OpenSkillMoneyExchange]: (_, at) => ({
      SkillMoney: SKILL_MONEY,
      Money: price(at),
      Original: FULL_PRICE,
    }),

    [Command.SkillMoneyExchange]: (_, at) => {
      const { club } = at;
      charge(at, inGold(price(at)), LACKS_GOLD);
      grant(at, EBonusType.SkillMoney, SKILL_MONEY);
      // Counted after the charge, which needs the old count, and before the reply, whose NextMoney
      // needs the new one.
      todaysExchanges(at).count++;
      return {
        Money: String(club.gold),
        SkillMoney: club.skillMoney,
        NextSkillMoney: SKILL_MONEY,
        NextMoney: price(at),
        NextOriginal: FULL_PRICE,
      };
    },
  },
};
