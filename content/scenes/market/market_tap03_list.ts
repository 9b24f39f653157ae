/*
 * Lays out the window for changing the camp: a list of camps and one confirm button. Choosing and
 * confirming are separate, as each row has its own btn_select while btn_ok stands below the list.
 */
import {
  actions,
  amount,
  button,
  COVER,
  color,
  column,
  dialog,
  image,
  LARGE_WINDOW,
  label,
  list,
  radius,
  row,
  smallWindow,
  stack,
  tapArea,
} from "../../kit";
import { promise } from "./parts/camps";

const ROW_HEIGHT = 200;
const GAP = 16;

/**
 * The tap area comes first and covers the whole row from behind. The 160 high picture fits into
 * the 200 - 2 * 16 = 168 that the padding leaves.
 */
const camp = row({ height: ROW_HEIGHT, padding: 16, fill: color.highlight, radius: radius.card }, [
  tapArea("btn_select", { at: COVER }),
  stack({ width: 256, height: 160 }, [
    image("img_icon", { width: 256, height: 160 }),
    stack({ name: "box_discount2", width: 64, height: 64, at: { left: 8, top: 8 } }, [
      image("img_up", { size: 64 }),
    ]),
  ]),
  column({ gap: 4 }, [
    row({}, [
      label("lb_name", { role: "title", color: color.head }),
      image("img_select", { size: 40 }),
    ]),
    label("lb_desc", { role: "small", tone: "muted" }),
    amount("lb_num", "diamond"),
    promise,
  ]),
]);

/**
 * The list shows exactly two camps, 2 * 200 + 16 = 416, and the same GAP must go into the height
 * and the spacing. It is a small window in its kind but takes the large window's width.
 */
export default dialog(
  smallWindow({ titleKey: "campus_change", width: LARGE_WINDOW.width }, [
    list("lst_camp", { height: 2 * ROW_HEIGHT + GAP, gap: GAP }, camp),
    actions([button("btn_ok", { key: "common_button_confirm", width: 280 })]),
  ]),
);
