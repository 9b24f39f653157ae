/*
 * Builds the small window in which a code is typed to confirm a dangerous step. The caller's
 * question comes first, then a label, the input and the confirm button, so callers differ only in
 * the question they pass.
 */
import {
  button,
  type Children,
  COVER,
  dialog,
  input,
  label,
  type SceneSource,
  smallWindow,
  sprite,
} from "../../../kit";

/** For `UITypedCodeScene`. `question` holds "rlb_content" and "rlb_content1". */
export function typedCodeDialog(question: Children): SceneSource {
  return dialog([
    sprite("spt_bg", { at: COVER }),
    smallWindow({ titleKey: "typed_code_title" }, [
      question,
      label("rlb_content2", { role: "strong", align: "center" }),
      input("textInput_code", {
        promptKey: "Dismiss_player_input_tip",
        align: "center",
        confirmButton: "",
        keepsBlanks: true,
      }),
      button("btn_confirm", {
        key: "common_button_confirm",
        kind: "danger",
        self: "center",
        width: 300,
      }),
    ]),
  ]);
}
