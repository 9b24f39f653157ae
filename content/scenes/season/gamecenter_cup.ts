import { color, dialog, helpButton, image, label, largeWindow, listPanel } from "../../kit";
import { showcase } from "../club/parts/showcase";
import { pagingBar, roundHeading } from "./parts/lists";
import { matchCell } from "./parts/matchCell";

const venue = label("lb_tip", { role: "small", tone: "muted", align: "right" });

export default dialog(
  largeWindow({ title: "rlb_title", tools: [helpButton()] }, [
    showcase({ height: 116 }, [
      image(undefined, { skin: "ui/schedules/award_silver.png", size: 104 }),
    ]),
    listPanel(
      "pan_match",
      { fill: color.stripe, empty: "schedule_no_matches", emptySubject: "calendar-dots" },
      [roundHeading([venue]), matchCell()],
    ),
    pagingBar("btn_down"),
  ]),
);
