/*
 * Builds a window with a picture on top and four pages below it. The pages share one stack and
 * each covers it whole, so they can be read only one at a time. Each has a `box_` name by which
 * code can show or hide it. No page is hidden here.
 */
import {
  box,
  button,
  type Children,
  COVER,
  color,
  dialog,
  glyph,
  hero,
  iconButton,
  image,
  input,
  label,
  message,
  row,
  smallWindow,
  space,
  stack,
  well,
} from "../../kit";

/**
 * Spreads the children over the full height, so pages with little content still reach from top to
 * bottom.
 */
function page(name: string, children: Children) {
  return box(name, { at: COVER, padding: space.margin, justify: "between" }, children);
}

const heading = (name: string) => label(name, { role: "heading", align: "center" });
const advice = (name: string) => message(name, { lines: 2, tone: "muted" });
const warning = (name: string) => message(name, { lines: 1, tone: "warning" });
const WIDE = { width: 576 };
const CONFIRM = { width: 288, self: "center" } as const;

const choice = page("box_select", [
  heading("lb_select_title"),
  message("lb_select_desc", { lines: 2, fontSize: 26, margin: [0, 0, 16, 0] }),
  button("btn_select_1", WIDE),
  button("btn_select_2", WIDE),
]);

/**
 * The prompt shows the form of the code: three groups of four and two dashes make the 14
 * characters allowed. `confirmButton` refers to the button at the end of this page by name, so the
 * two names must change together. The tick lies over the right end of the field and takes no width
 * from it.
 */
const codeEntry = page("box_input", [
  advice("lb_input_desc"),
  heading("lb_input_title"),
  stack({ height: 80 }, [
    input("txt_code_input", {
      at: COVER,
      height: 80,
      prompt: "XXXX-XXXX-XXXX",
      maxChars: 14,
      confirmButton: "btn_input_submit",
      fontSize: 40,
      bold: true,
      align: "center",
    }),
    glyph("check", {
      name: "spt_input_ok",
      size: 40,
      tint: color.gain,
      at: { right: 20, top: 20 },
    }),
  ]),
  warning("lb_input_warn"),
  button("btn_input_submit", CONFIRM),
]);

const result = page("box_message", [
  label("lb_message_title", { role: "title", align: "center", margin: [24, 0, 0, 0] }),
  message("lb_message_desc", { fontSize: 26 }),
  button("btn_message_ok", CONFIRM),
]);

const codeDisplay = page("box_connect", [
  // Both labels get the same text, so only one is shown.
  stack({ height: 64 }, [
    message("lb_connect_desc1", { lines: 2, tone: "muted", at: COVER }),
    message("lb_connect_desc2", { lines: 2, visible: false, at: COVER }),
  ]),
  heading("lb_connect_point"),
  well({ padding: space.gap, gap: 4 }, [
    label("lb_connect_code", { role: "score", tone: "action", align: "center" }),
    row({ justify: "center", gap: 8 }, [
      glyph("clock", { size: 28, tint: color.muted }),
      label("lb_connect_remain_time", { role: "strong", tone: "muted", width: 152 }),
    ]),
  ]),
  warning("lb_connect_warn"),
]);

/**
 * Zero padding lets the picture reach the window's edges; `page` brings its own margin instead.
 */
export default dialog(
  smallWindow({ title: "rlb_title", padding: 0, gap: 0 }, [
    hero({ height: 208, items: "center", justify: "center" }, [
      image(undefined, { skin: "ui/account/move.png" }),
      iconButton("btn_back", "caret-left", { fill: color.white, at: { left: 24, top: 24 } }),
    ]),
    stack({ height: 400 }, [choice, codeEntry, result, codeDisplay]),
  ]),
);
