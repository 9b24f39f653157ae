/*
 * Names the kinds of games on the schedule, with short forms for narrow places, and words the
 * notices for a calendar with no game coming up.
 */
import { texts } from "../define";

/**
 * Playoffs and relegation have a full and a short key. Only the English differs, so a change to
 * the Chinese must be made in both.
 */
export default texts({
  common_amateur_league: ["AM", "业余"],
  schedule_mine_item_type_league: ["League", "联赛"],
  schedule_mine_item_type_cup: ["Cup", "杯赛"],
  schedule_mine_item_type_playoff: ["Playoffs", "季后赛"],
  schedule_mine_item_type_avoid_relegation: ["Relegation", "保级赛"],
  schedule_mine_item_type_playoff_abbreviations: ["Playoff", "季后赛"],
  schedule_mine_item_type_relegation_abbreviations: ["Releg.", "保级赛"],
  schedule_mine_item_type_scrimmage: ["Friendly", "友谊赛"],
  schedule_mine_item_type_free: ["Open cup", "自由赛"],
  Schedule_Nationalcup_Button: ["National Cup", "国家杯"],
  player_training_UsuallyTraining: ["Daily training", "日常训练"],
  main_nomatch_tips: ["No game is coming up.\nArrange a friendly!", "暂无比赛\n约一场友谊赛吧！"],
  main_nomatch_tips_pending: [
    "More games may follow:\nother clubs are still playing",
    "后续赛程尚未确定\n其他球队仍在比赛",
  ],
  main_nomatch_tips_seasonend: ["The next season starts after\n{0}", "新赛季将在此时间后开始\n{0}"],
});
