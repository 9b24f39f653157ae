/*
 * Lays out a small report window that asks for confirmation: a picture, a two-line message, a
 * warning and two buttons. The head has no close button, so the player answers with cancel or
 * confirm, the latter marked as dangerous.
 */
import { actions, button, dialog, image, label, message, smallWindow } from "../../kit";

export default dialog(
  smallWindow({ title: "rlb_title", titleKey: "Report_maintitle", close: false }, [
    image(undefined, { skin: "ui/market/report.png", self: "center" }),
    message("rlb_content", { key: "Report_maintips1", lines: 2 }),
    label("rlb_tip", { tone: "warning", align: "center" }),
    actions([
      button("btn_cancel", { key: "Button_cancel", kind: "neutral" }),
      button("btn_confirm", { key: "Report_button1", kind: "danger" }),
    ]),
  ]),
);
