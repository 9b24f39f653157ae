// The two halves of a row of standings, for `CLeagueRankHelper` and `CLeagueDetailHelper`.
import { type Children, clubLogo, image, label, type Piece, row, stack } from "../../../kit";

/**
 * Used by both the values and their headings, which keeps each heading over its column.
 */
const RECORD_WIDTH = 60;
const DIFFERENCE_WIDTH = 88;

/**
 * Comes to 2 * 60 + 88 = 208, and holds only in a row without gaps between these columns.
 */
export const RECORD_COLUMNS_WIDTH = 2 * RECORD_WIDTH + DIFFERENCE_WIDTH;

export const HEADING = { fontSize: 22, tone: "muted", align: "center" } as const;

/**
 * Grows into the width that the record columns leave. The three arrows lie on one another in one
 * 20 wide place, so just one of them should be visible at a time.
 */
export function clubColumns(): Piece {
  return row({ grow: 1, gap: 8, padding: [0, 4, 0, 12] }, [
    stack({ width: 44, height: 44 }, [
      image("img_bg", { size: 44 }),
      label("lb_num", { role: "heading", align: "center" }),
    ]),
    stack({ width: 20, height: 20 }, [
      image("img_up", { skin: "ui/schedules/rank_up.png" }),
      image("img_balance", { skin: "ui/schedules/rank_level.png" }),
      image("img_down", { skin: "ui/schedules/rank_down.png" }),
    ]),
    clubLogo("spt_icon", 52),
    label("lb_name", { role: "strong", overflow: "hidden" }),
  ]);
}

/**
 * Gives bare columns and no row around them, so they become direct children of the caller's row
 * and follow its gap and height.
 */
export function recordColumns(): Children {
  return [
    label("lb_win", { role: "heading", align: "center", width: RECORD_WIDTH }),
    label("lb_lose", { role: "heading", align: "center", width: RECORD_WIDTH }),
    label("lb_odds", { role: "heading", align: "center", width: DIFFERENCE_WIDTH }),
  ];
}

/**
 * Both inner labels are called "lb", so they are reached through "img_win" and "img_lose". The
 * name of the last heading is left to the caller.
 */
export function recordHeadings(differenceName: string): Children {
  return [
    ["img_win", "img_lose"].map((name) =>
      stack({ name, width: RECORD_WIDTH, height: 40 }, [label("lb", HEADING)]),
    ),
    label(differenceName, { ...HEADING, key: "team_rank_heading_odds", width: DIFFERENCE_WIDTH }),
  ];
}
