/*
 * A single visit goes through the finance window of a club with the supporter and luxuryTax flags.
 * It takes the opening tab first, then item2 for the arena and last item1 for the offers.
 * Questions are answered through one shared path, CONFIRM, and a window opened on the way is
 * dismissed before the tabs are used again.
 */
import { stops } from "../stop";

const STYLE = "finances_tap03_stadiumcustomize";
const CONFIRM = "messagebox_ok_cancel/btn_ok";

export default stops({
  finance: {
    supporter: true,
    luxuryTax: true,
    async play(visitor) {
      await visitor.tap("gamescene_main2/btn_economy");
      await visitor.photograph("finance-ledger");
      await visitor.tap("finances_tap01/btn_tax");
      await visitor.photograph("finance-tax");
      await visitor.tap("challenge_tips4_tips/box_tip");

      await visitor.tap("finances/tab_fun/item2");
      await visitor.photograph("finance-arena");
      await visitor.tap("finances_tap03/btn_change_stadium_style");
      await visitor.tap(`${STYLE}/pattern_list/#1`);
      await visitor.photograph("finance-court-floor");
      await visitor.tap(`${STYLE}/tab_fun/item1`);
      await visitor.tap(`${STYLE}/color_list1/#10`);
      await visitor.photograph("finance-court-colours");
      await visitor.tap(`${STYLE}/btn_close`);
      await visitor.tap("finances_tap03/btn_up_level");
      await visitor.tap(CONFIRM);
      await visitor.photograph("finance-arena-works");

      await visitor.tap("finances/tab_fun/item1");
      await visitor.photograph("finance-offers");
      await visitor.tap("finances_tap02/list/#0/btn_deal");
      await visitor.photograph("finance-party");
      // A deal runs through four windows in turn: the choice of player, a question, a notice and
      // the training result. Each has to be answered before the next can be tapped.
      await visitor.tap("finances_tap02_selectplayer/btn_ok");
      await visitor.tap(CONFIRM);
      await visitor.tap("messagebox_ok/btn_ok");
      await visitor.photograph("finance-lessons");
      await visitor.tap("playertraining_result/btn_ok");
      await visitor.photograph("finance-business");
    },
  },
});
