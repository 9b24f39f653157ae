/*
 * Draws one medal for each entry of MATERIALS and files it under the entry's id. The skill group
 * picks the ribbon colour and the emblem, the grade picks the metal, and all the medals share one
 * atlas.
 */
import { art, icon, picture } from "../define";
import { type Grade, MATERIALS } from "../facts/materials";
import type { SkillGroup } from "../facts/ratings";
import { color } from "../kit/theme";
import { RATING_EMBLEMS } from "./medals/emblems";

/**
 * The medal's coordinates are written for 96 pixels and don't follow this value.
 */
const SIZE = 96;

/**
 * The Record type makes the compiler demand a colour for every skill group.
 */
const RIBBONS: Record<SkillGroup, string> = {
  InsideScoring: color.accent,
  OutsideScoring: color.loss,
  Playmaking: color.gain,
  InsideDefense: color.plate,
  OutsideDefense: color.action,
  Rebounding2: "#12A5A0",
};

/**
 * The emblem is drawn in `relief` on `face`, so these two must contrast: dark on the first three
 * grades, white on the purple of the last.
 */
const METALS: Record<Grade, { rim: string; face: string; relief: string }> = {
  bronze: { rim: "#9A5A2B", face: "#D9955B", relief: "#66350F" },
  silver: { rim: "#8593A8", face: "#DCE3EE", relief: "#4A586E" },
  gold: { rim: "#D99100", face: "#FFD45C", relief: "#8A5600" },
  master: { rim: color.gold, face: "#7A45D1", relief: "#FFFFFF" },
};

/**
 * Later shapes cover earlier ones: the circles hide the ribbon's lower ends, and the smaller face
 * leaves 6 pixels of rim. The emblem shares the circles' centre, as 28 + 20 = 48 and 39 + 20 = 59.
 */
function medal(skill: SkillGroup, grade: Grade): string {
  const ribbon = RIBBONS[skill];
  const { rim, face, relief } = METALS[grade];
  return `
    <path d="M16 2h24l18 34H34z" fill="${ribbon}" opacity=".75"/>
    <path d="M80 2H56L38 36h24z" fill="${ribbon}"/>
    <circle cx="48" cy="59" r="35" fill="${rim}"/>
    <circle cx="48" cy="59" r="29" fill="${face}"/>
    ${icon(RATING_EMBLEMS[skill], { x: 28, y: 39, size: 40, color: relief })}`;
}

export default art(
  Object.fromEntries(
    MATERIALS.map(({ id, skill, grade }) => [
      `ui/honorskill/honorskillexp_${id}.png`,
      picture(SIZE, SIZE, medal(skill, grade), { atlas: "ui/honorskill/materials" }),
    ]),
  ),
);
