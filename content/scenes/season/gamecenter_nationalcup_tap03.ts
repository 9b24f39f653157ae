/*
 * Lays out a tab page with a table of standings: headings, a list of clubs and, under a divider, a
 * second list for a single row. Both lists use the same row layout.
 */
import { box, color, divider, label, list, row, tabPage } from "../../kit";
import { rowGround } from "./parts/lists";
import { COUNTRY_LINE } from "./parts/nationalCup";
import { clubColumns, HEADING, recordColumns, recordHeadings } from "./parts/standings";

/**
 * Also the height of "lst_mine", which thus shows exactly one row.
 */
const ROW = 76;
/**
 * Shared by headings and rows, since a different gap or padding would put the columns out of line.
 */
const LINE = { gap: 0, padding: [0, 16, 0, 0] } as const;

const standing = row({ ...LINE, height: ROW }, [
  rowGround("img_back"),
  clubColumns(),
  recordColumns(),
]);

/**
 * The margin of 96 starts the heading about where the logos do: 12 + 44 + 8 + 20 + 8 = 92.
 */
export default tabPage({ below: COUNTRY_LINE }, [
  row({ ...LINE, height: 56, fill: color.stripe }, [
    label("lb_team", {
      ...HEADING,
      key: "team_rank_heading_name",
      align: "left",
      margin: [0, 0, 0, 96],
    }),
    recordHeadings("lb_net"),
  ]),
  list("lst_team", {}, standing),
  divider({ fill: color.head }),
  box("box_mine", {}, [list("lst_mine", { height: ROW, empty: false }, standing)]),
]);
