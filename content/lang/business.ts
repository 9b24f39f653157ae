/*
 * Supplies the wording for sending players out on business activities: the offers, the daily time
 * and refresh limits, the selection of players and the results. The names and descriptions of the
 * offers are not written here but taken from BUSINESS_OFFERS through numberedTexts, while the
 * other texts are English and Chinese pairs in place. A new offer therefore belongs in that list,
 * and its two texts follow from there.
 */
import { texts } from "../define";
import { BUSINESS_OFFERS } from "../facts/businessOffers";
import { numberedTexts } from "../tables/lib/tables";

/**
 * Both spreads walk the same list in the same order, so an offer's name and description hold the
 * same position, and reordering the list moves both. They come first, which means that a key
 * written out below would replace a generated one of the same name. Slots keep their meaning
 * across the two languages: in commercial_not_enough_player, {0} is the number needed and {1} the
 * number free, so 5 and 3 give "This offer needs 5 players, and you have 3 free." In
 * commercial_tip they are the gold, the skill and the time away.
 */
export default texts({
  ...numberedTexts(
    "commercial_name",
    BUSINESS_OFFERS.map(({ name }) => name),
  ),
  ...numberedTexts(
    "commercial_desc",
    BUSINESS_OFFERS.map(({ about }) => about),
  ),

  commercial_tab: ["Business", "商业活动"],
  commercial_key_attribute: ["Key skill: ", "关键属性："],
  commercial_number: ["Players: ", "所需人数："],
  commercial_send: ["Send", "派遣"],
  commercial_running: ["Back in", "距离归队"],
  commercial_no_offers: ["Nobody has made an offer yet.", "暂时没有商业邀约。"],
  commercial_remain_time: ["Business time left today:", "今日剩余活动时间"],
  commercial_refresh_time: ["More business time in", "距离活动时间恢复"],
  commercial_button_refresh: ["New offers ", "刷新 "],
  commercial_button_do_not_bother_me: ["Don't ask", "不再提示"],
  commercial_refresh_confirm: [
    "Replace the offers you haven't taken? This uses one of today's refreshes.",
    "要更换尚未接受的邀约吗？这会用掉今天的一次刷新机会。",
  ],
  commercial_time_is_up: ["Today's business time is used up.", "今天的活动时间已经用完。"],
  commercial_not_enough_player: [
    "This offer needs {0} players, and you have {1} free.",
    "该活动需要{0}名球员，目前只有{1}名空闲。",
  ],
  commercial_notice_no_time: [
    "Today's business time is used up. It comes back at {0}.",
    "今天的活动时间已经用完，将于{0}恢复。",
  ],
  commercial_notice_no_mission: [
    "You have taken every offer, so there is none to replace.",
    "所有活动都在进行中，没有可以刷新的邀约。",
  ],
  commercial_notice_no_refresh_time: [
    "You have no refreshes left today. They come back at {0}.",
    "今天的刷新次数已经用完，将于{0}恢复。",
  ],

  commercial_select_title: ["Select players", "选择球员"],
  commercial_select_time: ["Minutes", "时长(分)"],
  commercial_select_money: ["Gold/min", "金币/分"],
  commercial_select_count: ["{0} of {1} selected", "已选 {0}/{1}"],
  commercial_select_earnings: ["Earnings", "预计收入"],
  commercial_select_duration: ["Time needed", "预计用时"],
  commercial_tip: [
    "This earns #pUI/main/IconMoneyp#[b]{0}[/b]. Skill improved: {1}. Back in [b]{2}[/b], with no games missed. Send now?",
    "可获得#pUI/main/IconMoneyp#[b]{0}[/b]，并提升{1}属性。\n球员[b]{2}[/b]后归队，不耽误比赛。\n确定派遣吗？",
  ],
  commercial_result: [
    "[b]{0}[/b] brings in #pUI/main/IconMoneyp#[b]{1}[/b].",
    "[b]{0}[/b]带来了#pUI/main/IconMoneyp#[b]{1}[/b]的收入。",
  ],
  commercial_upgrade1: [
    "Word is getting around: better offers will come. Run {0} more activities to level up again.",
    "球队的名气更大了，将会收到更好的邀约。再完成{0}次活动即可再次升级。",
  ],
  commercial_upgrade2: [
    "Your club is the talk of the town: the very best offers now come to you.",
    "球队已经家喻户晓，最好的邀约都会找上门来。",
  ],
});
