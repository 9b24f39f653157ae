import { allRows, findRow } from "../../content/tables/lib/allRows";
import type { PlayerSetup } from "../match/types";

/** The medal with which a player lifts his whole team while he is on the court, or 0. */
export function auraOf({ medals }: PlayerSetup): number {
  return medals.find(isAura) ?? 0;
}

/** The medals that can take effect in a play of his. */
export function skillsOf({ medals }: PlayerSetup): number[] {
  return medals.filter((id) => findRow("honorskill", id) && !isAura(id));
}

function isAura(medal: number): boolean {
  const skill = findRow("honorskill", medal)?.AddAttributeID1;
  return allRows.honorskillspec.some((row) => row.SpecialSkillID === skill && row.IsAura === 1);
}
