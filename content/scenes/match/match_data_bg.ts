import { box, color, LARGE_WINDOW, largeWindow, overlay, stageSize } from "../../kit";
import { clubTabs, LINE_SCORE_HEIGHT } from "./parts/report";
import { SCOREBOARD_HEIGHT } from "./parts/scoreboard";

/** The report's window without its line score, so that the scoreboard stays in view above it. */
const panel = largeWindow(
  {
    titleKey: "live_box_score",
    close: "btn_down",
    height: LARGE_WINDOW.height - LINE_SCORE_HEIGHT,
    at: { centerX: 0, centerY: LINE_SCORE_HEIGHT / 2 },
  },
  // The chosen club is written in a light green, which needs a dark tab.
  [clubTabs(2, ["rlb_player1", "rlb_player2"], { selectedSkin: "ui/live/tab_on.png" })],
);

export default overlay(
  box("box_blur", { width: stageSize.width, grow: 1, mouseThrough: true }, [
    box("box_shade", {
      fill: color.dim,
      at: { left: 0, right: 0, top: SCOREBOARD_HEIGHT, bottom: 0 },
    }),
    panel,
  ]),
);
