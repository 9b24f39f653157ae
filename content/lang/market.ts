/*
 * Supplies the wording of the transfer market, from the auction lists, filter and bidding to
 * reporting an auction, selling or releasing a player, and hiring coaches. Each key holds a pair,
 * English first and Chinese second, and the whole object goes through texts to become the default
 * export. Nothing in a pair names its language, so swapping the two halves would show players the
 * wrong one. The only value taken from elsewhere is the price a new club pays, which is built into
 * one message when the module loads. Everything else that varies is left as a numbered
 * placeholder.
 */
import { texts } from "../define";
import { FIRST_MARKET_PRICE } from "../facts/season";

/**
 * Both halves of a pair must give {0}, {1} and so on the same meaning, though their order may
 * differ: market_off_tip names the player first in English and later in Chinese. That entry also
 * mixes two mechanisms: the dollar form is replaced at load, while {0} stays in the string for
 * later. player_details_contract_sell_tax leaves its bold tag open and
 * player_details_contract_sell_tax_tip starts by closing it, so the two tags must be changed
 * together. In trainer_effect, {1} is the limit with the coach and {2} the limit without him;
 * trainer_effect_same has no {2}, since the limits are equal.
 */
export default texts({
  // The window and its lists
  transfer_tab_auction: ["Players", "球员"],
  trainer_title: ["Coaches", "教练"],
  Campus_page_title: ["Camp", "训练营"],
  Draft_page_title: ["Draft", "选秀"],
  common_button_confirm: ["OK", "确定"],
  transfer_tab_my_bid: ["My bids", "我的竞拍"],
  transfer_mybiaoji: ["Watch list", "我的关注"],
  transfer_tab_my_player: ["My sales", "我的出售"],
  transfer_title_bid_deadline: ["Ends in", "剩余时间"],
  transfer_title_current_bid: ["Price", "当前价"],
  transfer_player_number: ["{0} for sale", "在售{0}人"],
  transfer_tips_market_closed: ["The market is closed.", "市场已关闭。"],
  transfer_no_match: ["Nobody for sale fits the filter.", "没有符合筛选条件的球员。"],
  transfer_sold_out: [
    "These auctions are over. Open the market again for new ones.",
    "本批竞拍已全部结束，重新打开市场即可查看新球员。",
  ],
  transfer_deadline_end: ["Ended", "已结束"],
  transfer_bid_over: ["This auction is over.", "本场竞拍已结束。"],
  transfer_ycj: ["Bidding", "已出价"],
  transfer_ybj: ["Watching", "已关注"],
  transfer_remove: ["Remove", "移除"],
  transfer_shengyu: ["Your gold", "剩余金币"],
  Sell_myplayer_button2: ["Withdraw", "撤回"],
  Sell_myplayer_tips1: [
    "Take him off the market for #pUI/main/IconDiamondp# [b]{0}[/b]? He won't get back his place in your lineup or in training.",
    "花费#pUI/main/IconDiamondp#[b]{0}[/b]撤回出售？\n他不会自动回到阵容和训练中。",
  ],
  transfermarket_tip: [
    "The time to sign this rookie has run out, so he can't come back.",
    "该新秀的签约期限已过，无法撤回。",
  ],

  // The filter
  transfer_screen: ["Filter", "筛选"],
  transfer_reset: ["Reset", "重置"],
  transfer_min: ["At least", "最低"],
  transfer_max: ["At most", "最高"],
  gaming_minwage: ["Enter a number from {0} to {1}.", "请输入{0}至{1}之间的数字。"],
  ALL: ["All", "全部"],

  // Bidding
  player_details_contract_button_offer: ["Bid", "出价"],
  player_details_contract_button_auto_offer: ["Auto bid", "自动竞拍"],
  player_details_contract_button_auto_offering: ["Auto bid on", "自动竞拍中"],
  player_details_contract_button_auto_offer_tips1: [
    "Setting a max bid costs #pUI/main/IconDiamondp# [b]{0}[/b].",
    "设置上限需花费#pUI/main/IconDiamondp#[b]{0}[/b]。",
  ],
  player_details_contract_button_auto_offer_button1: [
    "OK  #pUI/main/IconDiamondp# {0}",
    "确定  #pUI/main/IconDiamondp# {0}",
  ],
  player_details_contract_bid_calculator_tips: [
    "We set your max bid aside, bid for you in the last {0} minutes and return the rest.",
    "上限金额会先从金币中预留，最后{0}分钟内自动加价，剩余部分退还。",
  ],
  player_details_contract_bid_calculator_ceiling: ["Your max bid", "出价上限"],
  player_details_contract_bid_margin: ["Your next bid", "本次出价"],
  player_details_contract_bid_deadline: ["{0}:{1}:{2}", "{0}:{1}:{2}"],
  player_details_contract_no_offer: ["Nobody has bid yet.", "暂时无人出价。"],
  transfer_deposit: ["Must keep {0}", "须留余额 {0}"],
  transfer_leading: ["Highest bid", "最高出价"],
  transfer_starting: ["Starting price", "起拍价"],
  transfer_outbid: ["You have been outbid", "有人出价更高"],
  transfer_you_lead: ["You are in the lead", "你暂时领先"],
  transfer_biaoji: ["Watch {0}/{1}", "关注 {0}/{1}"],
  transfer_quxiaobj: ["Unwatch {0}/{1}", "取消关注 {0}/{1}"],
  transfer_bjcg: ["Added to your watch list.", "已加入关注。"],
  transfer_quxiaobjcg: ["Taken off your watch list.", "已取消关注。"],
  transfer_bjym: ["Your watch list is full.", "关注列表已满。"],
  transfer_auto_price_tips2: ["Your max bid is below the current price.", "上限低于当前价格。"],
  player_age_retire_tip1: [
    "At {0}, he may retire soon. Bid anyway?",
    "他已{0}岁，可能即将退役。仍要出价吗？",
  ],
  market_off_tip: [
    `Another club has outbid you for {0}! Bid again to win him. As a new club, you pay only ${FIRST_MARKET_PRICE} gold, whatever you bid.`,
    `有球队对{0}出价更高！再次出价即可签下他。你是新手，无论出价多少只收${FIRST_MARKET_PRICE}金币。`,
  ],

  // Reporting an auction
  Report_maintitle: ["Report auction", "举报竞拍"],
  Report_maintips1: [
    "Does this auction look fixed? The league will check it.",
    "这场竞拍存在异常吗？联盟将核查全部出价记录。",
  ],
  Report_button1: ["Report", "举报"],
  Report_tips1: ["You can report again in {0}:{1}.", "{0}:{1}后可再次举报。"],
  Report_tips3: ["Thank you. The league has your report.", "感谢举报，联盟已收到。"],

  // Parting with a player
  player_details_contract_sell_confirmation: ["Put him up for auction?", "确定将他挂牌竞拍吗？"],
  player_details_contract_sell_confirmation_tips: [
    "He leaves your lineups, and his training ends.",
    "他将被移出阵容，训练也会中止。",
  ],
  player_details_contract_sell_confirmation_tips1: [
    "You can't sign this rookie while he is for sale.",
    "挂牌期间无法签下该新秀。",
  ],
  player_details_contract_bid_initial: ["Starting price: {0} [b]{1}", "起拍价：{0} [b]{1}"],
  player_details_contract_sell_tax: ["Sales tax: [b]{0}", "交易税：[b]{0}"],
  player_details_contract_sell_tax_tip: ["[/b] (at its lowest in {0}d)", "[/b]（{0}天后降至最低）"],
  player_details_contract_sell_description: [
    "The league will take him for #pUI/main/IconMoneyp# [b]{0}[/b] at once. Let him go?",
    "联盟愿以#pUI/main/IconMoneyp#[b]{0}[/b]立即买下他。\n确定出售吗？",
  ],
  player_details_contract_sell_description4: [
    "The market is closed until the new season.",
    "市场已关闭，新赛季开始后重新开放。",
  ],
  player_age_not_enough: ["He is too young to be traded.", "该球员年龄太小，暂时无法交易。"],
  Sell_confirm_success: ["On the market now.", "挂牌成功。"],
  Dismissal_confirm_text: [
    "Release him for good? The club gets no fee.",
    "确定解雇他吗？没有转会费，且无法撤销。",
  ],
  Campus_one_click_dismiss_confirmation: [
    "Release these rookies for #pUI/main/IconSkillMoneyp# [b]{0}[/b]?",
    "放弃这些新秀，并获得#pUI/main/IconSkillMoneyp#[b]{0}[/b]？",
  ],
  Campus_one_click_dismiss_warning: ["Released rookies don't come back.", "放弃后无法找回。"],
  Departure_confirm_success: ["Released.", "已放弃。"],
  Dismissal_confirm_success: ["He has left the club.", "该球员已离队。"],
  Draft_sign_button: ["Sign", "签约"],
  Draft_sign_content: ["Sign him by {0}.", "签约期限：{0}。"],
  Draft_timeisup: ["The time to sign him has run out.", "签约期限已过。"],
  Draft_sign_confirmation: ["Add this rookie to your squad?", "确定签下这名新秀吗？"],
  Departure_button: ["Release", "放弃"],
  Departure_tips_ok_to_sell: ["Release him for {0} in skill money.", "放弃他可获得{0}技能币。"],

  // Coaches
  trainer_type: ["Specialty", "类型"],
  trainer_train_level: ["Level", "等级"],
  trainer_mytrainer: ["My staff", "我的教练"],
  trainer_empty: ["No such coach is for sale now.", "当前没有此类教练在售。"],
  trainer_type_colon: ["Specialty: ", "类型："],
  trainer_level_tip: ["Level: ", "等级："],
  trainer_effect: [
    "{0} grows fast up to {1} ({2} without him).",
    "{0}可快速练到{1}，\n没有他则为{2}。",
  ],
  trainer_effect_same: [
    "{0} grows fast up to {1}, as with your own coach.",
    "{0}可快速练到{1}，\n与你的现任教练相同。",
  ],
  trainer_player: ["Career", "球员生涯"],
  trainer_detail: ["He had no great career as a player.", "他没有值得一提的球员生涯。"],
  trainer_contract: ["Contract: ", "合同剩余："],
  trainer_explain: [
    "A coach stays until the season ends, and replaces your coach of the same specialty.",
    "教练签至本赛季结束，并取代同类型的现任教练。",
  ],
  trainer_explain_day: [
    "[b]Best new coaches, by day of the season[/b]\n{0}",
    "[b]赛季各日新上架教练的最高等级[/b]\n{0}",
  ],
  trainer_explain_day2: ["{0}: {1}", "第{0}天：{1}"],
  trainer_tip: [
    "You can bid for one coach of each specialty at a time, and for none below your own coach's level.",
    "同类型教练同时只能竞拍一名，且等级不能低于现任教练。",
  ],
  trainer_timetip: [
    "This auction still has a long way to go, and your gold is tied up while you lead. Bid now?",
    "距离竞拍结束还很久，领先期间金币将被冻结。仍要出价吗？",
  ],
  trainer_gettip: [
    "Your new coach has arrived: [b]{0}, {1}[/b].\nHis contract runs for {2}.",
    "新教练已到任：[b]{0}{1}教练[/b]。\n合同剩余{2}。",
  ],
  news_league_transfer_trainer_tip: ["This coach is no longer for sale.", "该教练已不在售。"],
});
