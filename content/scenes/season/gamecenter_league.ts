import { dialog, helpButton, largeWindow, tabBar } from "../../kit";

export default dialog(
  largeWindow({ title: "rlb_title", tools: [helpButton()] }, [
    tabBar(
      "tab_show",
      ["team_rank_title", "match_league_schedule", "player_rank_title", "League_history_tab"],
      { selectedIndex: 0 },
    ),
  ]),
);
