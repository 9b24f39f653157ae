/*
 * Checks training times against small tables held in memory, so that the expected numbers can be
 * worked out by hand. A plain drill and a plain trainee take the base time; the tabled cases
 * override a few of their fields and compare the whole result of `Progress`. The later tests cover
 * drills without progress, the bounds of the effect bands and the factors shown as an explanation.
 */
import { expect, test } from "vitest";
import type { Tables } from "../../../../content/tables/lib/tables";
import { EParameter } from "../../../parameter_def";
import { type Drill, type Trainee, TrainingFormula, type TrainingTables } from "./TrainingFormula";

const SHOT = 4;
const DRILL: Drill = { attribute: SHOT, speed: 100, multiplier: 100 };
/** No factor row applies to him, so a point takes its base time. */
const PLAIN: Trainee = {
  ...{ height: 190, bmi: 2100, age: 25, leagueLevel: 1 },
  ...{ value: 5000, ability: 4000, potential: 8000 },
};

/**
 * A key without a row gives the default of 100 percent: the plain trainee stands at 50 percent of
 * both his potential and his league's ceiling, and neither has a row. At height 200, SHOT is in
 * the tenth pair of columns, so the search must go beyond the first pair to find 125.
 */
const TABLES: Tables = {
  training_factor_level: [
    { Id: 50, basetime: 1000 },
    { Id: 51, basetime: 2000 },
    { Id: 52, basetime: 3000 },
  ],
  training_factor_height: [
    { HeightMS: 200, Skill1: 9, TrainingSpeed1: 10, Skill10: SHOT, TrainingSpeed10: 125 },
    { HeightMS: 210, Skill1: 9, TrainingSpeed1: 10 },
  ],
  training_factor_bmi: [
    { BMI: 23, Skill1: SHOT, TrainingSpeed1: 80 },
    { BMI: 24, Skill1: SHOT, TrainingSpeed1: 50 },
  ],
  training_factor_age: [
    { Age: 19, TrainingSpeed: 300 },
    { Age: 40, TrainingSpeed: 0 },
  ],
  training_factor_potential: [
    { Id: 133, TrainingSpeed: 25 },
    { Id: 150, TrainingSpeed: 10 },
  ],
  training_factor_league: [{ Id: 102, TrainingSpeed: 50 }],
  league_list: [
    { Id: 1, TrainingMax: 100 },
    { Id: 2, TrainingMax: 50 },
    { Id: 3, TrainingMax: 0 },
  ],
  training_effect: [
    { Lowerlimit: 2000, Toplimit: 9000 },
    { Lowerlimit: 1000, Toplimit: 2000 },
    { Lowerlimit: 0, Toplimit: 1000 },
  ],
};

function formulaOver(tables: Tables): TrainingFormula {
  // An absent table counts as empty, so `{}` stands for no rows at all.
  const rows = (name: keyof Tables) => (tables[name] ?? []) as { Id?: number }[];
  return new TrainingFormula({
    rows,
    row: (name, id) => rows(name).find((row) => row.Id === id),
    parameter: (id) => (id === EParameter.MaxTrainingGain ? 3 : 100),
  } as TrainingTables);
}

const formula = formulaOver(TABLES);

// After 50,000 s, the first point leaves 1000 - 50,000 = -49,000. The next times of 2000, 3000 and
// again 3000 (the last row) bring this to -41,000, where the maximum gain ends the loop.
test.each<[string, Partial<Trainee & Drill>, elapsed: number, expected: number[]]>([
  ["needs the base time of 1000 s for his first point", {}, 0, [0, 1000, 1000]],
  ["has 1 s left after 999 of the 1000 s for a point", {}, 999, [0, 1000, 1]],
  ["gains a point after 1000 s, and needs 2000 s for the next", {}, 1000, [1, 2000, 2000]],
  [
    "has only 250 of 1000 s left if he starts with three quarters of a point",
    { value: 5075 },
    0,
    [0, 1000, 250],
  ],
  [
    "gains no more than the maximum of 3 points, however long he trains",
    {},
    50_000,
    [3, 3000, -41_000],
  ],
  [
    "needs the table's last base time if his rating is beyond the table",
    { value: 9000 },
    0,
    [0, 3000, 3000],
  ],
  [
    "needs 800 instead of 1000 s for a point if his height helps",
    { height: 200 },
    0,
    [0, 800, 800],
  ],
  [
    "needs the usual 1000 s for a point if his height makes no difference to the skill",
    { height: 210 },
    0,
    [0, 1000, 1000],
  ],
  [
    "needs 1250 s for a point with a BMI of 23.49, which is rounded to 23",
    { bmi: 2349 },
    0,
    [0, 1250, 1250],
  ],
  [
    "needs 2000 s for a point with a BMI of 23.50, which is rounded to 24",
    { bmi: 2350 },
    0,
    [0, 2000, 2000],
  ],
  ["needs only 334 instead of 1000 s for a point if he is young", { age: 19 }, 0, [0, 334, 334]],
  [
    "needs 3000 instead of 1000 s for a point in a slow, costly drill",
    { speed: 50, multiplier: 150 },
    0,
    [0, 3000, 3000],
  ],
  [
    "needs 4000 instead of 1000 s for a point if his potential is unrated",
    { potential: 100 },
    0,
    [0, 4000, 4000],
  ],
  [
    "needs 10000 instead of 1000 s for a point if he is far beyond his potential",
    { potential: 101 },
    0,
    [0, 10_000, 10_000],
  ],
  [
    "needs 4000 instead of 2000 s for his next point above the league's ceiling",
    { leagueLevel: 2 },
    1000,
    [1, 4000, 4000],
  ],
  [
    "needs the usual 1000 s for a point in a league without a ceiling",
    { leagueLevel: 3 },
    0,
    [0, 1000, 1000],
  ],
])("in training, a player %s", (_, change, elapsed, [gained, pointTime, timeLeft]) => {
  // `change` can go into both objects because the two types share no field name.
  const progress = formula.Progress({ ...DRILL, ...change }, { ...PLAIN, ...change }, elapsed);
  expect(progress).toEqual({ gained, pointTime, timeLeft });
});

test("a player makes no progress in training if a speed factor is 0 or the base time is missing", () => {
  // A speed of 0 makes the weight infinite, which is no valid duration.
  expect(formula.Progress(DRILL, { ...PLAIN, age: 40 }, 5000)).toBeUndefined();
  // Without any level row, the base time falls back to 0.
  expect(formulaOver({}).Progress(DRILL, PLAIN, 5000)).toBeUndefined();
});

test("the range of seconds for a training effect level includes its upper end, but not its lower one", () => {
  const times = [1000, 1001, 2000, 2001, 9001, undefined];
  // The level is the row's position plus 1. No band holds 9001, so -1 + 1 = 0 is raised to 1.
  expect(times.map((time) => formula.EffectLevel(time))).toEqual([3, 2, 2, 1, 1, 1]);
});

test("the explanation of a training's speed rounds the trainee's BMI down, and uses a default if his potential is unrated", () => {
  // An ability of 400 tells the two assumed potentials apart: 400 / 300 gives 133 percent, whose
  // row has 25, but 400 / 3000 gives 13 percent, which has no row.
  const factors = formula.Factors(DRILL, { ...PLAIN, bmi: 2350, ability: 400, potential: 0 });
  expect(factors).toEqual({
    ...{ height: 100, Bmi: 80, age: 100, league: 100, potential: 0.25 },
    eff_value: 20_000_000,
  });
});
