import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { EBonusType } from "../../src/qz/QGameEnum";
import type { Feature } from "../feature";
import { charge, inGold } from "../world/prices";
import { grant } from "../world/rewards";
import { type ClubMoment, clubState, startOfToday } from "../world/state";

const LACKS_GOLD = 7101;
const SKILL_MONEY = 500;
const FULL_PRICE = 50_000;
/** Percent off the first exchanges of a day. */
const DISCOUNTS = [50, 30, 20];

const lastExchanges = clubState("skillMoney", () => ({ day: 0, count: 0 }));

function todaysExchanges(at: ClubMoment) {
  const exchanges = lastExchanges(at);
  const day = startOfToday(at);
  return exchanges.day === day ? exchanges : Object.assign(exchanges, { day, count: 0 });
}

function price(at: ClubMoment): number {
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
