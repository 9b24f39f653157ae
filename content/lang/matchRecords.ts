/*
 * Holds the two messages shown when a recorded game can't be played back, in English and Chinese.
 */
import { texts } from "../define";

export default texts({
  match_game_record_mismatch: [
    "This game can't be shown right now.\nPlease try again later.",
    "这场比赛暂时无法播放，请稍后再试。",
  ],
  match_need_update: [
    "Your version of the app can't show this game.\nAn update may help, if there is one.",
    "当前版本无法播放这场比赛。\n如有新版本，可以尝试更新。",
  ],
});
