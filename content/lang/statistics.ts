import { texts } from "../define";

/** The heads of box-score columns. */
export default texts({
  common_statistics_minute: ["MIN", "时间"],
  common_statistics_point: ["PTS", "得分"],
  common_statistics_total_rebound: ["REB", "篮板"],
  common_statistics_offensive_rebound: ["OREB", "前板"],
  common_statistics_assist: ["AST", "助攻"],
  common_statistics_steal: ["STL", "抢断"],
  common_statistics_block: ["BLK", "盖帽"],
  common_statistics_field_goal: ["FG", "投篮"],
  common_statistics_3point_field_goal: ["3PT", "三分"],
  common_statistics_free_throw: ["FT", "罚球"],
  common_statistics_turnover: ["TO", "失误"],
  common_statistics_personal_foul: ["PF", "犯规"],
  common_statistics_total: ["Total", "合计"],
});
