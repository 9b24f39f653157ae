/*
 * Frames a window with a help button and a bar of four tabs, the first of them selected at the
 * start.
 */
import { dialog, helpButton, largeWindow, tabBar } from "../../kit";

export default dialog(
  largeWindow({ title: "lb_title", titleKey: "player_traning", tools: [helpButton()] }, [
    tabBar(
      "tab_fun",
      [
        "training_tab_dailytraining",
        "training_tab_video_analysis",
        "training_tab_report",
        "trainer_title",
      ],
      { selectedIndex: 0 },
    ),
  ]),
);
