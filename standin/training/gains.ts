/*
 * Works out what a training session does to a player's attributes and words the result as a report
 * line. The subject row drives both: its columns hold attribute numbers that index the player's
 * attributes. `trained` returns a new array and leaves the player alone, so a report line must be
 * built from that array before the player takes it over.
 */
import { deriveRatings } from "../../content/facts/ratings";
import { allRows, findRow, parameterValue } from "../../content/tables/lib/allRows";
import type { PlayerTrainingReport, TrainingReport } from "../../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../../src/proto/schema";
import { type Trainee, TrainingFormula } from "../../src/qz/data/training/TrainingFormula";
import { EPlayerAttr as Attr } from "../../src/qz/QGameEnum";
import type { RowOf } from "../../src/zdb/catalogue";
import { columnNumbers } from "../../src/zdb/ZdbData";
import { MAX_ATTRIBUTE } from "../world/players";
import type { ClubMoment } from "../world/state";
import type { Player } from "../world/types";
import { trainingLevel } from "./coaches";

export type Subject = RowOf<"training_subject" | "training_cyclesubject">;
export type Report = MessageInit<TrainingReport>;

export const formula = new TrainingFormula({
  rows: (table) => allRows[table],
  row: findRow,
  parameter: parameterValue,
});

export function traineeOf(at: ClubMoment, player: Player, subject: Subject): Trainee {
  const { height, bmi, age, attributes } = player;
  return {
    height,
    bmi,
    age,
    value: attributes[subject.Skill1],
    ability: attributes[subject.TrainingAbility],
    potential: attributes[subject.TrainingPotential],
    leagueLevel: trainingLevel(at, subject.TrainingAbility),
  };
}

/** The attributes after the main skill has risen by `gain` hundredths and the others by their share. */
export function trained(attributes: readonly number[], subject: Subject, gain: number): number[] {
  // Works on a copy, as the report still needs the old values from the player.
  const result = [...attributes];
  for (const n of columnNumbers(6).filter((n) => subject[`Skill${n}`] !== 0)) {
    const skill = subject[`Skill${n}`];
    // Speeds count relative to the first one, so the main skill's share is 1. With speeds 50 and
    // 20 and a gain of 30, the second skill rises by 30 * 0.4 = 12.
    const share = subject[`TrainingSpeed${n}`] / subject.TrainingSpeed1;
    result[skill] = Math.min(MAX_ATTRIBUTE, result[skill] + Math.round(gain * share));
  }
  // Comes after the loop, because the ratings depend on the raised skills and `changeLine` reads
  // the overall rating from this array.
  deriveRatings(result);
  return result;
}

export function reportLine(
  player: Player,
  subject: Subject,
  after: readonly number[],
): MessageInit<PlayerTrainingReport> {
  const skills = columnNumbers(6)
    .map((n) => subject[`Skill${n}`])
    .filter((skill) => skill !== 0);
  return { ...changeLine(player, skills, after), TrainingType: subject.Id };
}

/**
 * The three lists run in parallel: entry i of each belongs to `skills[i]`. `player` must still
 * hold his old attributes, or old and new values would be equal.
 */
export function changeLine(
  player: Player,
  skills: number[],
  after: readonly number[],
): MessageInit<PlayerTrainingReport> {
  const before = player.attributes;
  return {
    Id: player.id,
    Name: player.name,
    Pos: player.position + 1,
    Age: player.age,
    OldKeyAttr: before[Attr.Overall],
    NewKeyAttr: after[Attr.Overall],
    AttributeList: { ObjN32Array: skills },
    OldValueList: { ObjN32Array: skills.map((skill) => before[skill]) },
    NewValueList: { ObjN32Array: skills.map((skill) => after[skill]) },
  };
}
