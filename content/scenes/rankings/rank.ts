/*
 * Lays out the rankings window with its title and three tabs, the first one selected.
 */
import { dialog, largeWindow, tabBar } from "../../kit";

export default dialog(
  largeWindow({ title: "rlb_title", titleKey: "gaming_tip10" }, [
    tabBar("tab_fun", ["Rank_world", "Rank_national", "rank_union"], { selectedIndex: 0 }),
  ]),
);
