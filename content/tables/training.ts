/*
 * Builds the training tables: the subjects, the factors that speed up or slow down training, and
 * the coaches with their market days. Subjects and body factors both end in `skillColumns`, which
 * turns pairs of skill and speed into numbered columns. Age, league and potential share one
 * falling curve, `fading`. Speeds are percentages, with 100 as the normal pace.
 */
import { clamp } from "../../src/engine/display/geometry";
import { EPlayerAttr as Attr, ETrainerType } from "../../src/qz/QGameEnum";
import { ATTRIBUTE_NAMES } from "../facts/attributeNames";
import { feetAndInches } from "../facts/fixedSquads";
import { type AttributeName, POTENTIAL_OF, type SkillGroup } from "../facts/ratings";
import { DAY, HOUR, LEAGUE_ROUNDS, MINUTE, TOP_LEAGUE_LEVEL } from "../facts/season";
import {
  CYCLE_SUBJECTS,
  cycleIcon,
  DAILY_SUBJECTS,
  dailyIcon,
  type Subject,
} from "../facts/trainingSubjects";
import { numbered, range, tables } from "./lib/tables";

const MAIN_SPEED = 100;
/**
 * For the skills of a subject after its first, so the order of a subject's skills decides which
 * one is trained at full speed.
 */
const SIDE_SPEED = 30;
/**
 * At this height every skill trains at 100. Each unit above or below shifts the speeds by one
 * percent.
 */
const USUAL_HEIGHT = 200;
/**
 * The BMI at which build has no effect. Each point away from it counts for 3 percent, so 26 gives
 * 106 for the helped skills and 94 for the others.
 */
const USUAL_BMI = 24;

const HELPED_BY_SIZE: AttributeName[] = ["InsideShot", "InsideDef", "Rebounding", "ShotContest"];
const HELD_BACK_BY_SIZE: AttributeName[] = ["Handing", "Driving", "OutsideDef", "Layup"];

/**
 * The `Record` type demands an entry for each trainer type, so a new type won't compile until it
 * has a group here. Only rebounding has a group of another name.
 */
const COACHED: Record<keyof typeof ETrainerType, SkillGroup> = {
  OutsideScoring: "OutsideScoring",
  InsideScoring: "InsideScoring",
  OutsideDefense: "OutsideDefense",
  InsideDefense: "InsideDefense",
  Playmaking: "Playmaking",
  Rebounding: "Rebounding2",
};

/** A coach of level 1 trains towards the second league's ceiling, and so on up. */
const COACH_LEVELS = range(1, TOP_LEAGUE_LEVEL);

/**
 * Numbers the columns from 1 in the order given: the first pair becomes `Skill1` and
 * `TrainingSpeed1`, the next `Skill2` and `TrainingSpeed2`. Reordering the pairs therefore moves
 * skills to other columns.
 */
function skillColumns(speeds: [skill: AttributeName, speed: number][]) {
  return Object.fromEntries(
    speeds.flatMap(([skill, speed], index) => [
      [`Skill${index + 1}`, Attr[skill]],
      [`TrainingSpeed${index + 1}`, Math.round(speed)],
    ]),
  );
}

/**
 * A subject's place in the list gives its id, and the id gives its text keys and its icon.
 * Inserting a subject in the middle therefore renames all that follow. Subjects without a level
 * get 1.
 */
function subjectRows(subjects: Subject[], keyPrefix: string, iconOf: (id: number) => string) {
  return numbered(subjects).map(({ Id, group, skills, level = 1 }) => ({
    Id,
    SequenceID: Id,
    Name: `${keyPrefix}${Id}`,
    TrainingDesc: `${keyPrefix}_desc${Id}`,
    TrainingIcon: iconOf(Id),
    TrainingLevel: level,
    TrainingAbility: Attr[group],
    TrainingPotential: POTENTIAL_OF[group],
    multiplier: 100,
    ...skillColumns(skills.map((skill, index) => [skill, index === 0 ? MAIN_SPEED : SIDE_SPEED])),
  }));
}

/**
 * `size` is in percent of training speed. A big player gains this much speed in one kind of skill,
 * and loses as much in the other.
 */
function buildColumns(size: number) {
  // The helped skills fill columns 1 to 4 and the others 5 to 8. A height of 210 makes `size` 10,
  // so the first four train at 110 and the last four at 90.
  return skillColumns([
    ...HELPED_BY_SIZE.map((skill): [AttributeName, number] => [skill, 100 + size]),
    ...HELD_BACK_BY_SIZE.map((skill): [AttributeName, number] => [skill, 100 - size]),
  ]);
}

/** Full speed up to `from`, then a straight fall to `least` percent at `to`. */
function fading(value: number, from: number, to: number, least: number): number {
  // Without the clamp, values below `from` would exceed 100 and those beyond `to` would drop under
  // `least`. Fading from 90 to 120 with a least of 10, 105 lies halfway and gives 55.
  const share = clamp((value - from) / (to - from), 0, 1);
  return Math.round(100 - share * (100 - least));
}

/**
 * Coaches up to this level are on sale all season. Above it, the better they are, the sooner they
 * are gone.
 */
const LASTING_COACH_LEVEL = 6;

function marketDays(level: number) {
  // Level 6 stays for all the league rounds, level 7 leaves 12 days before their end and level 8
  // leaves 14 days before. Days after that get no column at all, rather than a 0.
  const earlier = level > LASTING_COACH_LEVEL ? 2 * (level - 1) : 0;
  const days = range(1, LEAGUE_ROUNDS - earlier);
  return Object.fromEntries(days.map((day) => [`Day${day}`, 1]));
}

/**
 * Two tables below take this same array, so a change to a daily subject shows in both.
 */
const dailySubjects = subjectRows(DAILY_SUBJECTS, "training_subject", dailyIcon);

/**
 * The age table adds 20 to its fade, so it runs from 120 up to age 19 down to 40 from age 36. A
 * coach's price grows with the square of the level: 20,000, then 80,000, then 180,000.
 */
export default tables({
  training_subject: dailySubjects,
  training_commercial: dailySubjects,
  training_cyclesubject: subjectRows(CYCLE_SUBJECTS, "training_cyclesubject", cycleIcon).map(
    (row) => ({ ...row, TrainingSpeed7: MAIN_SPEED }),
  ),
  training_cyclesubjecttime: numbered([
    { Lowerlimit: 0, Toplimit: 47, Color: "228,96,94", Color2: "228,96,94" },
    { Lowerlimit: 48, Toplimit: 143, Color: "194,80,15", Color2: "194,80,15" },
    { Lowerlimit: 144, Toplimit: 9999, Color: "60,154,46", Color2: "60,154,46" },
  ]),
  training_effect: numbered([
    { Lowerlimit: DAY, Toplimit: 9999 * DAY },
    { Lowerlimit: 10 * HOUR, Toplimit: DAY },
    { Lowerlimit: 5 * HOUR, Toplimit: 10 * HOUR },
    { Lowerlimit: 2 * HOUR, Toplimit: 5 * HOUR },
    { Lowerlimit: 0, Toplimit: 2 * HOUR },
  ]),
  training_factor_level: range(0, 100).map((Id) => ({
    Id,
    basetime: 10 * MINUTE + Math.round(Id ** 3 / 50),
  })),
  training_factor_age: numbered(
    range(16, 45).map((Age) => ({ Age, TrainingSpeed: 20 + fading(Age, 19, 36, 20) })),
  ),
  training_factor_height: numbered(
    range(165, 235).map((HeightMS) => ({
      HeightMS,
      HeightIS: feetAndInches(HeightMS),
      ...buildColumns(HeightMS - USUAL_HEIGHT),
    })),
  ),
  training_factor_bmi: numbered(
    range(18, 32).map((BMI) => ({ BMI, ...buildColumns(3 * (BMI - USUAL_BMI)) })),
  ),
  training_factor_league: range(0, 200).map((Id) => ({
    Id,
    TrainingSpeed: fading(Id, 90, 120, 10),
  })),
  training_factor_potential: range(0, 150).map((Id) => ({
    Id,
    TrainingSpeed: fading(Id, 85, 115, 10),
  })),
  trainer: COACH_LEVELS.map((level) => ({
    Id: level,
    level,
    Leaguelevel: level + 1,
    Price: 20_000 * level ** 2,
    Key: `trainer_level${level}`,
  })),
  trainer_daily: COACH_LEVELS.map((Level) => ({ Id: Level, Level, ...marketDays(Level) })),
  trainer_type: Object.entries(COACHED).map(([kind, group]) => ({
    Id: ETrainerType[kind as keyof typeof COACHED],
    Number: Attr[group],
    Key: ATTRIBUTE_NAMES.get(group)?.key,
  })),
});
