import { g_game } from "../../../src/game/globals";
import { stops } from "../stop";

export default stops({
  "match-report": {
    async play(visitor) {
      const last = g_game.mgr_schedule.GetLastMatch();
      g_game.mgr_get_box_score.OpenMatchBoxScore(last?.match_id ?? "");
      await visitor.photograph("match-report");
      await visitor.tap("challenge_tips_bg/tab_page/#1");
      await visitor.photograph("match-report-away");
      await visitor.tap("challenge_tips_bg/tab_page/#2");
      await visitor.drag("challenge_tips4_1/pan_val", { x: -400 });
      await visitor.photograph("match-report-home");
    },
  },
});
