/*
 * Lays out the small window for choosing a shirt number. The top shows the number as text on a
 * picture of a shirt, with a line on the current number below it. Under that come the shared
 * `keypad`, a tip of two lines and the button that confirms, whose label is not set here.
 */
import {
  button,
  dialog,
  hero,
  image,
  label,
  message,
  section,
  smallWindow,
  stack,
} from "../../kit";
import { keypad } from "./parts/keypad";

export default dialog(
  smallWindow({ titleKey: "Custom_number_title", padding: 0, gap: 0 }, [
    hero({ height: 232, items: "center", justify: "center", gap: 4 }, [
      stack({ width: 168, height: 168 }, [
        image(undefined, { skin: "ui/player/shirt.png", size: 168 }),
        label("rlb_num", { role: "score", tone: "light", align: "center", margin: [28, 0, 0, 0] }),
      ]),
      label("rlb_name", {
        key: "Custom_number_current_number",
        tone: "muted",
        align: "center",
        width: 480,
      }),
    ]),
    section({ gap: 12 }, [
      keypad,
      message("lb_tip", { key: "Custom_number_tip", tone: "muted", fontSize: 22, lines: 2 }),
      button("btn_ok", { width: 320, self: "center" }),
    ]),
  ]),
);
