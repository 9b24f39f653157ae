/*
 * Replaces the skill medal's table, texts and frames with those of the six-attribute medals. A
 * single row holds only what its own level adds, so the effect text sums the rows from level 1
 * upwards. The basic medal extends this class and reuses that sum with its own bonus.
 */
import { g_game, TR } from "../../../game/globals";
import { sumOf } from "../../../utils/numbers";
import { columnNumbers } from "../../../zdb/ZdbData";
import { GenSerialArr } from "../../common/values";
import { EMedalsAscriptionType } from "../../QGameEnum";
import { HUNDREDTHS } from "../players/attributes";
import { CMedal, type MedalTable, NO_EFFECT_KEY } from "./CMedal";
import { GetTblSAMedalUpgradeContaints, type MedalCost } from "./medalCosts";
import { type MedalAddition, TOP_FUNDAMENTAL_LEVEL } from "./medals";

/** The descriptions of the six-attribute medals, in the order of their places. */
const DESCRIPTIONS = [
  "Honorskill_Honordetails_aktout_desc",
  "Honorskill_Honordetails_defout_desc",
  "Honorskill_Honordetails_aktin_desc",
  "Honorskill_Honordetails_defin_desc",
  "Honorskill_Honordetails_reb_desc",
  "Honorskill_Honordetails_plmk_desc",
];

const NO_MAXIMUM = 999999;

/**
 * A six-attribute medal. Its type is its place, from 1 to 6. Its effect is the sum of its levels up
 * to the current one.
 */
export class CSAMedal extends CMedal {
  protected override GetZDB(): MedalTable {
    return g_game.zdb.honorskill_fundamental;
  }

  override GetMaxLevel(): number {
    return TOP_FUNDAMENTAL_LEVEL;
  }

  /**
   * Places start at 1 and the array at 0. A type of 0 would find nothing, so the basic medal
   * overrides this.
   */
  override GetDesc(): string {
    return TR(DESCRIPTIONS[this.medal_type - 1]);
  }

  /**
   * False for the basic medal, although it inherits from this class.
   */
  IsSAMedal(): boolean {
    return this.ascription_type === EMedalsAscriptionType.SixAttribute;
  }

  GetSixAttributeBasicCostTblByLevel(level = 1): MedalCost[] {
    return GetTblSAMedalUpgradeContaints(this.medal_type, level) ?? [];
  }

  /**
   * Even places are the defensive ones, as in the order of `DESCRIPTIONS`.
   */
  IsSADEFPosMedal(): boolean {
    return this.medal_type % 2 === 0;
  }

  override GetFrameNameByLevel(_level?: number): string {
    return this.IsSADEFPosMedal() ? "honorskill_3_a" : "honorskill_2_a";
  }

  /**
   * What this level alone adds, not the total. Unused columns have the id 0 and are dropped, so
   * later additions move up.
   */
  override GetAddAttributeTblByLevel(level = 1): MedalAddition[] {
    const row = g_game.zdb.honorskill_fundamental.GetData(this.GetIdByLevel(level));
    if (!row) return [];
    return columnNumbers(4)
      .map((n) => ({
        id: row[`AddAttributeID${n}`],
        value: row[`AddAttributeID${n}Para`],
        max_value: NO_MAXIMUM,
      }))
      .filter(({ id }) => id !== 0);
  }

  override GetEffectDescByLevel(level = 1): string {
    // Level 0 has no row of its own, so it borrows the text of level 1, while the sum below still
    // runs to level 0 and gives 0.
    const key = this.GetZDB().GetData(this.GetIdByLevel(level || 1))?.SkillDetailsKey;
    if (!key || key === NO_EFFECT_KEY) return "";
    const secondAddition = (step: number) => this.GetAddAttributeTblByLevel(step)[1]?.value ?? 0;
    return TR(key, this._PointsUpTo(level, secondAddition));
  }

  /**
   * The callback gives hundredths for one level; 450 in total becomes 4.5.
   */
  protected _PointsUpTo(level: number, hundredthsAt: (level: number) => number): number {
    return sumOf(GenSerialArr(1, level), hundredthsAt) / HUNDREDTHS;
  }
}
