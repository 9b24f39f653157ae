/*
 * Supplies the messages for numbered errors and a few other outcomes, with the code as the end of
 * the key: code 502 is found under error_code_502. The texts are pairs of English and Chinese,
 * grouped by topic and not by number. The table doesn't hold every code, since chapters.ts has
 * 6301, 6302 and 6501 beside the texts for challenges, so look there too before adding one. The
 * largest squad size comes from the season facts, which keeps that message in step with the
 * constant.
 */
import { texts } from "../define";
import { LARGEST_SQUAD } from "../facts/season";

/**
 * The first key needs its quotes because of the minus sign. Several codes share one wording, such
 * as 12606, 12701 and 12901, yet each needs its own key because the code is what selects the text.
 * LARGEST_SQUAD is put into 2806 when the module loads, so with 15 it reads "A squad has 15
 * players at most" and needs no value later. 7806 is the one text here with a slot, and {0} must
 * be filled with the price in diamonds. The keys with zhanken are no plain numbers, and
 * error_code_zhanken10 reports a success.
 */
export default texts({
  "error_code_-1": ["Something went wrong. Please try again.", "出错了，请稍后重试。"],

  // Names, clubs and invitations
  error_code_501: ["You don't have enough diamonds to rename your club.", "钻石不足，无法改名。"],
  error_code_502: ["Another club already has that name.", "该名称已被其他球队使用。"],
  error_code_504: ["No club has that code.", "没有球队使用该邀请码。"],
  error_code_4101: ["That invitation code is not valid.", "邀请码无效。"],
  error_code_15001: ["You can't change your inviter yet.", "暂时无法变更邀请人。"],
  error_code_15002: ["That invitation code is not valid.", "邀请码无效。"],

  // Rewards
  error_code_3501: ["This mail has nothing to claim.", "该邮件没有可领取的奖励。"],
  error_code_5801: ["There is no reward to claim for this.", "当前没有可领取的奖励。"],
  error_code_7701: ["That gift code is not valid.", "礼包码无效。"],
  error_code_7702: ["You have already used that gift code.", "该礼包码已使用过。"],
  error_code_9001: ["Only members can change this.", "仅会员可以修改。"],

  // Real-name rules
  error_code_4207: [
    "This purchase is over the limit for your age.",
    "本次充值超出了你所在年龄段的限额。",
  ],
  error_code_14701: ["Your identity is already verified.", "你已完成实名认证。"],
  error_code_14702: ["That ID number is not valid.", "身份证号码无效。"],
  error_code_14703: ["Enter your full name.", "请输入真实姓名。"],

  // Players and matches
  error_code_1212: ["The roster needs at least eight players.", "比赛名单至少需要八名球员。"],
  error_code_3602: ["Friendlies can't be arranged right now.", "当前无法安排友谊赛。"],
  error_code_3702: ["This club has another game at that time.", "该球队届时已有其他比赛。"],
  error_code_6601: ["He doesn't need that many days to recover.", "他的伤病剩余天数没有这么多。"],
  error_code_6602: ["You don't have enough diamonds for this treatment.", "钻石不足，无法治疗。"],
  error_code_9003: ["A teammate already wears that number.", "该号码已被队友使用。"],
  error_code_10101: ["You don't have enough gold.", "金币不足。"],
  error_code_10102: ["You can't buy more energy today.", "今日体力购买次数已用完。"],
  error_code_10703: ["An injured player can't train.", "受伤球员无法训练。"],
  error_code_30102: ["The replay isn't ready yet.", "比赛回放尚未生成。"],
  error_code_30502: ["The result isn't ready yet.", "比赛结果尚未生成。"],

  // Medals
  error_code_6901: ["He is not on your team.", "该球员不在你的球队中。"],
  error_code_6902: ["There is no such medal slot.", "该徽章槽不存在。"],
  error_code_6903: ["This slot is already unlocked.", "该徽章槽已解锁。"],
  error_code_6904: [
    "He must learn a medal for the previous slot first.",
    "请先在上一个徽章槽中学习徽章。",
  ],
  error_code_6905: ["His basic medal is not high enough.", "基础徽章等级不足。"],
  error_code_7002: ["This medal doesn't fit this slot.", "该徽章无法放入此槽位。"],
  error_code_7003: ["You don't have enough gold.", "金币不足。"],
  error_code_7004: ["You don't have enough diamonds.", "钻石不足。"],
  error_code_7005: ["You don't have enough skill money.", "技能币不足。"],
  error_code_7006: ["You don't have enough experience medals.", "奖牌不足。"],
  error_code_7007: ["He already has a medal of this kind.", "该球员已拥有同类徽章。"],
  error_code_7008: ["The medal can't go to that level now.", "该徽章当前无法升到此等级。"],
  error_code_7009: [
    "An attribute that this medal raises is already at its maximum.",
    "该徽章提升的属性已达上限。",
  ],
  error_code_7010: ["His potential is too low for this medal.", "该球员潜力不足，无法学习此徽章。"],
  error_code_7011: ["There is no medal here that he can forget.", "该槽位没有可遗忘的徽章。"],
  error_code_7101: ["You don't have enough gold.", "金币不足。"],

  // The market
  error_code_2707: [
    "No rookie with the potential you selected can be sold.",
    "没有符合所选潜力且可出售的新秀。",
  ],
  error_code_2801: ["He is no longer for sale.", "该球员已不在售。"],
  error_code_2802: ["You can't bid for your own player.", "不能竞拍自己的球员。"],
  error_code_2803: [
    "Someone has already bid, or your amount isn't above the price.",
    "已有人出价，或你的出价未高于当前价格。",
  ],
  error_code_2804: ["You don't have enough gold for this bid.", "金币不足，无法出价。"],
  error_code_2805: [
    "Too late: this auction has ended, or someone has bid more.",
    "慢了一步：竞拍已结束，或已有人出价更高。",
  ],
  error_code_2806: [
    `A squad has ${LARGEST_SQUAD} players at most, counting those you bid for and those still on sale. Release one, or wait until one is sold.`,
    `球队最多拥有${LARGEST_SQUAD}名球员（含正在竞拍和挂牌中的），请解雇一名球员或等待售出。`,
  ],
  error_code_2807: ["Your bid is already the highest.", "你的出价已是最高。"],
  error_code_2901: [
    "You don't have enough diamonds for automatic bidding.",
    "钻石不足，无法自动竞拍。",
  ],
  error_code_5405: [
    "No rookie with the potential you selected can be released.",
    "没有符合所选潜力且可放弃的新秀。",
  ],
  error_code_5501: ["Not enough diamonds", "钻石不足"],
  error_code_7806: ["Taking him off the market costs {0} diamonds.", "撤回出售需要{0}钻石。"],

  // Friends and unions
  error_code_8004: ["Your friends list is full.", "好友列表已满。"],
  error_code_8301: ["This club is already blocked.", "该球队已在黑名单中。"],
  error_code_8302: ["Your block list is full.", "黑名单已满。"],
  error_code_8401: ["This club is no longer blocked.", "该球队已不在黑名单中。"],
  error_code_zhanken1: ["You can't add your own club as a friend.", "不能添加自己为好友。"],
  error_code_zhanken10: ["Friend removed.", "已删除好友。"],
  error_code_12603: ["Another union already has that name.", "该名称已被其他公会使用。"],
  error_code_12606: ["You are already in a union.", "你已加入公会。"],
  error_code_12701: ["You are already in a union.", "你已加入公会。"],
  error_code_12802: ["You are no longer in this union.", "你已不在该公会中。"],
  error_code_12901: ["You are already in a union.", "你已加入公会。"],
  error_code_12904: ["This union is full.", "该公会人数已满。"],
  error_code_12905: ["Your league is too low for this union.", "你的联赛等级未达到该公会的要求。"],
  error_code_12907: ["This union no longer exists.", "该公会已不存在。"],
  error_code_13002: ["Your position does not allow this.", "你的职位没有此权限。"],
  error_code_13004: ["This application was withdrawn.", "该申请已撤回。"],
  error_code_13005: ["This club has joined another union.", "该球队已加入其他公会。"],
  error_code_13802: ["This invitation has expired.", "该邀请已失效。"],
});
