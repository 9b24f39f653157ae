import { color, dialog, helpButton, label, largeWindow, listPanel } from "../../kit";
import { pagingBar, roundHeading } from "./parts/lists";
import { matchCell } from "./parts/matchCell";

const venue = label("lb_tip", { role: "small", tone: "muted", align: "right" });

export default dialog(
  largeWindow({ title: "rlb_title", tools: [helpButton()] }, [
    listPanel(
      "pan_match",
      { fill: color.stripe, empty: "schedule_no_matches", emptySubject: "calendar-dots" },
      [roundHeading([venue]), matchCell()],
    ),
    pagingBar("btn_down"),
  ]),
);
