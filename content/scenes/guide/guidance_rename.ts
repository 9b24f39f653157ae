/*
 * Builds the window in which a new user enters a name, sees or changes the country, may give an
 * invitation code and agrees to the terms. Its close option is off, so the layout offers btn_ok as
 * the way on. The error message has a line of its own, apart from the description, so both can be
 * filled independently.
 */
import {
  button,
  caption,
  checkBox,
  color,
  dialog,
  flag,
  fontSize,
  image,
  input,
  message,
  node,
  row,
  smallWindow,
  spacer,
} from "../../kit";

/**
 * A bare button node that reads as a text link. Left alignment with no label padding starts the
 * text at the node's own edge, close to the check box before it.
 */
const link = (name: string, width: number) =>
  node("Button", {
    name,
    width,
    height: 56,
    labelSize: fontSize.body,
    labelBold: true,
    labelColor: color.action,
    labelAlign: "left",
    labelPadding: [0, 0, 0, 0],
  });

export default dialog(
  smallWindow({ title: "rlb_title", close: false }, [
    image(undefined, { skin: "ui/guidance/banner.png", self: "center" }),
    message("rlb_desc1", { lines: 1 }),
    input("elb_name", { align: "center", bold: true, confirmButton: "" }),
    message("rlb_error", { lines: 1, tone: "warning" }),
    row({ name: "box_flag", height: 72 }, [
      flag("img_flag", 56),
      caption("guide_country"),
      button("btn_country", { kind: "neutral", size: "medium" }),
    ]),
    row({ height: 72 }, [
      button("btn_invite", {
        kind: "neutral",
        size: "medium",
        width: 216,
        key: "guide_invitation_code",
      }),
      input("elb_code", { promptKey: "guide_invitation_prompt", confirmButton: "" }),
    ]),
    row({ gap: 4 }, [
      checkBox("btn_agree", { toggle: false, key: "guide_agree", width: 196 }),
      link("btn_agreement", 240),
      spacer(),
    ]),
    button("btn_ok", { width: 320, self: "center" }),
    message("rlb_desc2", { lines: 1, tone: "muted" }),
  ]),
);
