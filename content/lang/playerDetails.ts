/*
 * Words the pages about a single player: his ability, medals, history and contract, along with his
 * jersey number, the treatment of an injury, and the conditions for selling or releasing him. Many
 * entries explain why an action is refused and what would allow it, such as adding a player to a
 * roster that is at its lower limit. Ages, waiting times and prices stay placeholders, so the
 * limits themselves are set elsewhere.
 */
import { texts } from "../define";

/**
 * Selling and releasing have parallel sets of refusals: during or just before a game, with a
 * roster at its minimum, and soon after the player's arrival. A change to one set usually needs
 * the same change in the other. Watch the units: {0} is minutes in the refusals around a game but
 * hours in those for a new arrival. The jersey range of 0 to 99 is written into both languages, so
 * changing the limit means editing the text as well. In common_player_salary_tip, {0} is the
 * present salary and {1} the next one.
 */
export default texts({
  player_details_tab_attribute: ["Ability", "能力"],
  player_details_tab_honor: ["Medals", "徽章"],
  Player_history_tap: ["History", "履历"],
  player_details_tab_contract: ["Contract", "合同"],
  player_details_missing: ["This player has left the league.", "该球员已离开联盟。"],
  player_details_position: ["Position", "位置"],
  common_player_team: ["Club", "球队"],
  common_player_salary: ["Salary", "薪资"],
  common_player_height: ["Height", "身高"],
  common_player_BMI: ["BMI", "BMI"],

  player_age_desc: ["Days until he is a year older: [b]{0}[/b]", "[b]{0}[/b]天后长一岁。"],
  player_age_retire_tip: [
    "At {0}, he may retire at the end of any season.",
    "他已{0}岁，每个赛季结束时都可能退役。",
  ],
  player_age_show: ["He can be traded once he turns {0}.", "年满{0}岁后方可交易。"],
  common_player_salary_tip: [
    "He earns [b]{0}[/b] now. At his current rating, his next salary will be [b]{1}[/b].",
    "当前薪资为[b]{0}[/b]。按目前的总评，下次将调整为[b]{1}[/b]。",
  ],

  transfer_get_player: ["New signing", "新球员加盟"],
  training_morestar: ["A new star", "球员升星"],
  player_tip_continue: ["Tap to continue", "点击继续"],
  player_tip_lineup: [
    "Check that he is in your lineup.\nTap to continue",
    "别忘了把他排进阵容。\n点击继续",
  ],

  Custom_number_title: ["Jersey number", "球衣号码"],
  Custom_number_current_number: ["His number", "当前号码"],
  Custom_number_tip: [
    "Choose any number from 0 to 99 that no teammate wears.",
    "可选择0至99之间队友未使用的号码。",
  ],
  gaming_tip13: ["Max", "最大"],
  Supporter_not_buy: ["This is for members only.", "仅限会员使用。"],
  Supporter_not_buy_button: ["Members only", "会员专享"],

  Game_Shape_injury_accelerate: ["Speed up recovery", "加速康复"],
  Game_Shape_injury_accelerate_confirm: [
    "Spend [b]{0}[/b] diamonds on treatment?\nDays saved: [b]{1}",
    "花费[b]{0}[/b]钻石，提前[b]{1}[/b]天康复？",
  ],
  common_countdown7: ["{0}d", "{0}天"],
  Injury_recover_day: ["Back sooner by", "缩短天数"],
  Injury_recover_cost: ["Cost of treatment", "治疗费用"],
  Injury_recover_finish1: [
    "The treatment has helped. {0} will be back within {1}d.",
    "治疗见效，{0}将在{1}天内康复。",
  ],
  Injury_recover_finish2: [
    "{0} is ready to play again! Check that he is in your lineup.",
    "{0}已痊愈，可以重返赛场！\n记得看看他在不在阵容里。",
  ],

  Hall_of_fame_retired_time: ["Retired: {0}", "退役时间：{0}"],
  player_details_contract_button_sell: ["Sell", "出售"],
  player_details_contract_sell_description1: [
    "Put him up for auction. The highest bid, less tax, goes to the club.",
    "将他挂牌竞拍，成交价扣税后归球队所有。",
  ],
  player_details_contract_sell_description2: [
    "The roster can't lose another player. Add one to it before you sell him.",
    "比赛名单人数已达下限，请先补充一名球员，再出售他。",
  ],
  player_details_contract_sell_description3: [
    "Nobody can be sold during a game, or in the {0} minutes before it.",
    "开赛前{0}分钟内和比赛期间无法出售球员。",
  ],
  player_details_contract_sell_description5: [
    "He just arrived, and can be sold in {0}h.",
    "该球员刚刚加盟，{0}小时后方可出售。",
  ],
  Dismissal_button: ["Release", "解雇"],
  Dissmisal_tips_in_game: [
    "Nobody can be released during a game, or in the {0} minutes before it.",
    "开赛前{0}分钟内和比赛期间无法解雇球员。",
  ],
  Dismissal_tips_no_enough_player: [
    "The roster can't lose another player. Add one to it before you release him.",
    "比赛名单人数已达下限，请先补充一名球员，再解雇他。",
  ],
  Dismissal_tips_no_enough_time: [
    "He just arrived, and can be released in {0}h.",
    "该球员刚刚加盟，{0}小时后方可解雇。",
  ],
  Dismissal_tips_ok_to_dismiss: [
    "He leaves for good. The club gets no fee.",
    "他将永久离队，球队不会获得转会费。",
  ],
});
