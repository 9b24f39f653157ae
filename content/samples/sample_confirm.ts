/*
 * Shows a question in a small window over two buttons, with the sentence written in and the
 * captions given by key.
 */
import { actions, button, dialog, message, smallWindow } from "../kit";

export default dialog(
  smallWindow({ titleKey: "common_notice" }, [
    message("rlb_text", {
      text: "Release [b]Moses Okafor[/b]? His medals go back to your bag, and the rest of his contract is paid at once.",
    }),
    actions([
      button("btn_cancel", { kind: "neutral", key: "common_cancel" }),
      button("btn_ok", { key: "common_confirm" }),
    ]),
  ]),
);
