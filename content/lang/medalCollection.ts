/*
 * Builds the names, stories and effects of the medals from the shared medal facts, then adds a few
 * fixed texts for the basic medal and the slots. Skill medals and the six attribute medals are
 * each flattened into key and text entries, which the export turns into one object. Attribute
 * names come from the shared table, so a renamed attribute changes in all the generated texts at
 * once.
 */
import { type Translations, texts } from "../define";
import { ATTRIBUTE_NAMES } from "../facts/attributeNames";
import { AURA_STEP, SIX_MEDALS, SKILL_LEVELS, SKILL_MEDALS, skillMedalId } from "../facts/medals";
import type { AttributeName } from "../facts/ratings";
import { range } from "../tables/lib/tables";

type Entry = [key: string, text: Translations];

/**
 * Gives the key of the potential medal's name for each rating. These keys follow no pattern that
 * could be built from the rating, so a rating added to SIX_MEDALS needs its own line here.
 */
const POTENTIAL_NAMES = {
  OutsideScoring: "Honorskill_Honorname32",
  OutsideDefense: "Honorskill_Honorname33",
  InsideScoring: "Honorskill_Honorname34",
  InsideDefense: "Honorskill_Honorname35",
  Playmaking: "Honorskill_Honorname36",
  Rebounding2: "Honorskill_Honorname37",
};

/**
 * An attribute without an entry in the table shows its raw identifier in both languages instead of
 * failing.
 */
const nameOf = (attribute: AttributeName) =>
  ATTRIBUTE_NAMES.get(attribute)?.name ?? [attribute, attribute];

/**
 * Makes one text per level of an aura, with the points already worked out, so these strings have
 * no placeholder to fill.
 */
function auraEffects(type: number, attribute: AttributeName): Entry[] {
  const [english, chinese] = nameOf(attribute);
  return range(1, SKILL_LEVELS).map((level) => {
    // AURA_STEP counts in hundredths of a point. A step of 50, for example, would give 50 * 3 /
    // 100 = 1.5 points at level 3.
    const points = (AURA_STEP * level) / 100;
    // Only the first letter is lowered, because the name now follows "Team"; capitals further on
    // in the name survive. The name must not be empty, or english[0] has no letter to lower.
    return [
      `medal_aura${skillMedalId(type, level)}`,
      [
        `Team ${english[0].toLowerCase()}${english.slice(1)} +${points}`,
        `全队${chinese}+${points}`,
      ],
    ];
  });
}

/**
 * A medal without an aura adds just its name and story; the empty array disappears in the
 * flattening.
 */
const skillTexts = SKILL_MEDALS.flatMap(({ type, name, story, aura }): Entry[] => [
  [`medal_name${type}`, name],
  [`medal_story${type}`, story],
  ...(aura ? auraEffects(type, aura) : []),
]);

/**
 * Unlike the aura texts, the effects here keep {0} for the bonus, so one string serves every
 * level.
 */
const ratingTexts = SIX_MEDALS.flatMap(({ rating, topic }): Entry[] => {
  const [english, chinese] = nameOf(rating);
  // Some keys use the topic and others the rating. The two are separate fields and can't be
  // swapped.
  return [
    [`medal_six_${topic}`, [english, chinese]],
    [`medal_six_effect_${topic}`, [`${english} +{0}`, `${chinese}+{0}`]],
    [
      `Honorskill_Honordetails_${topic}_desc`,
      [
        `Raises all his ${english.toLowerCase()} skills. Upgraded with experience medals.`,
        `提升${chinese}的各项能力，消耗奖牌升级。`,
      ],
    ],
    [POTENTIAL_NAMES[rating], [`${english} potential`, `${chinese}潜力`]],
    [`medal_potential_${rating}`, [`${english} potential +{0}`, `${chinese}潜力+{0}`]],
  ];
});

/**
 * The generated entries come first, so a text written out below would replace a generated one with
 * the same key. Honorskill_common joins its parts with a no-break space in English to keep them on
 * one line.
 */
export default texts({
  ...Object.fromEntries([...skillTexts, ...ratingTexts]),
  Honorskill_Honorname_fundamental: ["Basic medal", "基础徽章"],
  medal_basic_story: [
    "Raises every attribute and opens the skill slots. It advances once all six attribute medals are above it.",
    "提升全部属性并开启技能槽。六枚属性徽章的等级都超过它时即可进阶。",
  ],
  Honorskill_Honordetails_fundamental_tip: ["All attributes +{0}", "全部属性+{0}"],
  Honorskill_common: ["{0}\u00a0{1}  ", "{0}{1}  "],
  medal_slot_skill: ["Skill slot", "技能槽"],
  medal_slot_aura: ["Skill or aura", "技能/光环槽"],
  medal_slot_potential: ["Potential slot", "潜力槽"],
});
