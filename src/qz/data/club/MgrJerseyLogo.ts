/*
 * Builds the list of jersey patterns, which share one plain shirt and differ in a numbered layer,
 * and tells whether the user may wear one. InitJerseyLogoInfo must run first: until then the list
 * is empty and any id counts as locked.
 */
import { GenSerialArr } from "../../common/values";
import { EUnlockType, isDesignUnlocked } from "./MgrTeamLogo";

const PATTERN_COUNT = 12;
const FREE_PATTERN = 1;

export interface JerseyPattern {
  id: number;
  unlock_type: EUnlockType;
  /** The plain shirt. */
  path1: string;
  /** The layer that lies over it. */
  path2: string;
}

/** The patterns that a club's jersey can have. */
export class MgrJerseyLogo {
  private _patterns: JerseyPattern[] = [];

  InitJerseyLogoInfo(): void {
    this._patterns = GenSerialArr(1, PATTERN_COUNT).map((id) => ({
      id,
      unlock_type: id === FREE_PATTERN ? EUnlockType.Free : EUnlockType.Supporter,
      path1: "ui/jersey/t_jersey_a0.png",
      path2: `ui/jersey/t_jersey_a${id}.png`,
    }));
  }

  GetArrayLogo(): JerseyPattern[] {
    return [...this._patterns];
  }

  IsLogoUnlockById(id: number): boolean {
    return isDesignUnlocked(this._patterns.find((pattern) => pattern.id === id));
  }
}
