/*
 * Builds a small window asking for a rating, with the main answer on its own line above "never"
 * and "later", and with the close option off.
 */
import { actions, button, dialog, image, message, smallWindow } from "../../kit";

export default dialog(
  smallWindow({ titleKey: "guide_rate_title", close: false }, [
    image(undefined, { skin: "ui/guidance/rating.png", self: "center" }),
    message("rlb_text", { lines: 3 }),
    button("btn_now", { kind: "claim", width: 408, self: "center" }),
    actions([button("btn_never", { kind: "neutral" }), button("btn_later")]),
  ]),
);
