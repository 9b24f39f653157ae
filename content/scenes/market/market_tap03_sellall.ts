/*
 * Lays out a small window that asks before a sale in bulk: a list of selectable bands, each with a
 * power label and stars, above a cancel and a sell button.
 */
import {
  actions,
  button,
  COVER,
  dialog,
  image,
  label,
  list,
  listRow,
  message,
  smallWindow,
  sprite,
  stars,
  tapArea,
} from "../../kit";

/**
 * Seven rows of 80 make the list 7 * 80 = 560 high.
 */
const BANDS = 7;
const ROW_HEIGHT = 80;

/**
 * The tap area covers the whole row, so a tap need not hit the 40 wide picture. The stars get 7 *
 * 32 = 224, room for seven.
 */
const band = listRow({ height: ROW_HEIGHT }, [
  tapArea("btn_select", { at: COVER }),
  image("img_select", { size: 40 }),
  label("lb_pow", { role: "strong" }),
  stars("lst_star", { size: 32, width: 7 * 32 }),
]);

export default dialog([
  sprite("spt_bg", { at: COVER }),
  smallWindow({ title: "rlb_title", titleKey: "Campus_one_click_button" }, [
    message("rlb_content", { key: "Campus_one_click_tip", lines: 2 }),
    list("lst_band", { height: BANDS * ROW_HEIGHT, striped: true, empty: false }, band),
    actions([
      button("btn_cancel", { key: "Campus_one_click_dismiss", kind: "danger" }),
      button("btn_ok", { key: "Campus_one_click_sell" }),
    ]),
  ]),
]);
