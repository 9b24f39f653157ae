/*
 * Builds the finance window's frame: a title, a help button and a bar of three tabs.
 */
import { dialog, helpButton, largeWindow, tabBar } from "../../kit";

export default dialog(
  largeWindow({ title: "rlb_title", titleKey: "Finances_title", tools: [helpButton()] }, [
    tabBar("tab_fun", ["finance_tab_overview", "commercial_tab", "finance_tab_stadium"]),
  ]),
);
