/*
 * Builds the texts whose keys are numbered, for training subjects and coach levels, and adds a few
 * plain ones.
 */
import { texts } from "../define";
import { CYCLE_SUBJECTS, DAILY_SUBJECTS, type Subject } from "../facts/trainingSubjects";
import { numberedTexts } from "../tables/lib/tables";

/**
 * Names and descriptions are split in the same order, so a subject has the same place in both
 * lists.
 */
function subjectTexts(prefix: string, subjects: Subject[]) {
  const names = subjects.map(({ name }) => name);
  const descriptions = subjects.map(({ about }) => about);
  return { ...numberedTexts(prefix, names), ...numberedTexts(`${prefix}_desc`, descriptions) };
}

/**
 * Place decides which number a text gets, so a level inserted in the middle shifts those after it.
 */
export default texts({
  ...subjectTexts("training_subject", DAILY_SUBJECTS),
  ...subjectTexts("training_cyclesubject", CYCLE_SUBJECTS),
  ...numberedTexts("trainer_level", [
    ["Trainee", "见习"],
    ["Junior", "初级"],
    ["Qualified", "中级"],
    ["Senior", "高级"],
    ["Expert", "专家"],
    ["Elite", "精英"],
    ["Master", "大师"],
    ["Legend", "传奇"],
  ]),
  training_report_type_daily: ["Practice", "训练"],
  training_report_type_video: ["Video analysis", "录像分析"],
  player_training_skill_reduce: ["Decline with age", "能力衰退"],
  common_player_age: ["Age", "年龄"],
});
