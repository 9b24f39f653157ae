/*
 * Supplies the English and Chinese wording for special offers, the growth fund, match predictions
 * and the seven-day login. Most pairs are written out, but three groups are computed as the module
 * loads: the fund's levels from the league names, the day labels from a range, and the gift
 * players' names from `LOGIN_PLAYERS`. A league renamed in the facts therefore changes its label
 * here too.
 */
import { texts } from "../define";
import { giftPlayerKey, LOGIN_PLAYERS } from "../facts/giftPlayers";
import { LEAGUE_NAMES } from "../facts/leagues";
import { TOP_LEAGUE_LEVEL } from "../facts/season";
import { numberedTexts, range } from "../tables/lib/tables";

/**
 * The fund's list stops at `TOP_LEAGUE_LEVEL` names. Index 0 reads "On purchase" in place of the
 * first league's name, and index 1 is the first to read "Reach the …". The login's length is
 * written in its title, in "Activity_login_tips1" and in `range(1, 7)`, and its banner says two
 * players whatever `LOGIN_PLAYERS` holds, so these have to be changed together. The players are
 * spread last, so their entries win over an equal key above.
 */
export default texts({
  // Gift bags
  recharge_diamond_first_recharge: ["New club offer", "新手特惠"],
  noob_package_button: ["Buy", "购买"],
  noob_package_time: ["Offer ends in", "剩余时间"],
  semester_package_title: ["Season offer", "赛季礼包"],
  semester_package_button: ["Buy", "购买"],
  // The membership's banner puts its time directly after this.
  semester_package_time: ["Ends in ", "剩余时间 "],
  noob_package_explain: [
    "A young talent for your squad, with the gold and diamonds to build around him. One per club.",
    "赢在起跑线：一名潜力新秀，外加建队金币和钻石。\n每支球队限购一次。",
  ],
  noob_package_explain2: [
    "A ready-made starter joins your squad, with gold and diamonds. One per club.",
    "一名即战力首发加盟，另有金币和钻石。每支球队限购一次。",
  ],
  noob_package_explain3: [
    "A future star joins your squad, with gold and diamonds. One per club.",
    "一名未来之星加盟，另有金币和钻石。每支球队限购一次。",
  ],
  semester_package_talent_title: ["Pick your prospect", "新秀五选一"],
  semester_package_talent_desc: [
    "Five prospects, one at each position. Choose the one who joins you for [b]{0}[/b].",
    "五个位置，五名新秀。\n只需[b]{0}[/b]，任选一名加盟球队。",
  ],

  // The growth fund
  Activity_growth_funds_title: ["Growth fund", "成长基金"],
  Activity_growth_funds_banner1: ["A payout at every league level", "每升一级联赛，返还一次"],
  Activity_growth_funds_banner2: ["View", "查看"],
  Activity_growth_funds_banner3: ["Buy once, earn as you climb", "一次购买，步步返钻"],
  Activity_growth_funds_pitch: [
    "Get diamonds for every league your club reaches or has already reached.",
    "球队每达到一个联赛等级，即可领取一次钻石。已达到的等级同样可以领取。",
  ],
  Activity_growth_funds_buy1: ["Buy", "购买"],
  Activity_growth_funds_buy2: ["You own the fund", "已购买成长基金"],
  Activity_growth_funds_buy3: ["Claimed", "已领取"],
  Activity_growth_funds_button_tip: ["Each level pays once.", "每个等级仅可领取一次。"],
  ...numberedTexts(
    "Activity_growth_funds_button",
    LEAGUE_NAMES.slice(0, TOP_LEAGUE_LEVEL).map(([english, chinese], index) =>
      index === 0 ? ["On purchase", "购买即得"] : [`Reach the ${english}`, `升入${chinese}`],
    ),
  ),

  gaming_banner: [
    "Pick the winners and take your share of the pool.",
    "猜中比赛胜负，瓜分奖池金币。",
  ],

  // The seven-day login
  Activity_login_title: ["Seven days of gifts", "七日登录"],
  Activity_login_banner: ["Two of them are players", "其中包括两名球员"],
  Activity_login_tips1: [
    "A gift every day you play, seven in all.",
    "累计登录七天，每天领取一份好礼。",
  ],
  Activity_login_tips2: ["Next gift in [FFC233]", "距离下一份礼物：[FFC233]"],
  Activity_login_days: ["{0}d membership", "{0}天会员"],
  news_button_got_bonus: ["Claimed", "已领取"],
  ...numberedTexts(
    "Activity_login_day",
    range(1, 7).map((day) => [`Day ${day}`, `第${day}天`]),
  ),
  ...Object.fromEntries(LOGIN_PLAYERS.map(({ id, name }) => [giftPlayerKey(id), name])),
});
