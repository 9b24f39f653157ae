/*
 * Turns the chapters, stages and squads of the fact files into the challenge tables. Each stage
 * gets a row with its star conditions and bonuses, an opponent under the same id, and three bonus
 * rows. The rows find one another by computed ids: `bonusId` serves both the stage's columns and
 * the bonus rows, and the order of `requirements` fixes the numbers in `Para1` to `Para3`. A stage
 * also names the one before it in `STAGES`, or 0 if it is the first.
 */
import { EBonusType, EPostion, EBoxScoreType as Stat } from "../../src/qz/QGameEnum";
import { ATTRIBUTE_NAMES } from "../facts/attributeNames";
import { CHAPTERS, COUNTED, Condition, STAGES, STARTERS, type Stage } from "../facts/chapters";
import { type Grade, MATERIALS } from "../facts/materials";
import { numbered, type RowSource, tables } from "./lib/tables";

type Requirement = RowSource<"challenge_require">;
type Rating = (typeof RATINGS)[number];

/**
 * Goes into `Para6` of every stage alike.
 */
const ENERGY_COST = 3;
const FIRST_BONUS = 2000;
const STARS = [1, 2, 3] as const;
/** How many tactics a club can choose from. A match report can name no others. */
const TACTICS = 3;
/**
 * The order matters for ties: of two equally high means, `opponent` names the rating that stands
 * first here.
 */
const RATINGS = [
  "InsideScoring",
  "OutsideScoring",
  "Playmaking",
  "InsideDefense",
  "OutsideDefense",
  "Rebounding2",
] as const;
/** The experience medals that each chapter pays; its six stages pay one skill each. */
const MEDALS: [grade: Grade, count: number][] = [
  ["bronze", 2],
  ["bronze", 4],
  ["silver", 2],
  ["gold", 2],
  ["master", 1],
];

const winBy = (points: number): Requirement => ({ Achieve: Condition.WinBy, Number: points });
const concede = (points: number): Requirement => ({
  Achieve: Condition.ConcedeAtMost,
  Number: points,
});
const team = (AnalysisData1: number, AnalysisID1: Stat): Requirement => ({
  Achieve: Condition.TeamTotal,
  AnalysisData1,
  AnalysisID1,
});
/**
 * `Achieve` must come after the spread, or the condition would stay the whole team's.
 */
const starter = (Position: EPostion, count: number, stat: Stat): Requirement => ({
  ...team(count, stat),
  Achieve: Condition.StarterTotal,
  Position,
});

/** The second and third star, by a stage's place in its chapter. The first is for the win. */
const FEATS: [Requirement, Requirement][] = [
  [winBy(5), team(100, Stat.PTS)],
  [team(22, Stat.AST), winBy(10)],
  [team(9, Stat.F3PM), starter(EPostion.SG, 16, Stat.PTS)],
  [concede(100), starter(EPostion.C, 7, Stat.DREB)],
  [team(7, Stat.STL), starter(EPostion.PG, 6, Stat.AST)],
  [team(10, Stat.OREB), winBy(15)],
];
/**
 * The win must stay first and the feats in order of place, because `challenge_bonus` computes
 * these ids. A stage at place 0 uses rows 1, 2 and 3, one at place 5 uses rows 1, 12 and 13.
 */
const requirements = numbered([{ Achieve: Condition.Win }, ...FEATS.flat()]);

/**
 * Three ids in a row for each stage: the first stage has 2001 to 2003, the second 2004 to 2006.
 * The stage must be the very object in `STAGES`, since `indexOf` doesn't find a copy.
 */
const bonusId = (stage: Stage, star: number) => FIRST_BONUS + 3 * STAGES.indexOf(stage) + star;

/** The first star pays at every win and every sweep, the others once. */
function rewards(stage: Stage): RowSource<"bonus_list">[] {
  // Chapters count from 1, and each needs its line in `MEDALS` and a material of that grade for
  // every place. Place 3 of chapter 2 pays 46 skill money with 4 bronze medals, then 11,500 gold,
  // then 10 diamonds.
  const { number } = stage.chapter;
  const [grade, count] = MEDALS[number - 1];
  const medal = MATERIALS.filter((material) => material.grade === grade)[stage.place];
  const byStar = [
    {
      Type1: EBonusType.SkillMoney,
      Number1: 20 * number + 2 * stage.place,
      Type2: EBonusType.ExpMedal,
      Tid2: medal.id,
      Number2: count,
    },
    { Type1: EBonusType.Gold, Number1: 5000 * number + 500 * stage.place },
    { Type1: EBonusType.Diamond, Number1: 5 * number },
  ];
  // Stars count from 1 but `byStar` from 0, hence the shift.
  return STARS.map((star) => ({ ID: bonusId(stage, star), ...byStar[star - 1] }));
}

/**
 * The squad must begin with its starters in the order PG, SG, SF, PF, C. The tactics follow from
 * the id and stay within 1 to `TACTICS`: id 7 gives offence 2 and defence 1.
 */
function opponent({ id, name: [Name], squad, look }: Stage): RowSource<"challenge_enemy"> {
  // A player without the rating counts as 0 and still counts in the divisor, so he lowers the
  // mean.
  const mean = (rating: Rating) =>
    Math.round(squad.reduce((sum, player) => sum + (player[rating] ?? 0), 0) / squad.length);
  // `toSorted` sorts a copy, so `RATINGS` keeps the order that decides ties.
  const [strongest] = RATINGS.toSorted((a, b) => mean(b) - mean(a));
  const [startPG, startSG, startSF, startPF, startC] = squad.map((player) => player.Id);
  return {
    Id: id,
    Name,
    PlayerId: squad.map((player) => player.Id).join(","),
    startPG,
    startSG,
    startSF,
    startPF,
    startC,
    TeamIcon: String(look.logo),
    OffensiveId: (id % TACTICS) + 1,
    DefensiveId: (Math.floor(id / 2) % TACTICS) + 1,
    Advantages: ATTRIBUTE_NAMES.get(strongest)?.key,
    InsideScoring: mean("InsideScoring"),
    OutsideScoring: mean("OutsideScoring"),
    Playmaking: mean("Playmaking"),
    InsideDefense: mean("InsideDefense"),
    OutsideDefense: mean("OutsideDefense"),
    Rebounding: mean("Rebounding2"),
  };
}

/**
 * `quoted` marks with 1 the columns that a requirement of this kind fills in.
 */
function conditionText(Id: Condition, quoted: RowSource<"require_type"> = {}) {
  return { Id, Name: Condition[Id], Achieve: `pve_require${Id}`, ...quoted };
}

export default tables({
  challenge_group: CHAPTERS.map(({ id, number }) => ({
    Id: id,
    Name: `chapter_name${number}`,
    Explain: `chapter_story${number}`,
    LogoType1: `chapter_emblem${number}`,
    LogoType2: `chapter_number${number}`,
  })),
  challenge_bonus: STAGES.map((stage, index) => ({
    ID: stage.id,
    Serial: stage.id,
    BonusId1: bonusId(stage, 1),
    BonusId2: bonusId(stage, 2),
    BonusId3: bonusId(stage, 3),
    Para1: 1,
    Para2: 2 * stage.place + 2,
    Para3: 2 * stage.place + 3,
    Para4: stage.chapter.id,
    Para5: STAGES[index - 1]?.id ?? 0,
    Para6: ENERGY_COST,
    Key1: `stage_name${stage.id}`,
    Order: stage.place + 1,
  })),
  challenge_enemy: STAGES.map(opponent),
  bonus_list: STAGES.flatMap(rewards),
  challenge_require: requirements,
  require_type: [
    conditionText(Condition.Win),
    conditionText(Condition.WinBy, { Number: 1 }),
    conditionText(Condition.ConcedeAtMost, { Number: 1 }),
    conditionText(Condition.TeamTotal, { AnalysisData1: 1, AnalysisID1: 1 }),
    conditionText(Condition.StarterTotal, { Position: 1, AnalysisData1: 1, AnalysisID1: 1 }),
  ],
  require_key: numbered([
    ...COUNTED.map(([AnalysisID]) => ({ AnalysisID, IDKey: `pve_require_stat${AnalysisID}` })),
    ...STARTERS.map(([Position]) => ({ Position, IDKey: `pve_require_position${Position}` })),
  ]),
});
