import { color, column, iconButton, label, listPanel, tabPage, UNSHOWN } from "../../kit";
import { pagingBar, roundHeading } from "./parts/lists";
import { finalSeries, matchCell } from "./parts/matchCell";

const info = iconButton("btn_info", "info", { size: 44, fill: color.white });

export default tabPage({}, [
  listPanel("plst_main", { fill: color.stripe, empty: false }, [
    roundHeading([info, label("lb_tip", UNSHOWN)]),
    matchCell(),
    column({ padding: [4, 16] }, [finalSeries()]),
  ]),
  pagingBar("btn_donw"),
]);
