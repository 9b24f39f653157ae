/*
 * Words the club's history in English and Chinese: trophies, club records, transfers, career
 * totals, single-game bests and the hall of fame. Most entries are plain pairs, while the five
 * single-game titles are built by best, so that they share one colour markup. Everything then goes
 * through texts into the default export.
 */
import { texts } from "../define";

/** A single-game record's title, which its holder's name follows. */
const best = (english: string, chinese: string) =>
  [`[66738A]${english}:[-] `, `[66738A]${chinese}：[-]`] as const;

/**
 * best("Points", "得分") gives "[66738A]Points:[-] " and "[66738A]得分：[-]". The markup closes before
 * the holder's name, which therefore stays outside it. English ends with a blank to separate the
 * name, whereas the full-width Chinese colon brings its own space. The as const in best keeps the
 * result a fixed pair instead of a string array of any length. In the record transfers {0} is the
 * other club and {1} the player, so "Lions" and "Kim" read "Kim from Lions", though the Chinese
 * sentence puts the club first. hof_tip_candidate opens with a comma or bracket because it
 * continues a text before it.
 */
export default texts({
  Team_history_team_overview: ["Overview", "概况"],
  Team_history_team_stats: ["Records", "球员纪录"],
  Team_history_team_hall_of_fame: ["Hall of fame", "名人堂"],

  Team_history_trophy_room: ["Trophy room", "荣誉室"],
  Team_history_no_trophy: ["The shelf is still empty.", "还没有获得奖杯。"],
  Team_history_win_percentage: ["Winning percentage", "胜率"],
  Team_history_win_percentage_regular: ["Regular season: [b]{0}%[/b]", "常规赛：[b]{0}%[/b]"],
  Team_history_win_percentage_playoffs: ["Playoffs: [b]{0}%[/b]", "季后赛：[b]{0}%[/b]"],
  Team_history_team_record: ["Club records", "球队纪录"],
  Team_history_team_rank: ["Best finish", "最高排名"],
  Team_history_team_win_streak: ["Longest winning streak", "最长连胜"],
  Team_history_team_net_score: ["Biggest winning margin", "最大净胜分"],
  Team_history_team_transfer: ["Signings and sales", "转会记录"],
  Team_history_team_transfer_all: ["Show all", "查看全部"],
  Team_history_team_transfer_in: ["Record signing", "最贵引援"],
  Team_history_team_transfer_out: ["Record sale", "最贵出售"],
  Team_history_team_transfer_in1: ["[b]{1}[/b] from {0}", "从{0}签下[b]{1}[/b]"],
  Team_history_team_transfer_out1: ["[b]{1}[/b] to {0}", "向{0}出售[b]{1}[/b]"],
  Team_history_no_transfer: ["No signings or sales yet.", "球队还没有转会记录。"],

  Team_history_stats_total_appearance: ["Games played", "总出场"],
  Team_history_stats_total_score: ["Points", "总得分"],
  Team_history_stats_total_rebound: ["Rebounds", "总篮板"],
  Team_history_stats_total_assist: ["Assists", "总助攻"],
  Team_history_stats_total_steal: ["Steals", "总抢断"],
  Team_history_stats_total_block: ["Blocks", "总盖帽"],
  Team_history_stats_single_record: ["Best in one game", "单场纪录"],
  Team_history_stats_highest_score: best("Points", "得分"),
  Team_history_stats_highest_rebound: best("Rebounds", "篮板"),
  Team_history_stats_highest_assist: best("Assists", "助攻"),
  Team_history_stats_highest_steal: best("Steals", "抢断"),
  Team_history_stats_highest_block: best("Blocks", "盖帽"),

  Team_history_team_hall_of_fame_number: ["Members: {0}/{1}", "成员：{0}/{1}"],
  Team_history_team_hall_of_fame_list: ["Candidates", "候选名单"],
  Team_history_team_hall_of_fame_in: ["Induct", "选入"],
  Hall_of_fame_empty: [
    "The club's greats are honored here once they retire.",
    "为球队立下功勋的球员，退役后将在此留名。",
  ],
  hof_offical_candidate: ["Retired candidates", "正式候选人"],
  hof_qualified_candidate: ["Qualified", "已获资格"],
  hof_tip_candidate: [", still playing", "（尚未退役）"],
  Hall_of_fame_candidate_rule: [
    "Honors and long service qualify a player. If he retires at your club he becomes a candidate, and you have a limited time to induct him.",
    "获得荣誉或长期效力的球员可获得资格。他在本队退役后即成为正式候选人，你需要在限定时间内决定是否让他入选。",
  ],
  Hall_of_fame_confirmation: [
    "Induct [b]{0}[/b] into the hall of fame?",
    "确定让[b]{0}[/b]入选名人堂？",
  ],
  Hall_of_fame_success: ["[b]{0}[/b] is now in the hall of fame.", "[b]{0}[/b]已入选名人堂。"],
  Hall_delete_notice: ["Remove [b]{0}[/b] from the hall of fame?", "确定将[b]{0}[/b]移出名人堂？"],
  Hall_delete_make_sure: ["He cannot be inducted again.", "移出后将无法再次入选。"],
});
