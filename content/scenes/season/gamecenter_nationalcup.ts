/*
 * Lays out a window with three tabs and, at its foot, a strip with a country's flag, its name, a
 * tip and an info button. The spacer between them takes the free height, which pushes the strip
 * down and leaves room for a tab's page.
 */
import {
  column,
  dialog,
  flag,
  helpButton,
  iconButton,
  label,
  largeWindow,
  listRow,
  spacer,
  tabBar,
  UNSHOWN,
} from "../../kit";
import { COUNTRY_LINE } from "./parts/nationalCup";

/**
 * The strip's height is the constant that the cup's tab pages pass as `below`, so the two change
 * together. The tip has a fixed width of 190, and the name grows into what is left.
 */
export default dialog(
  largeWindow({ title: "rlb_title", titleKey: "schedule_all_title", tools: [helpButton()] }, [
    tabBar("tab_show", ["Nationalcup_Button1", "Nationalcup_Button2", "Nationalcup_Button3"], {
      selectedIndex: 0,
    }),
    spacer(),
    listRow({ height: COUNTRY_LINE }, [
      flag("spt_nation", 56),
      column({ name: "box_nation", grow: 1 }, [label("rlb_nation", { role: "strong" })]),
      label("rlb_tips", {
        key: "Nationalcup_Advance_Tips1",
        fontSize: 22,
        tone: "gain",
        lines: 2,
        valign: "middle",
        align: "right",
        width: 190,
      }),
      iconButton("btn_tips", "info"),
    ]),
    label("lb_desc", UNSHOWN),
  ]),
);
