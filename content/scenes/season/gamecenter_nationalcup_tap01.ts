/*
 * Lays out a tab page with one panel of cup matches, which is given two layouts: a round heading
 * and a match.
 */
import { color, column, label, listPanel, listRow, tabPage } from "../../kit";
import { matchCell } from "./parts/matchCell";
import { COUNTRY_LINE } from "./parts/nationalCup";

/**
 * Shared by both leagues; the home one only adds its alignment. Away stands on the left, as in the
 * match row.
 */
const LEAGUE = { role: "small", tone: "muted" } as const;

/** The round stands between the leagues of the two clubs below it. */
const heading = column({ padding: [4, 0] }, [
  listRow({ name: "box_item", height: 60, fill: color.idleTab }, [
    label("lb_away_lv", LEAGUE),
    label("lb_round", { role: "heading", color: color.head, caps: true, align: "center" }),
    label("lb_home_lv", { ...LEAGUE, align: "right" }),
  ]),
]);

export default tabPage({ below: COUNTRY_LINE }, [
  listPanel("plst_match", { fill: color.stripe, empty: false }, [heading, matchCell()]),
]);
