/*
 * A single visit moves time on by five days, 432,000,000 ms, and then photographs the missions,
 * the part further down their list and the achievements.
 */
import { stops } from "../stop";

const FIVE_DAYS_MS = 5 * 86_400_000;

export default stops({
  missions: {
    async play(visitor) {
      await visitor.skip(FIVE_DAYS_MS);
      await visitor.tap("gamescene_main2/box_sub_task");
      await visitor.photograph("missions");
      await visitor.drag("questsandachievements_tap01/lst_mission/item5", { x: 0, y: -800 });
      await visitor.photograph("missions-season");
      await visitor.tap("questsandachievements/tab_change/item1");
      await visitor.photograph("missions-achievements");
    },
  },
});
