/*
 * Lists the diamonds awarded for each rank under a picture of diamonds. The window has no padding
 * and no gap, so the picture and the striped list can reach its edges, and the message at the
 * bottom brings its own margin.
 */
import {
  currencyIcon,
  dialog,
  hero,
  image,
  label,
  list,
  listRow,
  message,
  smallWindow,
  space,
} from "../../kit";

export default dialog(
  smallWindow({ title: "lb_title", padding: 0, gap: 0 }, [
    hero({ items: "center" }, [
      image(undefined, { skin: "ui/recharge/diamond_04.png", size: 168 }),
    ]),
    list(
      "lst_award",
      { striped: true, height: 6 * space.row },
      listRow({}, [
        label("lb_rank", { role: "strong" }),
        label("lb_award", { role: "strong", align: "right", width: 120 }),
        currencyIcon("diamond"),
      ]),
    ),
    message("rlb_no", { lines: 2, margin: [space.tight, space.margin] }),
  ]),
);
