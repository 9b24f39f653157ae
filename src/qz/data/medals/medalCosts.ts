import { clamp } from "../../../engine";
import { g_game, TR } from "../../../game/globals";
import { ConvertUnit, ratio } from "../../../utils/numbers";
import { columnNumbers } from "../../../zdb/ZdbData";
import { INLINE_ICON } from "../../common/inlineImages";
import { BonusIconExpMedal } from "../../common/QBonus";
import { ECurrencyType, EIcon } from "../../QGameEnum";
import { EPlayerAttributeIdForStrKey } from "../players/attributeNames";
import { medalAdditions, TOP_FUNDAMENTAL_LEVEL } from "./medals";

export interface MedalCost {
  type: ECurrencyType;
  number: number;
  /** For a cost in experience medals, the kind of medal. */
  tid?: number;
}

const FULL_PRICE = 100;
const TOP_ATTRIBUTE = 100;

const CURRENCY_TAGS = new Map([
  [ECurrencyType.MONEY, INLINE_ICON.gold],
  [ECurrencyType.DIAMOND, INLINE_ICON.diamond],
  [ECurrencyType.SKILL_MONEY, INLINE_ICON.skillMoney],
]);

export function GetTblSlotUnlockContaintsBySlotPos(slot: number | undefined): MedalCost[] {
  const row = g_game.zdb.honorslot.GetData(slot ?? 0);
  if (!row) return [];
  return columnNumbers(2)
    .map((n) => ({ type: row[`UnlockType${n}`], number: row[`UnlockPara${n}`] }))
    .filter((cost) => cost.number > 0);
}

/**
 * The price of raising the skill medal in a slot to `level`. Empty for the potential slot, whose
 * prices depend on the player.
 */
export function GetTblMedalUpgradeContaintsBySlotPosAndLevel(
  slot: number | undefined,
  level: number | undefined,
): MedalCost[] {
  const row = g_game.zdb.honorskilllevelup.GetData(level ?? 0);
  const column = columnNumbers(3).find((n) => n === slot);
  if (!row || !column) return [];
  return columnNumbers(2)
    .map((n) => ({
      type: row[`SkillSlot${column}CostType${n}`],
      number: row[`SkillSlot${column}Cost${n}`],
    }))
    .filter((cost) => cost.number > 0);
}

/**
 * The price of a potential medal: three amounts, some of which may be 0. Empty if the table has no
 * row for the medal.
 */
export function GetTblPotentialMedalUpgradeContaintsBySkillId(
  playerId: string,
  medalId: number | undefined,
): MedalCost[] {
  const row = g_game.zdb.honorskill_potentialcost.GetData(medalId ?? 0);
  if (!row) return [];
  const { percent } = potentialPrice(playerId, row.Id);
  return columnNumbers(3).map((n) => ({
    type: row[`CostType${n}`],
    tid: row[`CostTid${n}`],
    number: Math.floor((row[`CostNum${n}`] * percent) / FULL_PRICE),
  }));
}

/**
 * The price of raising a place's six-attribute medal to `level`; undefined if it lacks that level.
 */
export function GetTblSAMedalUpgradeContaints(
  place: number | undefined,
  level: number | undefined,
): MedalCost[] | undefined {
  if (!level || level > TOP_FUNDAMENTAL_LEVEL) return undefined;
  const row = g_game.zdb.honorskill_fundamental.rows.find(
    (it) => it.Place === place && it.SkillLV === level,
  );
  if (!row) return undefined;
  return columnNumbers(3)
    .map((n) => ({
      type: row[`CostType${n}`],
      tid: row[`CostSubType${n}`],
      number: row[`CostNum${n}`],
    }))
    .filter((cost) => cost.type !== 0 && cost.number !== 0);
}

/**
 * The price of a medal for the potential slot, in percent of its listed price. It depends on
 * `points`, the player's points in the attribute `name`, which the medal raises.
 */
function potentialPrice(playerId: string, medalId: number) {
  const [addition] = medalAdditions(medalId);
  const player = g_game.mgr_roster.FindPlayerData(playerId);
  if (!addition || !player) return { name: "", points: 0, percent: FULL_PRICE };
  const points = clamp(player.GetSingleAttribute(addition.id, true), 1, TOP_ATTRIBUTE);
  return {
    name: TR(EPlayerAttributeIdForStrKey.get(addition.id) ?? ""),
    points,
    percent: g_game.zdb.honorskill_potentialpara.GetData(points)?.Para ?? FULL_PRICE,
  };
}

export function GetStrSlotUnlockContaintsBySlotPos(
  slot: number | undefined,
  multiLine = false,
): string {
  return currenciesText(GetTblSlotUnlockContaintsBySlotPos(slot), multiLine);
}

export function GetStrMedalUpgradeContaintsBySlotPosAndLevel(
  slot: number | undefined,
  level: number | undefined,
  multiLine = false,
): string {
  return currenciesText(GetTblMedalUpgradeContaintsBySlotPosAndLevel(slot, level), multiLine);
}

export function GetStrPotentialMedalUpgradeContaintsBySkillId(
  playerId: string,
  medalId: number | undefined,
  multiLine = false,
): string {
  return costsText(GetTblPotentialMedalUpgradeContaintsBySkillId(playerId, medalId), multiLine);
}

export function GetStrSAMedalUpgradeContaintsBySATypeAndLevel(
  _playerId: string,
  place: number | undefined,
  level: number | undefined,
  multiLine = false,
): string {
  return costsText(GetTblSAMedalUpgradeContaints(place, level) ?? [], multiLine);
}

/** Explains a potential medal's price as a percentage of the highest price. */
export function GetStrPotentialLevelContainers(playerId: string, medalId: number): string {
  const { name, points, percent } = potentialPrice(playerId, medalId);
  const prices = g_game.zdb.honorskill_potentialpara;
  const perMille = Math.ceil(ratio(percent * 1000, prices.GetData(prices.rowCount)?.Para ?? 0));
  const key = perMille >= 1000 ? "Honor_potential_upgrade_tip2" : "Honor_potential_upgrade_tip1";
  const costs = GetStrPotentialMedalUpgradeContaintsBySkillId(playerId, medalId);
  return TR(
    key,
    name,
    points,
    `${(perMille / 10).toFixed(1)}%\n${TR("Honorskill_Main_Update_Tips1", costs)}`,
  );
}

function currenciesText(costs: readonly MedalCost[], multiLine: boolean): string {
  const texts = costs.map(({ type, number }) => {
    const tag = CURRENCY_TAGS.get(type) ?? "";
    return multiLine ? `${tag} ${ConvertUnit(number)}\n` : tag + ConvertUnit(number);
  });
  return texts.join(multiLine ? "" : " ");
}

function costsText(costs: readonly MedalCost[], multiLine: boolean): string {
  const texts = costs.map(({ type, tid = 0, number }) => {
    const icon =
      type === ECurrencyType.EXP_MEDAL ? TR("common_get_medal", tid) : CURRENCY_TAGS.get(type);
    return ` ${icon ? icon + ConvertUnit(number) : ""}${multiLine ? "\n" : ""}`;
  });
  return texts.join("");
}

/** The icon of a cost, and how much of it the club has. */
export function GetSprnameAndCurNumber(
  type: ECurrencyType,
  tid = 0,
): { spr_name: string; cur_number: number } {
  const { gold, diamond, skill_money } = g_game.mgr_currency;
  switch (type) {
    case ECurrencyType.MONEY:
      return { spr_name: EIcon.Gold, cur_number: gold };
    case ECurrencyType.DIAMOND:
      return { spr_name: EIcon.Diamond, cur_number: diamond };
    case ECurrencyType.SKILL_MONEY:
      return { spr_name: EIcon.SkillMoney, cur_number: skill_money };
    default:
      return {
        spr_name: BonusIconExpMedal(tid),
        cur_number: g_game.mgr_material_list.GetMaterialNum(tid),
      };
  }
}
