import { color, dialog, iconButton, largeWindow, tabBar } from "../../kit";
import { PLAYER_WINDOW } from "../players/parts/playerWindow";

const help = iconButton("btn_help", "question", { size: 44, fill: color.white, visible: false });

export default dialog(
  largeWindow(
    { ...PLAYER_WINDOW, title: "rlb_title", titleKey: "Honorskill_Main_Button2", tools: [help] },
    [
      tabBar(
        "tab_fun",
        [1, 2, 3, 4].map((group) => `Honorskill_Illustration_tab${group}`),
      ),
    ],
  ),
);
