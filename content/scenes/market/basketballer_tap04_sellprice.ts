/*
 * Lays out the window for entering a price: the number and the remaining gold in a band above, the
 * shared keypad and the confirm button below.
 */
import { amount, button, dialog, hero, label, message, row, section, smallWindow } from "../../kit";
import { keypad } from "../players/parts/keypad";

/**
 * In box_remain the caption is aligned right and has the same width as the amount, so the two meet
 * in the middle of the window. The button's caption gets the name rlb_auto_bid, so that its text
 * can be reached separately.
 */
export default dialog(
  smallWindow({ title: "rlb_name", padding: 0, gap: 0 }, [
    hero({ height: 176, padding: [24, 24, 0, 24], justify: "center" }, [
      label("rlb_num", { role: "score", tone: "accent", align: "center" }),
      row({ name: "box_remain", justify: "center", height: 40 }, [
        label("lb_name", { key: "transfer_shengyu", tone: "muted", align: "right", width: 200 }),
        amount("lb_num", "gold", { width: 200 }),
      ]),
    ]),
    section({ gap: 12, padding: [8, 24, 24, 24] }, [
      message("rlb_content", { lines: 2 }),
      keypad,
      label("rlb_tip", { role: "small", tone: "muted", align: "center" }),
      button("btn_confirm", { width: 320, self: "center", caption: "rlb_auto_bid" }),
    ]),
  ]),
);
