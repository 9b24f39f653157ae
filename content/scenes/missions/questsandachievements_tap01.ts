import { color, label, listPanel, listRow, row, sprite, tabPage } from "../../kit";
import { rewardButton, taskRow } from "./parts/taskRow";

export default tabPage({ padding: [8, 0, 12, 0] }, [
  listPanel("lst_mission", {}, [
    // The code counts the templates from 1.
    listRow({ height: 1 }, []),
    listRow({ height: 56 }, [
      row({ name: "box_item", gap: 12 }, [
        sprite("spt_mark", { width: 6, height: 28, radius: 3, fill: color.accent }),
        label("lb_title", { role: "heading", caps: true }),
      ]),
    ]),
    taskRow(rewardButton("btn_exec", "lb_state")),
  ]),
]);
