import { texts } from "../define";

export default texts({
  match_game_record_mismatch: [
    "This replay could not be read. Please try again later.",
    "比赛回放无法读取，请稍后再试。",
  ],
  match_need_update: [
    "This replay was recorded by another version of the app. Update the app to watch it.",
    "该比赛回放的版本与游戏不符，请更新游戏后观看。",
  ],
});
