/*
 * Supplies the wording for the challenge screens: the list of stages, the preview of an opponent,
 * the wait for a result, buying energy, and the item bag. The texts are fixed pairs of English and
 * Chinese, with slots for values such as a stage number, a team's name or an energy cost.
 */
import { texts } from "../define";

/**
 * Some texts are fragments that depend on their place. The English challenge_ap_cost begins with a
 * blank and a dot so that it can follow other text, and the two "Left today" texts end in a blank
 * or a colon because a number comes next. In pve_level_achieve the colour opened by [C2500F] ends
 * at [-], so {0} = 4 and {1} = Hawks give "Stage 4: you beat Hawks" with the name alone coloured.
 */
export default texts({
  challeng_explain1: [
    "Beat a team to meet the next. Get all 3 stars to unlock Sweep: rewards for energy, no game needed.",
    "击败对手即可解锁下一关。\n三星通关后可消耗体力直接扫荡。",
  ],
  pve_locked: ["Locked", "未解锁"],
  pve_level_refresh: ["+1 in {0}", "{0}后恢复1点"],
  pve_level_quick_challenge: ["Sweep", "扫荡"],
  news_jump_level_button: ["View", "查看"],

  pve_enemy: ["Their team", "对手阵容"],
  pve_enemy_tactic: ["Scouting report", "对手战术"],
  pve_enemy_best: ["Best at: [b][222b3a]{0}", "优势：[b][222b3a]{0}"],
  pve_enemy_at: ["Offense: [b][222b3a]{0}", "进攻：[b][222b3a]{0}"],
  pve_enemy_df: ["Defense: [b][222b3a]{0}", "防守：[b][222b3a]{0}"],
  pve_contrast: ["Head to head", "实力对比"],
  pve_contrast_myteam: ["Your club", "我方"],
  pve_changeroster: ["Lineup", "调整阵容"],
  pve_finish: ["Goals", "通关目标"],
  challenge_ap_cost: [" · a win costs {0} energy", "（获胜消耗{0}点体力）"],
  pve_require0: ["No condition", "无条件"],
  pve_reward_taken: ["Claimed", "已领取"],

  challenge_waiting_title: ["Game underway", "比赛进行中"],
  challenge_waiting: [
    "The teams are on the floor.\nThe result is moments away.",
    "双方正在激战，比赛结果即将揭晓。",
  ],
  pve_level_won: ["Stage won", "挑战成功"],
  pve_level_achieve: ["Stage {0}: you beat [C2500F]{1}[-]", "第{0}关：战胜[C2500F]{1}[-]"],

  ap_exchange_use: ["Energy pays for challenges and sweeps.", "体力用于挑战和扫荡关卡。"],
  ap_exchange_tip_supporter: ["Left today, as a member: ", "会员今日剩余次数："],
  ap_exchange_tip_no_supporter: ["Left today (members get more): ", "今日剩余次数（会员更多）："],
  ap_exchange_fail_tip1: ["You can't buy any more energy today.", "今日购买次数已用完。"],

  item_box_name: ["Item bag", "背包"],
  item_box_hint: ["Tap an item to see where it is won.", "点击道具可查看获取途径。"],
  item_details_title: ["Item", "道具详情"],
  item_number_owned: ["You have {0}", "拥有：{0}"],
  item_usage: ["What it's for", "用途"],
  item_obtain_method: ["Where to win it", "获取途径"],
  item_no_source: ["No stage awards this item.", "暂无关卡产出该道具。"],
  item_go: ["Go", "前往"],
});
