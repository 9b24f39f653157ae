/*
 * Gathers the texts that describe a player: attributes, injuries, the medals used as materials,
 * his outlook by stage of career and his feats in the hall of fame. Most are derived from the
 * shared fact tables, and the rest are written out in the export. Numbered lists go through
 * numberedTexts, which receives only a prefix and the list, so the order of a list decides which
 * key a text gets.
 */
import { type Translations, texts } from "../define";
import { ATTRIBUTE_NAMES } from "../facts/attributeNames";
import { INJURIES } from "../facts/injuries";
import { GRADE_NAMES, MATERIALS } from "../facts/materials";
import { SKILL_GROUPS, type SkillGroup } from "../facts/ratings";
import { numberedTexts } from "../tables/lib/tables";

/**
 * A skill missing from the table falls back to its identifier for both languages.
 */
const skillName = (skill: SkillGroup) => ATTRIBUTE_NAMES.get(skill)?.name ?? [skill, skill];

/**
 * Keeps the order of MATERIALS, since these names are numbered by position further down.
 */
const materialNames = MATERIALS.map(({ skill, grade }): Translations => {
  const [english, chinese] = skillName(skill);
  const [gradeEnglish, gradeChinese] = GRADE_NAMES[grade];
  // English lowers the grade because it comes second: "Rebounding" and "Gold" would give
  // "Rebounding gold". Chinese appends the word for medal instead.
  return [`${english} ${gradeEnglish.toLowerCase()}`, `${chinese}${gradeChinese}奖牌`];
});

/**
 * Explains a material by its skill; the four item_usage texts in the export explain it by its
 * grade.
 */
const materialUses = SKILL_GROUPS.map((skill): [string, Translations] => {
  const [english, chinese] = skillName(skill);
  return [
    `item_usage_${skill}`,
    [`Develops a player's ${english.toLowerCase()}.`, `对应能力：${chinese}。`],
  ];
});

/**
 * Attribute names bring their own keys, while the numbered lists depend on position. Inserting an
 * outlook or a feat in the middle would shift the ones after it to other keys; the outlooks run
 * from a beginner to a veteran.
 */
export default texts({
  ...Object.fromEntries([...ATTRIBUTE_NAMES.values()].map(({ key, name }) => [key, name])),
  ...numberedTexts(
    "Injury_name",
    INJURIES.map(({ name }) => name),
  ),

  ...numberedTexts("item_name", materialNames),
  ...Object.fromEntries(materialUses),
  item_usage_bronze: [
    "Pays for the attribute medal's first levels.",
    "用于升级属性徽章（初级阶段）。",
  ],
  item_usage_silver: [
    "Pays for the attribute medal's middle levels.",
    "用于升级属性徽章（中级阶段）。",
  ],
  item_usage_gold: [
    "Pays for the attribute medal's highest levels.",
    "用于升级属性徽章（高级阶段）。",
  ],
  item_usage_master: [
    "Rare: pays only for the medal that raises potential.",
    "稀有材料，仅用于提升潜力的徽章。",
  ],

  ...numberedTexts("player_outlook", [
    ["{0} is just starting out, and every practice pays off.", "{0}初出茅庐，每次训练都有收获。"],
    ["{0} is improving fast. His best years lie ahead.", "{0}进步神速，最好的年华还在后面。"],
    ["{0} is in his prime.", "{0}正值巅峰。"],
    [
      "{0} has lost a step, but reads the game better than ever.",
      "{0}脚步渐慢，但比赛经验愈发老到。",
    ],
    [
      "{0} is a veteran, and any season could be his last.",
      "{0}已是老将，每个赛季都可能是告别之战。",
    ],
  ]),
  ...numberedTexts("hall_of_fame_feat", [
    ["{0}× Most Valuable Player", "{0}次最有价值球员"],
    ["{0}× League Champion", "{0}次联赛冠军"],
    ["{0}× Cup Winner", "{0}次杯赛冠军"],
    ["{0}× All-League Team", "{0}次最佳阵容"],
    ["Seasons at the club: {0}", "效力{0}个赛季"],
    ["Triple-doubles: {0}", "{0}次三双"],
  ]),
});
