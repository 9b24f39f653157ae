import { CBonusInfo } from "../../common/QBonus";
import { EBonusType } from "../../QGameEnum";

/** Gives names to the positional parameters of one kind of mail. */
export class CMailBaseItemParam {
  /** Returns a single prize, as the text has room for only one: gold if there is any. */
  static GetBounsTypeAndNumber(money: number, diamond: number): CBonusInfo | undefined {
    if (money > 0) return new CBonusInfo(EBonusType.Gold, money);
    return diamond > 0 ? new CBonusInfo(EBonusType.Diamond, diamond) : undefined;
  }
}
