/*
 * Collects the items of a reward and turns them into the forms in which it is used: rich text, the
 * argument for an award box, and new balances for the club. Server records and plain amounts pass
 * through `groupOfGains`, which drops every amount that is not above 0, whereas a table row keeps
 * such items. All outputs read the same list and leave it unchanged.
 */
import { g_game, TR } from "../../game/globals";
import type { Bonus } from "../../proto/msgprotoclass_qz";
import { sumOf } from "../../utils/numbers";
import { EBonusType } from "../QGameEnum";
import { INLINE_ICON } from "./inlineImages";
import { CBonusInfo, GetBonusList } from "./QBonus";

/** The items of one reward, in the order in which they are shown. */
export class CBonusGroup {
  constructor(readonly arr_bonus: CBonusInfo[] = []) {}

  static NewBonusGroupByBonusId(bonusId: number): CBonusGroup | undefined {
    // Tells an unknown id from a row without filled slots: the first gives undefined, the second a
    // group with no items.
    if (!g_game.zdb.bonus_list.HasId(bonusId)) return undefined;
    return new CBonusGroup(GetBonusList(bonusId));
  }

  static NewBonusGroupByArrayProtoBonus(bonuses: readonly Bonus[]): CBonusGroup {
    // The balance can come as a string such as "5000000150". `Number` keeps whole values exact up
    // to 2 ** 53.
    return groupOfGains(
      bonuses.map((it) => new CBonusInfo(it.Type, it.Number, it.Tid, Number(it.CurrentValue))),
    );
  }

  static NewBonusGroupByProtoBonus(bonus: Bonus): CBonusGroup {
    return CBonusGroup.NewBonusGroupByArrayProtoBonus([bonus]);
  }

  /**
   * Amounts are told apart by position only, so a caller fills an unneeded place with 0 or
   * undefined. The same filter applies to `item`, which vanishes if its amount is 0.
   */
  static NewBonusGroup(
    gold = 0,
    diamond = 0,
    skillMoney = 0,
    supporterDays = 0,
    energy = 0,
    item: CBonusInfo | undefined = undefined,
    players = 0,
  ): CBonusGroup {
    return groupOfGains([
      new CBonusInfo(EBonusType.Gold, gold),
      new CBonusInfo(EBonusType.Diamond, diamond),
      new CBonusInfo(EBonusType.SkillMoney, skillMoney),
      new CBonusInfo(EBonusType.Supporter, supporterDays),
      new CBonusInfo(EBonusType.Physical, energy),
      ...(item ? [item] : []),
      new CBonusInfo(EBonusType.Player, players),
    ]);
  }

  /** Rich text in which every item, also the last, is followed by a space or a line break. */
  GetStrAward(multiLine = false): string {
    return this.arr_bonus.map((bonus) => awardText(bonus) + (multiLine ? "\n" : " ")).join("");
  }

  /** The argument for `MessageBoxAward`: totals, and a list of the experience medals. */
  GetMessageBoxAwardParam() {
    // Several items of one type are added up, so 100 and 50 gold give 150. A type that does not
    // occur gives 0.
    const total = (type: EBonusType) => sumOf(this._OfType(type), ({ num }) => num);
    // Medals are listed one by one and not merged, so two items with the same `tid` stay two
    // entries.
    return {
      gold: total(EBonusType.Gold),
      diamond: total(EBonusType.Diamond),
      skill_money: total(EBonusType.SkillMoney),
      physical_strength: total(EBonusType.Physical),
      special_training: total(EBonusType.Supporter),
      arr_exp_medals: this._OfType(EBonusType.ExpMedal).map(({ tid, num }) => ({ tid, num })),
    };
  }

  /** Updates the club's balances from those sent with the reward. 0 means that none was sent. */
  UpdateCurrency(): void {
    // The last nonzero balance of a type wins: 5000000100 followed by 5000000150 gives the latter.
    // If there is none, the result is undefined, and the club's balance of that type stays as it
    // is.
    const balance = (type: EBonusType) =>
      this._OfType(type).findLast(({ current }) => current !== 0)?.current;
    g_game.mgr_currency.UpdateCurrency(
      balance(EBonusType.Gold),
      balance(EBonusType.Diamond),
      balance(EBonusType.SkillMoney),
    );
  }

  private _OfType(type: EBonusType): CBonusInfo[] {
    return this.arr_bonus.filter((bonus) => bonus.type === type);
  }
}

function groupOfGains(items: CBonusInfo[]): CBonusGroup {
  // An item takes its balance with it: a record with the amount 0 and the balance 9 never reaches
  // `UpdateCurrency`.
  return new CBonusGroup(items.filter(({ num }) => num > 0));
}

function awardText({ type, num, tid }: CBonusInfo): string {
  // Shortens large amounts for display, so 1500 reads 1.50K.
  const amount = g_game.tools.FormatNumber(num);
  switch (type) {
    case EBonusType.Gold:
      return TR("pve_level_money", amount);
    case EBonusType.Diamond:
      return TR("pve_level_diamond", amount);
    case EBonusType.SkillMoney:
      return TR("pve_level_honor", amount);
    case EBonusType.Physical:
      return `${INLINE_ICON.energy}${amount}`;
    case EBonusType.ExpMedal:
      // Here the text's parameter is the kind of medal, which selects the icon, so the amount has
      // to be appended.
      return `${TR("common_get_medal", tid)} ${amount}`;
    case EBonusType.Supporter:
      return TR("Gift_Para1", amount);
    default:
      // A type without a text, such as a player, still gets its separator in `GetStrAward`.
      return "";
  }
}
