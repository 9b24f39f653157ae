/*
 * Collects the names and explanations of all the mission lists into one set of texts, beside a few
 * fixed headings and buttons. The wording itself lives with the mission facts; here it is only put
 * under the right keys.
 */
import { type Translations, texts } from "../define";
import {
  ACHIEVEMENT_GOALS,
  DAILY_CHORES,
  DAILY_FEATS,
  FIRST_STEPS,
  GROWTH_SERIES,
  SEASON_GOALS,
  SHARING,
  subjectOf,
  taskKeys,
} from "../facts/missions";

/**
 * Turns a list of tasks into two texts per task. The subject function is passed in because each
 * kind of task identifies itself differently.
 */
function textsOf<Task extends { name: Translations; explain: Translations }>(
  tasks: Task[],
  subject: (task: Task) => string,
): Record<string, Translations> {
  return Object.fromEntries(
    tasks.flatMap((task) => {
      // The keys come from taskKeys rather than being spelled out here, so a change to their
      // pattern is made there.
      const { Name, Explain } = taskKeys(subject(task));
      return [
        [Name, task.name],
        [Explain, task.explain],
      ];
    }),
  );
}

/**
 * The first four lists share subjectOf.mission, so their subjects must not clash: of two equal
 * keys, the later task would silently win.
 */
export default texts({
  M_title_page: ["Missions", "任务"],
  A_title: ["Achievements", "成就"],
  MG_title: ["Build your club", "成长任务"],
  MD_title1: ["Today: claim rewards before the day ends", "每日任务：奖励须当天领取"],
  MS_title: ["This season", "赛季目标"],
  MA_reward: ["Claim", "领取"],
  MA_complete: ["Complete", "已完成"],

  ...textsOf([...FIRST_STEPS, ...DAILY_CHORES, ...DAILY_FEATS, SHARING], subjectOf.mission),
  ...textsOf(GROWTH_SERIES, subjectOf.series),
  ...textsOf(SEASON_GOALS, subjectOf.seasonGoal),
  ...textsOf(ACHIEVEMENT_GOALS, subjectOf.achievement),
});
