import { g_game, TR } from "../../../game/globals";
import { EMedalsAscriptionType, type EPlayerAttr } from "../../QGameEnum";
import { EPlayerAttributeIdForStrKey } from "../players/attributeNames";
import { HUNDREDTHS } from "../players/attributes";
import { fitsSlot, type MedalAddition, medalAdditions } from "./medals";

/** The columns that the tables of all three kinds of medal share. */
export interface MedalTable {
  GetData(id: number): { SkillKey: string; SkillDetailsKey: string; SkillIcon: string } | undefined;
}

export interface MedalRestriction {
  restrict_type: EPlayerAttr;
  restrict_amount: number;
}

const TOP_SKILL_LEVEL = 36;
/** Every medal passes through this many stages on its way to the top. */
const STAGES = 6;
/** Marks a table row that has no text of its own for its effect. */
export const NO_EFFECT_KEY = "0";

export function attributeName(id: EPlayerAttr): string {
  return TR(EPlayerAttributeIdForStrKey.get(id) ?? "");
}

/** A skill medal, and the base of the other kinds. Its levels are rows with consecutive ids. */
export class CMedal {
  /** Set by `GetMedalsListByType`: whether the player for whom it lists medals has this one. */
  private is_learned_tmp = false;

  constructor(
    protected readonly medal_type: number,
    protected readonly start_id: number,
    protected readonly ascription_type: EMedalsAscriptionType,
  ) {}

  GetMedalType(): number {
    return this.medal_type;
  }

  GetStartId(): number {
    return this.start_id;
  }

  GetAscriptionType(): EMedalsAscriptionType {
    return this.ascription_type;
  }

  SetLearnedStatusTmp(isLearned: boolean): void {
    this.is_learned_tmp = isLearned;
  }

  IsCanLearnedTmp(): boolean {
    return !this.is_learned_tmp;
  }

  protected GetZDB(): MedalTable {
    return g_game.zdb.honorskill;
  }

  GetIdByLevel(level = 1): number {
    return this.start_id + level - 1;
  }

  GetMaxLevel(): number {
    return TOP_SKILL_LEVEL;
  }

  /** The levels in one stage. */
  GetLevelInterval(): number {
    return this.GetMaxLevel() / STAGES;
  }

  /** Whether it is a skill medal, which goes into a slot. */
  IsMainPosMedal(): boolean {
    return this.ascription_type <= EMedalsAscriptionType.Potential;
  }

  IsPotentialMedal(): boolean {
    return this.ascription_type === EMedalsAscriptionType.Potential;
  }

  GetName(): string {
    return TR(this.GetZDB().GetData(this.start_id)?.SkillKey ?? "");
  }

  GetDesc(): string {
    return TR(this.GetZDB().GetData(this.start_id)?.SkillDetailsKey ?? "");
  }

  GetIconName(): string | undefined {
    return this.GetZDB().GetData(this.start_id)?.SkillIcon;
  }

  GetFrameNameByLevel(level = 1): string | undefined {
    return this._SkillRow(level)?.SkillFrameType;
  }

  GetAddAttributeTblByLevel(level = 1): MedalAddition[] {
    return medalAdditions(this.GetIdByLevel(level));
  }

  GetAddBMIValue(level = 1): number {
    return this._SkillRow(level)?.AddBMI ?? 0;
  }

  /** Undefined for a medal that anybody may learn. */
  GetRestrictTypeAndAmount(): MedalRestriction | undefined {
    const row = this._SkillRow(1);
    if (!row?.SkillRestrictType) return undefined;
    return { restrict_type: row.SkillRestrictType, restrict_amount: row.SkillRestrictAmount };
  }

  /** The only slot that takes the medal, or 0 if every slot but the potential slot does. */
  GetAbleSlot(): number {
    return this._SkillRow(1)?.AbleSlot ?? 0;
  }

  IsCanAbleSlot(slot: number | undefined): boolean {
    return fitsSlot(this.GetAbleSlot(), slot);
  }

  IsCanLearnedByPlayerId(playerId: string | undefined): boolean {
    const player = playerId === undefined ? undefined : g_game.mgr_roster.FindPlayerData(playerId);
    if (!player) return false;
    const needed = this.GetRestrictTypeAndAmount();
    return !needed || player.GetSingleAttribute(needed.restrict_type) >= needed.restrict_amount;
  }

  GetEffectDescByLevel(level = 1): string {
    const key = this._SkillRow(level)?.SkillAttributesKey ?? NO_EFFECT_KEY;
    const additions = this.GetAddAttributeTblByLevel(level);
    if (key !== NO_EFFECT_KEY) {
      return this.IsPotentialMedal() ? TR(key, (additions[0]?.value ?? 0) / HUNDREDTHS) : TR(key);
    }
    if (additions.length === 0) return gain(TR("common_player_BMI"), this.GetAddBMIValue(level));
    return additions.map(({ id, value }) => `${gain(attributeName(id), value)} `).join("");
  }

  private _SkillRow(level: number) {
    if (!this.IsMainPosMedal()) return undefined;
    return g_game.zdb.honorskill.GetData(this.GetIdByLevel(level));
  }
}

/** The text of one gain. Non-breaking spaces keep a line from breaking inside the name. */
function gain(name: string, hundredths: number): string {
  return TR("Honorskill_common", name.replaceAll(" ", "\u00a0"), `+${hundredths / HUNDREDTHS}`);
}
