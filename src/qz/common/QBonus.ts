import { g_game } from "../../game/globals";
import { columnNumbers } from "../../zdb/ZdbData";
import { EBonusType, EIcon } from "../QGameEnum";

const BONUS_SLOTS = 5;

const BonusIconFixed = new Map<EBonusType, string>([
  [EBonusType.Gold, EIcon.Gold],
  [EBonusType.Diamond, EIcon.Diamond],
  [EBonusType.SkillMoney, EIcon.SkillMoney],
  [EBonusType.Physical, EIcon.Physical],
]);

export function BonusIconExpMedal(tid: number): string {
  return `ui/honorskill/honorskillexp_${tid}.png`;
}

/** One item of a reward. */
export class CBonusInfo {
  constructor(
    public type: EBonusType,
    public num: number,
    /** The kind of an experience medal. */
    public tid = 0,
    /** The club's balance after the reward, or 0 if the server did not send it. */
    public current = 0,
  ) {}

  static GetIcon(type: EBonusType, tid: number, defaultIcon: string): string {
    if (type === EBonusType.ExpMedal) return BonusIconExpMedal(tid);
    return BonusIconFixed.get(type) ?? defaultIcon;
  }

  GetIcon(): string {
    return CBonusInfo.GetIcon(this.type, this.tid, EIcon.Gold);
  }
}

/** The filled slots of a row of `bonus_list`. */
export function GetBonusList(bonusId: number): CBonusInfo[] {
  const row = g_game.zdb.bonus_list.GetData(bonusId);
  if (!row) return [];
  return columnNumbers(BONUS_SLOTS)
    .map((n) => new CBonusInfo(row[`Type${n}`], Math.max(0, row[`Number${n}`]), row[`Tid${n}`]))
    .filter(({ type }) => type !== EBonusType.None);
}
