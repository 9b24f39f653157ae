import type { SkillGroup } from "../../facts/ratings";

/** An attribute medal bears the same emblem as the experience medals that upgrade it. */
export const RATING_EMBLEMS: Record<SkillGroup, string> = {
  InsideScoring: "basketball",
  OutsideScoring: "crosshair",
  Playmaking: "strategy",
  InsideDefense: "shield",
  OutsideDefense: "hand-palm",
  Rebounding2: "arrow-fat-lines-up",
};
