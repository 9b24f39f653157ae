/*
 * Lays out a window as wide as a large one with a small bracket: one match on top, lines down to
 * two ties, and a stage caption above and below.
 */
import { caption, color, dialog, LARGE_WINDOW, row, smallWindow } from "../../kit";
import { bracketTie, matchRow } from "./parts/matchCell";
import { bracketLines } from "./parts/nationalCup";

/**
 * The middles of the ties are 320 + 16 = 336 apart, the span given to the lines; a change of
 * either constant moves both.
 */
const TIE = 320;
const GAP = 16;

const stage = (key: string) =>
  caption(key, { role: "heading", tone: "mutedLight", caps: true, align: "center", height: 64 });

export default dialog(
  smallWindow(
    {
      title: "lb_title",
      width: LARGE_WINDOW.width,
      fill: color.backdropBottom,
      padding: GAP,
      gap: 0,
    },
    [
      stage("main_round_quarterfinals"),
      matchRow({ name: "box_qut", height: 120 }),
      bracketLines(TIE + GAP, 96),
      row({ gap: GAP }, [bracketTie("box_1", TIE), bracketTie("box_2", TIE)]),
      stage("Cup_details_round4"),
    ],
  ),
);
