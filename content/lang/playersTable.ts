import { texts } from "../define";

export default texts({
  // Also the heading of the clubs in a ranking, and the name of the squad's tab.
  team_rank_heading_name: ["Team", "球队"],
  common_player_title: ["Player", "球员"],
  common_player_position: ["Position", "位置"],
  common_player_quality: ["Quality", "星级"],
  common_player_game_shape: ["Form", "状态"],
  common_player_inside_scoring: ["Ins. OFF", "内线进攻"],
  common_player_inside_defence: ["Ins. DEF", "内线防守"],
  common_player_outside_scoring: ["Out. OFF", "外线进攻"],
  common_player_outside_defence: ["Out. DEF", "外线防守"],
  common_player_play_making: ["Playmk", "组织"],
  common_player_overall: ["Overall", "总评"],
  "+/-": ["+/-", "+/-"],
});
