/*
 * Shows the items in the bag as a grid. Each entry of the list is a whole row of four slots, not
 * one item.
 */
import {
  caption,
  color,
  column,
  dialog,
  image,
  label,
  largeWindow,
  list,
  radius,
  row,
} from "../../kit";

/**
 * `n` runs from 1 to 4 within a row and starts again in the next one. Ten items, for example, need
 * three rows, and the last has two slots to spare.
 */
const slot = (n: number) =>
  column(
    {
      name: `box_item${n}`,
      width: 155,
      height: 152,
      fill: color.stripe,
      radius: radius.card,
      items: "center",
      justify: "center",
    },
    [
      image(`img_icon${n}`, { size: 96 }),
      label(`lb_num${n}`, { role: "heading", align: "center", width: 140 }),
    ],
  );

export default dialog(
  largeWindow({ title: "rlb_title", titleKey: "item_box_name" }, [
    caption("item_box_hint", { tone: "muted", align: "center", height: 80 }),
    list(
      "lst_item",
      { gap: 12, margin: [0, 16, 16, 16] },
      row({ height: 152, gap: 12 }, [1, 2, 3, 4].map(slot)),
    ),
  ]),
);
