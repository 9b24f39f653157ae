import { SKILL_MEDALS, type SkillMedal } from "../../content/facts/medals";
import type { AttributeName } from "../../content/facts/ratings";
import { findRow } from "../../content/tables/lib/allRows";
import type { PlayerSetup, Zone } from "../match/types";

/** Something done well. A zone stands for a basket from there. */
export type Feat = Zone | "freeThrow" | "assist" | "rebound" | "steal" | "block";

const ATTRIBUTES_BEHIND: Record<Feat, AttributeName[]> = {
  paint: ["Layup", "Dunk", "InsideShot", "Driving", "Speed", "Strength"],
  mid: ["JumpShot2", "ShotIQ", "Handing", "Stamina"],
  three: ["JumpShot3", "ShotIQ", "Stamina"],
  freeThrow: ["FreeThrow"],
  assist: ["Passing", "Handing"],
  rebound: ["Rebounding", "OffensiveRebound", "Strength"],
  steal: ["Steal", "OutsideDef", "HelpDefence", "Speed"],
  block: ["Block", "InsideDef", "ShotContest", "HelpDefence"],
};

/** The medal with which a player lifts his whole team while he is on the court, or 0. */
export function auraOf({ medals }: PlayerSetup): number {
  return medals.find((id) => medalOf(id)?.aura) ?? 0;
}

/** Those of his medals that help with a feat. */
export function medalsFor({ medals }: PlayerSetup, feat: Feat): number[] {
  return medals.filter((id) => ATTRIBUTES_BEHIND[feat].some((name) => medalOf(id)?.raises?.[name]));
}

function medalOf(id: number): SkillMedal | undefined {
  const type = findRow("honorskill", id)?.InHonorType;
  return SKILL_MEDALS.find((medal) => medal.type === type);
}
