/*
 * Lays out the window with the applicants to a union. Each row shows the club's badges, name and
 * power, with one button to reject and one to approve. When there are no applicants, the list
 * shows its own text and picture.
 */
import {
  button,
  caption,
  column,
  dialog,
  label,
  largeWindow,
  list,
  listRow,
  row,
  space,
} from "../../kit";
import { memberBadges, memberHead, ROW_BUTTON } from "./parts/member";

/**
 * The spread of ROW_BUTTON comes first and gives both buttons the same size, so the rows differ
 * only in key and kind.
 */
const applicant = listRow({ height: 96, gap: 12 }, [
  memberBadges(),
  column({}, [
    label("rlb_name", { overflow: "hidden", role: "heading" }),
    row({ gap: space.tight }, [
      caption("union_applicant_power", { role: "small", tone: "muted", width: 88 }),
      label("lb_power", { role: "small", bold: true }),
    ]),
  ]),
  button("btn_reject", { ...ROW_BUTTON, key: "union_applicant_no", kind: "neutral" }),
  button("btn_approve", { ...ROW_BUTTON, key: "union_applicant_yes", kind: "claim" }),
]);

/**
 * There is no row of buttons below the list, so the window itself keeps a gap at the bottom.
 */
export default dialog(
  largeWindow(
    {
      title: "rlb_title",
      titleKey: "union_applicant_manager",
      height: 820,
      padding: [0, 0, space.gap, 0],
    },
    [
      memberHead(),
      list(
        "lst_applicant",
        {
          striped: true,
          empty: "union_applicant_empty",
          emptySubject: "users-three",
          halfCourt: true,
        },
        applicant,
      ),
    ],
  ),
);
