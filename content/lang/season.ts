import { texts } from "../define";

export default texts({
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

  match_banner_tipbeisai: ["Early rounds", "初赛阶段"],
  match_banner_tipguojiabei: ["Play for your country", "为国家而战"],
  Cup_details_round1: ["First round", "第一轮"],
  Cup_details_round2: ["Round of 64", "64强赛"],
  Cup_details_round3: ["Round of 32", "32强赛"],
  Cup_details_round4: ["Round of 16", "16强赛"],
  Cup_details_round5: ["Quarterfinals", "四分之一决赛"],
  Cup_details_round6: ["Semifinals", "半决赛"],
  Cup_details_round7: ["Final", "决赛"],
});
