import { type Translations, texts } from "../define";
import {
  ACHIEVEMENT_GOALS,
  DAILY_CHORES,
  DAILY_FEATS,
  FIRST_STEPS,
  GROWTH_SERIES,
  SEASON_GOALS,
  subjectOf,
  taskKeys,
} from "../facts/missions";

function textsOf<Task extends { name: Translations; explain: Translations }>(
  tasks: Task[],
  subject: (task: Task) => string,
): Record<string, Translations> {
  return Object.fromEntries(
    tasks.flatMap((task) => {
      const { Name, Explain } = taskKeys(subject(task));
      return [
        [Name, task.name],
        [Explain, task.explain],
      ];
    }),
  );
}

export default texts({
  ...textsOf([...FIRST_STEPS, ...DAILY_CHORES, ...DAILY_FEATS], subjectOf.mission),
  ...textsOf(GROWTH_SERIES, subjectOf.series),
  ...textsOf(SEASON_GOALS, subjectOf.seasonGoal),
  ...textsOf(ACHIEVEMENT_GOALS, subjectOf.achievement),
});
