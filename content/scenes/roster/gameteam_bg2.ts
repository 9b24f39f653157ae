/*
 * Lays out a plainer roster window with two tabs and no notice.
 */
import { dialog, tabBar } from "../../kit";
import { rosterWindow } from "./parts/rosterWindow";

export default dialog(
  rosterWindow([
    tabBar("tab_fun", ["Tactics_roster_tabtitle", "Tactics_choosetactics"], { selectedIndex: 0 }),
  ]),
);
