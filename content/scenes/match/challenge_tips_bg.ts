/*
 * Lays out the window around a match report, with the line score on top and the club tabs below.
 * Names, periods and totals are three separate columns built from the same heights, a head of 40
 * and two lines of 72, so each club reads straight across.
 */
import {
  color,
  column,
  dialog,
  hero,
  jersey,
  label,
  largeWindow,
  list,
  type Piece,
  row,
} from "../../kit";
import { clubTabs, LINE_SCORE_HEIGHT } from "./parts/report";

const HEAD = 40;
const LINE = 72;
/**
 * "lb_time" spreads this and then sets its own alignment, which works only in that order.
 */
const heading = { role: "small", tone: "muted", align: "center", height: HEAD } as const;

function club(side: "away" | "home"): Piece {
  return row({ height: LINE, gap: 12 }, [
    jersey(`box_${side}_jersey`, 56, { number: false }),
    label(`rlb_${side}_name`, { role: "heading", fontSize: 34, overflow: "hidden" }),
  ]);
}

const points = (name: string) => label(name, { role: "strong", align: "center", height: LINE });
const total = (name: string) =>
  label(name, { role: "score", fontSize: 60, align: "center", height: LINE });

/**
 * The list of periods is 240 wide and shows 240 / 60 = 4 columns at once.
 */
export default dialog(
  largeWindow({ titleKey: "presentation_title" }, [
    hero({ height: LINE_SCORE_HEIGHT, direction: "row", padding: [12, 16, 12, 24], gap: 8 }, [
      column({}, [label("lb_time", { ...heading, align: "left" }), club("away"), club("home")]),
      list(
        "lst_score",
        { scroll: "horizontal", width: 240, clip: false, mouseEnabled: false, empty: false },
        column({ width: 60 }, [label("lb_title", heading), points("lb_away"), points("lb_home")]),
      ),
      column({ width: 2, fill: color.track, margin: [12, 0] }),
      column({ width: 96 }, [
        label("lb_total_title", heading),
        total("lb_away_total"),
        total("lb_home_total"),
      ]),
    ]),
    clubTabs(3, ["rlb_team1", "rlb_team2"]),
  ]),
);
