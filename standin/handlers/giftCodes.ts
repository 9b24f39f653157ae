import { GIFT_CODE_BONUS } from "../../content/facts/gifts";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { EBonusType } from "../../src/qz/QGameEnum";
import { type Feature, refuse } from "../feature";
import { currency } from "../messages/clubs";
import { grant, grantBonus } from "../world/rewards";
import { clubState } from "../world/state";

const UNKNOWN_CODE = 7701;
const USED_CODE = 7702;

/**
 * A gift is a row of the bonus list, or else amounts. The reply names the row, but shows amounts
 * only in the new totals.
 */
interface Gift {
  bonusId?: number;
  amounts?: [EBonusType, number][];
}

const GIFTS = new Map<string, Gift>([
  [
    "TIPOFF",
    {
      amounts: [
        [EBonusType.Gold, 50_000],
        [EBonusType.Diamond, 100],
      ],
    },
  ],
  ["COURTSIDE", { amounts: [[EBonusType.Supporter, 7]] }],
  ["ALLSTAR", { bonusId: GIFT_CODE_BONUS }],
]);

const redeemed = clubState("giftCodes", (): string[] => []);

/** Each code works once for each club, in capitals or not. */
export const giftCodes: Feature = {
  login: () => ({ IsActiveCodeOpen: 1 }),
  commands: {
    [Command.GetReward]: ({ Code }, at) => {
      const code = Code.trim().toUpperCase();
      const { bonusId, amounts = [] } = GIFTS.get(code) ?? refuse(UNKNOWN_CODE);
      if (redeemed(at).includes(code)) refuse(USED_CODE);
      redeemed(at).push(code);
      if (bonusId) grantBonus(at, bonusId);
      for (const [type, amount] of amounts) grant(at, type, amount);
      return {
        ...currency(at.club),
        SkillMoney: at.club.skillMoney,
        SuppoterEndTime: String(at.club.supporterUntil),
        BonusId: bonusId,
      };
    },
  },
};
