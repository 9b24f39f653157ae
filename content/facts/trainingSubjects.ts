/*
 * Holds the subjects that a player can train, in two lists of one shape: eleven daily drills and
 * six longer film studies, one for each skill group. A subject ties its texts and emblem to a
 * group from the ratings and to the attributes that it improves. It carries no id of its own, so
 * its place in the list is what identifies it, and reordering a list changes what an id refers to.
 * The two icon functions turn such an id into a picture's name, with a prefix for each list.
 */
import type { Translations } from "../define";
import type { AttributeName, SkillGroup } from "./ratings";

/**
 * The compiler checks the names of the group and the skills, but not that they belong together. In
 * both lists the main attribute is part of the group's mix in `RATING_MIXES`. The side attributes
 * needn't be: Isolation counts as Playmaking yet also trains Pullup, which belongs to
 * OutsideScoring.
 */
export interface Subject {
  /**
   * Not unique across the lists: Rebounding is in both, with different Chinese names.
   */
  name: Translations;
  about: Translations;
  /**
   * One of the six ratings that have a potential. Several daily subjects can share one, as
   * Handling, Passing and Isolation do, while each cycle subject has its own.
   */
  group: SkillGroup;
  /** The first is the subject's main attribute. The others gain a little along with it. */
  skills: AttributeName[];
  /**
   * Distinct within a list, but the lists share several, such as "basketball" and "shield". An
   * emblem therefore can't serve as a key for a subject.
   */
  emblem: string;
  /** The league level from which it is recommended. */
  level?: number;
}

/** In the order of `EUsuallyTrainingProject`. */
export const DAILY_SUBJECTS: Subject[] = [
  {
    name: ["Post moves", "低位脚步"],
    about: ["Footwork and finishing under the basket.", "练习篮下脚步与近距离终结。"],
    group: "InsideScoring",
    skills: ["InsideShot", "Hook"],
    emblem: "footprints",
  },
  {
    name: ["Post defense", "低位防守"],
    about: ["Holding his ground in the paint.", "练习在禁区内顶住对手。"],
    group: "InsideDefense",
    skills: ["InsideDef", "Block"],
    emblem: "shield",
  },
  {
    name: ["Rebounding", "防守篮板"],
    about: ["Boxing out and reading the bounce.", "练习卡位与判断落点。"],
    group: "Rebounding2",
    skills: ["Rebounding", "BoxOut"],
    emblem: "arrow-fat-lines-up",
  },
  {
    name: ["Handling", "控球"],
    about: ["Dribbling with either hand under pressure.", "练习在压迫下左右手运球。"],
    group: "Playmaking",
    skills: ["Handing", "Driving"],
    emblem: "basketball",
  },
  {
    name: ["Passing", "传球"],
    about: ["Hitting a moving teammate on time.", "练习及时找到跑动中的队友。"],
    group: "Playmaking",
    skills: ["Passing", "PassVison"],
    emblem: "strategy",
  },
  {
    name: ["Isolation", "持球单打"],
    about: ["Beating his man off the dribble.", "练习一对一突破对手。"],
    group: "Playmaking",
    skills: ["Driving", "Pullup"],
    emblem: "person-simple-run",
    level: 3,
  },
  {
    name: ["Mid-range", "中投"],
    about: ["Jump shots from the elbows and the baseline.", "练习肘区与底线的跳投。"],
    group: "OutsideScoring",
    skills: ["JumpShot2", "FreeThrow"],
    emblem: "target",
  },
  {
    name: ["Layups", "上篮"],
    about: ["Finishing at the rim at full speed.", "练习高速行进间的篮下终结。"],
    group: "InsideScoring",
    skills: ["Layup", "Dunk"],
    emblem: "person-simple-throw",
  },
  {
    name: ["On-ball defense", "领防"],
    about: ["Staying in front of the ball.", "练习紧贴持球人。"],
    group: "OutsideDefense",
    skills: ["OutsideDef", "Steal"],
    emblem: "shield-chevron",
  },
  {
    name: ["Three-pointers", "三分"],
    about: ["Catch and shoot from behind the arc.", "练习三分线外的接球投篮。"],
    group: "OutsideScoring",
    skills: ["JumpShot3", "FreeThrow"],
    emblem: "crosshair",
  },
  {
    name: ["Contesting", "干扰投篮"],
    about: ["Closing out with a hand up, without a foul.", "练习扑防举手而不犯规。"],
    group: "OutsideDefense",
    skills: ["ShotContest", "React"],
    emblem: "hand-palm",
    level: 2,
  },
];

/** Their pictures are "training_1" and so on, which the lineup screens use too. */
export const CYCLE_SUBJECTS: Subject[] = [
  {
    name: ["Inside scoring", "内线进攻"],
    about: ["Film of his touches in the paint.", "分析他在禁区内的每次进攻。"],
    group: "InsideScoring",
    skills: ["InsideShot", "Layup", "Hook"],
    emblem: "basketball",
  },
  {
    name: ["Inside defense", "内线防守"],
    about: ["Film of how he guards the rim.", "分析他的护筐与协防。"],
    group: "InsideDefense",
    skills: ["InsideDef", "Block", "HelpDefence"],
    emblem: "shield",
  },
  {
    name: ["Rebounding", "篮板"],
    about: ["Film of his fights for position.", "分析他的卡位与争抢。"],
    group: "Rebounding2",
    skills: ["Rebounding", "OffensiveRebound", "BoxOut"],
    emblem: "arrow-fat-lines-up",
  },
  {
    name: ["Outside scoring", "外线进攻"],
    about: ["Film of his jump shots.", "分析他的每一次跳投。"],
    group: "OutsideScoring",
    skills: ["JumpShot3", "JumpShot2", "FreeThrow"],
    emblem: "crosshair",
  },
  {
    name: ["Outside defense", "外线防守"],
    about: ["Film of his work on the perimeter.", "分析他在外线的防守选位。"],
    group: "OutsideDefense",
    skills: ["OutsideDef", "Steal", "ShotContest"],
    emblem: "hand-palm",
  },
  {
    name: ["Playmaking", "组织"],
    about: ["Film of the passes he made and missed.", "分析他传出与错过的机会。"],
    group: "Playmaking",
    skills: ["Passing", "PassVison", "Handing"],
    emblem: "strategy",
  },
];

/**
 * The id isn't checked against `CYCLE_SUBJECTS`, so a number beyond the list still gives a name,
 * though no subject stands behind it.
 */
export const cycleIcon = (id: number) => `training_${id}`;
/**
 * The separate prefix keeps the lists apart, since their ids overlap: 3 is `drill_3` here and
 * `training_3` for a cycle subject.
 */
export const dailyIcon = (id: number) => `drill_${id}`;

/** The colours of the effect levels, from the slowest training to the fastest. */
export const EFFECT_COLOURS = ["#E4605E", "#F0A030", "#2283DD", "#3C9A2E", "#7A45D1"];
