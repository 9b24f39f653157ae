/*
 * Builds the achievements page: one list of task rows, with stars under each picture.
 */
import { list, stars, tabPage } from "../../kit";
import { rewardButton, taskRow } from "./parts/taskRow";

export default tabPage({ padding: [12, 0] }, [
  list(
    "lst_achievement",
    {},
    taskRow(rewardButton("btn_get_award", "lb_get", { key: "MA_reward" }), [
      stars("lst_star", { size: 22, width: 88 }),
    ]),
  ),
]);
