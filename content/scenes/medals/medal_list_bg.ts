/*
 * Builds the medal list's window, sized like the player window, with a help button and four tabs
 * whose text keys end in 1 to 4.
 */
import { dialog, helpButton, largeWindow, tabBar } from "../../kit";
import { PLAYER_WINDOW } from "../players/parts/playerWindow";

export default dialog(
  largeWindow(
    {
      ...PLAYER_WINDOW,
      title: "rlb_title",
      titleKey: "Honorskill_Main_Button2",
      tools: [helpButton()],
    },
    [
      tabBar(
        "tab_fun",
        [1, 2, 3, 4].map((group) => `Honorskill_Illustration_tab${group}`),
      ),
    ],
  ),
);
