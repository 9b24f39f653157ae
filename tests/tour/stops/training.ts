/*
 * Photographs the training screen tab by tab, then lets a day pass and shows what the training
 * brought. One player is injured before the visit begins, so that the injury notice has something
 * to show. The visit falls into two halves around the skipped day: plans and coaches before it,
 * the result and the reports after it, which is why tab 2 comes last.
 */
import { DAY } from "../../../content/facts/season";
import entries from "../../support/entries/training";
import { follow } from "../../support/screenEntry";
import { stops } from "../stop";

/**
 * 24 * 60 * 60 * 1000 milliseconds, the unit that skip takes.
 */
const DAY_MS = 86_400_000;
const SEATS = "playertraining_tap02/pan_player";
/**
 * Items count from 0, so tab(1) is the second tab; the first is the one shown on opening.
 */
const tab = (index: number) => `playertraining/tab_fun/item${index}`;

export default stops({
  training: {
    day: 13,
    supporter: true,
    arrange({ world }) {
      // Lasts until 20 days after the season's start, so on day 13 the player is still injured.
      const injury = { id: 1, until: world.season.start + 20 * DAY };
      world.clubs[0].players[4].injury = injury;
    },
    async play(visitor) {
      await follow(visitor, entries.UITraining.open);
      await visitor.photograph("training-daily");
      await visitor.tap("playertraining_tap01/lst_player/#0/img_icon");
      await visitor.tap("playertraining_selectproject/pan_player/item1");
      await visitor.photograph("training-plan");
      await visitor.tap("playertraining_selectproject/btn_cancel");

      await visitor.tap(tab(1));
      await visitor.photograph("training-cycle");
      await visitor.tap(`${SEATS}/item1/btn_things`);
      await visitor.photograph("training-injury");
      await visitor.tap("basketballer_injure_tip/box_state_tip");
      await visitor.tap(`${SEATS}/item3`);
      await visitor.tap("playertraining_selectplayer/lst_player/#1/btn_select");
      await visitor.photograph("training-select");
      await visitor.tap("playertraining_selectplayer/btn_cancel");

      await visitor.tap(tab(3));
      await visitor.photograph("training-coaches");
      await visitor.tap("playertraining_tap04/box_1");
      await visitor.photograph("training-coach");
      await visitor.tap("playertraining_tap04_trainer/btn_close");
      // The training window has to close here, because the report button tapped after the skip is
      // on the main screen.
      await visitor.tap("playertraining/btn_close");

      await visitor.skip(DAY_MS);
      await visitor.tap("gamescene_main2/btn_training_report");
      // A player's progress may be announced first.
      while (visitor.isShown("market_getplayer")) await visitor.tap("market_getplayer/spt_bg");
      await visitor.photograph("training-result");
      await visitor.tap("playertraining_result/btn_ok");
      // Opens the training anew, as it was closed before the day was skipped.
      await follow(visitor, [...entries.UITraining.open, tab(2)]);
      await visitor.tap("playertraining_tap03/pan_report/item1");
      await visitor.photograph("training-reports");
    },
  },
});
