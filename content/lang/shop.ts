/*
 * Words the shop, from the packs and memberships on offer to paying and the thanks afterwards. The
 * messages about a failed check or an unreadable answer leave open whether money was taken,
 * because the client can't tell at that point, and send the buyer to support. The days left to
 * sign a player are written in from the shared constant when the module loads; amounts, prices and
 * product names arrive through placeholders.
 */
import { texts } from "../define";
import { SIGNING_DAYS } from "../facts/season";

/**
 * rechage_tip has no unit, so its {0} must bring one: "60 coins" and "Pile of diamonds" give
 * "Spend 60 coins on Pile of diamonds?". rechage_kolp_tip names the coins itself and takes bare
 * numbers, first what the buyer has, then the cost. recharge_desc leaves its color open, which
 * colors the time that ends the text; words added after {0} would take the color too. The
 * membership terms of 7, 30, 90 and 360 days are fixed text, whereas the thanks take the days from
 * the caller, so a changed term must be edited here by hand.
 */
export default texts({
  recharge_pagetitle: ["Shop", "商店"],
  recharge_diamond_tips: [
    "Diamonds draw rookies and speed up healing and building.\nYour first purchase of each pack is [b]doubled[/b].",
    "钻石可以招募新秀，加速伤病康复和球馆升级。\n每档首次充值均可获得[b]双倍[/b]钻石。",
  ],
  recharge_gold_tips: [
    "Gold pays salaries, signs players and builds your arena.\nThe bigger the pack, the [b]bigger the bonus[/b].",
    "金币用于支付薪资、签约球员和扩建球馆。\n档位越高，[b]赠送越多[/b]。",
  ],
  recharge_first: ["First", "首充"],
  recharge_currency_symbol: ["¥", "¥"],

  // Products
  recharge_diamond_01: ["A few diamonds", "几颗钻石"],
  recharge_diamond_02: ["Pile of diamonds", "一堆钻石"],
  recharge_diamond_03: ["Pouch of diamonds", "一袋钻石"],
  recharge_diamond_04: ["Cup of diamonds", "满杯钻石"],
  recharge_diamond_05: ["Chest of diamonds", "一箱钻石"],
  recharge_gold_01: ["A few coins", "几枚金币"],
  recharge_gold_02: ["Pile of gold", "一堆金币"],
  recharge_gold_03: ["Pouch of gold", "一袋金币"],
  recharge_gold_04: ["Cup of gold", "满杯金币"],
  recharge_gold_05: ["Chest of gold", "一箱金币"],
  recharge_pass_01: ["Bronze membership", "青铜会员卡"],
  recharge_pass_02: ["Silver membership", "白银会员卡"],
  recharge_pass_03: ["Gold membership", "黄金会员卡"],
  recharge_pass_04: ["Legend membership", "传奇会员卡"],
  recharge_novice_gift: ["Starter bundle", "新手礼包"],
  recharge_star_gift: ["Star bundle", "球星礼包"],
  recharge_talent_gift: ["Talent bundle", "新秀礼包"],
  recharge_fund: ["Growth fund", "成长基金"],

  // The membership
  Activity_supporter: ["Membership", "会员"],
  supporter_pitch: ["Run your club your own way.", "解锁专属特权，打造你的球队。"],
  recharge_desc: ["Yours for another [FFC233]{0}", "会员剩余时间：[FFC233]{0}"],
  Activity_supporter_word1: ["More training slots", "更多训练位"],
  Activity_supporter_word2: ["Your own jersey", "定制球衣"],
  Activity_supporter_word3: ["Court styles", "球场样式"],
  Activity_supporter_word4: ["Preset lineups", "预设阵容"],
  Activity_supporter_rank1_detiles: ["7 days", "7天"],
  Activity_supporter_rank2_detiles: ["30 days", "30天"],
  Activity_supporter_rank3_detiles: ["90 days", "90天"],
  Activity_supporter_rank4_detiles: ["360 days", "360天"],

  // Paying
  rechage_kolp_num: ["{0} coins", "{0}平台币"],
  rechage_tip: ["Spend {0} on {1}?", "确定花费{0}购买{1}吗？"],
  rechage_kolp_tip: [
    "You have {0} coins, and this costs {1}. Get more coins first.",
    "你现有{0}平台币，本次购买需要{1}平台币，请先充值。",
  ],
  h5_ios_rechage_tip: ["Purchases are not available on iOS here.", "iOS设备暂不支持充值。"],
  Recharge_failed_notice2: [
    "The purchase could not be verified. If you were charged, please contact support.",
    "订单验证失败。如已扣款，请联系客服。",
  ],
  recharge_unreadable_reply: [
    "The store's answer could not be read. If you were charged, please contact support.",
    "无法读取商店返回的结果。如已扣款，请联系客服。",
  ],

  recharge_by_mail: [
    "Once your payment is confirmed, what you bought comes by mail.",
    "付款确认后，所购物品将通过邮件发放。",
  ],

  // What has been bought
  exchange_gold_success_tips2: [
    "Thank you! {0} days have been added to your membership.",
    "购买成功！会员时间已增加{0}天。",
  ],
  semester_package_news_fullroster: [
    `Your squad is full. Sign your new player on the market's Camp tab within ${SIGNING_DAYS} days, or he leaves.`,
    `球队人数已满，新球员在市场的训练营等候。\n请在${SIGNING_DAYS}天内签下他，逾期他将离开。`,
  ],
  Activity_growth_funds_mail: [
    "You have joined the growth fund and received {0} diamonds.",
    "成长基金购买成功，获得{0}钻石。",
  ],
});
