/*
 * Supplies the wording for looking at a club: its profile and ranks, the comparison with one's own
 * club, the scouting report, and the dialogs for friends, union invitations and challenges. The
 * texts are fixed pairs of English and Chinese. Names and prices enter through {0}, mostly inside
 * [b] tags, so the caller passes the bare value.
 */
import { texts } from "../define";

/**
 * Keys differ in their use of capitals, as TeamOverview_Comparison and teamoverview_comparison3
 * show, and property names are case-sensitive, so copy them exactly. The scouting tips cover
 * separate outcomes: tip2 and tip3 name the best and worst area in {0}, tip4 and tip5 take no
 * value because one side leads everywhere, and tip6 is for an even match. The 5 in "Last 5" stands
 * in the English text alone, since the Chinese speaks of recent results without a number.
 * challenge_match already holds the gold icon, so its {0} is just the price.
 */
export default texts({
  TeamOverview_versus: ["VS", "对阵"],
  club_details_title: ["Club", "球队详情"],
  club_details_own_hint: ["Tap a pencil to make the club your own", "点击铅笔，打造你的专属球队"],
  club_details_missing: ["This club no longer exists.", "该球队已不存在。"],
  team_headquater_tab_overview: ["Overview", "概况"],
  team_headquater_tab_compare: ["Compare", "对比"],
  team_headquater_tab_roster: ["Team", "球员"],

  TeamOverview_ManageName: ["Club profile", "球队资料"],
  TeamOverview_ClubLevel: ["League", "所在联赛"],
  TeamOverview_Country: ["Country", "国家"],
  TeamOverview_Founded: ["Founded", "成立时间"],
  TeamOverview_ArenaName: ["Arena", "球馆"],
  TeamOverview_LabelSeats: ["Seats", "座位数"],
  Rank_national: ["National rank", "国内排名"],
  Rank_world: ["World rank", "世界排名"],
  Team_history_title: ["Club history", "球队历史"],

  friend_delete_tips: ["Remove [b]{0}[/b] from your friends?", "确定删除好友[b]{0}[/b]？"],
  union_invite_confirm: ["Invite [b]{0}[/b] to your union?", "邀请[b]{0}[/b]加入公会？"],
  union_invite_send_success: ["[b]{0}[/b] has been invited.", "已向[b]{0}[/b]发出邀请。"],

  teamoverview_comparison2: ["Side by side", "概况对比"],
  TeamOverview_Comparison: ["Strengths", "实力对比"],
  teamoverview_comparison3: ["Per-game statistics", "场均数据对比"],
  TeamOverview_Form: ["Last 5", "近期战绩"],
  TeamOverview_AverageQuality: ["Overall", "平均总评"],
  TeamOverview_TotalSalary: ["Payroll", "薪资总额"],
  TeamOverview_LastSeason: ["Last season", "上赛季"],
  TeamOverview_LastSeason_none: ["No trophies", "没有奖杯"],

  radar_overall_rebounding: ["Rebounding", "篮板"],
  radar_overall_Inside_Defense: ["Inside defense", "内线防守"],
  radar_overall_Outside_Defense: ["Outside defense", "外线防守"],
  radar_overall_playmaking: ["Playmaking", "组织"],
  radar_overall_Outside_Scoring: ["Outside scoring", "外线进攻"],
  radar_overall_Inside_Scoring: ["Inside scoring", "内线进攻"],
  TeamOverview_tip_title: ["Scouting report", "球探报告"],
  TeamOverview_tip1: ["The man to stop is [b]{0}[/b].", "对方的核心球员是[b]{0}[/b]。"],
  TeamOverview_tip2: ["You match up best in: [b]{0}[/b]", "我方最占优的是[b]{0}[/b]。"],
  TeamOverview_tip3: ["You match up worst in: [b]{0}[/b]", "我方最吃亏的是[b]{0}[/b]。"],
  TeamOverview_tip4: ["You are the better team in every area.", "我方在各个方面都占优。"],
  TeamOverview_tip5: ["They are the better team in every area.", "对方在各个方面都占优。"],
  TeamOverview_tip6: ["The two teams are evenly matched.", "双方实力不相上下。"],

  challenge_set: ["Set their lineup", "设置对手阵容"],
  challenge_title: ["Challenge", "发起挑战"],
  challenge_match: [
    "Pay #pUI/main/IconMoneyp# {0} to challenge this club?",
    "花费 #pUI/main/IconMoneyp# {0} 挑战这支球队？",
  ],
  challenge_lock: [
    "Climb to a higher league to set an opponent's lineup.",
    "升入更高等级的联赛后，即可设置对手的阵容。",
  ],
});
