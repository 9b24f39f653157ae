/*
 * Pairs each key of the training screens with its English and Chinese wording, and exports the
 * table that `texts` builds from them.
 */
import { texts } from "../define";

/**
 * In each pair English comes first and Chinese second, so the order of the two must not change.
 * `{0}` marks where a value goes: with 20, the recovery question reads "Spend 20 diamonds to give
 * him his full training time?". Both wordings of an entry need the same placeholder, or one
 * language would lose the figure. The colour code `[ffc233]` also has to open both wordings. The
 * English fee text ends in a space to keep a figure put after it off the colon.
 */
export default texts({
  training_tab_dailytraining: ["Daily", "日常训练"],
  training_tab_video_analysis: ["Video", "录像分析"],
  training_tab_report: ["Reports", "训练报告"],
  train_progress: ["Progress", "进度"],
  player_training_UsuallyProject: ["Drill", "项目"],
  player_training_UsuallyEff: ["Effect", "效果"],
  player_training_UsuallyTraining_change_subject: ["Choose what to work on", "选择训练项目"],

  player_traning_VideoTotalTime: ["Focus", "项目"],
  training_cycle_explain: [
    "Players watch film of their own games: the more minutes, the more they learn.",
    "球员观看自己的比赛录像：上场时间越多，收获越大。",
  ],
  training_cycle_timer_buff2: ["Training is underway", "训练进行中"],
  training_pay_arrangebutton: ["Open slot: add a player", "空位：点击安排球员"],
  training_pay_cycle_desc: [
    "Members have a slot for every player.",
    "会员专享：每名球员都有训练位。",
  ],
  training_pay_no_pay: ["Join", "开通会员"],
  training_pay_cycle_label: ["Your membership ends in {0}.", "会员剩余时间：{0}"],
  training_pay_paybutton: ["Extend", "续费"],
  auto_buy_training_time_title: [
    "On training days, buy missing minutes for {0} diamonds a player",
    "训练日自动补满训练时间\n每名球员{0}钻石",
  ],
  training_cycle_injurytip: [
    "[ffc233]He gets no training time while he is out.",
    "[ffc233]缺阵期间无法累积训练时间。",
  ],
  training_cycle_recovertip: [
    "He has played too few minutes to learn all he could. Until the training begins, a member can buy the rest.",
    "他的上场时间不足，训练效果会打折扣。训练开始前，会员可以补满训练时间。",
  ],
  training_cycle_recoverbutton: ["Buy minutes", "补满时间"],
  training_cycle_recovercontent: [
    "Spend {0} diamonds to give him his full training time?",
    "是否花费{0}钻石补满他的训练时间？",
  ],

  training_report_null: [
    "No reports yet. Give your players something to work on.",
    "暂无训练报告，快去为球员安排训练吧。",
  ],
  training_report_players: ["Players", "人数"],
  training_result: ["Training results", "训练成果"],

  trainer_limit: ["Training limit", "训练上限"],
  trainer_price: ["Fee: ", "签约费："],
  trainer_hire: ["Hire a coach", "聘请教练"],
  trainer_tip_title: ["Coach", "教练"],
});
