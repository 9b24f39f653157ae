/*
 * Adapts the six-attribute medal to a table with one bonus per level for all attributes. Level ids
 * and the summing of levels are inherited; the table, texts, icon and frame are replaced.
 */
import { g_game, TR } from "../../../game/globals";
import { EMedalsAscriptionType } from "../../QGameEnum";
import type { MedalTable } from "./CMedal";
import { CSAMedal } from "./CSAMedal";
import type { MedalAddition } from "./medals";

export const BASIC_MEDAL_TYPE = 0;
/**
 * Level 1 has id 2, so level 3 has id 4.
 */
const FIRST_LEVEL_ID = 2;
export const BASIC_ICON = "honorskill_4_07";
const GRAND_FRAME_LEVEL = 13;

export function basicFrameName(level: number): string {
  return `honorskill_1_${level < GRAND_FRAME_LEVEL ? "a" : "b"}`;
}

/** The basic medal. Each of its levels adds a little to every attribute. */
export class CBaiscMedal extends CSAMedal {
  constructor() {
    super(BASIC_MEDAL_TYPE, FIRST_LEVEL_ID, EMedalsAscriptionType.Fundamental);
  }

  protected override GetZDB(): MedalTable {
    return g_game.zdb.honorskill_fundamentallevelup;
  }

  IsBasicMedal(): boolean {
    return true;
  }

  /** Takes the table's text, like `CMedal`. `CSAMedal` describes only the six-attribute medals. */
  override GetDesc(): string {
    return TR(this.GetZDB().GetData(this.start_id)?.SkillDetailsKey ?? "");
  }

  override GetIconName(): string {
    return BASIC_ICON;
  }

  override GetFrameNameByLevel(level = 1): string {
    return basicFrameName(level);
  }

  /**
   * The inherited method would look up this medal's ids in the six-attribute table, where they
   * belong to other medals.
   */
  override GetAddAttributeTblByLevel(): MedalAddition[] {
    return [];
  }

  /**
   * Sums `AttributePlus` over the levels reached: level 3 adds rows 2, 3 and 4. A missing row
   * counts as 0.
   */
  override GetEffectDescByLevel(level = 1): string {
    const levels = g_game.zdb.honorskill_fundamentallevelup;
    const bonusAt = (step: number) => levels.GetData(this.GetIdByLevel(step))?.AttributePlus ?? 0;
    return TR("Honorskill_Honordetails_fundamental_tip", this._PointsUpTo(level, bonusAt));
  }
}
