/*
 * Photographs the roster screens in three stops: the lineup with its tabs, the tactics with their
 * choosers, and the next opponent's roster. Since a stop is played in a world of its own, the
 * second opens the roster again and cannot build on the swaps made in the first. Within a stop the
 * steps form one chain, where a chooser has to be confirmed or cancelled before the tactics
 * beneath it are tapped again.
 */
import {
  arrangeNextOpponent,
  bench,
  CHOOSER,
  HELD,
  LINEUP,
  listed,
  OPEN_ROSTER,
  QUICK_SET,
  RIVAL,
  starter,
  TABLE,
  TACTICS,
  THEIR_FIVE,
  tab,
  WINDOW,
} from "../../support/roster";
import { stops } from "../stop";

export default stops({
  roster: {
    async play(visitor) {
      await visitor.tap(OPEN_ROSTER);
      await visitor.photograph("roster-lineup");
      await visitor.tap(`${LINEUP}/box_under`);
      // Kept as a function, so the picture is taken in the middle of the drag that receives it and
      // not here. The second drag passes HELD alone and so takes none.
      const during = () => visitor.photograph("roster-dragging");
      await visitor.drag(`${listed(1)}/spt_player`, starter(3), { ...HELD, during });
      await visitor.drag(`${LINEUP}/spt_back_player4`, bench(0), HELD);
      await visitor.tap(`${LINEUP}/spt_show0`);
      await visitor.photograph("roster-minutes");
      await visitor.tap(`${WINDOW}/btn_quick`);
      await visitor.photograph("roster-quick-set");
      await visitor.tap(`${QUICK_SET}/btn_close`);
      await visitor.tap(tab(2));
      await visitor.photograph("roster-strategy");
      await visitor.tap(tab(3));
      await visitor.photograph("roster-players");
      // Given an offset in place of a target: the table is pulled 400 to the left, which brings
      // its further columns into the next picture.
      await visitor.drag(`${TABLE}/pan_val`, { x: -400 });
      await visitor.photograph("roster-players-scrolled");
    },
  },
  "roster-tactics": {
    async play(visitor) {
      await visitor.tap(OPEN_ROSTER);
      await visitor.tap(tab(1));
      await visitor.tap(`${TACTICS}/btn_atk_in1`);
      await visitor.tap(`${CHOOSER}/lst_player/#0`);
      await visitor.photograph("roster-choose-attacker");
      await visitor.tap(`${CHOOSER}/btn_ok`);
      await visitor.photograph("roster-tactics");
      await visitor.tap(`${TACTICS}/btn_atk_pickroll1`);
      await visitor.photograph("roster-pick-and-roll");
      await visitor.tap("gameteam_pickroll/btn_cancel");
      await visitor.tap(`${TACTICS}/box_def_primary`);
      await visitor.photograph("roster-key-defence");
      await visitor.tap(`${TACTICS}/box_key_def1/box_def1/btn`);
      await visitor.tap(`${CHOOSER}/box_sort_head2`);
      // Chosen after the tap on the sort head, so the row is counted in the list as that tap
      // leaves it. Rows count from 0, which makes #1 the second.
      await visitor.tap(`${CHOOSER}/lst_player/#1`);
      await visitor.photograph("roster-choose-defender");
      await visitor.tap(`${CHOOSER}/btn_ok`);
      await visitor.tap(`${TACTICS}/btn_matchup`);
      await visitor.photograph("roster-their-five");
      await visitor.tap(`${THEIR_FIVE}/btn_ok`);
      await visitor.photograph("roster-matchup");
    },
  },
  "roster-rival": {
    window: { width: 720, height: 1560 },
    async play(visitor) {
      arrangeNextOpponent();
      // The call above gives nothing to await, so the stop waits for the lineup to show before it
      // takes the picture.
      await visitor.until(() => visitor.isShown(RIVAL.lineup));
      await visitor.photograph("roster-rival-lineup");
      // The second argument points the tab at the rival's window in place of the default one.
      await visitor.tap(tab(1, RIVAL.window));
      await visitor.tap(`${RIVAL.tactics}/box_def_primary`);
      await visitor.tap(`${RIVAL.tactics}/box_key_def1/box_key1/btn`);
      await visitor.photograph("roster-rival-key-player");
    },
  },
});
