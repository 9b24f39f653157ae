/*
 * Words the screens where a player's medals are learned, upgraded, advanced and forgotten, along
 * with the catalogue and the exchange that sells what they cost. The groups follow those screens,
 * from the tab through the catalogue and the single medal to the upgrade and the purchase. Several
 * buttons share a wording but have their own keys, such as the two for "Learn", so changing one
 * leaves the other as it was.
 */
import { texts } from "../define";

/**
 * Honorskill_one_click_success has no {0}: gold is {1} and skill money is {2}. Renumbering them
 * from zero would show the wrong amounts. In Honorskill_not_enough_potential_tip the code in
 * brackets sets a colour and [-] ends it, so both must stay around the text; with 80 as {1}, the
 * English ends in "80+", meaning at least 80. The warnings before forgetting a medal matter
 * because its levels are lost without a refund. Honorskill_Buy_Tips1 splits the remaining time
 * into days and two clock parts, which must be passed in that order.
 */
export default texts({
  // The tab
  ArenaLevel: ["Lv. {0}", "{0}级"],
  Honorskill_Main_Button1: ["Learn", "学习"],
  Honorskill_Main_Button2: ["All medals", "徽章图鉴"],
  Honorskill_Main_Button3: ["Upgrade", "升级"],
  Honorskill_Main_Button4: ["Advance", "进阶"],
  Honorskill_Main_Button5: ["Max level", "已满级"],
  medal_slot_unlock: ["Unlock", "解锁"],
  Honorskill_Main_unlock_tip1: ["Unlock this slot for {0}?", "花费{0}解锁该徽章槽？"],
  Honorskill_one_click_button: ["Upgrade all", "一键升级"],
  Honorskill_one_click_hint: [
    "Raise his attribute medals and his basic medal as far as you can afford? This can use up your experience medals, gold and skill money.",
    "尽可能提升他的属性徽章和基础徽章？这可能用完你的奖牌、金币和技能币。",
  ],
  Honorskill_one_click_success: [
    "His medals are as high as you can afford.\nThat took #pUI/main/IconMoneyp# [b]{1}[/b] and #pUI/main/IconSkillMoneyp# [b]{2}[/b].",
    "一键升级完成，\n共花费 #pUI/main/IconMoneyp# [b]{1}[/b] 和 #pUI/main/IconSkillMoneyp# [b]{2}[/b]。",
  ],
  Honor_success_unlock_fundamental: [
    "He has learned the basic medal! His attribute medals can now be upgraded.",
    "基础徽章学习成功！现在可以升级属性徽章了。",
  ],
  Honor_success_fundamental_promoted: [
    "The basic medal has advanced! All attributes +{0}.",
    "基础徽章进阶成功！全部属性+{0}。",
  ],

  // The catalogue
  Honorskill_Illustration_tab1: ["Offense", "进攻"],
  Honorskill_Illustration_tab2: ["Defense", "防守"],
  Honorskill_Illustration_tab3: ["Physical", "身体"],
  Honorskill_Illustration_tab4: ["Potential", "潜力"],
  Honorskill_Illustration_Button1: ["Details", "详情"],
  Honorskill_Main_Update_Button3: ["Learned", "已学习"],
  Honorskill_button_not_enough_potential: ["Unsuited", "潜力不足"],
  Honorskill_not_enough_potential_tip: ["[D93A3A]{0}: {1}+[-]", "[D93A3A]{0}需达到{1}[-]"],
  Honor_not_correct_slot: ["Wrong slot", "槽位不符"],

  // One medal
  medal_details_title: ["Medal", "徽章详情"],
  Honorskill_current_level: ["[b]Level {0}[/b]\n{1}", "[b]当前{0}级[/b]\n{1}"],
  Honorskill_Illustration_Details_Button1: ["Learn", "学习"],
  Honorskill_Illustration_Details_Button2: ["Learned", "已学习"],
  Honorskill_Illustration_Details_Button3: ["Forget", "遗忘"],
  Honorskill_Illustration_Details_Button4: ["Not learned", "未学习"],
  Honorskill_Main_Tips6: ["He has learned the medal!", "徽章学习成功！"],
  Honorskill_Forgetskill_Tips1: [
    "Its levels are lost, and nothing is refunded.",
    "徽章等级将清零，已消耗的资源不会返还。",
  ],
  Honorskill_Forgetskill_Tips2: ["Forget this medal and free its slot?", "遗忘该徽章并空出槽位？"],
  Honorskill_Forgetskill_Tips3: ["The medal is forgotten.", "徽章已遗忘。"],

  // Upgrades
  medal_upgrade_title: ["Upgrade medal", "升级徽章"],
  Honorskill_Main_Tips3: ["The medal has gone up a level!", "徽章升级成功！"],
  Honorskill_Main_Tips4: ["The medal has advanced to a new grade!", "徽章进阶成功，品质提升！"],
  Honor_success_sub_fundamental_promoted: [
    "The attribute medal has gone up a level!",
    "属性徽章升级成功！",
  ],
  common_insufficient_resource: ["Not enough resources", "资源不足"],
  medal_lack_hint: ["Tap an item to get more.", "点击缺少的资源即可前往获取。"],

  // The exchange
  Honorskill_Buy_Button: ["Buy", "购买"],
  Honorskill_Buy_Title: ["Exchange", "兑换"],
  Honorskill_Buy_Tips1: ["{0}d {1}:{2}", "{0}天{1}:{2}"],
  Honorskill_Buy_Tips4: ["Done. It has been added to your club.", "兑换成功。"],
  skill_money_use: [
    "Skill money pays for medals and their upgrades.",
    "技能币用于学习和升级徽章。",
  ],
  skill_money_renewal: ["Discounts renew in", "折扣刷新倒计时"],
});
