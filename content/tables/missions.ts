/*
 * Turns the mission lists of `facts/missions` into table rows and works out what each mission
 * pays. `listed` and `growth` produce pairs of a row and its reward, and `missions` joins them so
 * that `mission` and `bonus_list` are made from the same list and stay in step. Season goals and
 * achievements go through `tiers` instead, where the reward is written into the row itself.
 */
import { EBonusType, EQuest } from "../../src/qz/QGameEnum";
import {
  ACHIEVEMENT_GOALS,
  DAILY_CHORES,
  DAILY_FEATS,
  FIRST_STEPS,
  type Goal,
  GROWTH_SERIES,
  type MissionSource,
  type Reward,
  SEASON_GOALS,
  SHARING,
  subjectOf,
  taskKeys,
} from "../facts/missions";
import { LEAGUE_LEVELS } from "../facts/season";
import { numbered, type RowSource, tables } from "./lib/tables";

/**
 * Added to a mission's id to get its bonus id, both in `bonus` and in the `mission` table: mission
 * 36 pays bonus 1036. The two places must agree.
 */
const FIRST_BONUS = 1000;
/**
 * The id of the first growth mission, which rewards the first stage. The welcome guide has the
 * user claim the mission with this id.
 */
const FIRST_GROWTH_MISSION = 36;
const Show = { Never: 0, UntilClaimed: 1, WhileClaimable: 2 };
/** The mission is only the day's counter of club challenges, so it must never be finished. */
const CHALLENGE_COUNTER = { Id: EQuest.ChallengePVP, Daily: 1, Parameter: 9999 };

interface PaidMission {
  row: RowSource<"mission"> & { Id: number };
  reward: Reward;
  factor?: number;
}

/**
 * The order of the spreads matters: `columns` holds what the whole list shares, and a surprise
 * then overrides its `Show`.
 */
function listed(sources: MissionSource[], columns: RowSource<"mission">): PaidMission[] {
  return sources.map((source) => ({
    reward: source.reward,
    row: {
      Id: source.id,
      ...taskKeys(subjectOf.mission(source)),
      Type: source.icon,
      Parameter: source.times ?? 1,
      Front: source.after ?? 0,
      ...columns,
      ...(source.isSurprise && { Show: Show.WhileClaimable }),
    },
  }));
}

/**
 * The series are flattened first, so `index` runs on through all of them while `step` restarts in
 * each. The third step of a series pays three times its reward. An extra step shifts the ids of
 * all growth missions after it.
 */
const growth: PaidMission[] = GROWTH_SERIES.flatMap((series) =>
  series.steps.map((parameters, step) => ({ series, parameters, step })),
).map(({ series, parameters: [Parameter, Parameter1], step }, index) => ({
  reward: series.reward,
  factor: step + 1,
  row: {
    Id: FIRST_GROWTH_MISSION + index,
    ...taskKeys(subjectOf.series(series)),
    Type: series.icon,
    Serial: series.serial,
    Parameter,
    Parameter1,
    IsGrowth: 1,
    Show: Show.UntilClaimed,
  },
}));

/**
 * The order here becomes `Num`, independent of the ids by which the finished table is sorted.
 */
const missions = [
  ...listed(FIRST_STEPS, { Show: Show.UntilClaimed }),
  ...listed(DAILY_CHORES, { Daily: 1, Show: Show.UntilClaimed }),
  ...listed(DAILY_FEATS, { Daily: 1, Show: Show.WhileClaimable }),
  ...listed([SHARING], { Daily: 1, Show: Show.Never }),
  ...growth,
];

/** Every mission pays in one currency, which is all that fits on its button. */
function bonus({ row, reward, factor = 1 }: PaidMission): RowSource<"bonus_list"> {
  const ID = FIRST_BONUS + row.Id;
  if ("gold" in reward) return { ID, Type1: EBonusType.Gold, Number1: factor * reward.gold };
  return { ID, Type1: EBonusType.Diamond, Number1: factor * reward.diamonds };
}

/** `pay` gives the reward's columns for the first, second... tier. */
function tiers<Columns>(
  goals: Goal[],
  subject: (goal: Goal) => string,
  pay: (tier: number, goal: Goal) => Columns,
) {
  // `index` restarts for each goal, so `pay` sees tier 1 for the first threshold of each.
  const rows = goals.flatMap((goal) =>
    goal.tiers.map((Parameter, index) => ({
      ...taskKeys(subject(goal)),
      Type: goal.icon,
      Group: goal.measure,
      Parameter,
      Progress: 1,
      Show: Show.UntilClaimed,
      ...pay(index + 1, goal),
    })),
  );
  // Ids run on across goals, so a tier inserted in the middle renumbers the rows behind it.
  return numbered(rows).map((row) => ({ ...row, Num: row.Id }));
}

/**
 * The challenge counter joins after `Num` and `BonusId` are set, so it keeps 0 in both and has no
 * bonus row. Achievement tiers pay 20, 80, 180 diamonds and so on.
 */
export default tables({
  mission: [
    ...missions.map(({ row }, index) => ({
      ...row,
      Num: index + 1,
      BonusId: FIRST_BONUS + row.Id,
    })),
    CHALLENGE_COUNTER,
  ].sort((a, b) => a.Id - b.Id),
  bonus_list: missions.map(bonus),
  mission_season: tiers(SEASON_GOALS, subjectOf.seasonGoal, (tier, goal) =>
    goal.tiers.length === 1 ? { DiamondBase: 5 } : { MoneyBase: 2 * tier },
  ),
  mission_achievement: tiers(ACHIEVEMENT_GOALS, subjectOf.achievement, (tier) => ({
    Diamond: 20 * tier ** 2,
  })),
  ranking_award: LEAGUE_LEVELS.map((Id) => ({
    Id,
    RankingMoney: 5000 * Id,
    RankingDiamond: 4 + 2 * Id,
    RankingSkill: 40 * Id,
  })),
});
