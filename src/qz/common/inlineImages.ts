import { EIcon } from "../../game/GameEnum";

const MEDAL_EXP = "UI/main/IconMedalExp_";
const ICONS = new Map<string, string>([
  ["UI/main/IconMoney", EIcon.Gold],
  ["UI/main/IconPhysicalStrength", EIcon.Physical],
  ["UI/main/IconDiamond", EIcon.Diamond],
  ["UI/main/IconSkillMoney", EIcon.SkillMoney],
]);

/** The markup that shows the icon of a currency, or of energy, in a rich text. */
export const INLINE_ICON = {
  gold: "#pUI/main/IconMoneyp#",
  diamond: "#pUI/main/IconDiamondp#",
  skillMoney: "#pUI/main/IconSkillMoneyp#",
  energy: "#pUI/main/IconPhysicalStrengthp#",
} as const;

/** The image that a rich text shows for "#p" + name + "p#". */
export function inlineImagePath(name: string): string {
  if (!name.startsWith(MEDAL_EXP)) return ICONS.get(name) ?? name;
  return `ui/honorskill/honorskillexp_${Number(name.slice(MEDAL_EXP.length)) || 0}.png`;
}
