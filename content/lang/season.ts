/*
 * Gathers the wording for a season of games: the club's own schedule, the league's standings,
 * leaders, history and awards, the cups, and lineups set in advance. Most entries are written out
 * by key, but runs of similar titles go through a helper that gets a key prefix and a list, and
 * the result is spread into the same object. League and cup texts state the rules of play as well
 * as labels, such as four clubs in the playoffs and the next four playing to stay up, so a change
 * to those rules has to be made here too.
 */
import { texts } from "../define";
import { numberedTexts } from "../tables/lib/tables";

/**
 * A numbered run gets just a prefix and a list, so position is what tells its titles apart: one
 * added in the middle would shift those after it. Spread keys share the object with the written
 * ones, and the later of two equal keys wins. The Cup_details_round names halve the field each
 * time: 64 clubs in round 2, 16 in round 4, 8 in round 5, 2 in round 7. Scrimmages_tip3 takes
 * month, day, hour and minute and pads nothing, so 3, 14, 20 and "05" give "From 3/14 20:05",
 * while a plain 5 would give 20:5.
 */
export default texts({
  // The club's schedule
  pagetitle_myschedule: ["Season", "赛季赛程"],
  pagetitle_challenge: ["Challenges", "挑战记录"],
  challenge_button: ["Challenge", "挑战"],
  challenge_no_match: ["No challenge results on this device yet.", "本设备还没有保存挑战记录。"],
  schedule_no_matches: ["No games are scheduled.", "暂无赛程。"],
  schedule_live: ["LIVE", "直播"],
  Scrimmages_tip_arrange: ["Arrange a friendly by {0} {1}", "请在{0} {1}前安排友谊赛"],
  Scrimmages_tip2: ["Friendly day: invitations", "友谊赛日：开放邀约"],
  Scrimmages_tip3: ["From {0}/{1} {2}:{3}", "{0}月{1}日 {2}:{3}起"],
  schedule_mine_waiting_cup_unknowOPP: ["Next cup opponent", "杯赛对手待定"],
  schedule_mine_waiting_cup_waiting: ["TBA", "抽签"],
  training_cycle_timer_buff1: ["Training day in {0}", "距离训练日还有{0}"],
  training_in_progress: ["Training is underway", "训练进行中"],

  // The standings
  team_rank_title: ["Standings", "排名"],
  team_rank_heading_odds: ["+/-", "净胜"],
  player_details_statistics_button_field_goal: ["FG%", "命中率"],
  player_details_statistics_button_3_pointer: ["3P%", "三分%"],
  player_details_statistics_button_free_throw: ["FT%", "罚球%"],
  common_statistics_defensive_rebound: ["DREB", "后板"],
  standings_zone_series: ["Relegation series", "保级赛"],
  standings_zone_safe: ["No relegation", "本级联赛不降级"],
  standings_zone_down: ["Relegated", "直接降级"],
  rank_and_history_tip1: ["The regular season ends in ", "距离常规赛结束还有 "],
  rank_and_history_tip2: ["The regular season is over", "常规赛已结束"],

  // The league's schedule
  match_league_schedule: ["Schedule", "赛程"],
  rank_and_history_playoff: [
    "The top four make the playoffs.\nEach series is best of three.",
    "常规赛前四名进入季后赛。\n每轮系列赛三战两胜。",
  ],
  rank_and_history_knockout: [
    "Teams 5 through 8 play to stay up.\nEach series is best of three, and the loser goes down.",
    "第五至第八名参加保级赛。\n三战两胜，败者降级。",
  ],
  schedule_playoffs_g3_tip1: ["(if needed)", "（如有必要）"],
  Nationalcup_championroad_final: ["Finals", "总决赛"],

  // The leaders
  player_rank_title: ["Leaders", "数据榜"],
  player_rank_key_no_data: [
    "The leaders are listed once the first round has been played.",
    "首轮比赛结束后才会产生数据榜。",
  ],
  ...numberedTexts("player_rank_type", [
    ["MVP race", "MVP榜"],
    ["Points", "得分"],
    ["Assists", "助攻"],
    ["Rebounds", "篮板"],
    ["Steals", "抢断"],
    ["Blocks", "盖帽"],
  ]),

  // The league's history
  League_history_tab: ["History", "历史"],
  League_history_all_time: ["All leagues", "全部联赛"],
  League_history_my_league: ["My league", "我的联赛"],
  League_history_regular_total: ["League totals", "常规赛总计"],
  League_history_regular_average: ["League averages", "常规赛场均"],
  League_history_playoffs_total: ["Playoff totals", "季后赛总计"],
  League_history_playoffs_average: ["Playoff averages", "季后赛场均"],
  League_history_awards: ["Season awards", "赛季奖项"],
  League_history_no_stats: ["No records yet.", "暂无记录。"],
  league_history_tip_title: ["To qualify: ", "上榜条件："],
  error_code_2601: ["He no longer plays for that club.", "该球员已不在这支球队。"],
  common_retired: ["This player has retired.", "该球员已退役。"],

  // A season's awards
  news_league_seasonawards_season_title: ["{0} · Season {1}", "{0} 第{1}赛季"],
  ...numberedTexts("news_league_seasonawards_title", [
    ["Champions", "联赛冠军"],
    ["Finals MVP", "总决赛最有价值球员"],
    ["Most Valuable Player", "最有价值球员"],
    ["Sixth Man", "最佳第六人"],
    ["All-League Team", "最佳阵容"],
    ["Scoring Leader", "得分王"],
    ["Rebounding Leader", "篮板王"],
    ["Assists Leader", "助攻王"],
    ["Steals Leader", "抢断王"],
    ["Blocks Leader", "盖帽王"],
  ]),

  // The cups
  Tip_cup_game_not_start: [
    "Cup games are listed from the quarterfinals on. Your earlier ones are in your schedule: scroll up there for past games.",
    "杯赛对阵从八强开始公布。\n你此前的比赛在【我的赛程】里，\n已打完的往上翻即可。",
  ],
  Tip_nation_cup_game_not_start: [
    "Your club has no National Cup games at the moment.",
    "你的球队目前没有国家杯比赛。",
  ],
  Tip_knockout_game_not_start: ["The bracket isn't complete yet.", "淘汰赛对阵尚未全部产生。"],
  schedule_all_title: ["National Cup", "国家杯"],
  schedule_all_roundtitle: ["Round {0}", "第{0}轮"],
  Nationalcup_Button1: ["Group stage", "小组赛"],
  Nationalcup_Button2: ["Bracket", "淘汰赛"],
  Nationalcup_Button3: ["Standings", "排名"],
  Nationalcup_Group1: ["The clubs of {0}", "{0}赛区"],
  Nationalcup_Group3: ["Several countries, one cup", "多国联合赛区"],
  Nationalcup_Advance_Tips1: ["The top 16 make the bracket", "前16名晋级淘汰赛"],
  Nationalcup_countries: ["Countries", "参赛国家和地区"],
  Nationalcup_country_tips1: [
    "Your country has too few clubs for a cup of its own, so it plays with these.",
    "你所在国家的球队数量不足，因此与以下国家合并比赛。",
  ],
  ...numberedTexts(
    "Nationalcup_elimination_group",
    ["A", "B", "C", "D"].map((letter) => [`Section ${letter}`, `${letter}区`]),
  ),
  match_banner_tipbeisai: ["Early rounds", "初赛阶段"],
  match_banner_tipguojiabei: ["Play for your country", "为国家而战"],
  Cup_details_round1: ["First round", "第一轮"],
  Cup_details_round2: ["Round of 64", "64强赛"],
  Cup_details_round3: ["Round of 32", "32强赛"],
  Cup_details_round4: ["Round of 16", "16强赛"],
  Cup_details_round5: ["Quarterfinals", "四分之一决赛"],
  Cup_details_round6: ["Semifinals", "半决赛"],
  Cup_details_round7: ["Final", "决赛"],

  // Lineups set in advance
  tactics_miss_player: [
    "Some of these players are injured, for sale or no longer with you. Check who takes their places.",
    "部分球员已受伤、正在出售或已离队，请确认接替他们的球员。",
  ],
  pre_set_tactics_no_supporter: [
    "To set a lineup in advance, you must still be a member at tip-off.",
    "开赛时须仍是会员，才能预设阵容。",
  ],
  pre_set_tactics_no_time: [
    "A lineup can't be set for this game right now.",
    "当前无法为这场比赛预设阵容。",
  ],
  error_code_12501: ["The lineups for this game are locked.", "本场比赛的阵容已锁定。"],
});
