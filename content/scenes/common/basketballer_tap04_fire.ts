import { button, COVER, dialog, input, label, message, smallWindow, sprite } from "../../kit";

export default dialog([
  sprite("spt_bg", { at: COVER }),
  smallWindow({ titleKey: "typed_code_title" }, [
    message("rlb_content", { lines: 2 }),
    message("rlb_content1", { lines: 2, tone: "muted" }),
    label("rlb_content2", { role: "strong", align: "center" }),
    input("textInput_code", {
      promptKey: "Dismiss_player_input_tip",
      align: "center",
      confirmButton: "btn_confirm",
    }),
    button("btn_confirm", {
      key: "common_button_confirm",
      kind: "danger",
      self: "center",
      width: 300,
    }),
  ]),
]);
