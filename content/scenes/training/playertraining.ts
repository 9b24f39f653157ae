import { color, dialog, iconButton, largeWindow, tabBar } from "../../kit";

const help = iconButton("btn_help", "question", { fill: color.white });

export default dialog(
  largeWindow({ title: "lb_title", titleKey: "player_traning", tools: [help] }, [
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
