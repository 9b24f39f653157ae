import { findRow, rowOf } from "../../content/tables/lib/allRows";
import { EDefensiveInstensity as Intensity } from "../../src/qz/QGameEnum";
import type { Club } from "./types";

export const USUAL_MORALE = 80;
const HIGHEST_MORALE = 100;

/**
 * Changes a club's morale by what a match at this intensity costs or restores. Returns by how many
 * percent the club defends better than usual.
 */
export function spendMorale(
  club: Pick<Club, "morale">,
  intensity: number = Intensity.Normal,
): number {
  const level =
    findRow("defensive_intensity_level", intensity) ??
    rowOf("defensive_intensity_level", Intensity.Normal);
  const strengthAt = (morale: number) => rowOf("defensive_intensity_morale", morale).Effect;
  const edge = (strengthAt(club.morale) * level.Effect) / 1000 - strengthAt(USUAL_MORALE);
  club.morale = Math.min(HIGHEST_MORALE, Math.max(1, club.morale - level.Morale));
  return edge;
}
