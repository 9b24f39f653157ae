import { button, column, label, list, listRow, tabPage } from "../../kit";
import { medal } from "./parts/medal";

export default tabPage({}, [
  list(
    "list_medal",
    { striped: true },
    listRow({ height: 156, padding: [0, 24, 0, 16] }, [
      medal(136),
      column({ grow: 1 }, [
        label("lb_name", { role: "heading" }),
        label("rlb_effect", { fontSize: 20, bold: true, tone: "action" }),
        label("rlb_desc", { fontSize: 20, tone: "muted", lines: 3 }),
      ]),
      button("img_btn", { size: "medium", width: 144, caption: "lb_details" }),
    ]),
  ),
]);
