import { color, dialog, iconButton, largeWindow, tabBar } from "../../kit";

const help = iconButton("btn_help", "question", { size: 44, fill: color.white, visible: false });

export default dialog(
  largeWindow({ title: "rlb_title", tools: [help] }, [
    tabBar(
      "tab_show",
      ["team_rank_title", "match_league_schedule", "player_rank_title", "League_history_tab"],
      { selectedIndex: 0 },
    ),
  ]),
);
