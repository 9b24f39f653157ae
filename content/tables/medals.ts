/*
 * Works out the effects, prices and unlock costs of medals, level by level, from the lists in
 * `facts/medals`. Skill medals get one row for each level, put together by `skillRow` and
 * `effect`, while `skillPrices` sets a price by level alone, whichever medal it is. Six-attribute
 * medals and the basic medal have tables of their own. Rows of successive levels are chained
 * through `FrontSkillID` or `UpgradeLevel`, where 0 marks the end of the chain. Amounts that raise
 * attributes are in hundredths of a point.
 */
import { clamp } from "../../src/engine/display/geometry";
import { ECurrencyType as Cost } from "../../src/qz/QGameEnum";
import { type Grade, MATERIALS } from "../facts/materials";
import {
  BASIC_LEVELS,
  basicMedalId,
  gradeOf,
  SIX_MEDALS,
  SKILL_LEVELS,
  SKILL_MEDALS,
  type SkillMedal,
  sixMedalId,
  skillFrameName,
  skillIconName,
  skillMedalId,
} from "../facts/medals";
import { mixEntries, POTENTIAL_OF, RATING_MIXES, type SkillGroup } from "../facts/ratings";
import { numbered, type RowSource, range, tables } from "./lib/tables";

/** The tint of a medal's emblem in each grade. The first also lies on slots without a medal. */
const GRADE_COLORS = [
  "255,255,255",
  "196,218,255",
  "255,216,92",
  "124,240,170",
  "128,208,255",
  "255,150,200",
];

/**
 * This and `POTENTIAL_SLOT` are ids of `honorslot` rows, which are numbered by position.
 * Reordering the slots at the end means changing these numbers too.
 */
const AURA_SLOT = 3;
const POTENTIAL_SLOT = 4;
/** Special skills have higher numbers than all attributes. */
const FIRST_SPECIAL_SKILL = 1000;
/**
 * Whole points, unlike the steps below: it is the highest value a raise may lead to, and also the
 * number of rows in `honorskill_potentialpara`.
 */
const TOP_POINTS = 100;
/** Hundredths of a point for each level. */
const STEP = { potential: 25, six: 25, basic: 10 };
/** The client words the effect itself, from the attributes that are raised. */
const NO_EFFECT_TEXT = "0";

const skillLevels = range(1, SKILL_LEVELS);
const basicLevels = range(1, BASIC_LEVELS);

function material(skill: SkillGroup, grade: Grade): number | undefined {
  // Without a matching material this is undefined, and `completeRow` then leaves the cost column
  // at its default.
  return MATERIALS.find((it) => it.skill === skill && it.grade === grade)?.id;
}

function roundTo(step: number, amount: number): number {
  return step * Math.round(amount / step);
}

/**
 * A skill medal's row holds all that the medal adds at its level, not just what this level adds.
 */
function effect({ type, raises = {}, bmi, aura, rating }: SkillMedal, level: number) {
  // The kinds are tried in order, and the first match wins: a medal with an aura ignores its
  // `rating`, `raises` and `bmi`. The id built here must equal the `SpecialSkillID` of the medal's
  // `honorskillspec` row.
  if (aura) {
    return {
      AddAttributeID1: FIRST_SPECIAL_SKILL + type,
      SkillAttributesKey: `medal_aura${skillMedalId(type, level)}`,
      AbleSlot: AURA_SLOT,
    };
  }
  // At level 4 the potential rises by 25 * 4 = 100 hundredths, which is one point.
  if (rating) {
    return {
      AddAttributeID1: POTENTIAL_OF[rating],
      AddAttributeID1Para: STEP.potential * level,
      AddAttributeID1Max: TOP_POINTS,
      SkillAttributesKey: `medal_potential_${rating}`,
      AbleSlot: POTENTIAL_SLOT,
    };
  }
  // Each raised attribute takes three numbered columns, counted from 1. A step of 20 at level 3 is
  // written as 60, the total so far, so the row of a higher level replaces the lower one and must
  // not be added to it.
  const columns = mixEntries(raises).flatMap(([attribute, step], index) => [
    [`AddAttributeID${index + 1}`, attribute],
    [`AddAttributeID${index + 1}Para`, step * level],
    [`AddAttributeID${index + 1}Max`, TOP_POINTS],
  ]);
  // Without `AbleSlot` the column stays 0, unlike for the aura and potential medals above.
  return {
    ...Object.fromEntries(columns),
    AddBMI: (bmi ?? 0) * level,
    SkillAttributesKey: NO_EFFECT_TEXT,
  };
}

/**
 * The first level has no predecessor, so its `FrontSkillID` is 0. A medal without `needs` spreads
 * undefined, which adds no columns and so leaves the restriction at 0.
 */
function skillRow(medal: SkillMedal, level: number): RowSource<"honorskill"> {
  const { type, group, needs } = medal;
  return {
    Id: skillMedalId(type, level),
    InHonorType: type,
    SkillLV: level,
    FrontSkillID: level > 1 ? skillMedalId(type, level - 1) : 0,
    SkillType: group,
    SkillIcon: skillIconName(type),
    SkillFrameType: skillFrameName(group, gradeOf(level, SKILL_LEVELS)),
    SkillKey: `medal_name${type}`,
    SkillDetailsKey: `medal_story${type}`,
    ...(needs && { SkillRestrictType: POTENTIAL_OF[needs[0]], SkillRestrictAmount: needs[1] }),
    ...effect(medal, level),
  };
}

/** Each slot is dearer than the one before, and a new grade costs diamonds in place of gold. */
function skillPrices(level: number): RowSource<"honorskilllevelup"> {
  const grade = gradeOf(level, SKILL_LEVELS);
  // A promotion is the first level of a higher grade. Level 1 is excluded beforehand, so `gradeOf`
  // is not asked about a level 0.
  const isPromotion = level > 1 && grade > gradeOf(level - 1, SKILL_LEVELS);
  // At level 1 the base is 100 + 40 + 4 = 144, so the three slots cost 140, 180 and 220 after
  // rounding to tens. The second cost needs no rounding, because 40 and 4000 times 1.25 or 1.5 are
  // whole numbers.
  const columns = [1, 1.25, 1.5].flatMap((factor, index) => [
    [`SkillSlot${index + 1}CostType1`, Cost.SKILL_MONEY],
    [`SkillSlot${index + 1}Cost1`, roundTo(10, factor * (100 + 40 * level + 4 * level ** 2))],
    [`SkillSlot${index + 1}CostType2`, isPromotion ? Cost.DIAMOND : Cost.MONEY],
    [`SkillSlot${index + 1}Cost2`, factor * (isPromotion ? 40 * grade : 4000 * level)],
  ]);
  // There is no `Id` here: `numbered` adds it, and it equals the level because the levels are
  // passed in order from 1.
  return {
    ...Object.fromEntries(columns),
    SkillLevelColor: GRADE_COLORS[grade - 1],
    ForgetDiamondCost: 10 * level,
  };
}

/**
 * The `Id` is that of the medal's `honorskill` row at the same level, which ties the price to the
 * effect. Level 1 costs 400 skill money and 10,000 gold, besides master material whose number goes
 * up by one with each grade.
 */
function potentialPrice(type: number, rating: SkillGroup, level: number) {
  return {
    Id: skillMedalId(type, level),
    CostType1: Cost.EXP_MEDAL,
    CostTid1: material(rating, "master"),
    CostNum1: 1 + gradeOf(level, SKILL_LEVELS),
    CostType2: Cost.SKILL_MONEY,
    CostNum2: 300 + 100 * level,
    CostType3: Cost.MONEY,
    CostNum3: 10_000 * level,
  };
}

/** A six-attribute medal's row holds only what its level adds to the one before. */
function sixRow(place: number, level: number): RowSource<"honorskill_fundamental"> {
  // `place` counts from 1, the array from 0.
  const { rating, topic, picture } = SIX_MEDALS[place - 1];
  const grades: Grade[] = ["bronze", "silver", "gold"];
  // `BASIC_LEVELS` must be divisible by the three grades, or `CostNum1` becomes a fraction at some
  // levels and `completeRow` refuses the row. If there were 30 levels, each grade would span 10:
  // level 10 would cost 11 bronze, and level 11 would start again with 2 silver.
  const levelsPerGrade = BASIC_LEVELS / grades.length;
  // The weights of the mix are dropped here, so each attribute in it gains the same quarter of a
  // point.
  const columns = mixEntries(RATING_MIXES[rating] ?? {}).flatMap(([attribute], index) => [
    [`AddAttributeID${index + 1}`, attribute],
    [`AddAttributeID${index + 1}Para`, STEP.six],
  ]);
  // The third cost begins with the second grade. Below that, `false` is spread, which adds
  // nothing.
  return {
    Id: sixMedalId(place, level),
    Place: place,
    SkillLV: level,
    FrontSkillID: level > 1 ? sixMedalId(place, level - 1) : 0,
    ...Object.fromEntries(columns),
    CostType1: Cost.EXP_MEDAL,
    CostSubType1: material(rating, grades[Math.ceil(level / levelsPerGrade) - 1]),
    CostNum1: 2 + ((level - 1) % levelsPerGrade),
    CostType2: Cost.MONEY,
    CostNum2: 2000 * level,
    ...(level > levelsPerGrade && { CostType3: Cost.SKILL_MONEY, CostNum3: 20 * level }),
    SkillIcon: picture,
    SkillKey: `medal_six_${topic}`,
    SkillDetailsKey: `medal_six_effect_${topic}`,
  };
}

/**
 * Returns neither an `Id` nor a `SlotKey`: the caller adds the key, and `numbered` the id.
 */
function slot(UnlockLevel: number, gold: number, diamonds: number): RowSource<"honorslot"> {
  return {
    UnlockLevel,
    UnlockType1: Cost.MONEY,
    UnlockPara1: gold,
    UnlockType2: Cost.DIAMOND,
    UnlockPara2: diamonds,
  };
}

export default tables({
  honorskill: SKILL_MEDALS.flatMap((medal) => skillLevels.map((level) => skillRow(medal, level))),
  honorskilllevelup: numbered(skillLevels.map(skillPrices)),
  honorskillspec: numbered(
    SKILL_MEDALS.filter(({ aura }) => aura).map(({ type }) => ({
      SpecialSkillID: FIRST_SPECIAL_SKILL + type,
      SpecialSkillNameKey: `medal_name${type}`,
      IsAura: 1,
    })),
  ),
  honorskill_potentialcost: SKILL_MEDALS.flatMap(({ type, rating }) =>
    rating ? skillLevels.map((level) => potentialPrice(type, rating, level)) : [],
  ),
  // Half price up to a potential of 45, and the full price from 95.
  honorskill_potentialpara: range(1, TOP_POINTS).map((points) => ({
    Id: points,
    Para: clamp(points + 5, 50, 100),
  })),
  honorskill_fundamental: SIX_MEDALS.flatMap((_, index) =>
    basicLevels.map((level) => sixRow(index + 1, level)),
  ),
  honorskill_fundamentallevelup: basicLevels.map((level) => ({
    ID: basicMedalId(level),
    Level: level,
    UpgradeLevel: level < BASIC_LEVELS ? level + 1 : 0,
    AttributePlus: STEP.basic,
    SkillIcon: "honorskill_4_07",
    SkillKey: "Honorskill_Honorname_fundamental",
    SkillDetailsKey: "medal_basic_story",
    SkillLevelColor: GRADE_COLORS[gradeOf(level, BASIC_LEVELS) - 1],
  })),
  honorslot: numbered([
    { ...slot(1, 20_000, 10), SlotKey: "medal_slot_skill" },
    { ...slot(3, 80_000, 100), SlotKey: "medal_slot_skill" },
    { ...slot(6, 200_000, 300), SlotKey: "medal_slot_aura" },
    // What a medal has added to a player's potential cannot be taken back.
    { ...slot(9, 400_000, 500), SlotKey: "medal_slot_potential", IsForget: 1 },
  ]),
});
