/*
 * Lays out the market window, which holds just a title, a help button and a tab bar with four
 * tabs.
 */
import { dialog, helpButton, largeWindow, tabBar } from "../../kit";

/**
 * The order of the keys is the order of the tabs, so index 0 opens on transfer_tab_auction.
 */
const TABS = ["transfer_tab_auction", "trainer_title", "Campus_page_title", "Draft_page_title"];

export default dialog(
  largeWindow({ title: "rlb_title", titleKey: "transfer_title", tools: [helpButton()] }, [
    tabBar("tab_show", TABS, { selectedIndex: 0 }),
  ]),
);
