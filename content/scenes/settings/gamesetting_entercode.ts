/*
 * Lays out a window for entering a code: a gift picture, a line of text, the input, a second line
 * in the warning tone and two buttons. It's built without the window's own close button.
 */
import { actions, button, dialog, image, input, message, smallWindow } from "../../kit";

export default dialog(
  smallWindow({ title: "rlb_title", close: false }, [
    image(undefined, { skin: "ui/setting/gift.png", self: "center" }),
    message("rlb_desc1", { lines: 1 }),
    input("elb_code", { promptKey: "Code_Title" }),
    message("rlb_desc2", { lines: 1, tone: "warning" }),
    actions([button("btn_cancel", { kind: "neutral" }), button("btn_ok")]),
  ]),
);
