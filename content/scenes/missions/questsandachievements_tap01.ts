import { column, listPanel, listRow, sectionHead, tabPage } from "../../kit";
import { rewardButton, taskRow } from "./parts/taskRow";

export default tabPage({ padding: [0, 0, 12, 0] }, [
  listPanel("lst_mission", { halfCourt: true }, [
    // An empty first template, as the code counts the templates from 1.
    listRow({ height: 1 }, []),
    column({ padding: [4, 0] }, [sectionHead("lb_title", undefined, [], { name: "box_item" })]),
    taskRow(rewardButton("btn_exec", "lb_state")),
  ]),
]);
