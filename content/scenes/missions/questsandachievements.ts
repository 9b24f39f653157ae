/*
 * Builds the window for missions and achievements, with one tab for each.
 */
import { color, dialog, largeWindow, tabBar } from "../../kit";

export default dialog(
  largeWindow({ title: "label_title", titleKey: "MA_title", fill: color.stripe }, [
    tabBar("tab_change", ["M_title_page", "A_title"]),
  ]),
);
