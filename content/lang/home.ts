/*
 * Labels the home screen in English and Chinese: the match panel, the entries to other parts of
 * the game, the training panel, and reminders and missions. The pairs go through texts to the
 * default export.
 */
import { texts } from "../define";

/**
 * The key "main_round_semi-final" needs its quotes because a hyphen can't stand in a bare property
 * name; a lookup has to use the same hyphen. train_receive already holds the plus sign, so 12 is
 * passed as a bare number and reads "Collect +12". The coach's guide quotes match_title word for
 * word, so change both together.
 */
export default texts({
  // Matches
  main_setting_tips2: ["LIVE", "直播"],
  main_round: ["Round {0}", "第{0}轮"],
  main_round_final: ["Final", "决赛"],
  "main_round_semi-final": ["Semifinal", "半决赛"],
  main_round_quarterfinals: ["Quarterfinal", "四分之一决赛"],
  main_round_relegation: ["Relegation", "保级赛"],
  main_nomatch_tips1: ["No games scheduled before\n{0}", "{0}前\n暂无比赛"],
  main_lastgame_title: ["Last game", "上一场"],

  // The ways into the game
  schedule_mine_title: ["Schedule", "我的赛程"],
  match_title: ["Competitions", "赛事中心"],
  maininterface_union: ["Union", "公会"],
  news_title: ["Mail", "邮件"],
  friend_title: ["Friends", "好友"],
  Activity_title: ["Events", "活动"],
  Finances_title: ["Finances", "财务"],
  main_interface_array: ["Roster", "阵容"],
  Forum: ["Forum", "论坛"],
  pve_title: ["Challenge", "挑战赛"],
  pve_level_finish: ["Progress", "完成度"],
  transfer_title: ["Market", "转会市场"],

  // Training
  player_traning: ["Training", "训练"],
  train_cycletraining: ["Collect report", "领取报告"],
  train_receive: ["Collect +{0}", "领取 +{0}"],
  train_training: ["In training", "训练中"],
  main_training_nobody: [
    "Nobody is training.\nTap to set up training.",
    "还没有球员在训练\n点击安排训练项目",
  ],

  // Reminders and missions
  main_interface_newreminder1: ["Reminder", "提醒"],
  main_interface_mission_reward: ["A reward is waiting for you", "有奖励可以领取"],
  main_interface_tip: ["Go", "前往"],
  MA_title: ["Missions", "任务"],
  MA_goto: ["Go", "前往"],
  news_button_get_bonus: ["Claim", "领取"],
});
