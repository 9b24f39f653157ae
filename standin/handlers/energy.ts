/*
 * Sells energy for gold, at a tier that follows from the club's purchases today. The same daily
 * count picks the tier, is held against the allowance and goes back to the client, so it rises
 * only once a purchase has gone through.
 */
import { allRows } from "../../content/tables/lib/allRows";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import {
  dailyAllowance,
  EEnergyPurchaseError,
  tierAfter,
} from "../../src/qz/data/chapters/energyTiers";
import { type Feature, refuse } from "../feature";
import { energyOf, physicalInfo } from "../world/energy";
import { charge, inGold } from "../world/prices";
import { dailyCount } from "../world/state";

const purchases = dailyCount("energyPurchases");

export const energy: Feature = {
  commands: {
    [Command.OpenPhysicalExchange]: (_, at) => ({ TodayBuyTimes: purchases(at).count }),

    [Command.PhysicalExchange]: (_, at) => {
      const today = purchases(at);
      const tier = tierAfter(allRows.stamina_coin, today.count);
      const allowance = dailyAllowance(allRows.stamina_coin, at.club.supporterUntil > at.now);
      if (!tier || today.count >= allowance) refuse(EEnergyPurchaseError.NoneLeftToday);
      // Comes before the energy and the count change, so a club that lacks the gold keeps both as
      // they were.
      charge(at, inGold(tier.Rebate), EEnergyPurchaseError.LacksGold);
      energyOf(at).points += tier.AddStamina;
      today.count++;
      return {
        PhysicalInfo: physicalInfo(at),
        Money: String(at.club.gold),
        TodayBuyTimes: today.count,
      };
    },
  },
};
