/*
 * Lays out a window with two tabs over one list of matches, with a legend at the foot. The note
 * and the challenge button start hidden.
 */
import { button, column, dialog, divider, emptyNote, largeWindow, list, tabBar } from "../../kit";
import { scheduleLegend, scheduleRow } from "./parts/scheduleRow";

/**
 * The legend shares a named box with its divider, so that one switch hides both. The button sits
 * lower than the note, so the two can show together.
 */
export default dialog(
  largeWindow({ title: "rlb_title", titleKey: "schedule_mine_title" }, [
    tabBar("tab_change", ["pagetitle_myschedule", "pagetitle_challenge"], { selectedIndex: 0 }),
    list("lst_match", { striped: true, empty: false }, scheduleRow(true)),
    column({ name: "box_legend" }, [divider(), scheduleLegend]),
    emptyNote("lb_desc", "basketball", {
      key: "challenge_no_match",
      visible: false,
      at: { centerX: 0, centerY: -60 },
    }),
    button("btn_challenge", {
      key: "challenge_button",
      visible: false,
      at: { centerX: 0, centerY: 104 },
    }),
  ]),
);
