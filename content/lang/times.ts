import { texts } from "../define";

export default texts({
  common_countdown2: ["{0}d {1}h", "{0}天{1}小时"],
  common_countdown3: ["{0}h {1}m {2}s", "{0}小时{1}分{2}秒"],
  common_countdown4: ["{0}m {1}s", "{0}分{1}秒"],
  common_countdown5: ["{0}s", "{0}秒"],
  common_countdown6: ["{0}h {1}m", "{0}小时{1}分"],
  common_week_Sunday_short: ["Sun", "周日"],
  common_week_Monday_short: ["Mon", "周一"],
  common_week_Tuesday_short: ["Tue", "周二"],
  common_week_Wednesday_short: ["Wed", "周三"],
  common_week_Thursday_short: ["Thu", "周四"],
  common_week_Friday_short: ["Fri", "周五"],
  common_week_Saturday_short: ["Sat", "周六"],
  common_time: ["{0}:{1}:{2}", "{0}:{1}:{2}"],
  main_time: ["{0} {1}:{2}", "{0} {1}:{2}"],
  // Month and day come unpadded, and "1-1" would read as a score.
  schedule_mine_time: ["{0}/{1} {2}:{3}", "{0}月{1}日 {2}:{3}"],
  // The arguments are the day, the year and the month.
  TeamOverview_ClubeCreateTime: ["{1}-{2}-{0}", "{1}-{2}-{0}"],
});
