/*
 * Words the two ways to find rookies, the yearly draft and the camps, and then how to part with
 * those nobody wants. The draft texts follow the order of play: scout a prospect, make him a
 * target, rank the targets, read the results. The camp texts cover drawing, the luck that builds
 * up with it and the odds. The highest sales tax is written into the auction question when the
 * module loads, so that text follows the shared constant, while prices and waiting times stay
 * placeholders for the caller to fill.
 */
import { texts } from "../define";
import { HIGHEST_SALES_TAX } from "../facts/season";

/**
 * The odds are two columns matched by line, so camp_tip199_stars and camp_tip199_per need the same
 * number of lines in the same order. The first line covers one half-star step and the others two,
 * which is why 14.3% stands beside 28.6%; rounding makes the sum 100.1%. Luck counts in rounds of
 * ten: draws 1, 5 and 10 carry the promise, and draw 11 counts as the 1st again.
 * Campus_one_click_lv1 to lv7 rise by half a star from 3.5, so lv4 is 5 stars. "Draft in " ends in
 * a space because the time left follows it.
 */
export default texts({
  // The draft
  Draft_condition: ["Action", "操作"],
  Draft_scoutplayer: ["Scout", "考察"],
  Draft_lock: ["Target", "锁定"],
  Draft_unlock: ["Drop", "移除"],
  Draft_unscouted: ["Not scouted", "尚未考察"],
  Draft_target_list_button: ["Target list", "目标名单"],
  Draft_no_targets: ["Scout a prospect, then make him a target.", "先考察新秀，再锁定为目标。"],
  Draft_tip1: [
    "Scout and target prospects. Every club drafts one; the lowest payroll picks first.",
    "考察新秀并锁定目标。选秀日每队选一人，\n薪资总额最低者先选。",
  ],
  Draft_tip2: [
    "You get the first on this list who is still available. Hold a row and drag it to reorder.",
    "选秀时将选走名单上最靠前且未被选中的新秀。\n按住并拖动可调整顺序。",
  ],
  Draft_no_report: [
    "No prospects right now. Draft results come by mail.",
    "暂无新秀名单。选秀结果会通过邮件通知。",
  ],
  Draft_day: ["Draft in ", "距离选秀："],
  Draft_day_overdue: ["The draft is over", "选秀已结束"],
  Draft_goldscout_yes: ["Scout with gold now", "可使用金币考察"],
  Draft_goldscout_wait: ["Scout with gold in {0}", "{0}后可用金币考察"],
  Draft_confirmation_gold: [
    "Scout him for #pUI/main/IconMoneyp# [b]{0}[/b]?",
    "花费 #pUI/main/IconMoneyp# [b]{0}[/b] 考察这名新秀吗？",
  ],
  Draft_confirmation_diamond: [
    "Scout him for #pUI/main/IconDiamondp# [b]{0}[/b]?",
    "花费 #pUI/main/IconDiamondp# [b]{0}[/b] 考察这名新秀吗？",
  ],
  Gold_Notenough_title: ["Not enough gold", "金币不足"],
  Draft_report_title: ["Scouting report", "球探报告"],
  Game_Shape_scouted: [
    "Your scout has seen him play. Each bar shows where he stands, and how far he can go.",
    "球探已考察过这名新秀。能力条显示他的当前水平和潜力上限。",
  ],
  Draft_rank_page_title: ["Draft results", "选秀结果"],
  Draft_rank_title: ["Pick", "顺位"],

  // The camps
  campus_name1: ["Street camp", "街头训练营"],
  campus_desc1: ["Raw talent, up to 6.5 stars", "璞玉待琢，潜力最高6.5星"],
  campus_name2: ["Elite camp", "精英训练营"],
  campus_desc2: ["Top talent, up to 9 stars", "顶尖新秀，潜力最高9星"],
  campus_change: ["Change camp", "切换训练营"],
  campus_pick_one: ["Draw 1", "招募1次"],
  campus_pick_ten: ["Draw 10", "招募10次"],
  campus_promise: ["Next draw", "下次必得"],
  campus_luck: ["Luck", "幸运值"],
  campus_tip: [
    "Every draw here adds 1 to your luck. The 1st, 5th and 10th bring a rookie with at least the potential shown. Then it starts over.",
    "在此每招募一次，幸运值加1。第1、5、10次必得潜力不低于所示星级的新秀，之后重新计数。",
  ],
  campus_xianshi: ["Limited", "限时"],
  campus_featured_until: ["Ends in ", "活动剩余："],
  campus_featured_guards: ["Guards turn up twice as often", "后卫出现概率翻倍"],
  camp_tip199: ["Potential at the street camp", "街头训练营潜力概率"],
  camp_tip199_stars: [
    "3.5 stars\n4 to 4.5 stars\n5 to 5.5 stars\n6 to 6.5 stars",
    "3.5星\n4至4.5星\n5至5.5星\n6至6.5星",
  ],
  camp_tip199_per: ["14.3%\n28.6%\n28.6%\n28.6%", "14.3%\n28.6%\n28.6%\n28.6%"],
  camp_tip699: ["Potential at the elite camp, before luck", "精英训练营潜力概率（不含幸运保底）"],
  camp_tip699_stars: [
    "5.5 stars\n6 to 6.5 stars\n7 to 7.5 stars\n8 to 8.5 stars",
    "5.5星\n6至6.5星\n7至7.5星\n8至8.5星",
  ],
  camp_tip699_per: ["14.3%\n28.6%\n28.6%\n28.6%", "14.3%\n28.6%\n28.6%\n28.6%"],
  Draft_no_report_campus: ["No rookie is waiting for your signature.", "暂无等待签约的新秀。"],
  Draft_no_match_campus: ["None of your rookies fits the filter.", "没有符合筛选条件的新秀。"],
  Draft_campus_confirmation: [
    "Draw for #pUI/main/IconDiamondp# [b]{0}[/b]?",
    "花费 #pUI/main/IconDiamondp# [b]{0}[/b] 进行招募吗？",
  ],

  // Parting with rookies
  Campus_one_click_button: ["Clear out", "一键处理"],
  Campus_one_click_desc: ["Tap a rookie to sign him", "点击新秀即可签约"],
  Campus_one_click_tip: [
    "Select the potential you don't want, then release or sell all those rookies at once.",
    "勾选不需要的潜力档位，\n即可一次放弃或出售这些新秀。",
  ],
  Campus_one_click_lv1: ["3.5 stars", "3.5星"],
  Campus_one_click_lv2: ["4 stars", "4星"],
  Campus_one_click_lv3: ["4.5 stars", "4.5星"],
  Campus_one_click_lv4: ["5 stars", "5星"],
  Campus_one_click_lv5: ["5.5 stars", "5.5星"],
  Campus_one_click_lv6: ["6 stars", "6星"],
  Campus_one_click_lv7: ["6.5 stars", "6.5星"],
  Campus_one_click_dismiss: ["Release", "一键放弃"],
  Campus_one_click_sell: ["Sell", "一键出售"],
  Campus_one_click_sell_confirmation: [
    `Put these rookies up for auction? Up to ${HIGHEST_SALES_TAX}% of the price goes to the league. Those too young to trade stay.`,
    `确定将这些新秀挂牌竞拍吗？成交价最高扣除${HIGHEST_SALES_TAX}%交易税。未到交易年龄的会留下。`,
  ],
  Departure_confirm_text: ["Release this rookie?", "确定放弃这名新秀吗？"],
  Departure_confirm_text1: ["His quality", "球员星级"],
  Departure_confirm_text2: ["You receive", "你将获得"],
  Departure_confirm_alert: ["He won't come back.", "放弃后无法找回。"],
});
