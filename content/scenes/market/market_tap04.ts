/*
 * Lays out the draft's tab: a banner with the end time, a line of heads, the list of prospects,
 * and a foot that leads to the target list. The heads take their widths from the same COLUMNS as
 * the rows in `parts/prospects`, which keeps the figures under their heads. The list panel is
 * given both kinds of row, unscouted and scouted.
 */
import {
  button,
  COVER,
  color,
  column,
  divider,
  emptyNote,
  hero,
  image,
  label,
  listPanel,
  row,
  sortHead,
  stack,
  tabPage,
} from "../../kit";
import { COLUMNS, scoutedRow, unscoutedRow } from "./parts/prospects";

/**
 * The panel turns its own empty note off, because "lb_content" shares the stack with it and says
 * that there is no report.
 */
export default tabPage({}, [
  hero({ height: 148, padding: [0, 24] }, [
    row({ grow: 1 }, [
      image(undefined, { skin: "ui/draft/stage.png" }),
      column({}, [
        label("lb_end_time", { role: "title", color: color.head }),
        label("lb_desc", { key: "Draft_tip1", role: "small", tone: "muted", lines: 2 }),
      ]),
    ]),
  ]),
  row({ height: 64, padding: [0, 16], gap: 8 }, [
    sortHead("box_title_star"),
    sortHead("box_title_age", { width: COLUMNS.age }),
    sortHead("box_title_height", { width: COLUMNS.height }),
    sortHead("box_title_bmi", { width: COLUMNS.bmi }),
    label("lb_search", {
      key: "Draft_condition",
      role: "small",
      tone: "muted",
      align: "center",
      width: COLUMNS.action,
    }),
  ]),
  stack({ grow: 1 }, [
    listPanel("pan_player", { at: COVER, striped: true, empty: false }, [
      unscoutedRow,
      scoutedRow({ key: "Draft_lock" }),
    ]),
    emptyNote("lb_content", "binoculars", { key: "Draft_no_report" }),
  ]),
  divider(),
  row({ height: 112, padding: [0, 24] }, [
    label("rlb_time", { tone: "muted" }),
    button("btn_select_list", { key: "Draft_target_list_button", width: 260 }),
  ]),
]);
