import { CBonusInfo } from "../../common/QBonus";
import { EBonusType } from "../../QGameEnum";

/** The base of classes that each read one kind of mail's list of parameters into named fields. */
export class CMailBaseItemParam {
  /** Returns a single prize, as the text has room for only one: gold if there is any. */
  static GetBounsTypeAndNumber(money: number, diamond: number): CBonusInfo | undefined {
    if (money > 0) return new CBonusInfo(EBonusType.Gold, money);
    return diamond > 0 ? new CBonusInfo(EBonusType.Diamond, diamond) : undefined;
  }
}
