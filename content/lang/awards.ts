/*
 * Supplies the wording for handing out rewards: a title, an opening line, and short templates that
 * join an icon tag to the amount in {0}, so that 50 gold becomes "#pUI/main/IconMoneyp#50".
 */
import { texts } from "../define";

/**
 * In common_get_medal the slot sits inside the icon's path, so {0} picks the picture and is no
 * amount: 3 gives "#pUI/main/IconMedalExp_3p#". The prefix text opens [b] without closing it, so
 * what is joined after it falls inside the bold.
 */
export default texts({
  common_bonus_get_title: ["Rewards", "获得奖励"],
  common_resource_get_prefix: ["You received\n[b]", "恭喜获得\n[b]"],
  common_get_money: ["#pUI/main/IconMoneyp#{0}", "#pUI/main/IconMoneyp#{0}"],
  common_get_diamond: ["#pUI/main/IconDiamondp#{0}", "#pUI/main/IconDiamondp#{0}"],
  common_get_skillmoney: ["#pUI/main/IconSkillMoneyp#{0}", "#pUI/main/IconSkillMoneyp#{0}"],
  common_get_medal: ["#pUI/main/IconMedalExp_{0}p#", "#pUI/main/IconMedalExp_{0}p#"],
  pve_level_money: ["#pUI/main/IconMoneyp#{0}", "#pUI/main/IconMoneyp#{0}"],
  pve_level_diamond: ["#pUI/main/IconDiamondp#{0}", "#pUI/main/IconDiamondp#{0}"],
  pve_level_honor: ["#pUI/main/IconSkillMoneyp#{0}", "#pUI/main/IconSkillMoneyp#{0}"],
  Gift_Para1: [
    "#pui/main/icon_member.pngp#{0}-day membership",
    "#pui/main/icon_member.pngp#{0}天会员",
  ],
});
