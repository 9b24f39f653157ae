/*
 * Supplies short labels about a club's features and state: what unlocks them, reminders, the names
 * of tactics, union positions and entry rules, and the gift mails. They are fixed pairs of English
 * and Chinese, grouped by a shared key prefix whose ending tells the choices apart.
 */
import { texts } from "../define";

/**
 * Attack and defense both have a "Balanced" entry, but the Chinese texts name the side, so the two
 * keys can't share one text. The gift mails pair up by number: gift_mail_title1 heads
 * gift_mail_text1, and the gift's contents fill {0} at the end. In unlock_after_stage the line
 * break is part of the text in both languages.
 */
export default texts({
  unlock_after_mission: ["Unlocks after this mission: {0}", "完成任务后开启：{0}"],
  unlock_after_stage: [
    "Beat {0} in Challenge\nto unlock this",
    "在挑战赛中击败{0}\n即可开启此功能",
  ],

  reminder_NewFriend: ["A friend sent you a message", "好友有新消息"],
  reminder_NewNews: ["You have new mail", "有新邮件"],
  reminder_NewTraining: ["A training slot is free", "训练位有空缺"],
  reminder_NewFriendlyMatch: ["Arrange a friendly", "可以安排友谊赛"],
  reminder_NewDraft: ["Scout the draft class", "去考察新秀"],
  reminder_NewGuessing: ["Betting is open", "竞猜已开启"],
  reminder_NewTransferMarketTraining: ["Visit the rookie camp", "去训练营看看"],

  Tactic_attack_balance: ["Balanced", "均衡进攻"],
  Tactic_attack_outside: ["Perimeter shooting", "外线投射"],
  Tactic_attack_inside: ["Post play", "内线强攻"],
  Tactic_attack_run: ["Run and gun", "跑轰"],
  Tactic_attack_pickroll: ["Pick and roll", "挡拆配合"],
  Tactic_defend_balance: ["Balanced", "均衡防守"],
  Tactic_defend_outside: ["Guard the arc", "扩防外线"],
  Tactic_defend_inside: ["Pack the paint", "收缩内线"],
  Tactic_defend_press: ["Full-court press", "全场紧逼"],
  pickroll_set1: ["Read the defense", "随机应变"],
  pickroll_set2: ["Roll to the rim", "挡拆顺下"],
  pickroll_set3: ["Pop for the shot", "挡拆外弹"],
  pickroll_set4: ["Handler attacks", "持球人强攻"],

  union_position_leader: ["Leader", "会长"],
  union_position_deputy: ["Deputy", "副会长"],
  union_position_member: ["Member", "成员"],
  union_rule_league: ["By league level", "限联赛等级"],
  union_rule_open: ["Open to all", "自由加入"],
  union_rule_invitation: ["By invitation", "仅限邀请"],

  gift_mail_title1: ["Welcome gift", "欢迎礼包"],
  gift_mail_title2: ["A thank-you from the league", "联盟答谢礼包"],
  gift_mail_text1: ["Something to get your club going: {0}", "建队好礼，请收下：{0}"],
  gift_mail_text2: ["Thanks for playing. This is for you: {0}", "感谢你的支持，请收下：{0}"],
});
