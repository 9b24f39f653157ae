import { DAY } from "../../content/facts/season";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { type Feature, refuse } from "../feature";
import { type ClubMoment, clubState } from "../world/state";

const LACKS_GOLD = 7101;
const SKILL_MONEY = 500;
const FULL_PRICE = 50_000;
/** Percent off the first exchanges of a day. */
const DISCOUNTS = [50, 30, 20];

const lastExchanges = clubState("skillMoney", () => ({ day: 0, count: 0 }));

function todaysExchanges(at: ClubMoment) {
  const exchanges = lastExchanges(at);
  const day = Math.floor((at.now - at.world.season.start) / DAY);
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
      if (club.gold < price(at)) refuse(LACKS_GOLD);
      club.gold -= price(at);
      club.skillMoney += SKILL_MONEY;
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
