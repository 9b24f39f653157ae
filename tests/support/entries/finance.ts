/*
 * Describes the ways to the finance window and its dialogs. Each dialog needs its tab chosen
 * first, as the button that opens it is in that tab's scene.
 */
import { beyond, HOME, type ScreenEntries } from "../screenEntry";

const finances = beyond(HOME, "gamescene_main2/btn_economy", "finances/btn_close");

export default {
  UIFinance: finances,
  UISelectBusinessActivity: beyond(
    finances,
    ["finances/tab_fun/item1", "finances_tap02/list/#3/btn_deal"],
    "finances_tap02_selectplayer/btn_cancel",
  ),
  UIChangeStadiumStyle: beyond(
    finances,
    ["finances/tab_fun/item2", "finances_tap03/btn_change_stadium_style"],
    "finances_tap03_stadiumcustomize/btn_close",
  ),
} satisfies ScreenEntries;
