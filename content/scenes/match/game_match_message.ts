/*
 * Lays out the window for one live comment, with its sender and text, buttons to copy it, report
 * it or block the club, and a field for blocking a word.
 */
import { button, dialog, divider, input, label, row, smallWindow, well } from "../../kit";

const choice = { size: "medium", grow: 1 } as const;

/**
 * The field refers to "btn_block_word" by name, so the two must be renamed together.
 */
export default dialog(
  smallWindow({ titleKey: "live_comment_title" }, [
    well({}, [
      label("rlb_name", { role: "heading" }),
      label("lb_content", { lines: 2, overflow: "hidden" }),
    ]),
    row({}, [
      button("btn_copy", choice),
      button("btn_report", { ...choice, kind: "danger" }),
      button("btn_block_club", { ...choice, kind: "neutral" }),
    ]),
    divider({ margin: [8, 0] }),
    label("lb_desc", { tone: "muted" }),
    row({}, [
      input("textInput_cotent", {
        promptKey: "live_comment_word_prompt",
        confirmButton: "btn_block_word",
      }),
      button("btn_block_word", { size: "medium", kind: "neutral", width: 181 }),
    ]),
  ]),
);
