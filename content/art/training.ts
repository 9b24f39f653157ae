/*
 * Draws the training subjects' icons, each small and large, and the effect meters. All are built
 * as pairs of path and picture, which the export turns into one record.
 */
import { art, icon, picture } from "../define";
import type { SkillGroup } from "../facts/ratings";
import {
  CYCLE_SUBJECTS,
  cycleIcon,
  DAILY_SUBJECTS,
  dailyIcon,
  EFFECT_COLOURS,
  type Subject,
} from "../facts/trainingSubjects";
import { color } from "../kit/theme";

const SMALL = 56;
const LARGE = 128;
const ATTACK = "#F25352";
const DEFENSIVE_GROUPS: SkillGroup[] = ["InsideDefense", "OutsideDefense", "Rebounding2"];

function subjectPicture({ group, emblem }: Subject, size: number) {
  // The group alone picks the colour: one of the three defensive groups or the attack red.
  const fill = DEFENSIVE_GROUPS.includes(group) ? color.action : ATTACK;
  // At size 56 the inset is 10.08, which leaves 35.84 for the emblem.
  const inset = size * 0.18;
  return picture(
    size,
    size,
    `<rect width="${size}" height="${size}" rx="${size * 0.28}" fill="${fill}"/>
     ${icon(emblem, { x: inset, y: inset, size: size - 2 * inset, color: "#FFFFFF" })}`,
  );
}

/**
 * Ids are positions counted from 1, so the order of `subjects` decides which file a picture lands
 * in.
 */
function subjectPictures(subjects: Subject[], nameOf: (id: number) => string) {
  return subjects.flatMap((subject, index) => {
    const path = `ui/training/icons/${nameOf(index + 1)}`;
    return [
      [`${path}.png`, subjectPicture(subject, SMALL)],
      [`${path}_b.png`, { ...subjectPicture(subject, LARGE), atlas: "ui/training/large" }],
    ];
  });
}

/** Five rising bars, lit up to the level. */
function effectPicture(fill: string, index: number) {
  const bars = EFFECT_COLOURS.map((_, bar) => {
    // Heights run 12, 17, 22, 27, 32; a sixth bar would outgrow the 56 by 32 picture.
    const height = 12 + 5 * bar;
    return `<rect x="${12 * bar}" y="${32 - height}" width="8" height="${height}" rx="2"
      fill="${bar <= index ? fill : color.track}"/>`;
  });
  return [`ui/basic/icon_eff0${index + 1}.png`, picture(56, 32, bars.join(""))];
}

export default art(
  Object.fromEntries([
    ...subjectPictures(DAILY_SUBJECTS, dailyIcon),
    ...subjectPictures(CYCLE_SUBJECTS, cycleIcon),
    ...EFFECT_COLOURS.map(effectPicture),
  ]),
);
