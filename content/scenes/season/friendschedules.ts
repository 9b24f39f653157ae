import { dialog, divider, largeWindow, list } from "../../kit";
import { scheduleLegend, scheduleRow } from "./parts/scheduleRow";

export default dialog(
  largeWindow({ title: "rlb_title" }, [
    list(
      "lst_match",
      { striped: true, empty: "schedule_no_matches", emptySubject: "calendar-dots" },
      scheduleRow(false),
    ),
    divider(),
    scheduleLegend,
  ]),
);
