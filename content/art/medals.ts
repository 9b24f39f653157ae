/*
 * Composes the medal pictures from two kinds of parts: frames, built from a metal plate and
 * ornaments that grow with the grade, and roundels that carry an emblem. Skill frames are made for
 * each pairing of group and metal, while roundels follow the medal lists. All of them are gathered
 * as pairs of name and picture, and the export turns the names into paths.
 */
import { EMedalsAscriptionType as Group } from "../../src/qz/QGameEnum";
import { art, icon, type Picture, picture } from "../define";
import {
  SIX_MEDALS,
  SKILL_MEDALS,
  type SkillMedalGroup,
  skillFrameName,
  skillIconName,
} from "../facts/medals";
import { color } from "../kit";
import { verticalGradient } from "./lib/gradient";
import { RATING_EMBLEMS } from "./medals/emblems";
import { crown, FRAME_SIZE, laurels, METALS, plate, SHAPES, starBanner } from "./medals/frames";

/**
 * A group is known by its outline as well as its enamel; the metal is left to show the grade.
 */
const GROUPS: { group: SkillMedalGroup; shape: string; enamel: string }[] = [
  { group: Group.Attack, shape: SHAPES.burst, enamel: color.accent },
  { group: Group.Defense, shape: SHAPES.shield, enamel: color.action },
  { group: Group.Physical, shape: SHAPES.hexagon, enamel: color.gain },
  { group: Group.Potential, shape: SHAPES.star, enamel: "#9B5DE5" },
];

/**
 * Grades count from 1. With six metals, grades 4 to 6 have laurels and grades 5 and 6 a crown as
 * well.
 */
const LAURELS_FROM_GRADE = 4;
const CROWN_FROM_GRADE = 5;
/**
 * Skips the first metal; these are the second and the third.
 */
const [, SILVER, GOLD] = METALS;

function frame(body: string): Picture {
  return picture(FRAME_SIZE, FRAME_SIZE, body);
}

/** White on dark: the level's tint colours the emblem and leaves its ground dark. */
function roundel(emblem: string): Picture {
  // The icon is centred, as 19 + 62 / 2 = 50, and the circle with half its stroke reaches 49.5,
  // just inside the edge.
  return picture(
    100,
    100,
    `${verticalGradient("ground", "#34466B", "#111C33")}
    <circle cx="50" cy="50" r="48" fill="url(#ground)" stroke="#FFFFFF" stroke-width="3"/>
    ${icon(emblem, { x: 19, y: 19, size: 62 })}`,
  );
}

const skillFrames = GROUPS.flatMap(({ group, shape, enamel }) =>
  METALS.map((metal, index) => {
    // The position in METALS sets the grade, so reordering that list regrades the frames.
    const grade = index + 1;
    // The order is the stacking order: the banner comes last and lies over the feet of the
    // laurels.
    const layers = [
      plate(shape, metal, enamel),
      grade >= LAURELS_FROM_GRADE ? laurels() : "",
      grade >= CROWN_FROM_GRADE ? crown() : "",
      starBanner(grade, metal),
    ];
    return [skillFrameName(group, grade), frame(layers.join(""))] as const;
  }),
);

/**
 * Names must be unique, since in Object.fromEntries a later pair replaces an earlier one of the
 * same name.
 */
const pictures: (readonly [name: string, picture: Picture])[] = [
  ...skillFrames,
  ...SKILL_MEDALS.map(({ type, emblem }) => [skillIconName(type), roundel(emblem)] as const),
  ...SIX_MEDALS.map((medal) => [medal.picture, roundel(RATING_EMBLEMS[medal.rating])] as const),
  ["honorskill_4_07", roundel("sneaker-move")],
  ["honorskill_1_a", frame(plate(SHAPES.disc, SILVER, color.plate) + laurels(SILVER))],
  ["honorskill_1_b", frame(plate(SHAPES.disc, GOLD, color.loss) + laurels() + crown())],
  ["honorskill_2_a", frame(plate(SHAPES.octagon, SILVER, color.accent))],
  ["honorskill_3_a", frame(plate(SHAPES.octagon, SILVER, color.action))],
];

export default art(
  Object.fromEntries(pictures.map(([name, drawn]) => [`ui/honorskill/${name}.png`, drawn])),
);
