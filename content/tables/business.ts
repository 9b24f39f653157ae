import { GUIDE_BUSINESS_LEVEL } from "../../src/qz/data/finance/businessYield";
import { EBonusType } from "../../src/qz/QGameEnum";
import { BUSINESS_OFFERS } from "../facts/businessOffers";
import { tables } from "./lib/tables";

const FIRST_BONUS = 6200;

/** `Times` activities lead to the next level. `pay` is in percent of a player's usual earnings. */
const LEVELS = [
  { ID: GUIDE_BUSINESS_LEVEL, Number: 1, Star: 1, Times: 1, pay: 100 },
  { ID: 2, Number: 2, Star: 1, Times: 3, pay: 100 },
  { ID: 3, Number: 2, Star: 2, Times: 6, pay: 120 },
  { ID: 4, Number: 3, Star: 3, Times: 10, pay: 130 },
  { ID: 5, Number: 4, Star: 4, Times: 15, pay: 140 },
  { ID: 6, Number: 5, Star: 5, Times: 0, pay: 150 },
];

export default tables({
  commercial_level: LEVELS.map(({ pay: _, ...row }) => row),
  bonus_list: LEVELS.map(({ ID, pay }) => ({
    ID: FIRST_BONUS + ID,
    Type1: EBonusType.Gold,
    Number1: pay,
  })),
  // Every kind of offer comes at every level but the guide's, which has one of its own.
  commercial_bonus: LEVELS.flatMap(({ ID: level }) =>
    BUSINESS_OFFERS.flatMap(({ attribute }, index) => {
      if ((index === 0) !== (level === GUIDE_BUSINESS_LEVEL)) return [];
      return {
        ID: 100 * level + index + 1,
        Serial: index + 1,
        Chance: 10 * level,
        BonusId: FIRST_BONUS + level,
        ShowBonusId: FIRST_BONUS + level,
        Para1: level,
        Para3: attribute,
        Key1: `commercial_name${index + 1}`,
        Key2: `commercial_desc${index + 1}`,
        Key3: "commercial_result",
      };
    }),
  ),
});
