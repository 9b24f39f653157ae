// What the tables say about medals. Every level of a medal is a row with an id of its own.
import { g_game } from "../../../game/globals";
import { columnNumbers } from "../../../zdb/ZdbData";
import type { EPlayerAttr } from "../../QGameEnum";
import { isMedal } from "../players/attributes";

export const POTENTIAL_SLOT = 4;
/** The top level of a player's six attribute medals, and of his basic medal. */
export const TOP_FUNDAMENTAL_LEVEL = 18;
/** Reported as the top level of a slot without a medal, so that it never seems to be reached. */
const UNREACHABLE_LEVEL = 999;
const ADDITIONS_PER_ROW = 4;

/** A medal's type and level. Both are absent for a slot without a medal and an id without a row. */
export interface MedalIdentity {
  medal_type?: number;
  medal_level?: number;
}

export interface MedalAddition {
  id: EPlayerAttr;
  /** In hundredths. */
  value: number;
  /** Once the attribute has this many points, the medal can no longer raise it. */
  max_value: number;
}

function skillRow(medalId: number | undefined) {
  return medalId && isMedal(medalId) ? g_game.zdb.honorskill.GetData(medalId) : undefined;
}

export function GetMedalTypeAndLevelById(medalId: number | undefined): MedalIdentity {
  const row = skillRow(medalId);
  return { medal_type: row?.InHonorType, medal_level: row?.SkillLV };
}

export function GetSAMedalTypeAndLevelById(medalId: number | undefined): MedalIdentity {
  const row =
    medalId && isMedal(medalId) ? g_game.zdb.honorskill_fundamental.GetData(medalId) : undefined;
  return { medal_type: row?.Place, medal_level: row?.SkillLV };
}

/** A medal's level; 0 for a slot without a medal. */
export function medalLevel(medalId: number, fundamental: boolean): number {
  const identify = fundamental ? GetSAMedalTypeAndLevelById : GetMedalTypeAndLevelById;
  return identify(medalId).medal_level ?? 0;
}

export function topMedalLevel(medalId: number, fundamental: boolean): number {
  const { honorskill, honorskill_fundamental } = g_game.zdb;
  const identify = fundamental ? GetSAMedalTypeAndLevelById : GetMedalTypeAndLevelById;
  const type = identify(medalId).medal_type;
  if (type === undefined) return UNREACHABLE_LEVEL;
  const family = fundamental
    ? honorskill_fundamental.rows.filter((row) => row.Place === type)
    : honorskill.rows.filter((row) => row.InHonorType === type);
  return Math.max(...family.map((row) => row.SkillLV));
}

/** What a skill medal adds to a player's attributes at one of its levels. */
export function medalAdditions(medalId: number): MedalAddition[] {
  const row = skillRow(medalId);
  if (!row) return [];
  return columnNumbers(ADDITIONS_PER_ROW)
    .map((n) => ({
      id: row[`AddAttributeID${n}`],
      value: row[`AddAttributeID${n}Para`],
      max_value: row[`AddAttributeID${n}Max`],
    }))
    .filter(({ id, max_value }) => id !== 0 && max_value !== 0);
}

/**
 * Whether a skill medal fits the slot. The row of its first level names the only slot that it fits,
 * or 0 if it fits all but the potential slot.
 */
export function medalFitsSlot(medalId: number, slot: number | undefined): boolean {
  const firstLevelId = medalId - medalLevel(medalId, false) + 1;
  return fitsSlot(skillRow(firstLevelId)?.AbleSlot ?? 0, slot);
}

export function fitsSlot(onlySlot: number, slot: number | undefined): boolean {
  return onlySlot ? slot === onlySlot : slot !== POTENTIAL_SLOT;
}
